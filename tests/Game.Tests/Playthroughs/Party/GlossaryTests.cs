/*
 * Drives the glossary as a player would, with clicks, typing, keys and a held pointer, and reads
 * back the page's title and the rows. Tests come to an entry through Open, which settles the table
 * and goes by the options, or through PressLink, which presses a linked word in some text. How
 * long a link outside the glossary is held decides between a short tip and the full entry. One
 * last check leaves the screen alone and looks up the links found in the content tables.
 */
using System.Text.RegularExpressions;
using Orvik.Qelm.Glossary;
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Any rule can be looked up in the middle of a quest.</summary>
[Trait("Category", "Slow")]
public sealed partial class GlossaryTests : PartyStage
{
    private static GlossaryController Glossary => Hub.Glossary;

    private static string PageTitle => Glossary.Page.TextTitle.Text;

    /// <summary>
    /// Read anew at each use, so a check after a click sees the list as it then stands.
    /// </summary>
    private static string[] Rows => TextsOf<UITerm>(row => row.TextTerm);

    [Fact]
    public void Rows_unfold_below_their_topic_and_fold_back_to_the_term_above()
    {
        Open();
        // Sorted by the rules of the current culture, not by character codes.
        Assert.Equal(Rows.Order(StringComparer.CurrentCulture), Rows);
        Click("Heroes", "Breath", "Wound");
        // Compares just the eight rows from Heroes on, in order, so the topics above it do not
        // matter.
        Assert.Equal(["Heroes", "Actions", "Breath", "Wound", "Guard", "Challenge", "Virtue", "Kinds of Damage"],
            Rows.SkipWhile(title => title != "Heroes").Take(8));

        // Goes from the innermost row outwards. Clicking an open row folds it and shows the term
        // above: Wound gives Breath, Breath gives Heroes, and Heroes, having nothing above, leaves
        // the title empty.
        foreach ((string row, string shown) in new[] { ("Wound", "Breath"), ("Breath", "Heroes"), ("Heroes", "") })
        {
            // Looked up among the rows, because the page's title can show the same word.
            Player.Click(Hub.Object.FindAllBelow<UITerm>().Single(term => term.TextTerm.Text == row).Object);
            Assert.Equal(shown, PageTitle);
        }
        Assert.DoesNotContain("Actions", Rows);
        Assert.False(Glossary.ButtonFAQ.IsActive);
    }

    [Fact]
    public void A_mistyped_word_is_found_and_links_lead_on_and_back()
    {
        Open();
        Click("Search");
        Player.Type("atack");
        Assert.Equal("Attack", Rows[0]);
        Click("Attack");
        PressLink(Glossary.Page.TextDescription, "TERM_RANGE", seconds: 0);
        PressLink(Glossary.Page.TextDescription, "TERM_SIGHT", seconds: 0);
        Assert.Equal("Line of sight", PageTitle);

        // A back button names the page it leads to. Two links were followed, so after two steps
        // back there is nothing left to return to and the button is inactive.
        Click("Back to Range", "Back to Attack");
        Assert.Equal(("Attack", false), (PageTitle, Glossary.BackButton.IsActive));
        Glossary.ClearSearchText();
        Assert.Contains("Breathe", Rows);

        Player.Press(Key.Escape);
        Rest();
        OpenFromOptions("Glossary");
        // Opened afresh, the glossary has kept neither page nor search: the title is empty and the
        // rows are as many as the title terms.
        Assert.Equal(("", UserCollectionManager.GetAllTitleTerms().Count), (PageTitle, Rows.Length));
    }

    /// <summary>
    /// The order of the names counts as well as the names. The cases take in a misspelling, words
    /// that are not in the title found ("stairs" gives Level) and "zz", whose empty list means that
    /// no row may remain.
    /// </summary>
    [Theory]
    [InlineData("xp", "Experience (XP)")]
    [InlineData("wound", "Wound", "Guard", "Losing", "Breath", "Breathe")]
    [InlineData("atack", "Attack")]
    [InlineData("stairs", "Level")]
    [InlineData("die", "Dazed", "Hit", "Armour")]
    [InlineData("eye", "Sight token")]
    [InlineData("ladder", "Large enemies", "Level", "Push and pull", "Range", "How an enemy moves", "Melee", "Move", "Nearest",
        "Next to (adjacent)")]
    [InlineData("2 breath", "Breathe", "Actions")]
    [InlineData("zz")]
    public void A_search_lists_what_it_matches_and_nothing_else(string typed, params string[] found)
    {
        Open();
        Click("Search");
        Player.Type(typed);
        Assert.Equal(found, Rows);
    }

    /// <summary>
    /// Only the first two rows are compared, so further matches may come and go without failing
    /// this.
    /// </summary>
    [Theory]
    [InlineData("move", "Move", "How an enemy moves")]
    [InlineData("next to", "Next to (adjacent)", "Enemy card")]
    public void A_name_typed_in_full_comes_before_entries_that_only_have_the_words(string typed, params string[] first)
    {
        Open();
        Click("Search");
        Player.Type(typed);
        Assert.Equal(first, Rows.Take(2));
    }

    [Fact]
    public void Keys_follow_a_link()
    {
        Open();
        Submit(Hub.Object.FindAllBelow<UITerm>().Single(term => term.TextTerm.Text == "Rounds and Winning").Object);
        // The description is submitted as a whole, with no pointer to choose a word, and still
        // leads on to a linked entry.
        Submit(Glossary.Page.TextDescription.Object);
        Assert.Equal("Goal", PageTitle);
    }

    [Fact]
    public void A_held_link_in_a_lesson_opens_its_entry_and_the_lesson_waits()
    {
        Label lesson = Hub.MessageDialog.TextMessage;
        Quest.Table.SettleUntil(() => Hub.MessageDialog.IsVisible && lesson.Text.Contains("TERM_BREATH>"));
        Quest.Engine.Step(60);
        string text = lesson.Text;
        SceneObject tip = Hub.Find<UIGlossaryTip>().Object;
        PressLink(lesson, "TERM_BREATH", seconds: 0);
        // The layout's text is compared with the tags stripped from the entry, since the raw text
        // would still hold its link tags.
        Assert.Equal((true, OrvikTools.StripHTMLTags(OrvikLocalization.Get("TERM_BREATH_DESC"))),
            (tip.IsActive, tip.FindBelow<RichLabel>()!.Layout.Text));
        Player.Press(Key.Escape);
        // Escape closes the tip alone: the message below stays open, and the same key does not
        // bring up the settings.
        Assert.Equal((false, true, false), (tip.IsActive, Hub.IsMessageOpen, Hub.SettingsDialog.IsVisible));

        // Held for 1.2 seconds the link still gives the tip, and the ring is gone after release.
        // With 1.6 seconds below it opens the entry, so the limit lies between the two.
        PressLink(lesson, "TERM_BREATH", seconds: 1.2f);
        Assert.Equal((false, true, false), (Glossary.IsVisible, tip.IsActive, Hub.Find<UIGlossaryRing>().Object.IsActive));

        PressLink(lesson, "TERM_BREATH", seconds: 1.6f);
        Assert.Equal("Breath", PageTitle);
        Click("Search");
        // Both keys are meant for the glossary. The lesson's text, noted earlier, must be the same
        // afterwards, which shows that neither key moved the lesson on.
        Player.Press(Key.Space);
        Player.Press(Key.Escape);
        Quest.Engine.StepUntil(() => !Glossary.IsVisible);
        Assert.Equal((true, text), (Hub.IsMessageOpen, lesson.Text));
    }

    [Fact]
    public void A_link_in_a_gist_leads_to_the_next_gist_and_held_to_its_entry()
    {
        UIGlossaryTip tip = Hub.Find<UIGlossaryTip>();
        Label lesson = Hub.MessageDialog.TextMessage;
        Quest.Table.SettleUntil(() => Hub.MessageDialog.IsVisible && lesson.Text.Contains("TERM_BREATH>"));
        Quest.Engine.Step(60);
        // Shown directly, because this gist holds the link to TERM_SIGHT that the test needs.
        tip.Show(UserCollectionManager.GetGlossaryTerm("TERM_FAR")!, lesson, ScreenSpace.Cover(lesson.Rect));
        Quest.Engine.Step();
        Label gist = tip.Object.FindBelow<RichLabel>()!;
        PressLink(gist, "TERM_SIGHT", seconds: 0);
        // The tip stays and its label is reused: the same gist object now holds the next text.
        Assert.Equal((true, OrvikLocalization.Get("TERM_SIGHT_DESC")), (tip.Object.IsActive, gist.Text));
        // The pointer has not moved since the link was pressed, so this press falls on the same
        // place of the screen, and closes the tip.
        Pointer.Press(0);
        Quest.Engine.Step();
        Pointer.Release(0);
        Quest.Engine.Step();
        Assert.False(tip.Object.IsActive);

        tip.Show(UserCollectionManager.GetGlossaryTerm("TERM_FAR")!, lesson, ScreenSpace.Cover(lesson.Rect));
        Quest.Engine.Step();
        PressLink(gist, "TERM_SIGHT", seconds: 1.6f);
        Assert.Equal((false, "Line of sight"), (tip.Object.IsActive, PageTitle));
    }

    [Fact]
    public void An_enemys_card_begins_with_whom_it_attacks_and_links_to_how_it_moves()
    {
        Quest.Table.Settle();
        QuestStage.ReadTree("<SpawnEnemy key='UI_YES' model='ENEMY_REANIMATE_CORE' tier='1'/>").Run();
        Quest.Table.Settle();
        GameController.Instance.PerformEnemyActivation(Game.Enemies[0]);
        UIEnemyActivationDialog card = Hub.EnemyActivationDialog;
        // PressLink measures the text just once, so the card must have come to rest before a link
        // on it is pressed.
        Quest.Engine.StepUntil(() => card is { IsVisible: true, IsTweening: false });
        Assert.Equal(OrvikLocalization.Get("UI_ORDER_OUT_OF_REACH"), card.Order.TextOtherwise.Text);

        // Until then the card is shielded from a double click.
        Quest.Engine.Step(60);
        PressLink(card.Order.TextOrder, "TERM_ENEMY_MOVE", seconds: 0);
        string entry = OrvikLocalization.Get("TERM_ENEMY_MOVE_2");
        UIGlossaryTip tip = Hub.Find<UIGlossaryTip>();
        Assert.Contains(tip.Object.FindAllBelow<Label>(), label => label.Text.Contains(entry));
        // The longest of all explanations, asked for in the first line.
        Assert.False(ScreenSpace.Cover((LayoutRect)tip.Transform).Touches(ScreenSpace.Cover((LayoutRect)card.Order.Transform)));
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void An_explanation_covers_neither_the_line_of_its_word_nor_what_follows(int width, int height)
    {
        Quest.Table.Settle();
        Screen.Resize(width, height);
        // Two long texts are joined to get a page with many links at different heights.
        string text = OrvikLocalization.Get("UI_RULES_BASICS") + "\n\n" + OrvikLocalization.Get("UI_HERO_BASICS");
        PersistentGameObject.Instance.Messages.DisplayMessage(new MessageRequest(text), Hub.MessageDialog);
        Quest.Engine.Step(90);
        Label page = Hub.MessageDialog.TextMessage;
        var tip = (LayoutRect)Hub.Find<UIGlossaryTip>().Transform;
        // The index is needed to find a link's place, as its id does not tell two links to the
        // same term apart.
        foreach ((int index, TextLink link) in page.Layout.Links.Index())
        {
            Area word = page.CoverOfLink(index), lines = ScreenSpace.Cover(page.Rect);
            Hub.Find<UIGlossaryTip>().Show(UserCollectionManager.GetGlossaryTerm(link.Id)!, page, word);
            Quest.Engine.Step();
            // Y is the lower edge here and Top the upper one. With the text starting at 100 and
            // the word's top at 340, the unread area is 240 high: the word's own line and all
            // below it. The tip has to keep out of that.
            Area cover = ScreenSpace.Cover(tip), unread = lines with { Height = word.Top - lines.Y };
            Assert.False(cover.Touches(unread), $"{link.Id}: {cover} lies on {unread}");
            // Cutting the tip to the screen must change nothing, so it lies wholly inside.
            Assert.Equal(cover, cover.Intersect(new Area(0, 0, width, height)));
        }
    }

    [Fact]
    public void Every_link_in_every_table_names_an_entry()
    {
        // Subfolders are searched too, and the raw text of a table is scanned, whatever column a
        // link stands in.
        IEnumerable<string> links = Directory.GetFiles(Path.Combine(Repository.Root, "content"), "*.csv", SearchOption.AllDirectories)
            .SelectMany(table => TermLink().Matches(File.ReadAllText(table))).Select(link => link.Groups[1].Value);
        Assert.Empty(links.Where(id => UserCollectionManager.GetGlossaryTerm(id) == null).Distinct());
    }

    private void Open()
    {
        Quest.Table.Settle();
        OpenFromOptions("Glossary");
    }

    /// <summary>
    /// Finds the link by trying points over the text, 8 units apart across and 1 apart upwards,
    /// then presses at a quarter of the way through the hits: of 40 points, the one at index 10.
    /// Text that does not show the link yields no points, and the indexing throws.
    /// </summary>
    private void PressLink(Label text, string id, float seconds)
    {
        Rest();
        Area place = ScreenSpace.Cover(text.Rect);
        IEnumerable<Vector2> points =
            from y in Enumerable.Range(0, (int)place.Height)
            from x in Enumerable.Range(0, (int)place.Width / 8)
            select new Vector2(place.X + x * 8, place.Y + y);
        Vector2[] onLink = [.. points.Where(point => text.LinkIdAt(point) == id)];
        Pointer.MoveTo(onLink[onLink.Length / 4]);
        Quest.Engine.Step();
        Pointer.Press(0);
        // At least one step passes between press and release, even for 0 seconds, so the engine
        // sees the pointer down.
        Quest.Engine.Step(1 + (int)(seconds / Headless.Frame));
        Pointer.Release(0);
        Quest.Engine.Step();
    }

    /// <summary>
    /// The group holds the id alone: "&lt;link=TERM_SIGHT&gt;" gives TERM_SIGHT. Links whose id
    /// does not begin with TERM_ are passed over.
    /// </summary>
    [GeneratedRegex("<link=(TERM_[^>]*)>")]
    private static partial Regex TermLink();
}
