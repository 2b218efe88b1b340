using Orvik.Qelm.UI;

namespace Orvik.Qelm;

// What the rules of a quest need on screen.
public sealed partial class UIGame
{
    private const float RestingToggleScale = 0.8f;

    /// <summary>For what takes the colour of a hero, while there is none.</summary>
    public static readonly Color NobodysColor = new(0.5f, 0.5f, 0.5f);

    private static readonly Color RestingToggleColor = NobodysColor;

    public UIHeroStatusDialog HeroMenu = null!;
    public UIHeroAttackDialog HeroAttackDialog = null!;
    public UIWeaponChoiceDialog HeroWeaponSelectDialog = null!;
    public UIEnemyInfoDialog EnemyInfoDialog = null!;
    public UIQuestSummary QuestSummaryDialog = null!;
    public UIDialogAlpha DialogEnemiesLoading = null!;

    public UIGenericActionTab GenericActionTab = null!;

    /// <summary>Leads from the board to the figures of the enemies and back.</summary>
    public SceneObject ViewToggleParent = null!;

    /// <summary>Ends the round.</summary>
    public Button ButtonEnd = null!;

    public Graphic ImageMapViewToggle = null!;
    public Graphic ImageEnemyViewToggle = null!;

    /// <summary>Tells what a reward has changed in the party's bags.</summary>
    public UIInventoryChangedCallout InventoryChangedCallout = null!;

    /// <summary>Glows while a hero can choose a new feat.</summary>
    public UIGlowGroup FeatsGlowGroup = null!;

    /// <summary>Covers the board while a hero attacks.</summary>
    public SceneObject CombatBG = null!;

    /// <summary>Shows at once which view of the board is chosen.</summary>
    public void MarkView(GameView view)
    {
        MarkToggle(ImageMapViewToggle, view == GameView.Normal);
        MarkToggle(ImageEnemyViewToggle, view == GameView.Enemy);
    }

    /// <summary>Gives the players all that they need for their turns.</summary>
    public void ShowQuestControls()
    {
        ButtonEnd.Object.IsSwitchedOn = true;
        EnemyMenu.SetVisibility(true, tween: false);
        HeroMenu.SetVisibility(true, tween: false);
    }

    /// <summary>Offers a place for all actions that the program need not know, while a hero is dragged.</summary>
    public void SetGenericActionTabActive(bool isActive, Color heroColor)
    {
        GenericActionTab.Object.IsSwitchedOn = isActive;
        GenericActionTab.SetColor(heroColor);
        if (!isActive) GenericActionTab.ShowHighlight(false);
    }

    /// <summary>Forgets the last quest, and shows the controls of the next one or none.</summary>
    private void ResetQuest(bool isQuest)
    {
        HeroMenu.Reset();
        HeroMenu.DialogHeroView.Hide(tween: false);
        HeroMenu.SetVisibility(isQuest, tween: false);
        EnemyMenu.FocusMiniTab(null);
        EnemyMenu.Reset();
        EnemyMenu.SetVisibility(isQuest, tween: false);
        DialogResumeEnemyActivation.Hide(tween: false);
        ButtonEnd.Interactable = true;
        foreach (SceneObject part in (SceneObject[])[ButtonEnd.Object, ViewToggleParent, SubmenuOptionQuestContent, PhaseTransition.Object])
            part.IsSwitchedOn = isQuest;
        CombatBG.IsSwitchedOn = false;
        LosEnabled.IsSwitchedOn = false;
        SetObjectiveText("", false, null, null);
        PoolNotifications.ReturnAll();
        CameraControlsNotification.IsSwitchedOn = isQuest && OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_SHOW_CAMERA_NOTIF, true);
    }

    private static void MarkToggle(Graphic toggle, bool isChosen)
    {
        toggle.Transform.LocalScale = new Vector3(isChosen ? 1 : RestingToggleScale);
        toggle.Color = isChosen ? Color.White : RestingToggleColor;
    }
}
