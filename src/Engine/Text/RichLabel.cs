namespace Rendmark.Engine.Text;

/// <summary>A text whose tags set words in bold or colour, show pictures and make links.</summary>
public sealed class RichLabel : Label
{
    protected override bool IsRich => true;
}
