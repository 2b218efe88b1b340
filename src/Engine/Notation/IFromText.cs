namespace Rendmark.Engine.Notation;

/// <summary>
/// A record that an attribute can hold in a form of its own, such as a parameter that is either a number or the name
/// of a variable.
/// </summary>
public interface IFromText
{
    /// <summary>Reads itself; the scope helps with values, references and assets inside. False for nonsense.</summary>
    bool ReadText(string text, ContentScope scope);
}
