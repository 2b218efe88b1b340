namespace Orvik.Core;

/// <summary>Something that scripts and saved games find by its GUID: a thing on the board, or an enemy.</summary>
public interface IEntity
{
    string GUID { get; }

    string GetNameKey();

    string GetNameLocalized(bool ignoreIsNamedSyntax);
}
