/*
 * Takes pictures of the title's screens and dialogs for people to look at; hardly anything is
 * asserted beyond the way through them. Visit, Open and Click lead to a screen, and Save lets it
 * settle and draws it in four sizes. Before a dialog opens, Click and Open first draw the current
 * screen to behind.png, since dialogs show the last drawn picture behind them. Clicks sent
 * straight to the player leave that picture as it was.
 */
namespace Rendmark.Game.Tests.Titlescene;

/// <summary>Draws the screens of the title into build/gallery, as players see them.</summary>
[Trait("Category", "Pictures")]
public sealed class TitlePictures : IDisposable
{
    private readonly TitleStage _stage = new(isPainted: true);

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Menu_and_its_screens()
    {
        _stage.Open();
        Save("menu");
        Visit("Load Campaign", "load-none");
        // Twelve seconds give the credits time to roll into their window.
        Visit("Credits", "credits", seconds: 12);
        Visit("Collection", "collection", "Rendmark", "product");
        // "Set Out" is pressed without a name, so the second picture shows the complaint about it.
        Visit("New Campaign", "party-name", "Set Out", "party-name-empty");
        // Comes last because nothing closes this dialog again.
        Click("Quit");
        Save("quit");
        _stage.AssertNoErrors();
    }

    [Fact]
    public void Full_list_of_campaigns()
    {
        // The names try the layout with Korean script, an apostrophe, an ampersand and one name of
        // 203 characters.
        string[] names =
        [
            "The Wet Socks", "Nobody Important", "우리는 아직 끝나지 않았다", "Odo's Relief", "Everybody Sat Down", "Late Shift",
            string.Join(' ', Enumerable.Repeat("A Very Long Name", 12)), "Borrowed Cutlery",
            "Somebody Else's Long Supper", "Ostra & Daughters",
        ];
        // Index 8 becomes slot 9, "Somebody Else's Long Supper". It was played with a box that is
        // not owned here, which brings up the dialog for the last picture.
        for (int i = 0; i < names.Length; i++)
            TestSaves.Add(i + 1, names[i], products: i == 8 ? ["PRODUCT_CORE_SET", "PRODUCT_ACT_2"] : null);
        // Together with minute 0 from the loop above, slot 4 now has five saves, and the next line
        // adds a backup.
        for (int minute = 1; minute < 5; minute++) TestSaves.Add(4, "Odo's Relief", minute);
        TestSaves.Add(4, "Odo's Relief", minute: 2, ending: DataConstants.BACKUP_FILE_EXT);
        // Replaces the only save of slot 6 with a broken one, to show a campaign that cannot be
        // read.
        File.WriteAllText(TestSaves.Add(6, "Late Shift"), "{ \"PartyName\": \"Late");
        _stage.Open();
        Save("menu-continue");

        Click("Load Campaign");
        Save("load");
        Click("Odo's Relief");
        Save("load-selected");
        _stage.Player.Click("Edit");
        Save("load-edit");
        _stage.Player.Click("Delete Campaign");
        Save("load-delete");
        // The first Escape closes the question about deleting, the second the edit dialog.
        _stage.Player.Press(Key.Escape);
        _stage.Player.Press(Key.Escape);
        _stage.Wait(60);
        Click("Somebody Else's Long Supper");
        _stage.Wait(60);
        _stage.Player.Click("Load");
        Save("load-missing");
    }

    [Fact]
    public void With_the_second_act()
    {
        TitleStage.Own("PRODUCT_ACT_2", true);
        _stage.Open();
        Save("menu-act2");
        Visit("New Campaign", "choose-campaign", "Where to begin?", "choose-help");
        // Has to be set before the credits are left, because Back then leads to the next campaign
        // and not to the menu.
        TitlesceneController.Instance.CreditsScreen.NextCampaignProductId = "PRODUCT_ACT_2";
        Click("Credits");
        _stage.Wait(60);
        Click("Back");
        Save("next-campaign");
    }

    [Fact]
    public void News_and_cloud()
    {
        _stage.Open();
        TitlesceneController title = TitlesceneController.Instance;
        Open("companion", title.ShowCompanionAppScreen, title.CompanionAppPopup);
        Open("news", title.ShowUpdateLog, title.UpdateLog);
        Open("account", title.ShowZorvathNetPopup, title.ZorvathNetPopup);
        UICloudSaveConflict conflict = title.CloudSaveConflictPopup;
        conflict.Reset();
        conflict.FillSlotInfo(3, "The Wet Socks");
        conflict.FillAdvice("The Wet Socks (2)", hasChanged: true);
        // The two sides differ in round, date and number of heroes, so that a mix-up of the
        // columns would be visible in the picture.
        SerializedSaveDataInfo cloud = Describe(round: 2, new DateTime(2026, 3, 13, 21, 5, 0), "HERO_OSTRA", "HERO_TESSALY");
        cloud.Computer = "LIVING-ROOM";
        // The bold tag shows whether markup in a goal is drawn as style or as plain letters.
        cloud.Goal = "See <b>the keeper</b>. His door is on E7.";
        cloud.Enemies = [.. Enumerable.Range(1, 5).Select(health =>
            new SerializedEnemy(new EnemyModel()) { KeyName = "ENEMY_GRAVECRIER_1_SING", Health = health })];
        conflict.FillSaves(
            Describe(round: 4, new DateTime(2026, 3, 14, 19, 30, 0), "HERO_OSTRA", "HERO_TESSALY", "HERO_QUILLON", "HERO_DORRIN"), cloud);
        Open("cloud-conflict", () => conflict.Show(), conflict);
        UITitlescreen panels = UITitlescreen.Instance;
        Open("cloud-full", () => panels.PanelZorvConnectUnableToSync.SetReason(tooManyLocal: true), panels.PanelZorvConnectUnableToSync);
        Open("cloud-offline", () => panels.PanelZorvConnectNoConnection.Show(), panels.PanelZorvConnectNoConnection);
        // Joins all three kinds of news into one text, the longest this test gives the panel.
        string[] news = Array.ConvertAll(["UI_CLOUD_CHOSEN", "UI_CLOUD_DELETED", "UI_CLOUD_KEPT"],
            term => OrvikLocalization.Format(term, "The Wet Socks", "The Wet Socks (2)"));
        Open("cloud-news", () => panels.PanelCloudNews.Show(string.Join("\n\n", news), onRead: () => { }), panels.PanelCloudNews);
    }

    /// <summary>Shows an entry of the menu, then something in it, and comes back with Escape.</summary>
    private void Visit(string entry, string picture, string? within = null, string? withinPicture = null, float seconds = 2)
    {
        Click(entry);
        _stage.Wait((int)(seconds * 60));
        Save(picture);
        // Whoever names something within the screen has to name its picture too.
        if (within != null)
        {
            Click(within);
            Save(withinPicture!);
            _stage.Player.Press(Key.Escape);
            _stage.Wait(60);
        }
        // This Escape leaves the screen itself; the one above only closed what was opened within
        // it.
        _stage.Player.Press(Key.Escape);
        _stage.Player.WaitFor("Quit");
        _stage.Wait(60);
    }

    /// <summary>
    /// The played time grows with the round: round 4 gives 3700 seconds, or 1:01:40. Quest and
    /// heroes are looked up among all products, owned or not, and an unknown id would throw.
    /// </summary>
    private static SerializedSaveDataInfo Describe(int round, DateTime time, params string[] heroes) => new()
    {
        SceneType = (int)Scene.Game,
        RoundNumber = round,
        Timestamp = time.Ticks,
        StorySlot = { LastKnownLocation = UserCollectionManager.GetQuest("STORY_QUEST_1", false)!.NameKey, TotalSlotTime = round * 925 },
        AllPlayers = [.. heroes.Select((hero, index) => new SerializedPlayer(UserCollectionManager.GetHero(hero, false)!, index))],
    };

    private void Open(string picture, Action show, Component screen)
    {
        // Drawn before show runs, or the dialog would have an older screen behind it.
        Screenshot.Save(_stage.Engine.PathOf("behind.png"), 1920, 1080);
        show();
        Save(picture);
        // Switches the dialog off directly, without its own way of closing, so that the next one
        // opens above the plain menu.
        screen.Object.IsSwitchedOn = false;
    }

    private void Click(string what)
    {
        // What lies behind a dialog is what was drawn last.
        Screenshot.Save(_stage.Engine.PathOf("behind.png"), 1920, 1080);
        _stage.Player.Click(what);
    }

    /// <summary>
    /// Waits a second for fades to end, then overwrites files such as title-menu-1920.png. Only the
    /// width is part of the name, so two sizes of equal width would replace each other.
    /// </summary>
    private void Save(string name)
    {
        _stage.Wait(60);
        string folder = Path.Combine(Repository.Root, "build", "gallery");
        Directory.CreateDirectory(folder);
        foreach ((int width, int height) in new[] { (1920, 1080), (1280, 720), (3840, 2160), (1080, 1920) })
            Screenshot.Save(Path.Combine(folder, $"title-{name}-{width}.png"), width, height);
    }
}
