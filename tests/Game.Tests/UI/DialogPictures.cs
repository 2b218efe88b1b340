/*
 * Draws the message, story, options, difficulty and loading dialogs into pictures. Messages go
 * through Show and story pages through Tell: each hands a request to its controller, as the game
 * does, and then calls Save. The requests are chosen to reach the different layouts, such as
 * portraits, many choices, virtues and text too long for the page. Nothing is asserted, so a
 * picture has to be looked at.
 */
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.UI;

/// <summary>Draws the dialogs into build/gallery as players see them, in three windows.</summary>
[Trait("Category", "Pictures")]
public sealed class DialogPictures : HubPictures
{
    /// <summary>
    /// Holds bold markup and an empty line between its two paragraphs, so each picture that uses it
    /// shows both.
    /// </summary>
    private const string Told =
        "Odo sits with his boots on, watching the clock. His tea has a skin on it. On a nail above him hangs <b>half a hazel stick</b>.\n\n"
        + "“Not six yet,” he says, without turning round. “Is there somebody to take over?”";

    /// <summary>
    /// The quest id is the one that Story declares in its own box, where it gets its title.
    /// </summary>
    public DialogPictures()
        : base(new SerializedGame("Campaign_1") { PartyName = "Not Done Yet", QuestId = "STORY_QUEST_3" }, "qelm/uitextures") { }

    [Fact]
    public void Messages()
    {
        Show(new MessageRequest(Told) { TitleKey = "Odo Marrable" }, "continue");
        Show(new MessageRequest(Told) { TitleKey = "Odo Marrable", Actor = new Speaker(), Settings = { CanSkip = true } }, "portrait");
        Show(new MultipleChoiceMessageRequest(Told)
        {
            TitleKey = "Odo Marrable",
            Actor = new Speaker(),
            Choices = [new("“You’re relieved, Mr Marrable.”"), new("Break the stick."), new("Take the stick, whole.")],
        }, "choices");
        // These two choices are keys of terms, while elsewhere the sentences themselves stand
        // where a key would.
        Show(new MultipleChoiceMessageRequest("Is there somebody to take over?") { Choices = [new("UI_NO"), new("UI_YES")] }, "yes-no");
        // The virtues follow the order of the choices: the first answer stands for Craft, the
        // second for Fairness.
        Show(new MultipleChoiceMessageRequest("Forty people, one rope bridge, and the Grevask want something now. What does Ostra say?")
        {
            Choices = [new("“It will hold. I have done the sum twice.”"), new("“Heaviest first. Anything else would be unfair.”")],
            VirtueOneKey = "Craft",
            VirtueTwoKey = "Fairness",
        }, "virtues");
        Show(new ChallengeMessageRequest(
            "You lean on the wheel. Roll three dice and enter every 4, 5 and 6.")
        { LuckyCharmAdditionalSuccesses = 1 }, "challenge");
        Show(new EnemySelectMessageRequest("Whom do you warn?"), "enemies");
        // Five copies make ten paragraphs, to show what the dialog does with a text that is longer
        // than its room.
        Show(new MessageRequest(string.Concat(Enumerable.Repeat(Told + "\n\n", 5))) { Settings = { IsTutorial = true } }, "tutorial");
    }

    [Fact]
    public void Story()
    {
        ProductModel box = TestContent.Read<ProductModel>("""
            <ProductModel id="CORE">
              <Quests><QuestModel id="STORY_QUEST_3" keyName="Nine Places Laid"/></Quests>
              <StoryCharacters>
                <StoryCharacterModel id="DORRIN" keyName="Dorrin" textureAssetPathDefault="Qelm/Textures/Story Message Characters/Dorrin.png" textureSizeDefault="760 1070"/>
                <StoryCharacterModel id="PELLAM" keyName="Pellam" textureAssetPathDefault="Qelm/Textures/Story Message Characters/Pellam.png" textureSizeDefault="760 1070"/>
              </StoryCharacters>
            </ProductModel>
            """);
        // Ownership is set before the collection is initialised, and both come before the first
        // page is told.
        UserCollectionManager.SetIsOwned(box, true);
        UserCollectionManager.Initialize([box]);
        // One settings object serves all the pages and is changed between them. That works because
        // Tell draws its picture before it returns. Dorrin is alone on the first page. From the
        // second on Pellam stands beside him and is the one who speaks.
        var settings = new StoryMessageSettings { BackgroundType = StoryMessageBackgroundType.House };
        settings.Character_1.Character = box.StoryCharacters[0];
        settings.Character_1.IsSpeaking = true;
        Tell(new MessageRequest(
            "Dorrin’s family home has been empty for nine years. Tonight there is <b>a light in the dining room,</b> and a smell of roast mutton. “Wick’s in there,” he says. “My brother. I promised him something.” He looks at the door for a while. “He was eleven.”"), settings, "continue");

        settings.Character_2.Character = box.StoryCharacters[1];
        (settings.Character_1.IsSpeaking, settings.Character_2.IsSpeaking) = (false, true);
        Tell(new MultipleChoiceMessageRequest("“Technically it isn’t haunted,” says Pellam. “It’s in arrears.” What do you do?")
        {
            Choices = [new("Knock."), new("Go round to the kitchen."), new("Let Dorrin use his key."), new("Come back in daylight.")],
        }, settings, "choices");
        // Puts a long text together with four choices, where the two compete for the same room.
        string longText = string.Concat(Enumerable.Repeat("Nine places are laid, and somebody has lit the candles. ", 6));
        Tell(new MultipleChoiceMessageRequest(longText)
        {
            Choices = [new("Knock."), new("Go round to the kitchen."), new("Let Dorrin use his key."), new("Come back in daylight.")],
        }, settings, "long");
        Tell(new ChallengeMessageRequest("Nine places are laid. How many of you sit down?"), settings, "number");
        Tell(new MultipleChoiceMessageRequest("Wick holds out a spoon. What does Dorrin say?")
        {
            Choices = [new("“I’m here now.”"), new("“I was never coming back.”")],
            VirtueOneKey = "Loyalty",
            VirtueTwoKey = "Candour",
        }, settings, "virtues", isVirtue: true);
    }

    [Fact]
    public void Options()
    {
        Hub.SettingsDialog.Show();
        Save("options");
        // Hidden without a tween, so that nothing of the options is left in the picture of the
        // question that follows.
        Hub.SettingsDialog.Hide(tween: false);
        Hub.Find<UILeaveQuestion>().Show();
        Save("leave-unsaved");
    }

    [Fact]
    public void Difficulty()
    {
        Hub.DifficultySelectDialog.Show();
        Hub.DifficultySelectDialog.HighlightCurrentDifficulty(DifficultySetting.Standard);
        Save("difficulty");
    }

    /// <summary>
    /// The story dialog loads its pictures before it shows a text, so the engine runs for a good
    /// while before the page is drawn. The dialog is not hidden afterwards: the next page takes
    /// over from this one, as in a real story.
    /// </summary>
    private void Tell(IMessageRequest request, StoryMessageSettings settings, string name, bool isVirtue = false)
    {
        PersistentGameObject.Instance.StoryMessages.DisplayMessage(request, settings, isVirtue);
        Step(480);
        Save("story-" + name);
    }

    [Fact]
    public void Loading()
    {
        // A duration of zero makes the screen dark at once, so the first picture needs no waiting.
        Hub.FadeUI(fadeOut: true, 0);
        Save("loading-start");
        Hub.LoadingScreen.SetLoadingInfo(displayGameFact: true, GameData.Current);
        Hub.LoadingScreen.LoadingFactParent.IsSwitchedOn = Hub.LoadingScreen.LabelFactText.Object.IsSwitchedOn = true;
        // Written after SetLoadingInfo, so that the picture carries this sentence whichever fact
        // was put there.
        Hub.LoadingScreen.LabelFactText.Text = "Ysketh owes its dead eleven thousand lunches.";
        Save("loading");
        Hub.LoadingScreen.DisplayLoadingProgress(loadComplete: true, tween: true);
        Save("loading-complete");
    }

    /// <summary>
    /// Clears up after each picture: the dialog goes without a tween, some frames pass and the
    /// scene behind is shown again, so the next message of the same test starts from the same
    /// state.
    /// </summary>
    private void Show(IMessageRequest request, string name)
    {
        PersistentGameObject.Instance.Messages.DisplayMessage(request, Hub.MessageDialog);
        Save("message-" + name);
        Hub.MessageDialog.Hide(tween: false);
        Step(30);
        ShowBehind();
    }

    private sealed class Speaker : Component, IDialogueActor
    {
        public string Name => "Odo";

        /// <summary>
        /// Painted once for each Speaker, when it is made, and then kept. The picture is made in
        /// memory, so the test needs no portrait file.
        /// </summary>
        public Texture? Portrait { get; } = Picture.Read(
            new PackBuilder.Painting { Style = "Portrait", Detail = "OdoMarrable", Size = new(500, 680) }.Make());

        public Color DialogueColor => Color.White;

        public Vector3 DialoguePosition => Vector3.Zero;
    }
}
