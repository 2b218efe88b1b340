using HarfBuzzSharp;
using SkiaSharp;

namespace Rendmark.Engine.Text;

/// <summary>One font file, loaded when it is first needed. Any thread may use it.</summary>
public sealed class FontFace
{
    /// <summary>The units of shaping for one em; fine enough that nothing is lost to rounding.</summary>
    private const int ShapingUnits = 4096;

    private const int Heaviest = 900;

    private static readonly Feature[] Features =
    [
        new(new Tag('k', 'e', 'r', 'n')),
        new(new Tag('l', 'n', 'u', 'm')),
        new(new Tag('t', 'n', 'u', 'm')),
    ];

    /// <summary>Draws nothing, and still takes room.</summary>
    public static readonly FontFace None = new("", 400);

    private readonly Lazy<(SKFont Skia, Font Shaper)?> _loaded;

    /// <param name="file">The package of the font and the path in there.</param>
    public FontFace(string file, int weight, bool isItalic = false)
    {
        File = file;
        Weight = weight;
        IsItalic = isItalic;
        _loaded = new(Load);
    }

    public string File { get; }

    /// <summary>From 100 for hairlines to 900 for the heaviest; 400 is normal, 700 bold.</summary>
    public int Weight { get; }

    public bool IsItalic { get; }

    public bool Has(int character) => _loaded.Value is { } face && face.Skia.GetGlyph(character) != 0;

    /// <summary>The height of capitals as a part of the size. Lines are centred on it.</summary>
    public float CapHeight => _loaded.Value?.Skia.Metrics.CapHeight ?? 0.7f;

    /// <summary>The glyphs of a piece of text and their places, for size 1. Without its file a face gives none.</summary>
    internal Glyph[] Shape(ReadOnlySpan<char> text)
    {
        if (_loaded.Value is not { } face) return [];
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        buffer.Direction = Direction.LeftToRight;
        face.Shaper.Shape(buffer, Features);

        ReadOnlySpan<GlyphInfo> infos = buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> places = buffer.GetGlyphPositionSpan();
        var glyphs = new Glyph[infos.Length];
        for (int i = 0; i < glyphs.Length; i++)
        {
            glyphs[i] = new((ushort)infos[i].Codepoint, (int)infos[i].Cluster, places[i].XAdvance / (float)ShapingUnits,
                places[i].XOffset / (float)ShapingUnits, -places[i].YOffset / (float)ShapingUnits);
        }
        return glyphs;
    }

    /// <summary>The face at a size; a heavier or leaning look that the file lacks is imitated.</summary>
    internal SKFont CreateFont(float size, int weight, bool isItalic) => new(_loaded.Value?.Skia.Typeface ?? SKTypeface.Empty, size)
    {
        Subpixel = true,
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
        // Bold words in a bold text ask for more than any font has. Thickened once more, they look printed twice.
        Embolden = Math.Min(weight, Heaviest) >= Weight + 200,
        SkewX = isItalic && !IsItalic ? -0.2f : 0,
    };

    private (SKFont, Font)? Load()
    {
        if (File == "") return null;
        try
        {
            string path = ArtFiles.PathOf(File);
            // Mapped and shared: some fonts hold tens of megabytes, of which few are ever looked at.
            if (SKData.Create(path) is not { } file || SKTypeface.FromData(file) is not { } skia)
                throw new InvalidDataException($"{path} is no font.");
            var face = new Face(new Blob(file.Data, (int)file.Size, MemoryMode.ReadOnly, file.Dispose), 0);
            var shaper = new Font(face);
            shaper.SetScale(ShapingUnits, ShapingUnits);
            shaper.SetFunctionsOpenType();
            return (new SKFont(skia, 1), shaper);
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error(error.Message, this);
            return null;
        }
    }
}
