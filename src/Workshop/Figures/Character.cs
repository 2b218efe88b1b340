namespace Rendmark.Workshop;

/// <summary>
/// Somebody, as a miniature: about 1 high, looking along -z. Each is known by one thing that nobody else has, which is
/// as large as the face, so that one knows them from above too.
/// </summary>
internal abstract class Character
{
    /// <summary>Ways to stand; the first one is for the board.</summary>
    public abstract Pose[] Poses { get; }

    public abstract void Sculpt(MeshBuilder b, Pose pose);
}
