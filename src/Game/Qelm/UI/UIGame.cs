using Orvik.Qelm.UI;

namespace Orvik.Qelm;

/// <summary>The hub of the quest interface: everything finds its dialogs here. It lives as long as the program runs.</summary>
public sealed partial class UIGame : SingletonBehaviour<UIGame>
{
    public UIMessageViewer MessageDialog = null!;
    public UIStoryMessageDialog StoryMessageDialog = null!;
    public UIEnemyMenu EnemyMenu = null!;
    public UIInventoryProvidedDialog InventoryProvidedDialog = null!;
    public UIGameSettings SettingsDialog = null!;
    public UIQuestDifficultySelect DifficultySelectDialog = null!;
    public UILoadingScreen LoadingScreen = null!;
    public DestinationDetails DestinationDetails = null!;

    /// <summary>Lies over everything while a game is saved or loaded, so that nobody presses anything meanwhile.</summary>
    public SceneObject FullscreenBlocker = null!;

    public static bool IsPortrait => Screen.IsPortrait;

    /// <summary>A dialog is open that asks for all of the players' attention.</summary>
    public bool IsDialogOpen => MessageDialog.IsVisible || DifficultySelectDialog.IsVisible || IsQuestUIOpen;

    /// <summary>A whole screen is open over the quest.</summary>
    public bool IsQuestUIOpen =>
        SettingsDialog.IsVisible || StoryMessageDialog.IsVisible || QuestSummaryDialog.IsVisible || HeroAttackDialog.IsVisible
        || EnemyInfoDialog.IsVisible || HeroWeaponSelectDialog.IsVisible || EnemyActivationDialog.IsVisible || QuestLog.IsVisible
        || HeroMenu.DialogHeroView.IsVisible;

    public bool IsMessageOpen => PersistentGameObject.Instance.Messages.IsShowingMessage;

    public bool IsTutorialMessageOpen => PersistentGameObject.Instance.Messages.IsShowingTutorialMessage;

    protected override void Initialize()
    {
        Object.Persist();
        Settings.Load();
        Settings.ShowMissingKeys = true;
        SettingsDialog.Initialize();
        LoadingScreen.Initialize();
        Settings.SkipAnimations = false;
        HeroMenu.Initialize();
        SetGenericActionTabActive(false, NobodysColor);

        PersistentGameObject root = PersistentGameObject.Instance;
        root.ProcessStack.ProcessScheduled += OnProcessScheduled;
        root.ProcessStack.ProcessInterrupted += HideAllDialogs;
        root.ProcessStack.ProcessStackEmpty += OnProcessStackEmpty;
        root.Messages.MessageDisplayBegin += OnMessageBegin;
        root.Messages.MessageDisplayEnd += OnMessageEnd;
        RememberSubmenuPlaces();
        FadeUI(fadeOut: true, 0);
    }

    protected override void OnLateUpdate() => HeroMenu.OnLateUpdate(Clock.FrameTime);

    /// <summary>The round can't end while anything is still going on.</summary>
    private void OnProcessScheduled() => ButtonEnd.Interactable = false;

    private void OnProcessStackEmpty() => ButtonEnd.Interactable = true;

    private void OnMessageBegin(IMessageRequest message) => AllowSaving(false);

    private void OnMessageEnd(IMessageRequest message)
    {
        MessageDialog.MiniTabParent.IsSwitchedOn = false;
        MessageDialog.FactionTabParent.IsSwitchedOn = false;
        OnCloseSubmenus(closeOptions: true, closeParty: true);
    }
}
