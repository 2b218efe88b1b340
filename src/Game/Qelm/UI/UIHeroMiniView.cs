namespace Orvik.Qelm;

/// <summary>The portrait of a hero.</summary>
public sealed class UIHeroMiniView : Component
{
    /// <summary>Marks the portrait of a wounded hero. There are no marks yet.</summary>
    public void SetHeroHealth(HeroHealth health) { }
}
