namespace Rendmark.Engine.Notation;

/// <summary>
/// A record with a field of type object. What belongs there depends on fields that stand before it in the file.
/// </summary>
public interface IOpenField
{
    Type OpenType { get; }
}
