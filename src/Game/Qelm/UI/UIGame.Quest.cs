using Orvik.Qelm.UI;

namespace Orvik.Qelm;

// What the rules of a quest need on screen.
public sealed partial class UIGame
{
    private const float RestingToggleScale = 0.8f;

    private static readonly Color RestingToggleColor = new(0.5f, 0.5f, 0.5f);

    public UIHeroStatusDialog HeroMenu = null!;
    public UIHeroAttackDialog HeroAttackDialog = null!;
    public UIWeaponChoiceDialog HeroWeaponSelectDialog = null!;
    public UIEnemyInfoDialog EnemyInfoDialog = null!;
    public UIQuestSummary QuestSummaryDialog = null!;
    public UIDialogAlpha DialogEnemiesLoading = null!;

    /// <summary>Ends the round.</summary>
    public Button ButtonEnd = null!;

    public Image ImageMapViewToggle = null!;
    public Image ImageEnemyViewToggle = null!;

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

    /// <summary>Leaves an act whose last quest is won. The acts can't be left yet.</summary>
    public void OnEndGame() { }

    private static void MarkToggle(Image toggle, bool isChosen)
    {
        toggle.Transform.LocalScale = new Vector3(isChosen ? 1 : RestingToggleScale);
        toggle.Color = isChosen ? Color.White : RestingToggleColor;
    }
}
