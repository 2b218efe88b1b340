namespace Rendmark.Engine.Text;

/// <summary>One glyph of a shaped text at size 1, y down.</summary>
/// <param name="Id">Its number in the font file.</param>
/// <param name="Cluster">The index of the first character that it stands for.</param>
internal readonly record struct Glyph(ushort Id, int Cluster, float Advance, float OffsetX, float OffsetY);
