/*
 * Gives the text tests their fonts, and turns a string into a layout and a layout back into the
 * text of its lines. Lay builds a TextJob through Job and passes it to TextLayouts; LinesOf cuts
 * the laid-out text at the line bounds.
 */
using Rendmark.Engine.Text;

namespace Rendmark.Engine.Tests.Text;

/// <summary>Real fonts, since layout without them proves nothing.</summary>
internal static class TestFonts
{
    public static FontAsset Latin() => new("Grenze",
        new FontFace("@expo-google-fonts/grenze/600SemiBold/Grenze_600SemiBold.ttf", 600),
        new FontFace("@expo-google-fonts/grenze/700Bold/Grenze_700Bold.ttf", 700));

    public static FontAsset Chinese() => new("Noto Sans SC", new FontFace("@embedpdf/fonts-sc/fonts/NotoSansHans-Medium.otf", 500));

    public static FontAsset Korean() => new("Noto Sans KR", new FontFace("@embedpdf/fonts-kr/fonts/NotoSansKR-Medium.otf", 500));

    public static TextJob Job(string text, float width = float.PositiveInfinity, bool isRich = true)
    {
        FontAsset font = Latin();
        // The fonts are made anew for each job, so a test that changes its own fallbacks does not
        // touch those used here.
        font.Fallbacks = [Chinese(), Korean()];
        return new(text, new TextStyle(font, 600, 20, Color.White), 20, width, isRich);
    }

    public static TextLayout Lay(string text, float width = float.PositiveInfinity, bool isRich = true) =>
        TextLayouts.Get(Job(text, width, isRich));

    /// <summary>The text of each line, as a reader sees it.</summary>
    public static string[] LinesOf(TextLayout layout) => [.. layout.Lines.Select(line => TextOf(layout, line).Trim())];

    private static string TextOf(TextLayout layout, TextLine line)
    {
        // Lines count characters, but the string counts UTF-16 units, so each bound goes through
        // Index. In "a😀b" the "b" is character 2 at index 3. A bound past the last character
        // becomes the text length, which makes an empty last line an empty string.
        int end = line.First + line.Count;
        int from = line.First < layout.Characters.Count ? layout.Characters[line.First].Index : layout.Text.Length;
        int to = end < layout.Characters.Count ? layout.Characters[end].Index : layout.Text.Length;
        return layout.Text[from..to];
    }
}
