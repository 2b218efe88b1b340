namespace Rendmark.Engine.Assets;

/// <summary>
/// Content that many may refer to and nobody copies: a picture, a font, a data record. It lives as long as
/// anything refers to it, whatever happens to the pack that it came from.
/// </summary>
public abstract class Asset
{
    /// <summary>The file name without its ending. Names of voices, packs and texts are built from it.</summary>
    [NotSaved] public string Name = "";

    /// <summary>The project path under which the asset was loaded; empty for one made by code.</summary>
    [NotSaved] public string Path = "";

    /// <summary>While an asset lives, its pack does, and answers with this same asset when it is asked for again.</summary>
    internal Pack? Origin;

    /// <summary>Only the thread that reads it may find it yet.</summary>
    internal volatile bool IsBeingRead;

    public override string ToString() => Name;

    /// <summary>What stands for this asset in a copy of the record or scene that refers to it: as a rule, itself.</summary>
    internal virtual Asset InCopy(RecordCopier copier) => this;
}
