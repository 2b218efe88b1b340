namespace Orvik.Qelm;

/// <summary>Something on the board that heroes can use: a door, a chest, a bell. Its trees say what happens then.</summary>
public sealed partial class GameInteractable : Component, IClickable, ICanInteract
{
    /// <summary>The view of the board in which it can be pressed.</summary>
    public GameView RequiredView;

    [Saved] private InteractFlags _interactFlags = InteractFlags.Normal;

    public InteractableType InteractableType;

    /// <summary>Runs for the hero who uses it.</summary>
    public DialogueTreeController? DTController;

    /// <summary>Without a hero, the players are told to choose one.</summary>
    public bool DefaultPreview = true;

    [LocalizedPreview] public string PreviewKey = "";

    /// <summary>Tells what can be seen from afar.</summary>
    public DialogueTreeController? DTControllerPreview;

    /// <summary>It is not marked below the pointer.</summary>
    public bool OnlyInteractWithClick;

    /// <summary>The next use brings no hero closer to a feat.</summary>
    public bool BlockFeatProgress;

    /// <summary>The next use is not noted on the hero's portrait.</summary>
    public bool BlockActionIcon;

    /// <summary>The first message of the last use: the one that tells its price.</summary>
    private IMessageRequest? _firstMessage;

    /// <summary>The players have gone on from there. If the same question comes again, it costs nothing more.</summary>
    private bool _isPriceAccepted;

    /// <summary>Whether players have read, since it was last used, that this costs an action.</summary>
    public bool IsPriceTold => _firstMessage != null && !BlockActionIcon;

    public bool CanInteract => _interactFlags != InteractFlags.None
        && BoardPress.Reaches(RequiredView, duringMessage: _interactFlags.HasFlag(InteractFlags.DuringMessage));

    public InteractFlags Flags
    {
        get => _interactFlags;
        set
        {
            if (value == _interactFlags) return;
            UndoController.Enrol(this);
            _interactFlags = value;
        }
    }

    /// <summary>The thing for whose use this process runs, if any.</summary>
    public static GameInteractable? FindUsedBy(IProcess? process) =>
        process?.Context is SerializedPlayer ? process.Controller?.Object.FindAbove<GameInteractable>(includeInactive: true) : null;

    /// <summary>
    /// Who uses it, and which of the hero's actions this is at what cost: players can still step back, if they took the wrong hero.
    /// Null when it is no action, and from its second message on.
    /// </summary>
    public string? FindPrice(IMessageRequest message)
    {
        if (BlockActionIcon || InteractableType == InteractableType.SightToken) return null;
        if (DTController?.Context is not SerializedPlayer hero) return null;
        _firstMessage ??= message;
        if (message != _firstMessage || _isPriceAccepted) return null;
        string price = ActionPrice.Announce(hero.HeroId, ActionIconType.Interact);
        if (price == "") price = OrvikLocalization.Format("UI_USED_BY", OrvikLocalization.Get(hero.HeroId));
        return HasFreeAnswer(message) ? $"{price} {OrvikLocalization.Get("UI_FREE_ANSWER")}" : price;
    }

    /// <summary>Until the players step back from that answer.</summary>
    public void AcceptPrice()
    {
        if (_firstMessage == null || _isPriceAccepted) return;
        UndoController.Enrol(this);
        _isPriceAccepted = true;
    }

    /// <summary>Such an answer begins by giving the action back. Its question may stand in a script that the thing runs.</summary>
    private static bool HasFreeAnswer(IMessageRequest question) =>
        question.Source is DialogueTree { ActiveNode: MultipleChoiceMessageNode asking }
        && asking.OutConnections.Select(way => way.Target).OfType<ActionNode>()
            .Any(answer => answer.Actions.Any(step => step is BlockInteractionFeatProgress));

    /// <summary>Lets the chosen hero use it, or tells what it is.</summary>
    public bool Click()
    {
        if (!CanInteract || BoardPress.IsBusy || DTController == null) return false;
        if (DTController.IsUnderWay || DTControllerPreview is { IsUnderWay: true }) return false;
        bool isOnFire = Get<GameVisibility>() is { IsOnFire: true };
        string sound = isOnFire ? AudioConstants.INTERACT_ON_FIRE : Get<AudioEvents>()?.EventOnInteract.Name ?? "";
        if (sound != "") AudioController.Post(sound);
        UIHeroStatusDialog heroes = UIGame.Instance.HeroMenu;
        if (GameData.Game.ActivePlayers.ElementAtOrDefault(heroes.SelectedIndex) is { } hero)
        {
            FeatsController.InteratableWasOnFire = isOnFire;
            heroes.SelectedIndex = -1;
            if (GameSceneController.IsInitialized && GameSceneController.Instance.TargetingArc.OrNone() is { } arc)
                arc.Object.IsSwitchedOn = false;
            Run(DTController, hero);
        }
        else if (GetPreviewKey(isOnFire) is { } key) PersistentGameObject.Instance.Messages.DisplayQuickMessage(key, startRunning: true);
        else Run(DTControllerPreview!, null);
        return true;
    }

    /// <summary>Makes the use under way free, until the players step back from it.</summary>
    public void Block(bool featProgress, bool actionIcon)
    {
        UndoController.Enrol(this);
        (BlockFeatProgress, BlockActionIcon) = (featProgress, actionIcon);
    }

    /// <summary>Counts a use that has ended the quest: its tree waits for the end, and is stopped there without a word.</summary>
    public void FinishLastUse()
    {
        if (DTController is { } tree && PersistentGameObject.Instance.ProcessStack.Holds(tree)) InteractionDone(tree);
    }

    /// <summary>Notes what the hero has done. Whoever wears a trinket that minds such things hears of it.</summary>
    public void InteractionDone(IProcess process)
    {
        process.OnProcessFinishedCallback -= InteractionDone;
        var hero = process.Context as SerializedPlayer;
        if (hero != null) RecordActionIcon(hero);
        if (BlockFeatProgress)
        {
            BlockFeatProgress = BlockActionIcon = false;
            return;
        }
        if (hero == null) return;
        var visibility = Get<GameVisibility>();
        // What is on its way out counts as gone.
        bool isVisible = visibility == null || visibility.IsVisible != visibility.IsTweening;
        string guid = Get<GameEntity>()?.GUID ?? "";
        PersistentGameObject.Instance.FeatController.ProgressInteraction(
            hero, InteractableType, guid, isVisible, visibility is { IsOnFire: true });
        SerializedGame game = GameData.Game;
        game.FeatsData.HeroesInteractedThisRound.AddUniqueItem(hero.HeroId);
        foreach (string known in GetGuidsHere()) game.FeatsData.InteractablesInteracted.AddUniqueItem(known);
        GameController quest = GameController.Instance;
        foreach (DialogueTreeController tree in quest.Logic.GetAllLogicDTTimings(game.GetActiveTrinket(hero.HeroId),
            LogicDTTimings.DTInteractionComplete))
            QuestLogic.RunLogic(tree, hero.Index, null, startRunning: false);
    }

    /// <summary>To look around is no action.</summary>
    public void RecordActionIcon(SerializedPlayer hero)
    {
        if (InteractableType == InteractableType.SightToken) BlockActionIcon = true;
        else if (!BlockActionIcon && hero.Model != null)
            UIGame.Instance.HeroMenu.OnMiniViewActionIconChange(ActionIconType.Interact, hero.Model, isPriceTold: _firstMessage != null);
    }

    /// <summary>The thing's own actor is the instigator, so that the thing is outlined even when its tree lies on a child.</summary>
    private void Run(DialogueTreeController tree, SerializedPlayer? hero)
    {
        (_firstMessage, _isPriceAccepted) = (null, false);
        tree.Run(hero, InteractionDone, Get<IDialogueActor>() as Component);
    }

    /// <summary>
    /// Its own, and those of what takes its place in the course of the quest. A door that has shut again may be another thing,
    /// but players see the same door.
    /// </summary>
    private IEnumerable<string> GetGuidsHere() =>
        from thing in Stage.FindAll<GameInteractable>(includeInactive: true)
        where thing.InteractableType == InteractableType
            && OrvikTools.ApproximatelyEquals(thing.Transform.Position, Transform.Position)
        let guid = thing.Get<GameEntity>()?.GUID ?? ""
        where guid != ""
        select guid;

    /// <summary>What players read when they have chosen no hero; null when a tree tells it.</summary>
    private string? GetPreviewKey(bool isOnFire)
    {
        if (isOnFire) return "TERRAIN_BURNING_INSPECT";
        if (DefaultPreview) return "DEFAULT_EXPLORE_PREVIEW";
        return DTControllerPreview == null ? PreviewKey : null;
    }
}
