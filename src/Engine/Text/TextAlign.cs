namespace Rendmark.Engine.Text;

/// <summary>Where lines stand in a text's width.</summary>
public enum TextAlign
{
    Left,
    Center,
    Right,
}
