namespace Orvik.Qelm.Titlescene;

/// <summary>A hero in the title picture, in each of their poses.</summary>
public sealed class CharactersPose
{
    /// <summary>For authors.</summary>
    public string name = "";

    public HeroEnum hero;
    public SceneObject[] poses = [];

    public int randomPose => Random.Shared.Next(poses.Length);
}
