namespace Rendmark.Workshop;

/// <summary>
/// A model that a scene can ask for: the element is named like the class, and the fields are its attributes. The middle
/// of the cell that it stands on is its origin, the floor lies at height 0, and its front looks along -z.
/// </summary>
public abstract class Model : DataAsset
{
    /// <summary>Another number makes another piece of the same kind.</summary>
    public int Seed = 1;

    /// <summary>The fires that it carries, from its origin.</summary>
    public virtual IReadOnlyList<FireSpot> Fires => [];

    /// <summary>True for what can be carried away or walks: it takes the light of the cell where it stands.</summary>
    public virtual bool Moves => false;

    public abstract void Build(MeshBuilder b);
}
