namespace Orvik.Qelm;

/// <summary>Tells the story on the whole screen: a place, its speakers, a text and the players' answers.</summary>
public partial class UIStoryMessageDialog : UIDialogAlpha
{
    public OpacityGroup ParentMessage = null!;
    public Label TextMessage = null!;

    /// <summary>The parchment that holds the text.</summary>
    public LayoutRect Sheet = null!;

    public UIDialogAlpha CharacterParent = null!;
    public UIStoryMessageCharacter Character_1 = null!;
    public UIStoryMessageCharacter Character_2 = null!;
    public UIStoryMessageCharacter Character_3 = null!;
    public UIStoryMessageCharacter Character_4 = null!;
    public OpacityGroup ParentChoices = null!;
    public Button[] ButtonChoices = [];
    public OpacityGroup ParentChallenge = null!;
    public UIHoldButton ButtonIncrease = null!;
    public UIHoldButton ButtonDecrease = null!;
    public Label LabelChallengeNumber = null!;
    public OpacityGroup ParentVirtue = null!;
    public Button[] ButtonVirtueChoices = [];
    public Label[] VirtueChoices = [];
    public Label[] VirtueNames = [];
    public RawImage ImageBackground = null!;
    public Label TextPartyName = null!;

    /// <summary>The name of the quest that the scene belongs to; between quests, that of the place.</summary>
    public Label TextChapter = null!;
    public LayoutRect LetterboxTop = null!;
    public LayoutRect LetterboxBottom = null!;

    /// <summary>Shows that the text is over and can be continued.</summary>
    public OpacityGroup ParentArrow = null!;
    public Button ButtonBack = null!;
    public SceneObject ButtonDebugAutoContinue = null!;

    /// <summary>The second press of a double click would answer what nobody has read, and some answers can't be taken back.</summary>
    public DoubleClickShield DoubleClickShield = null!;

    private readonly List<string?> _currentShownCharacterKeyNames = [];

    private StoryMessageSettings _settings = new();

    public StoryMessageSettings CurrentSettings => _settings;

    public bool IsMultipleChoiceMessage { get; set; }

    public bool IsChallengeMessage { get; set; }

    public bool IsVirtueChoiceMessage { get; set; }

    /// <summary>The players choose the first heroes under the text.</summary>
    public bool IsHeroSelect { get; set; }

    /// <summary>The dialog pages through the things that the party is given.</summary>
    public bool IsInventoryProvided { get; set; }

    /// <summary>A text to read and continue.</summary>
    public bool IsBasicMessage =>
        !IsMultipleChoiceMessage && !IsChallengeMessage && !IsVirtueChoiceMessage && !IsHeroSelect && !IsInventoryProvided;

    private UIStoryMessageCharacter[] Characters => [Character_1, Character_2, Character_3, Character_4];

    /// <param name="reset">Empties the stage first, as at the beginning of a scene.</param>
    public virtual void Initialize(string? text, StoryMessageSettings settings, bool backEnabled, bool reset)
    {
        _settings = settings;
        UIGame.Instance.OnCloseSubmenus(closeOptions: true, closeParty: true);
        ButtonBack.Object.IsSwitchedOn = ButtonBack.Interactable = backEnabled;
        if (settings.Backdrop != null) ImageBackground.Texture = settings.Backdrop;
        else SetBackground(settings.BackgroundType);
        SetText(text);
        if (reset)
            foreach (UIStoryMessageCharacter view in Characters) view.Clear();
        foreach (OpacityGroup panel in (OpacityGroup[])[ParentChoices, ParentChallenge, ParentVirtue, ParentArrow])
            panel.Object.IsSwitchedOn = false;
        DoubleClickShield.Lower();
        ButtonDebugAutoContinue.IsSwitchedOn = DeveloperMode.IsOn;
        LabelChallengeNumber.Text = OrvikTools.GetNumeralString(0);
        // Return must not answer a roll of which nobody has entered anything.
        ParentArrow.Get<Button>()!.AnswersReturn = false;
        LoadCharacters(settings.Characters);
    }

    public void SetText(string? text) => TextMessage.Text = text ?? "";

    public virtual void SetOptions(string?[] texts, bool[] enabled, bool hideIneligible, bool virtueChoice)
    {
        int count = Array.FindIndex(texts, string.IsNullOrEmpty) is >= 0 and var end ? end : texts.Length;
        if (virtueChoice) Answers.Show(ButtonVirtueChoices, count, texts, enabled, hideIneligible, VirtueChoices);
        else Answers.Show(ButtonChoices, count, texts, enabled, hideIneligible);
    }

    public static string GetBackgroundPath(StoryMessageBackgroundType type) =>
        $"qelm/textures/story message backgrounds/StoryBG_{type}.png";

    public virtual void SetVirtueNames(string[] names)
    {
        for (int i = 0; i < names.Length; i++) VirtueNames[i].Text = names[i];
    }

    private void SetBackground(StoryMessageBackgroundType type)
    {
        if (type == StoryMessageBackgroundType.None || !Enum.IsDefined(type)) return;
        ImageBackground.Texture =
            PersistentGameObject.Instance.ABLoader.LoadAsset<Texture>(DataConstants.AB_STORY_MSG_BACKGROUNDS, GetBackgroundPath(type));
    }

    private void LoadCharacters(StoryMessageCharacterSettings[] places)
    {
        _currentShownCharacterKeyNames.Clear();
        foreach (StoryMessageCharacterSettings place in places)
            if (place.Character is { } character) _currentShownCharacterKeyNames.Add(character.KeyName);
        for (int i = 0; i < places.Length; i++)
        {
            if (places[i] is { IsSpeaking: true, IsOptionalHero: true, Character: { } hero }) ReplaceMissingHero(places[i], hero);
            Characters[i].LoadCharacter(places[i]);
        }
    }

    /// <summary>A hero who is not in the party lets another one speak, who isn't on the stage yet.</summary>
    private void ReplaceMissingHero(StoryMessageCharacterSettings place, StoryCharacterModel hero)
    {
        if (GameData.Current is not { } game || game.GetPlayerIndex(hero.KeyName, activeOnly: true) >= 0) return;
        List<HeroModel> candidates = game.ActivePlayers.Select(player => player.Model).OfType<HeroModel>()
            .Where(model => !_currentShownCharacterKeyNames.Contains(model.KeyName)).ToList();
        if (OrvikTools.GetRandomElement(candidates) is { } replacement) place.SetCharacterWithHeroModel(replacement);
        else
        {
            OrvikDebug.LogErrorFormat(
                "Unable to find a replacement hero for '{0}' in this story message. Please either 1) remove OptionalHero, "
                + "or 2) require the players to pick this Hero for their party before starting this story scene.", hero.KeyName);
        }
    }
}
