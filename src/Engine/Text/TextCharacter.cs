namespace Rendmark.Engine.Text;

/// <summary>One character of a laid-out text: a letter, a space, a line break or a picture.</summary>
/// <param name="Index">Where it begins in the text without tags.</param>
/// <param name="Left">In layout units from the text's left edge.</param>
/// <param name="IsVisible">False for spaces, line breaks and pictures that there are none of.</param>
/// <param name="Color">Its own colour; none for that of the text.</param>
/// <param name="Link">The index of the link that it belongs to; -1 for none.</param>
public readonly record struct TextCharacter(int Index, int Line, float Left, float Right, bool IsVisible, Color? Color, int Link);
