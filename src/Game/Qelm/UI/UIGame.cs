namespace Orvik.Qelm;

/// <summary>
/// The hub of the interface: everything finds its dialogs here, and asks here what is open. It lives as long as the
/// program runs.
/// </summary>
public sealed partial class UIGame : SingletonBehaviour<UIGame>
{
    /// <summary>Darkens everything behind a modal dialog. It moves to the layer of the dialog that needs it.</summary>
    public Canvas FullscreenDarknening = null!;

    /// <summary>Lies over everything while a game is saved or loaded, so that nobody presses anything meanwhile.</summary>
    public SceneObject FullscreenBlocker = null!;

    /// <summary>Covers the board while a hero attacks.</summary>
    public SceneObject CombatBG = null!;

    public SceneObject DepthMarker_GameNormal = null!;
    public SceneObject DepthMarker_GameCombatDialog = null!;
    public SceneObject DepthMarker_HUDEnd = null!;

    public UIDialogAlpha DialogEnemiesLoading = null!;

    /// <summary>Tells that the game is being saved, and keeps the players from going on meanwhile.</summary>
    public UIDialogAlpha DialogSavingBlocker = null!;

    private readonly Dictionary<Type, Component> _parts = [];
    private List<UIDialogBase> _dialogs = [];

    public static bool IsPortrait => Screen.IsPortrait;

    /// <summary>A dialog is open that asks for all of the players' attention.</summary>
    public bool IsDialogOpen => IsAnyVisible(DialogRoles.BlocksBoard | DialogRoles.CoversQuest);

    /// <summary>A whole screen is open over the quest.</summary>
    public bool IsQuestUIOpen => IsAnyVisible(DialogRoles.CoversQuest);

    public bool IsMessageOpen => PersistentGameObject.Instance.Messages.IsShowingMessage;

    /// <summary>The players read, whether a message over the board or a page of the story.</summary>
    public bool IsTextOpen => IsMessageOpen || StoryMessageDialog.IsVisible;

    public bool IsTutorialMessageOpen => PersistentGameObject.Instance.Messages.IsShowingTutorialMessage;

    protected override void Initialize()
    {
        Object.Persist();
        _dialogs = Object.FindAllBelow<UIDialogBase>(includeInactive: true).FindAll(dialog => dialog.Roles != DialogRoles.None);
        Settings.Load();
        Settings.ShowMissingKeys = true;
        foreach (IHubPart part in Object.FindAllBelow<IHubPart>(includeInactive: true)) part.Initialize();
        Settings.SkipAnimations = false;

        PersistentGameObject root = PersistentGameObject.Instance;
        root.ProcessStack.ProcessInterrupted += HideAllDialogs;
        root.Messages.MessageDisplayEnd += OnMessageEnd;
        FadeUI(fadeOut: true, 0);
    }

    protected override void OnLateUpdate() => HeroMenu.OnLateUpdate(Clock.FrameTime);

    /// <summary>The dialog or other part of this class in the hub's template; of several, the rearmost.</summary>
    public T Find<T>() where T : Component
    {
        if (_parts.TryGetValue(typeof(T), out Component? known)) return (T)known;
        T part = Object.FindBelow<T>(includeInactive: true) ?? throw new InvalidOperationException($"{Name} has no {typeof(T).Name}.");
        _parts[typeof(T)] = part;
        return part;
    }

    /// <summary>Lets another component answer for the template's part of its class.</summary>
    public void Substitute<T>(T part) where T : Component => _parts[typeof(T)] = part;

    /// <summary>Closes everything and shows what belongs to the kind of scene that begins.</summary>
    public void ResetForScene(UIScene scene)
    {
        foreach (UIDialogBase dialog in DialogsThat(DialogRoles.ClosesWithScene)) dialog.Hide(tween: false);
        FullscreenDarknening.Enabled = false;
        CombatBG.IsSwitchedOn = false;
        foreach (IHubPart part in Object.FindAllBelow<IHubPart>(includeInactive: true)) part.ResetForScene(scene);
    }

    /// <summary>Makes room for a process that can't wait.</summary>
    public void HideAllDialogs()
    {
        foreach (UIDialogBase dialog in DialogsThat(DialogRoles.ClosesOnInterruption))
            if (dialog.Object.IsActive) dialog.Hide();
        CloseLOS();
    }

    public SceneObject? GetDepthMarker(UIDepths depth) => depth switch
    {
        UIDepths.Game_Normal => DepthMarker_GameNormal,
        UIDepths.Game_CombatDialog => DepthMarker_GameCombatDialog,
        UIDepths.HUD_End => DepthMarker_HUDEnd,
        _ => null,
    };

    /// <summary>On a screen wider than 16:9, what is fitted keeps its shape if it wants to; elsewhere it fills its parent.</summary>
    public void OnAdjustAspectRatioFitter(AspectFitter? fitter, bool isActive)
    {
        if (fitter != null) fitter.Enabled = isActive && Screen.IsWide;
    }

    private IEnumerable<UIDialogBase> DialogsThat(DialogRoles role) => _dialogs.Where(dialog => (dialog.Roles & role) != 0);

    /// <summary>Asked in every frame, so it allocates nothing.</summary>
    private bool IsAnyVisible(DialogRoles roles)
    {
        foreach (UIDialogBase dialog in _dialogs)
            if ((dialog.Roles & roles) != 0 && dialog.IsVisible) return true;
        return false;
    }

    private void OnMessageEnd(IMessageRequest message)
    {
        MessageDialog.MiniTabParent.IsSwitchedOn = false;
        MessageDialog.FactionTabParent.IsSwitchedOn = false;
        OnCloseSubmenus(closeOptions: true, closeParty: true);
    }
}
