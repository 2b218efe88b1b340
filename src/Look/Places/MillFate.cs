namespace Rendmark.Look;

/// <summary>How the mill stands: while the village packs, and after each end of its quest.</summary>
public enum MillFate
{
    Packing,
    Packed,
    Turning,
    Still,
    Taken,
}
