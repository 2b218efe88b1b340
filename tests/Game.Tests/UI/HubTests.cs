/*
 * Drives the shipped interface without a scene and checks the screen cover, the options, the
 * choice of difficulty and the loading screen. The constructor builds the game root with its data,
 * settings and level loader, then creates the interface and a simulated player on the same engine.
 * Tests call the interface directly or click by label, and step frames in between because dialogs
 * and fades need time to settle. Settings and GameData.Instance are shared state, so tests set the
 * values they depend on first.
 */
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.UI;

/// <summary>What lies over all scenes: the dark between them, options, difficulty and the loading screen.</summary>
public sealed class HubTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly TestPlayer _player;
    private readonly UIGame _hub;

    public HubTests()
    {
        Settings.SkipAnimations = false;
        SceneObject root = GameRoot.Create();
        root.Add<GameData>();
        root.Add<GraphicSettings>();
        root.Add<LevelLoader>();
        ShippedHub.ImportTerms();
        _hub = ShippedHub.Create();
        _player = new TestPlayer(_engine);
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void The_screen_is_covered_and_uncovered_only_where_it_changes_something()
    {
        // FadeUI returns whether it had anything to do: covering an already covered screen gives
        // false, uncovering it gives true.
        Assert.True(_hub.FadeUI(fadeOut: true, 0.5f));
        _engine.Step(40);
        Assert.False(_hub.FadeUI(fadeOut: true, 0.5f));
        Assert.True(_hub.FadeUI(fadeOut: false, 0.5f));
        // The cover's parent stays active while the screen is being uncovered and is switched off
        // at the end, which the 40 frames reach.
        Assert.True(_hub.TransitionerParent.IsActive);
        _engine.Step(40);
        Assert.False(_hub.TransitionerParent.IsActive);

        // With animations skipped the cover is opaque at once, so no frame is stepped before the
        // check.
        Settings.SkipAnimations = true;
        _hub.FadeUI(fadeOut: true, 0.5f);
        Assert.Equal(1, _hub.TransitionerParent.Get<OpacityGroup>()!.Alpha);
    }

    /// <summary>
    /// One button works both ways. With all three at 0 it sets each to 50; a single slider above 0,
    /// here effects at 30, is enough to make it silence all three.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 50)]
    [InlineData(0, 30, 0, 0)]
    public void Quiet_silences_everything_or_brings_it_back(int music, int effects, int voices, int expected)
    {
        (Settings.MusicVolSlider, Settings.SFXVolSlider, Settings.VoiceVolSlider) = (music, effects, voices);
        _hub.SettingsDialog.Show();
        _engine.Step(20);
        _player.Click("Quiet");
        Assert.Equal((expected, expected, expected), (Settings.MusicVolSlider, Settings.SFXVolSlider, Settings.VoiceVolSlider));
        // The default of -1 tells a volume that was never stored from a stored 0.
        Assert.Equal(expected, OrvikPlayerPrefs.GetInt(PlayerPrefConstants.PREF_VOICE_VOLUME, -1));
        Assert.Equal(expected, Sounds.GetVolume(AudioConstants.SFXVolume));
    }

    [Fact]
    public void Options_are_kept_when_they_close()
    {
        // Starts from false, so that the one click has to turn it true, both in the live setting
        // and in the stored preference.
        Settings.InvertX = false;
        _hub.SettingsDialog.Show();
        _engine.Step(20);
        _player.Click("Reverse left and right");
        _player.Click("Back");
        _player.WaitUntil(() => !_hub.SettingsDialog.IsVisible, "the options to close");
        Assert.True(Settings.InvertX && OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_INVERT_X, false));
    }

    [Fact]
    public void A_running_campaign_changes_its_difficulty_and_keeps_its_time()
    {
        SerializedGame game = Begin(DifficultySetting.Heroic);
        OpenDifficulty(() => { });
        // The running campaign already has Heroic, so there is nothing to confirm until another
        // difficulty is picked.
        Assert.False(_hub.DifficultySelectDialog.ButtonConfirm.Interactable);
        _player.Click("High Water");
        _engine.Step(60);
        _player.Click("Confirm");
        Assert.Equal(DifficultySetting.Warfare, game.GameDifficulty);
        game.StoryData.SetTotalPlayedTime();
        // Begin marked the slot as started and at least 90 frames have passed since, so a total
        // below 1 would mean that the change of difficulty had lost the time.
        Assert.InRange(game.StoryData.TotalSlotTime, 1, 10);
    }

    [Fact]
    public void A_new_campaign_that_was_not_begun_after_all_is_forgotten()
    {
        var planned = new SerializedGame("Campaign_2");
        _hub.DifficultySelectDialog.StageGameData(planned);
        OpenDifficulty(() => { });
        // A staged campaign opens with its own difficulty highlighted and can be confirmed as it
        // is, unlike a running one.
        Assert.Equal([DifficultySetting.Standard],
            _hub.DifficultySelectDialog.DifficultyChoices.Where(panel => panel.isHighlighted).Select(panel => panel.Difficulty));
        Assert.True(_hub.DifficultySelectDialog.ButtonConfirm.Interactable);
        _player.Click("Heavy Rain");
        _player.Click("Back");
        // Offered again while the dialog fades, and given up.
        _engine.Step(2);
        _hub.DifficultySelectDialog.StageGameData(planned);
        _hub.OnDifficultySelectButtonClicked(loadWorldMap: false, null);
        _engine.Step(30);

        // Another campaign is now the current one. Confirming has to reach it and not the planned
        // one staged twice above.
        SerializedGame game = Begin(DifficultySetting.Standard);
        OpenDifficulty(() => { });
        _player.Click("Fair Weather");
        _player.Click("Confirm");
        // Fair Weather gives Journey to the running game, while the planned one keeps Standard
        // although Heavy Rain had been clicked for it.
        Assert.Equal((DifficultySetting.Journey, DifficultySetting.Standard), (game.GameDifficulty, planned.GameDifficulty));
        Assert.False(LevelLoader.Instance.LoadingIntroSequence);
    }

    [Theory]
    [InlineData("Campaign_1", true, true)]
    [InlineData("Campaign_2", true, false)]         // a box without facts
    [InlineData("Campaign_1", false, false)]
    public void The_loading_screen_tells_a_fact_of_the_act_and_draws_it_always(string campaign, bool isWanted, bool isTold)
    {
        ProductModel box = TestContent.Read<ProductModel>("""
            <ProductModel id="PRODUCT_CORE_SET"><GameFacts><GameFactsModel id="FACT_A"/><GameFactsModel id="FACT_B"/></GameFacts></ProductModel>
            """);
        UserCollectionManager.SetIsOwned(box, true);
        UserCollectionManager.Initialize([box]);
        // Taken before SetLoadingInfo, which is where the fact is drawn.
        RandomState dice = RandomGenerator.Rules.State;
        _hub.FadeUI(fadeOut: true, 0);
        _hub.LoadingScreen.SetLoadingInfo(isWanted, new SerializedGame(campaign));
        // Over the fading scene nobody could read it.
        Assert.False(_player.Sees("FACT_A") || _player.Sees("FACT_B"));
        _hub.LoadingScreen.ShowTexts();
        _engine.StepUntil(() => _hub.LoadingScreen.Texts.Alpha == 1);
        Assert.Equal(isTold, _player.Sees("FACT_A") || _player.Sees("FACT_B"));
        // The draw hangs on the campaign having facts and not on whether one is shown. In the
        // third case nothing is told and the dice still move, so hiding facts doesn't change later
        // random results.
        Assert.Equal(campaign == "Campaign_1", RandomGenerator.Rules.State != dice);

        _hub.LoadingScreen.DisplayLoadingProgress(loadComplete: true, tween: true);
        _engine.StepUntil(() => _player.Sees("Continue"));
        _engine.Step(30);
        _player.Click("Continue");
        Assert.False(_hub.LoadingScreen.IsWaitingForInput);
    }

    [Fact]
    public void A_loading_picture_comes_again_after_all_others_however_often_the_screen_fades_between()
    {
        UILoadingScreen screen = _hub.LoadingScreen;
        Texture[] pictures = [new RenderTexture(), new RenderTexture(), new RenderTexture()];
        screen.BG_Act1.Get<UIChangingPicture>()!.Pictures = pictures;
        var seen = new List<Texture?>();
        for (int load = 0; load < 4; load++)
        {
            // Asking for a fact moves on to the next picture, even without a game; the calls with
            // false below must not.
            screen.SetLoadingInfo(displayGameFact: true, null);
            seen.Add(screen.BG_Act1.Get<RawImage>()!.Texture);
            // Loads 0 to 3 are followed by 0, 1, 2 and 3 fades. If a fade used up a picture, the
            // fourth load would not come back to the first one.
            for (int fade = 0; fade < load; fade++)
            {
                screen.SetLoadingInfo(displayGameFact: false, null);
                _hub.FadeUI(fadeOut: true, 0);
                _hub.FadeUI(fadeOut: false, 0);
            }
        }
        Assert.Equal([.. pictures, pictures[0]], seen);
    }

    /// <summary>
    /// Makes a started campaign the current game, since the dialog is expected to change what
    /// GameData holds.
    /// </summary>
    private static SerializedGame Begin(DifficultySetting difficulty)
    {
        var game = new SerializedGame("Campaign_1") { GameDifficulty = difficulty };
        game.StoryData.SetSlotStarted();
        GameData.Instance.SetData(game, isLoading: false);
        return game;
    }

    /// <summary>
    /// The 30 frames let the dialog come up before a test looks at it or clicks in it.
    /// </summary>
    private void OpenDifficulty(Action onSelect)
    {
        _hub.OnDifficultySelectButtonClicked(loadWorldMap: false, onSelect);
        _engine.Step(30);
    }
}
