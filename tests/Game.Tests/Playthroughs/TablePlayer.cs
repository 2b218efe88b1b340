using System.Text.RegularExpressions;
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Works the screens of a quest with the pointer, and rolls the dice that they ask for from a seed.</summary>
public sealed partial class TablePlayer(IRunningEngine engine)
{
    private const int AttackDice = 4, MostScreens = 200;

    private readonly TestPlayer _player = new(engine);
    private RandomGenerator _dice = new(7);

    private int _challengeDice = 3;
    private DamageTraits? _shunned;
    private string _weapon = "Weapon0";

    /// <summary>The terms of the answers still to give, in order. Any other question gets its last open answer.</summary>
    public List<string> Answers { get; } = [];

    /// <summary>The terms of answers to give whenever they are offered.</summary>
    public List<string> Habits { get; } = [];

    /// <summary>The texts of all messages so far.</summary>
    public List<string> Read { get; } = [];

    /// <summary>Called for each screen that waits for the players.</summary>
    public Action? Looking { get; set; }

    public static bool IsOver => Hub.QuestSummaryDialog.IsVisible;

    /// <summary>The enemies that can be defeated.</summary>
    public static IEnumerable<SerializedEnemy> Foes => GameData.Game.Enemies.Where(enemy => !enemy.IsUnkillableByManualDefeat);

    private static UIGame Hub => UIGame.Instance;

    private static PersistentGameObject Root => PersistentGameObject.Instance;

    private static bool IsHeroesTurn =>
        !Root.ProcessStack.IsProcessing && !SaveLoadController.Instance.IsSaving && TakesClicks(Hub.ButtonEnd.Object);

    /// <summary>
    /// Makes up its mind to give the answers of a way. The dice begin anew, so that no quest of a campaign hangs on those before.
    /// </summary>
    public void Follow(Way way, int luck = 7)
    {
        _dice = new RandomGenerator(luck);
        _shunned = way.Shuns;
        _challengeDice = way.Dice;
        Answers.AddRange(way.Answers.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        Habits.AddRange(way.Always.Split(' ', StringSplitOptions.RemoveEmptyEntries));
    }

    /// <summary>Answers whatever is asked, until it is the heroes' turn or the quest is over.</summary>
    public void Settle() => SettleUntil(() => IsOver || IsHeroesTurn);

    public void SettleUntil(Func<bool> hasArrived)
    {
        for (int screens = 0; screens < MostScreens; screens++)
        {
            Action? answer = null;
            engine.StepUntil(() => hasArrived() || (answer = FindAnswer()) != null);
            LookForRawKeys();
            LookForCutAnswers();
            LookForWrongPrices();
            LookForHiddenGoal();
            Looking?.Invoke();
            if (answer == null) return;
            answer();
        }
        ScreenWatch.Fail("The questions never end.");
    }

    public void EndRound()
    {
        bool isToLose = QuestClock.IsLastRound && !QuestClock.CanWinAtRoundEnd;
        Press(Hub.ButtonEnd.Object);
        // Nobody at a real table is as quick, and so it may be asked whether it means it.
        if (Root.ProcessStack.CurrentProcess is QuickBinaryChoiceMessage) Press(OrvikLocalization.Get("UI_YES"));
        Settle();
        if (isToLose && !IsOver) ScreenWatch.Fail("The game said that the end of this round loses the quest, and it goes on.");
    }

    /// <summary>What heroes can use on the board, by the id that its scene gives it.</summary>
    public static GameInteractable Thing(string id) => ((GameEntity)GameEntity.GetEntity(id)!).Get<GameInteractable>()!;

    public void Use(int hero, string thing) => Use(hero, Thing(thing));

    /// <summary>Drags a hero onto a thing, which must be in sight and clear of the interface.</summary>
    public void Use(int hero, GameInteractable thing)
    {
        BeginToUse(hero, thing);
        Settle();
    }

    public void BeginToUse(int hero, GameInteractable thing)
    {
        // The board may still be gliding back from beside a message.
        engine.Step(60);
        _player.DragTo(Hub.HeroMenu.MiniViews[hero].Object, FindFreePlace(thing));
        if (!thing.DTController!.IsUnderWay) ScreenWatch.Fail($"Nothing came of dragging a hero onto {thing.Object.Name}.");
    }

    /// <summary>Where no other name lies on it; else its middle.</summary>
    private static Vector2 FindFreePlace(GameInteractable thing)
    {
        Box body = thing.Get<BoxCollider>()!.Bounds;
        Camera eye = GameSceneController.Instance.CameraEncounter.Camera;
        Vector2[] places = [.. new[] { 0, -0.3f, 0.3f }
            .SelectMany(x => new[] { 0, -0.3f, 0.3f }, (x, z) => eye.ToScreen(body.Center + body.Size * new Vector3(x, 0, z)))
            .Select(seen => new Vector2(seen.X, seen.Y))];
        return Array.Find(places, IsFree) is var free && free != default ? free : places[0];

        bool IsFree(Vector2 place) => InputController.RaycastScreen(eye.ScreenRay(place), out RayHit[] hits) > 0
            && hits[0].Collider!.Object.FindAbove<GameInteractable>() == thing;
    }

    /// <summary>Attacks the first foe whose card is not scrolled away.</summary>
    public void Attack(int hero) => Attack(hero, Foes);

    public void Attack(int hero, IEnumerable<SerializedEnemy> foes)
    {
        DamageTraits[] first = GameData.Game.ActivePlayers.ElementAt(hero).EquippedWeapons[0].PartA!.Traits;
        Attack(hero, foes, weapon: first.Any(trait => trait == _shunned) ? 1 : 0);
    }

    public void Attack(int hero, int weapon) => Attack(hero, Foes, weapon);

    private void Attack(int hero, IEnumerable<SerializedEnemy> foes, int weapon)
    {
        _weapon = $"Weapon{weapon}";
        // A card can slide on under the hand, and then players drop their hero once more.
        for (int tries = 0; tries < 2 && !Root.ProcessStack.IsProcessing; tries++)
        {
            engine.Step(30);
            engine.StepUntil(() => InReach(foes) != null, "a foe's card to come within reach");
            _player.DragTo(Hub.HeroMenu.MiniViews[hero].Object, ScreenWatch.PlaceOf(InReach(foes)!));
        }
        if (!Root.ProcessStack.IsProcessing) ScreenWatch.Fail("Nothing came of dragging a hero onto an enemy.");
        Settle();
    }

    /// <summary>Waits until it takes clicks, and clicks it.</summary>
    public void Press(SceneObject control)
    {
        engine.StepUntil(() => TakesClicks(control), $"{control.Name} to take clicks");
        _player.Click(control);
    }

    /// <summary>Presses what has this text or name, as soon as it takes clicks.</summary>
    public void Press(params string[] things)
    {
        foreach (string what in things)
        {
            engine.StepUntil(() => ScreenWatch.Find(what) != null, $"\"{what}\" to show");
            SceneObject found = ScreenWatch.Find(what)!;
            Press(found.FindAbove<HeroPortrait>()?.ButtonInteract.Object ?? found);
        }
    }

    public static bool TakesClicks(SceneObject control) =>
        control.IsActive && control.Get<Control>() is not { IsUsable: false } && OpacityGroup.IsInSight(control)
            && control.FindAbove<UIDialogBase>() is not { IsTweening: true }
        && HitTest.Foremost(ScreenWatch.PlaceOf(control)) is { } hit && ScreenWatch.AreNested(control, hit.Object);

    private static SceneObject? Offered(IEnumerable<Button> buttons) => buttons.Select(button => button.Object).LastOrDefault(TakesClicks);

    private static SceneObject? Offered(UIDialogBase dialog, string name) =>
        dialog.IsVisible ? Offered(dialog.Object.FindAllBelow<Button>().Where(button => button.Object.Name == name)) : null;

    /// <summary>Picks the heroes that the game has already, or the first who offer themselves, and leaves them their weapons.</summary>
    private void ChooseParty(UIIntroSequenceHeroSelect dialog)
    {
        HeroModel?[] party = [.. GameData.Game.ActivePlayers.Select(player => player.Model)];
        if (party.Length == 0) party = [.. dialog.HeroMiniViews.Where(view => view.Object.IsActive).Select(view => view.HeroModel)];
        foreach (HeroModel? hero in party.Take(GameConstants.MAX_NUMBER_HEROES))
            Press(Array.Find(dialog.HeroMiniViews, view => view.HeroModel == hero)!.Object);
        Press(dialog.ConfirmPartyButton.Object);
        if (dialog.ChoosingLoadout) Press(dialog.ConfirmLoadoutButton.Object);
        engine.StepUntil(() => !dialog.IsVisible);
    }

    private Action? FindAnswer()
    {
        if (Hub.IntroSequenceHeroSelectDialog is { IsVisible: true } party) return () => ChooseParty(party);
        if (Root.IsPlayingCutscene && Offered(Hub.Cutscene, "Anywhere") is { } skip) return () => _player.Click(skip);
        if (Root.Messages.IsShowingMessage)
        {
            UIMessageViewer box = Hub.MessageDialog;
            if (Root.Messages.IsEnemySelectMessage) return ChooseEnemy(box);
            return Reply(box.TextMessage, [.. box.ButtonChoices, .. box.ButtonVirtueChoices],
                box.ButtonIncrease.Object, box.ButtonContinue);
        }
        if (Hub.StoryMessageDialog is { IsVisible: true, IsTweening: false }
            && Offered(Hub.InventoryProvidedDialog, "NextPage") is { } page)
            return () => _player.Click(page);
        if (Root.StoryMessages.IsShowingMessage)
        {
            UIStoryMessageDialog story = Hub.StoryMessageDialog;
            return Reply(story.TextMessage, [.. story.ButtonChoices, .. story.ButtonVirtueChoices], story.ButtonIncrease.Object,
                story.ParentArrow.Object.FindBelow<Button>(includeInactive: true)!);
        }
        if (Offered(Hub.HeroAttackDialog, "Strike") is { } strike)
            return () => Enter(AttackDice, Hub.HeroAttackDialog.ButtonIncrease.Object, strike);
        SceneObject? next = Offered(Hub.HeroWeaponSelectDialog, _weapon) ?? Offered(Hub.HeroAttackDialog, "Finish")
            ?? Offered(Hub.EnemyActivationDialog, "Finish")
            ?? Offered([Hub.ActivationDisplay.ButtonResumeEnemyActivation, Hub.PieceFound.ButtonDismiss]);
        return next == null ? null : () => Press(next);
    }

    private Action? Reply(Label text, Button[] choices, SceneObject more, Button wayOn)
    {
        if ((Offered(choices) ?? Offered([wayOn])) is not { } usual) return null;
        return () =>
        {
            Read.Add(text.Text);
            if (more.IsActive) Enter(_challengeDice, more, usual);
            else Press(TakeWanted(choices) ?? usual);
            // A story's answer is handed on a moment after the press, while its buttons still show.
            engine.Step(10);
        };
    }

    private SceneObject? TakeWanted(Button[] choices)
    {
        SceneObject? Find(string term) => Offered(choices.Where(choice =>
            choice.Object.FindAllBelow<Label>().Any(label => IsWordingOf(term, label.Text))));
        if (Answers.Count == 0 || Find(Answers[0]) is not { } found) return Habits.Select(Find).FirstOrDefault(habit => habit != null);
        Answers.RemoveAt(0);
        return found;
    }

    private static bool IsWordingOf(string term, string shown)
    {
        string text = AskedBefore().Replace(shown, "$1");
        return Placeholder().Split(OrvikLocalization.Get(term)) is [string before, .., string after]
            ? text.StartsWith(before, StringComparison.Ordinal) && text.EndsWith(after, StringComparison.Ordinal)
            : text == OrvikLocalization.Get(term);
    }

    /// <summary>Presses a card that lights up, and confirms.</summary>
    private Action? ChooseEnemy(UIMessageViewer box)
    {
        if (box.IsTweening || InReach(Foes.Where(Root.Messages.IsAskingFor)) is not { } card) return null;
        return () =>
        {
            Read.Add(box.TextMessage.Text);
            Press(card);
            Press(box.ButtonContinue.Object);
            engine.Step(10);
        };
    }

    /// <summary>The first of their cards that is neither covered nor scrolled away.</summary>
    private static SceneObject? InReach(IEnumerable<SerializedEnemy> enemies) =>
        enemies.Select(enemy => Hub.EnemyMenu.GetMiniTab(enemy)?.Object).OfType<SceneObject>()
            .FirstOrDefault(card => new Area(0, 0, Screen.Width, Screen.Height).Contains(ScreenWatch.PlaceOf(card)) && TakesClicks(card));

    /// <summary>Rolls, and enters every 4, 5 or 6.</summary>
    private void Enter(int dice, SceneObject more, SceneObject confirm)
    {
        for (int die = 0; die < dice; die++)
            if (_dice.Float(0, 1) >= 0.5f) Press(more);
        Press(confirm);
        // In a slow window the next message may have the same button already.
        engine.StepUntil(() => !more.IsActive || !TakesClicks(confirm));
    }

    private static void LookForCutAnswers()
    {
        foreach (Control control in Hub.MessageDialog.Object.FindAllBelow<Control>(includeInactive: false))
            if (ScreenSpace.Cover((LayoutRect)control.Transform) is var place && (place.X < -1 || place.Right > Screen.Width + 1))
                ScreenWatch.Fail($"{control.Object.Name} reaches beyond the screen: {place}.");
    }

    /// <summary>The page of a hero reaches up to the objective, which then goes without its bar, and has smaller letters.</summary>
    private static void LookForHiddenGoal()
    {
        const float SmallerTextSaves = 24;
        if (Screen.IsPortrait || !Hub.Objective.Object.IsActive) return;
        Area bar = Hub.Objective.Object.FindBelow<UICountdownBar>()!.Bar is { IsActive: true } shown
            ? ScreenSpace.Cover((LayoutRect)shown.Transform) : default;
        float hidden = ScreenSpace.Cover((LayoutRect)Hub.HeroMenu.DialogHeroView.Transform).Top
            - ScreenSpace.Cover((LayoutRect)Hub.Objective.Transform).Y - bar.Height;
        if (hidden > SmallerTextSaves)
            ScreenWatch.Fail($"A hero’s page hides {hidden:0} pixels of this: {Hub.Objective.LabelCurrentObjective.Text}");
    }

    /// <summary>Players are told to look for a free answer only where there is one.</summary>
    private static void LookForWrongPrices()
    {
        UIMessageViewer box = Hub.MessageDialog;
        if (!box.ParentChoices.IsActive || !box.TextPrice.Object.IsActive || TermTables.CurrentCode != Languages.EnglishCode) return;
        string answers = string.Join('|', box.ParentChoices.FindAllBelow<Label>(includeInactive: false).Select(label => label.Text));
        if (answers.Contains("no action") != box.TextPrice.Text.Contains(OrvikLocalization.Get("UI_FREE_ANSWER")))
            ScreenWatch.Fail($"“{box.TextPrice.Text}” stands below these answers: {answers}");
    }

    public static void LookForRawKeys()
    {
        IEnumerable<string> texts = Stage.FindAll<Label>().Where(label => ScreenWatch.IsVisible(label.Object))
            .Select(label => label.Layout.Text)
            .Concat(Stage.FindAll<WorldText>().Select(label => label.Text));
        if (texts.FirstOrDefault(RawKey().IsMatch) is { } raw) ScreenWatch.Fail($"A raw key is shown: {raw}");
    }

    /// <summary>An answer that was given before has another colour.</summary>
    [GeneratedRegex("^<i><color=#[0-9A-F]{6}>(.*)</color></i>$", RegexOptions.Singleline)]
    private static partial Regex AskedBefore();

    [GeneratedRegex(@"\{\d\}")]
    internal static partial Regex Placeholder();

    [GeneratedRegex(@"\b[A-Z][A-Z0-9]+_[A-Z0-9_]+\b|\{\d\}")]
    private static partial Regex RawKey();
}
