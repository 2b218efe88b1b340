/*
 * Checks how term tables are parsed, merged and looked up, and how labels and the system language
 * use them. Each test gets a fresh Headless engine and one non-global source named "Words", which
 * the constructor registers with the static TermTables. Some tests ask that source directly by
 * language code, others go through TermTables, which applies the current language and its
 * fallback.
 */
using Rendmark.Engine.Interface;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Terms;
using Rendmark.Engine.Text;

namespace Rendmark.Engine.Tests.Terms;

public sealed class TermTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly TermSource _source = new("Words", isGlobal: false);

    public TermTests() => TermTables.Add(_source);

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// Columns are found by the code in brackets, whatever its case, and a column without one, or
    /// with "$" before its name, yields nothing. A first header other than Key or Keys makes the
    /// table empty. An empty cell, even a quoted one, reads as null, while "-" reads as a text that
    /// is deliberately empty.
    /// </summary>
    [Theory]
    [InlineData("KEY,Type,Description,English [en],French [fr]\nA,Text,note,hello,salut", "hello", "salut")]
    [InlineData("Keys,English [en]\nA,hello", "hello", null)]
    [InlineData("Key,Desc,French [FR]\nA,note,salut", null, "salut")]
    [InlineData("Key,English,$French [fr],\nA,hello,salut,x", "hello", null)]
    [InlineData("Key,English [en]\n A ,\"a, b\n\"\"c\"\"\"\nB,x", "a, b\n\"c\"", null)]
    [InlineData("Key,English [en],French [fr]\nA,hello", "hello", null)]
    [InlineData("Key,English [en],French [fr]\nA,\"\",-", null, "")]
    [InlineData("Name,English [en]\nA,hello", null, null)]
    [InlineData("Key\nA", null, null)]
    [InlineData("", null, null)]
    public void Tables_are_read_by_their_header(string table, string? english, string? french)
    {
        _source.Import(table, ImportMode.Merge);
        Assert.Equal((english, french), (_source.Find("A", "en"), _source.Find("A", "fr")));
    }

    [Theory]
    [InlineData(ImportMode.Merge, "old", "new", "new")]
    [InlineData(ImportMode.AddNewTerms, "old", "old", "new")]
    [InlineData(ImportMode.Replace, null, "new", "new")]
    public void A_second_table_adds_to_the_first_as_asked(ImportMode mode, string? first, string second, string third)
    {
        _source.Import("Key,English [en]\nA/1,old\nB,old", ImportMode.Merge);
        // The empty cell for A does not wipe the old text under Merge. B tells the modes apart:
        // AddNewTerms keeps "old", the other two take "new". Replace also drops what the second
        // table lacks.
        _source.Import("Key,English [en]\nA\\1,\nB,new\nC,new", mode);
        Assert.Equal((first, second, third), (_source.Find("A/1", "en"), _source.Find("B", "en"), _source.Find("C", "en")));
    }

    [Fact]
    public void What_a_language_lacks_is_shown_in_English()
    {
        _source.Import("Key,English [en],French [fr]\nA,hello,salut\nB,only,\nC,gone,-", ImportMode.Merge);
        TermTables.CurrentLanguage = "French";
        // B has no French text and falls back to English. C has "-", which counts as a
        // translation, so it stays empty instead of showing "gone". D is in no table and gives
        // null.
        Assert.Equal(("salut", "only", "", null), (TermTables.Find("A"), TermTables.Find("B"), TermTables.Find("C"), TermTables.Find("D")));
    }

    [Fact]
    public void A_table_goes_to_the_first_source_that_its_path_names()
    {
        TermTables.Add(new TermSource("MoreWords", isGlobal: false));
        // The path contains both "Words" and "MoreWords"; the source that was added first wins,
        // not the one with the longer match. A path that names no source, as below, is dropped
        // without an exception.
        TermTables.Import("loc/en/MoreWords.csv", "Key,English [en]\nA,hello", ImportMode.Merge);
        TermTables.Import("loc/en/Others.csv", "Key,English [en]\nB,hello", ImportMode.Merge);
        Assert.Equal(("hello", null), (_source.Find("A", "en"), TermTables.Find("B")));
        TermTables.RemoveNonGlobalSources();
        Assert.Null(TermTables.Find("A"));
    }

    [Fact]
    public void Labels_follow_the_language_until_they_are_given_a_text()
    {
        _source.Import("Key,English [en],Czech [cs]\nA,hello,ahoj", ImportMode.Merge);
        TermTables.CurrentLanguage = "English";
        var template = new SceneObject("label", new LayoutRect());
        template.Add<Label>().Term = "A";
        Label label = template.Copy().Get<Label>()!, named = template.Copy().Get<Label>()!;
        // Setting Text cuts the label loose from its term, so the later refresh passes it by.
        named.Text = "Ida";
        Assert.Equal("hello", label.Text);

        TermTables.CurrentLanguage = "Czech";
        // Shown labels are brought up to date by this call. A changed Term, as below, takes effect
        // at once, and an unknown term shows its own key.
        TermTables.RefreshLabels();
        Assert.Equal(("ahoj", "Ida"), (label.Text, named.Text));
        label.Term = "MISSING";
        Assert.Equal("MISSING", label.Text);
        label.Term = "";
        Assert.Equal("", label.Text);
    }

    [Fact]
    public void The_language_is_remembered_and_sorts_in_its_own_way_but_numbers_stay_the_same()
    {
        TermTables.CurrentLanguage = "Czech";
        TermTables.Clear();
        Assert.Equal(("Czech", "cs"), (TermTables.CurrentLanguage, TermTables.CurrentCode));

        // In Czech "ch" follows "h".
        Assert.Equal(["hrad", "chata"], new[] { "chata", "hrad" }.Order());
        // Czech culture would write "1,5"; the language may change sorting but not how numbers are
        // formatted.
        Assert.Equal("1.5", $"{1.5}");
    }

    /// <summary>
    /// A region without its own entry falls back to its language, so de-AT finds German. Chinese is
    /// told apart by script, which zh-CN implies without naming it. Swedish is not on offer and
    /// ends at English.
    /// </summary>
    [Theory]
    [InlineData("de-AT", "German")]
    [InlineData("zh-Hant-TW", "Chinese (Traditional)")]
    [InlineData("zh-CN", "Chinese (Simplified)")]
    [InlineData("sv-SE", "English")]
    public void At_first_the_game_speaks_what_the_system_speaks(string system, string language) =>
        Assert.Equal(language, Languages.FindForSystem(CultureInfo.GetCultureInfo(system)));
}
