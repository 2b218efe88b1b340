namespace Rendmark.Engine.Terms;

/// <summary>What happens to the terms that a source has when a table comes in.</summary>
public enum ImportMode
{
    /// <summary>All of them go first.</summary>
    Replace,

    /// <summary>New texts take the place of old ones, and all others stay.</summary>
    Merge,

    /// <summary>Terms that exist stay as they are.</summary>
    AddNewTerms,
}
