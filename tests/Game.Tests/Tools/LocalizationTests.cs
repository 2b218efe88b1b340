/*
 * Checks how OrvikLocalization swaps bracketed tags for symbol characters, and what its different
 * lookups return for known and unknown keys.
 */
namespace Rendmark.Game.Tests.Tools;

public sealed class LocalizationTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// Tags match in any letter case, but U+00A0 needs its capital U. Unknown tags and null come
    /// back unchanged.
    /// </summary>
    [Theory]
    [InlineData("gain 1 [hea] or [SuR]", "gain 1 \uF5D0 or \uF5E1")]
    [InlineData("[WIL][ADV]", "\uF5DE\uF5DE")]
    [InlineData("10U+00A0%", "10\u00A0%")]
    [InlineData("10u+00a0%", "10u+00a0%")]
    [InlineData("[NOTHING]", "[NOTHING]")]
    [InlineData(null, null)]
    public void Tags_become_the_signs_of_the_rules(string? text, string? shown) =>
        Assert.Equal(shown, OrvikLocalization.ReplaceTags(text));

    [Fact]
    public void A_missing_term_shows_its_key_when_asked()
    {
        OrvikLocalization.ImportLanguageCSV("x/en/MainLocalization.csv",
            "Key,English [en]\nUI_LANGUAGE_CHINESE_SIMPLIFIED,Chinese [SUC]", ImportMode.Replace);
        Assert.Equal("Chinese \uF5E8", OrvikLocalization.GetLocalizedLanguageName("Chinese (Simplified)"));
        // The stored term keeps its tag; the lookup above replaces it only on the way out.
        Assert.Equal("Chinese [SUC]", OrvikLocalization.GetWithoutUpdatingSources("UI_LANGUAGE_CHINESE_SIMPLIFIED"));
        // An unknown key comes back as its own text, or as null when the second argument is false.
        Assert.Equal(("NONE", null, false),
            (OrvikLocalization.Get("NONE"), OrvikLocalization.Get("NONE", false), OrvikLocalization.Exists("NONE")));
    }
}
