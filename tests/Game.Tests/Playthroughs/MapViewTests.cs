/*
 * Checks the map of the land while players zoom, drag, resize the window, follow markers or leave
 * for the title. The constructor brings every test from the start to the map at rest. Rig moves
 * the camera, ScreenWatch and ScreenSpace tell where things lie in the window, and Sees asks
 * whether something is shown. Changes to camera, window or campaign are followed by engine steps
 * before anything is measured, because the picture catches up with them only then. The tests about
 * saves leave through CampaignExit and look at the stored files.
 */
using Orvik.Qelm.WorldMap;
using Orvik.Qelm.WorldMap.Birds;
using Orvik.Qelm.WorldMap.Clouds;
using Orvik.Qelm.WorldMap.LOD;
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The map as players look around on it.</summary>
public sealed class MapViewTests : IDisposable
{
    private readonly ShippedMap _game = new();

    public MapViewTests()
    {
        _game.GoHome();
        _game.Press("To the Map");
        _game.Rest();
    }

    private static GameCamera Rig => Map.CameraWorld!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_wheel_brings_other_names_and_the_map_stays_under_the_hand()
    {
        // From afar the name of the region shows and that of the bridge doesn't; close up it is
        // the other way round.
        Assert.Equal((true, false), (Sees("Grevask Highlands"), Sees("Ninth Bridge")));
        Pointer.MoveTo(new Vector2(500, 300));
        // Twenty notches with 10 frames each give the zoom 200 frames to arrive.
        for (int notch = 0; notch < 20; notch++)
        {
            Pointer.TurnWheel(Pointer.WheelNotch);
            _game.Engine.Step(10);
        }
        Assert.Equal((false, true), (Sees("Grevask Highlands"), Sees("Ninth Bridge")));

        Rig.FocusOn(Vector3.Zero, 0);
        SceneObject held = ScreenWatch.Find("Ninth Bridge")!;
        Vector2 before = ScreenWatch.PlaceOf(held), way = new(90, -60);
        Pointer.MoveTo(before);
        // Pointer moves and presses are each given a frame, so that the game sees a press at one
        // place and then a drag to another.
        _game.Engine.Step();
        Pointer.Press(0);
        _game.Engine.Step();
        Pointer.MoveTo(before + way);
        _game.Engine.Step(3);
        // The name under the pointer has to follow it by the same 90 and 60 pixels, with 2 pixels
        // allowed for rounding.
        Assert.InRange(Vector2.Distance(before + way, ScreenWatch.PlaceOf(held)), 0, 2);
    }

    [Fact]
    public void The_view_stays_still_and_on_the_map_in_any_window_at_any_zoom()
    {
        foreach (float zoom in (float[])[0, 0.5f, 1])
        {
            foreach ((int width, int height) in ((int, int)[])[(2560, 720), (720, 1280), (1280, 720)])
            {
                Rig.SetZoomTo(zoom);
                // Aims far off to one side, so that the view is pushed against the edge of the
                // map.
                Rig.SetFocusTo(new Vector3(500, -500, 0));
                Screen.Resize(width, height);
                _game.Engine.Step(2);
                // Two frames are enough for the camera to find its place. A third must not move
                // it, or the view would tremble at the edge.
                Vector3 place = Rig.Transform.Position;
                _game.Engine.Step();
                Assert.Equal(place, Rig.Transform.Position);
                Area sheet = ScreenSpace.Cover(Map.Views!.Framing.Sheet);
                // The map has to fill the window on all four sides, give or take a pixel, or the
                // emptiness behind it would show.
                Assert.True(sheet is { X: < 1, Y: < 1 } && sheet.Right > width - 1 && sheet.Top > height - 1, $"The map covers {sheet}.");
                Image pin = Map.DestinationNodes[0].ImageMarker;
                // A marker's size follows the canvas and not the zoom. One 40 wide with a factor
                // of 1.5 covers 60 pixels at each zoom.
                Assert.Equal(pin.Rect.Size.X * Map.Views.CanvasCity.Factor, ScreenSpace.Cover(pin.Rect).Width, 0.5f);
            }
        }
    }

    [Fact]
    public void A_quest_beyond_the_edge_of_a_tall_window_has_a_pointer_that_leads_to_it()
    {
        Assert.False(Sees("Beyond(Clone)"));
        Screen.Resize(720, 1280);
        Map.AddDestination("STORY_QUEST_4_S", isCompleted: false);
        _game.Engine.Step(2);
        // A new destination is added at the end of the list.
        DestinationNode far = Map.DestinationNodes[^1];
        Assert.False(IsInWindow(far));

        _game.Press("Beyond(Clone)");
        _game.Engine.Step(60);
        Assert.True(IsInWindow(far));

        // A name is never cut, and whoever's is out of the window isn't reached by keys.
        foreach (DestinationNode marker in Map.DestinationNodes)
        {
            SceneObject ribbon = marker.TextName.Object.Parent!;
            Area name = ScreenSpace.Cover((LayoutRect)ribbon.Transform);
            // The window is 720 wide. A ribbon from 600 to 700 is whole and one from 730 to 800 is
            // out of sight, but one from 700 to 760 would be cut and fails the check below.
            bool isWhole = name is { X: >= 0, Right: <= 720 };
            Assert.True(isWhole || name is { Right: <= 1 } or { X: >= 719 }, marker.TextName.Text);
            // The keys skip a ribbon that isn't whole, so the focus never goes to something
            // outside the window.
            Assert.Equal(isWhole, !ribbon.Get<Button>()!.IsForPointerOnly);
        }

        static bool IsInWindow(DestinationNode marker) => ScreenSpace.Cover(marker.ImageMarker.Rect) is { X: >= 0, Right: <= 720 };
    }

    [Fact]
    public void The_arrows_go_to_the_nearest_marker_on_that_side()
    {
        // More markers give the arrows more than one candidate to choose from.
        foreach (string quest in (string[])["STORY_QUEST_5", "STORY_QUEST_7", "SIDE_QUEST_1"])
            Map.AddDestination(quest, isCompleted: false);
        _game.Engine.Step(60);
        SceneObject[] names = [.. Map.DestinationNodes.Where(marker => marker.IsVisible).Select(marker => marker.TextName.Object.Parent!)];
        foreach (SceneObject from in names)
        {
            SceneObject? nearest = names.Where(name => IsRightOf(Way(from, name))).MinBy(name => Way(from, name).Length());
            // With nothing on the right there is no neighbour to expect.
            if (nearest == null) continue;
            EventSystem.Current!.Focus(from);
            EventSystem.Current.Navigate(Key.Right);
            Assert.Equal(nearest, EventSystem.Current.Selected);
        }

        static Vector2 Way(SceneObject from, SceneObject to) => ScreenWatch.PlaceOf(to) - ScreenWatch.PlaceOf(from);
        // Right means within 45 degrees of straight right. A way of (100, 80) counts, (100, 120)
        // belongs to up or down.
        static bool IsRightOf(Vector2 way) => way.X > 0 && MathF.Abs(way.Y) <= way.X;
    }

    [Fact]
    public void No_marker_covers_the_name_of_a_place()
    {
        foreach (string quest in (string[])["STORY_QUEST_5", "STORY_QUEST_7", "SIDE_QUEST_1"])
            Map.AddDestination(quest, isCompleted: false);
        SceneObject names = Stage.Find<PlaceNames>()!.Object;
        foreach (float zoom in (float[])[0, 0.5f, 1])
        {
            Rig.SetZoomTo(zoom);
            _game.Engine.Step(60);
            Area[] pins = [.. Map.DestinationNodes.Where(marker => marker.IsVisible)
                .Select(marker => ScreenSpace.Cover(marker.ImageMarker.Rect))];
            foreach (Label name in names.FindAllBelow<Label>())
            {
                // A name that has faded out can't be covered.
                if (name.Object.FindAbove<OpacityGroup>()!.Alpha == 0) continue;
                Area text = ScreenSpace.Cover(name.Rect);
                // Touching edges are allowed; only an overlap of more than one pixel in both
                // directions counts.
                Assert.DoesNotContain(pins, pin => pin.Intersect(text) is { Width: > 1, Height: > 1 });
            }
        }
    }

    [Fact]
    public void Whoever_leaves_while_the_map_turns_into_the_city_finds_the_city_again()
    {
        Map.Views!.OnButtonCityClicked();
        // Two frames later the map is still turning into the city, and the exit begins in the
        // middle of it.
        _game.Engine.Step(2);
        UIGame.Instance.Start(CampaignExit.SaveAndQuitRoutine());
        _game.Engine.StepUntil(() => LevelLoader.CurrentScene == Scene.Titlescene && UIGame.Instance.LoadingScreen.IsWaitingForInput);

        Assert.Empty(_game.Engine.Errors);
        // The save names the scene the party was on its way to, not the one it was leaving.
        Assert.Equal((int)Scene.City, SaveLoadController.GetMostRecentSaveData(DataConstants.FIRST_SAVE_INDEX)!.SceneType);
    }

    [Fact]
    public void Whoever_leaves_can_read_the_cover_while_the_title_is_loaded()
    {
        UIGame.Instance.Start(CampaignExit.SaveAndQuitRoutine());
        // Stops at whichever comes first. If the title is reached before the words were seen, the
        // next line fails.
        _game.Engine.StepUntil(() => Sees("One moment") || LevelLoader.CurrentScene == Scene.Titlescene);
        Assert.NotEqual(Scene.Titlescene, LevelLoader.CurrentScene);
    }

    [Fact]
    public void Whoever_goes_back_to_an_older_save_still_finds_what_was_played_after_it()
    {
        string[] saves = [SaveAnew(), SaveAnew()];
        _game.Load(slot => SaveLoadController.Instance.LoadGame(saves[0], slot, syncProducts: false));
        // Makes one save more than the limit of automatic saves. With a limit of 5 that would be
        // 6, enough to push out the older ones if saves[1], played after the loaded one, were
        // counted among them.
        for (int i = 0; i <= DataConstants.MAX_NUM_AUTO_SAVES; i++) SaveAnew();
        Assert.True(File.Exists(saves[1]));

        string SaveAnew()
        {
            // The gold changes each time, so every save differs from the one before.
            Campaign.Gold++;
            _game.Save();
            SaveLoadController.GetMostRecentSaveFilePath(DataConstants.FIRST_SAVE_INDEX, out string? save);
            return save!;
        }
    }

    [Fact]
    public void Whoever_only_looks_into_a_campaign_makes_no_newer_save_of_it()
    {
        _game.Save();
        string[] saves = ListSaves();
        LookInto();
        Assert.Equal(saves, ListSaves());
        // Gold belongs to the campaign and Road_Lunch to the blackboard of the act. A change in
        // either must be enough for a new save on leaving.
        foreach (Action play in (Action[])[() => Campaign.Gold++, () => GameData.Act1BB!.SetValue("Road_Lunch", true)])
        {
            saves = ListSaves();
            LookInto(play);
            Assert.NotEqual(saves, ListSaves());
        }

        static string[] ListSaves() =>
            [.. SaveLoadController.GetSaveIndexInfo(DataConstants.FIRST_SAVE_INDEX)!.Select(save => save.FileName)];

        // Loads the newest save, plays if told to, and leaves for the title. It waits until the
        // loader is idle, so that the next call can load again.
        void LookInto(Action? play = null)
        {
            _game.Load(_ => SaveLoadController.Instance.QuickLoadGame(DataConstants.FIRST_SAVE_INDEX));
            _game.Rest();
            play?.Invoke();
            UIGame.Instance.Start(CampaignExit.SaveAndQuitRoutine());
            _game.Engine.StepUntil(() => LevelLoader.CurrentScene == Scene.Titlescene && UIGame.Instance.LoadingScreen.IsWaitingForInput);
            _game.FinishLoading();
            _game.Engine.StepUntil(() => !LevelLoader.Instance.IsLoading);
        }
    }

    [Fact]
    public void An_event_that_holds_quests_back_is_named_until_it_is_over()
    {
        Campaign.ActiveCityEvents.Add(new SerializedCityEvent("CITY_EVENT_1", 0, 0));
        _game.Engine.Step();
        Assert.True(Sees("In the city: The Last Dry Warehouse. It brings new quests."));

        Campaign.RecordCityEventCompletion("CITY_EVENT_1");
        _game.Engine.Step();
        Assert.True(Sees("Press a marker. Drag the map to look around. Story quests can be played in any order."));

        // With one quest left there is no order to choose, so the sentence about it has to go.
        Campaign.ActiveDestinationIds.RemoveAll(id => id != "STORY_QUEST_2");
        _game.Engine.Step();
        Assert.True(Sees("Press a marker. Drag the map to look around."));
    }

    [Fact]
    public void A_change_of_language_reaches_the_open_page_and_the_city_behind_it()
    {
        _game.Press("Thirty-One Springs", "Choose the Party");
        PersistentGameObject.Instance.SwitchLanguage("Russian", "ru");
        _game.Engine.StepUntil(() => !PersistentGameObject.Instance.IsSwitchingLanguage);
        // This portrait was built before the switch, so its text shows whether an open page is
        // written anew.
        string weapons = UIGame.Instance.DestinationDetails.ParentHeroSelection.HeroesChooseable[0].TextWeapons!.Text;
        Assert.Contains(OrvikLocalization.Get("TERM_MELEE"), weapons);

        // The buttons are looked for by their Russian words, so the way home can't be found if one
        // of them kept its English text.
        foreach (string button in (string[])["Назад", "Назад", "В город"])
        {
            _game.Press(button);
            _game.Engine.Step(30);
        }
        _game.Rest();
        Assert.True(Sees(OrvikLocalization.Get("UI_CITY_HINT")));
    }

    [Fact]
    public void Birds_and_clouds_come_and_go_without_growing_in_number_or_touching_the_dice()
    {
        // The number counts frames: 1200 steps of 0.25 seconds are 300 seconds.
        const int fiveMinutes = 1200;
        // Birds and clouds must not draw from the generator of the rules, or looking at the map
        // would change later rolls.
        RandomState dice = RandomGenerator.Rules.State;
        int clouds = Stage.FindAll<CloudParticle>().Count;
        BirdsFlockFX birds = Stage.Find<BirdsFlockFX>()!;
        HashSet<float> heights = [];
        for (int frame = 0; frame < fiveMinutes; frame++)
        {
            Application.Step(0.25f);
            Assert.Equal(4, birds.Flocks.Count);
            Assert.All(birds.Flocks, flock => Assert.InRange(flock.Birds.Count, 1, 4));
            heights.UnionWith(birds.Flocks.Select(flock => flock.Transform.LocalPosition.Y));
        }
        // Four flocks that keep their heights give four values, so a fifth shows that one has been
        // replaced.
        Assert.True(heights.Count > 4, "No flock has made way for another.");
        Assert.Equal((4, clouds, dice), (birds.Object.Children.Count, Stage.FindAll<CloudParticle>().Count, RandomGenerator.Rules.State));
        float end = Stage.Find<CloudGenerator>()!.KillPoint.LocalPosition.X;
        // A cloud that reached the kill point must have been taken away or sent back, and the
        // count above shows that the number stayed the same.
        Assert.All(Stage.FindAll<CloudParticle>(), cloud => Assert.True(cloud.Transform.LocalPosition.X < end));
    }

    /// <summary>
    /// Finds things by the name of their object as well as by their text, as with "Beyond(Clone)".
    /// </summary>
    private static bool Sees(string name) => ScreenWatch.Find(name) != null;
}
