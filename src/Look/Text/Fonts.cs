namespace Rendmark.Look;

/// <summary>The fonts of the game. Each is taken from its package as a file, since bare systems have none.</summary>
public static class Fonts
{
    private const string Google = "@expo-google-fonts/";

    public static readonly FontAsset Korean = new("Noto Sans KR",
        new("@embedpdf/fonts-kr/fonts/NotoSansKR-Medium.otf", 500),
        new("@embedpdf/fonts-kr/fonts/NotoSansKR-Bold.otf", 700));

    public static readonly FontAsset ChineseSimplified = new("Noto Sans SC",
        new("@embedpdf/fonts-sc/fonts/NotoSansHans-Medium.otf", 500),
        new("@embedpdf/fonts-sc/fonts/NotoSansHans-Bold.otf", 700));

    public static readonly FontAsset ChineseTraditional = new("Noto Sans TC",
        new("@embedpdf/fonts-tc/fonts/NotoSansHant-Medium.otf", 500),
        new("@embedpdf/fonts-tc/fonts/NotoSansHant-Bold.otf", 700));

    /// <summary>For headings in Cyrillic. Its I has serifs, so that the cell I1 is not read as 11.</summary>
    private static readonly FontAsset Serifs = new("Alegreya Bold",
        new FontFace(Google + "alegreya/700Bold/Alegreya_700Bold.ttf", 600));

    /// <summary>Rules, lists, numbers: most of what players read.</summary>
    public static readonly FontAsset Body = new("Alegreya Sans",
        new(Google + "alegreya-sans/500Medium/AlegreyaSans_500Medium.ttf", 500),
        new(Google + "alegreya-sans/500Medium_Italic/AlegreyaSans_500Medium_Italic.ttf", 500, isItalic: true),
        new(Google + "alegreya-sans/700Bold/AlegreyaSans_700Bold.ttf", 700),
        new(Google + "alegreya-sans/800ExtraBold/AlegreyaSans_800ExtraBold.ttf", 800))
    {
        ClearI = Serifs,
    };

    /// <summary>The story on its page.</summary>
    public static readonly FontAsset Story = new("Alegreya",
        new(Google + "alegreya/500Medium/Alegreya_500Medium.ttf", 500),
        new(Google + "alegreya/500Medium_Italic/Alegreya_500Medium_Italic.ttf", 500, isItalic: true),
        new(Google + "alegreya/700Bold/Alegreya_700Bold.ttf", 700))
    {
        Fallbacks = [Body],
    };

    /// <summary>Titles and buttons. It has no Cyrillic, which the story's font lends it in bold.</summary>
    public static readonly FontAsset Heading = new("Grenze",
        new(Google + "grenze/600SemiBold/Grenze_600SemiBold.ttf", 600),
        new(Google + "grenze/700Bold/Grenze_700Bold.ttf", 700))
    {
        Fallbacks = [Serifs, Story, ChineseSimplified, ChineseTraditional, Korean],
        ClearI = Serifs,
    };

    /// <summary>Names of places and chapters, and our own.</summary>
    public static readonly FontAsset Display = new("Grenze Gotisch",
        new(Google + "grenze-gotisch/600SemiBold/GrenzeGotisch_600SemiBold.ttf", 600),
        new(Google + "grenze-gotisch/700Bold/GrenzeGotisch_700Bold.ttf", 700))
    {
        Fallbacks = [Heading],
    };

    private static readonly FontAsset[] All = [Korean, ChineseSimplified, ChineseTraditional, Serifs, Body, Story, Heading, Display];

    // As the shipped languages have it, or the start would lay all texts out twice.
    static Fonts() => Body.Fallbacks = [Story, ChineseSimplified, ChineseTraditional, Korean];

    /// <summary>Content names a font by a file that is called like it.</summary>
    public static void Register() => AssetLoaders.Register(".font", file =>
        Array.Find(All, font => font.Name == file.Name) ?? throw new InvalidDataException($"There is no font {file.Name}."));
}
