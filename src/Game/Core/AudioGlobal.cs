namespace Orvik.Core;

/// <summary>Keeps the object for sounds that belong to no scene.</summary>
public sealed class AudioGlobal : Component
{
    protected override void OnCreated() => Object.Persist();
}
