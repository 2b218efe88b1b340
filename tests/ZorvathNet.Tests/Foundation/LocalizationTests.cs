/*
 * Checks the two sides of localization: LocalizationManager, which looks texts up for the player,
 * and LocalizationDataModel, which edits, exports and merges the translation files. The small
 * builders at the end make XLIFF text in memory, so that each test can vary the language, state
 * and order of its units. The manager tests hand that text over as assets; the model tests also
 * write files to the engine's folder and read them back.
 */
using System.Text;
using static ZorvathNet.Foundation.Localization.LocalizationManager;

namespace ZorvathNet.Tests;

public sealed class LocalizationTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Files_of_one_language_are_merged_and_English_stands_in_for_a_missing_language()
    {
        var texts = new LocalizationManager([Language.fr_FR, Language.de_DE]);
        // The first two assets are malformed and are skipped whole, so "cut off" is not used
        // although its unit is complete. Within one file the last entry for a key wins, hence "un"
        // over "overridden"; between files the earlier one wins, hence "un" over "later". B is
        // added from the later file.
        texts.Init([
            Asset("<broken"),
            Asset(File("fr-FR", Unit("A", "cut off"))[..^9]),
            Asset(File("fr-FR", Unit("A", "overridden"), Unit("A", "un"),
                Unit("W", "waits", "xml:lang='en-US' state='needs-translation'"))),
            Asset(File("fr-FR", Unit("A", "later"), Unit("B", "deux"), Unit("N", "no language", ""))),
            Asset(File("en-US", Unit("A", "one", "xml:lang='en-US'"))),
        ]);
        texts.CurrentLanguage = Language.fr_FR;
        // W still needs translation and N names no language, so both come back as their key.
        Assert.Equal(["un", "deux", "W", "N"], new[] { "A", "B", "W", "N" }.Select(key => texts.GetLocalizedText(key)));

        // German is among the allowed languages but has no file, so the English text is shown and
        // not counted as a translation. Swedish is not allowed at all, and choosing it sets
        // English.
        texts.CurrentLanguage = Language.de_DE;
        Assert.Equal(("one", false), (texts.GetLocalizedText("A"), texts.HasTranslationInCurrentLanguage("A")));
        texts.CurrentLanguage = Language.sv_SE;
        Assert.Equal(Language.en_US, texts.CurrentLanguage);
    }

    [Fact]
    public void The_chosen_language_can_be_read_again()
    {
        Stage.Add(OnlineStage.MakeServices());
        // Nothing is stored yet, so the French read below can only come from the setter.
        Assert.Null(_ReadPreferredLanguage());
        new LocalizationManager([Language.fr_FR]).CurrentLanguage = Language.fr_FR;
        Assert.Equal(Language.fr_FR, _ReadPreferredLanguage());
    }

    /// <summary>
    /// The enum's own name with an underscore is found, and so is the bare code "zh". The
    /// hyphenated form and the English word are not, and fall back to English.
    /// </summary>
    [Theory]
    [InlineData("zh", Language.zh_CN)]
    [InlineData("fr_FR", Language.fr_FR)]
    [InlineData("fr-FR", Language.en_US)]
    [InlineData("french", Language.en_US)]
    public void Languages_are_found_by_name_or_code(string text, Language language) => Assert.Equal(language, GetLanguageFromString(text));

    [Fact]
    public void Edits_reach_the_file_in_the_order_of_the_list()
    {
        LocalizationDataModel model = LocalizationDataModel.CreateModelFromString(
            File("fr-FR", Unit("b", "1"), Unit("C", "2"), Unit("x", "3")))!;
        Assert.True(model.AddTranslation(Language.fr_FR, "a", "4") && model.RemoveTranslation("x") && model.UpdateKey("C", "D")
            && model.UpdateTargetLangTranslation(Language.fr_FR, "b", "5"));
        // Each of these has to be refused: "a" exists already, the model holds French and not
        // German, and "b" is taken by another entry.
        Assert.False(model.AddTranslation(Language.fr_FR, "a", "") || model.AddTranslation(Language.de_DE, "e", "")
            || model.UpdateKey("a", "b"));
        // Sorting ignores case and gives a, b, D; by character code D would come first. Moving "a"
        // up from the top does nothing, and moving it down swaps it with "b", which gives b, a, D.
        model.SortKeys();
        model.MoveKeyUp("a");
        model.MoveKeyDown("a");
        model.SaveModification(_engine.PathOf("fr.xliff"));

        string[] expected = ["[b, 5]", "[a, 4]", "[D, 2]"];
        Assert.Equal(expected, model.KeyToTranslation.Select(entry => $"{entry}"));
        Assert.Equal(expected, LocalizationDataModel.CreateModelFromTextFile(_engine.PathOf("fr.xliff"))!.KeyToTranslation.Select(entry =>
            $"{entry}"));
    }

    [Fact]
    public void A_merge_keeps_earlier_translations_of_what_the_import_leaves_untranslated()
    {
        LocalizationDataModel model = LocalizationDataModel.CreateModelFromString(File("fr-FR", Unit("A", "un"), Unit("B", "deux")))!;
        string imported = _engine.PathOf("imported.xliff"), previous = _engine.PathOf("previous.xliff");
        model.ExportFile(previous, Language.de_DE, new Dictionary<string, string> { ["A"] = "alt", ["B"] = "zwei" });
        // B gets no translation here, so the merge takes "zwei" from the previous file, while
        // "eins" replaces "alt".
        model.ExportFile(imported, Language.de_DE, new Dictionary<string, string> { ["A"] = "eins" });
        Assert.Equal(["eins", "zwei"], LocalizationDataModel.CreateModelByMerging2Files(imported, previous)!.KeyToTranslation.Values);
        Files.Write(previous, "<xliff> broken off");
        Assert.Null(LocalizationDataModel.CreateModelByMerging2Files(imported, previous));
        Assert.Null(LocalizationDataModel.CreateModelByMerging2Files(imported, _engine.PathOf("missing.xliff")));
    }

    private static BytesAsset Asset(string text) => new(Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// The language of the file and that of each unit are given separately, so a test can make them
    /// disagree.
    /// </summary>
    private static string File(string language, params string[] units) =>
        $"<xliff xmlns='urn:oasis:names:tc:xliff:document:1.2'><file target-language='{language}'><body>{string.Concat(units)}</body></file></xliff>";

    /// <summary>
    /// The text goes in unescaped and has to be valid XML. Empty attributes leave the unit without
    /// a language.
    /// </summary>
    private static string Unit(string key, string text, string attributes = "xml:lang='fr-FR'") =>
        $"<trans-unit><source>{key}</source><target {attributes}>{text}</target></trans-unit>";
}
