/*
 * Searches the title for buttons that break when clicked twice or that leave no way back, and for
 * texts that stay in the old language. Try walks from a menu entry to a screen, clicks each new
 * button there twice, returns with Escape and descends into whatever new buttons appeared. The set
 * _tried is shared by all levels of that recursion and makes it end. The constructor writes a
 * campaign first, so that there is one to load.
 */
using Rendmark.Game.Tests.UI;

namespace Rendmark.Game.Tests.Titlescene;

/// <summary>Somebody who clicks everything twice, and changes the language wherever they are.</summary>
public sealed class EveryButtonTests : IDisposable
{
    private readonly TitleStage _stage = new();
    /// <summary>
    /// Holds the paths from Describe. A button counts as tried once it is listed, even if a press
    /// on it is still to come.
    /// </summary>
    private readonly HashSet<string> _tried = [];

    public EveryButtonTests()
    {
        ShippedHub.Create();
        AddCampaign();
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [Trait("Category", "Slow")]
    [InlineData("New Campaign", true, 8)]
    [InlineData("New Campaign", false, 3)]
    [InlineData("Load Campaign", false, 12)]
    [InlineData("Collection", true, 8)]
    [InlineData("Credits", true, 3)]
    public void Two_clicks_do_what_one_does_and_Escape_leads_back(string entry, bool ownsSecondAct, int leastButtons)
    {
        TitleStage.Own("PRODUCT_ACT_2", ownsSecondAct);
        _stage.Open();
        Try(entry, []);
        // The least count keeps the test from passing when the search finds hardly any buttons; on
        // failure the message lists those it did find.
        Assert.True(_tried.Count >= leastButtons, string.Join("\n", _tried));
        // The campaign is an empty one, so that no press leads out of the title.
        _stage.AssertNoErrors(expected: "The file holds no game.");
    }

    [Fact]
    public void Every_screen_follows_the_language()
    {
        TitleStage.Own("PRODUCT_ACT_2", true);
        _stage.Open();
        string table = Path.Combine(Repository.Root, "content/loc/ru.pack/Qelm/Localization/QXV01/ru/MainLocalization.csv");
        // Reads the texts of all keys while the first language is still spoken, so this has to
        // come before SpeakRussian.
        Dictionary<string, string> english = File.ReadLines(table).Select(line => line.Split(',')[0])
            .Distinct().ToDictionary(key => key, OrvikLocalization.Get);
        _stage.SpeakRussian();
        // Keeps only texts whose translation differs. A word that is the same in both languages
        // would otherwise be reported as outdated.
        HashSet<string> outdated = [.. english.Where(term => OrvikLocalization.Get(term.Key) != term.Value).Select(term => term.Value)];

        foreach (string entry in (string[])["Новая кампания", "Загрузить", "Коллекция", "Авторы"])
        {
            _stage.Player.Click(entry);
            _stage.Wait(90);
            Assert.DoesNotContain(Stage.FindAll<Label>(), label => label.IsRunning && outdated.Contains(label.Text));
            _stage.Player.Press(Key.Escape);
            _stage.Player.WaitFor("Выйти");
            _stage.Wait(60);
        }
    }

    /// <summary>Tries all buttons that the way from the menu leads to, and those that appear through them.</summary>
    private void Try(string entry, string[] way)
    {
        Go(entry, way);
        // Add both records a path and filters out known ones. ToArray makes that happen now,
        // before the clicks below ask what is new.
        string[] buttons = FindButtons().Keys.Where(_tried.Add).ToArray();
        ReturnToMenu("");
        foreach (string button in buttons)
        {
            // Each button starts again from the menu, since the one before may have changed or
            // closed the screen.
            Go(entry, way);
            Click(button);
            Click(button);
            _stage.Wait(60);
            // Has to be read before the return to the menu. If "Quit" is visible the click led
            // back there, and the unknown buttons belong to the menu and not to this entry.
            bool hasMore = !_stage.Player.Sees("Quit") && FindButtons().Keys.Any(found => !_tried.Contains(found));
            ReturnToMenu(button);
            if (hasMore) Try(entry, [.. way, button]);
        }
    }

    private void Go(string entry, string[] way)
    {
        // Writes the campaign again before every walk, because an earlier press may have deleted
        // it.
        AddCampaign();
        _stage.Player.Click(entry);
        _stage.Wait(75);
        foreach (string button in way)
        {
            Click(button);
            _stage.Wait(75);
        }
    }

    /// <summary>The second click of two comes down where the first one did, whatever is there by then.</summary>
    private void Click(string button)
    {
        // If the button is gone, the pointer stays where it was and the press goes to whatever is
        // there now.
        if (FindButtons().TryGetValue(button, out Vector2 place)) Pointer.MoveTo(place);
        Pointer.Press(0);
        _stage.Wait(3);
        Pointer.Release(0);
        _stage.Wait(3);
    }

    private void ReturnToMenu(string clicked)
    {
        // Up to six presses of Escape, each with time for a screen to fade; a screen that needs
        // more counts as a dead end.
        for (int tries = 0; tries < 6 && !_stage.Player.Sees("Quit"); tries++)
        {
            _stage.Player.Press(Key.Escape);
            _stage.Wait(75);
        }
        Assert.True(_stage.Player.Sees("Quit"), $"There is no way back after {clicked}.\n{ScreenWatch.Describe()}");
    }

    private static void AddCampaign()
    {
        // Save and backup share slot and minute and differ only in their ending, so the buttons
        // for both have something to act on.
        string[] products = ["PRODUCT_CORE_SET", "PRODUCT_ACT_2"];
        TestSaves.Add(1, "The Wet Socks", products: products);
        TestSaves.Add(1, "The Wet Socks", products: products, ending: DataConstants.BACKUP_FILE_EXT);
    }

    /// <summary>Where the buttons are that the pointer can get at, by their places in the tree.</summary>
    private static Dictionary<string, Vector2> FindButtons() => Stage.FindAll<Button>()
        .Where(button => button.IsUsable && HitTest.Foremost(ScreenWatch.PlaceOf(button.Object)) is { } hit
            && ScreenWatch.AreNested(button.Object, hit.Object))
        .ToDictionary(button => Describe(button.Object), button => ScreenWatch.PlaceOf(button.Object));

    /// <summary>
    /// Builds paths such as "/Canvas 0/Menu 1/Back 2". The sibling index tells neighbours of the
    /// same name apart, which matters because ToDictionary throws on a repeated key.
    /// </summary>
    private static string Describe(SceneObject thing) =>
        $"{(thing.Parent == null ? "" : Describe(thing.Parent))}/{thing.Name} {thing.SiblingIndex}";
}
