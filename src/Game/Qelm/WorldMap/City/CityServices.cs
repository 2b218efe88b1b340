using Orvik.Qelm.UI;

namespace Orvik.Qelm.WorldMap;

/// <summary>The doors of the city, and the lessons behind those that the party opens for the first time.</summary>
public sealed class CityServices : Component
{
    public UICraftingDialog CraftingDialog = null!;
    public UIArmoryDialog ArmoryDialog = null!;
    public UIShopDialog ShopDialog = null!;

    /// <summary>Asked in every frame, so it allocates nothing.</summary>
    public bool IsAnyOpen => CraftingDialog.IsVisible || ArmoryDialog.IsVisible || ShopDialog.IsVisible;

    private static bool IsAtRest => WorldMapSceneController.Instance.IsAtRest;

    private static DefaultCitadelBuildingDTs? Buildings =>
        DefaultCitadelBuildingDTs.IsInitialized ? DefaultCitadelBuildingDTs.Instance : null;

    public void OnCraftingButtonClicked()
    {
        if (!IsAtRest) return;
        Enter(AudioConstants.MUSIC_CAMPAIGN_CRAFTING_STATE);
        CraftingDialog.Open();
        Start(TeachRoutine(CraftingDialog, "IsCraftingVisited", "RunCraftingTutorial"));
    }

    public void OnArmoryButtonClicked()
    {
        if (!IsAtRest) return;
        OpenArmory(fromEditLoadout: false, playerIndex: 0);
        Start(TeachRoutine(ArmoryDialog, "IsArmoryVisited", "RunArmoryTutorial"));
    }

    public void OnShopButtonClicked()
    {
        if (!IsAtRest) return;
        Enter(AudioConstants.MUSIC_CAMPAIGN_MARKET_STATE);
        ShopDialog.SyncTo();
        ShopDialog.Show();
        Start(TeachRoutine(ShopDialog, "IsShopVisited", "RunShopTutorial"));
    }

    public void OnCitadelSlotOneClicked() => TryRun(Buildings?.CitadelSlotOneBuildingDT, "Citadel Slot One Building");

    public void OnCitadelSlotTwoClicked() => TryRun(Buildings?.CitadelSlotTwoBuildingDT, "Citadel Slot Two Building");

    public void OnCitadelSlotThreeClicked() => TryRun(Buildings?.CitadelSlotThreeBuildingDT, "Citadel Slot Three Building");

    public void OnDisplayReputationClicked()
    {
        if (TryRun(Buildings?.DisplayReputation, "Display Reputation")) AudioController.Post(AudioConstants.FACTION_SELECT);
    }

    /// <param name="playerIndex">The hero to begin with, among all of the campaign.</param>
    public void OpenArmory(bool fromEditLoadout, int playerIndex)
    {
        ArmoryDialog.FromEditLoadout = fromEditLoadout;
        Enter(AudioConstants.MUSIC_CAMPAIGN_ARMORY_STATE);
        ArmoryDialog.SyncTo(GameData.Game.AllPlayers);
        ArmoryDialog.SetSelectedHeroIndex(playerIndex);
        ArmoryDialog.Show();
    }

    public void CloseArmory()
    {
        ArmoryDialog.Hide(tween: false);
        ArmoryDialog.FromEditLoadout = false;
    }

    protected override void OnFirstFrame()
    {
        ArmoryDialog.Initialize();
        ShopDialog.Initialize();
    }

    private static void Enter(string music)
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        AudioController.Post(music);
        // Since the stock was drawn, the party may have come by a recipe.
        WorldMapSceneController.Instance.ShopController.StockForRecipes();
    }

    /// <summary>
    /// Gives a room's lesson once the room shows, so that players see behind it what it speaks of. The tree's own variables remember
    /// where the party has been, and tell it which lesson is due.
    /// </summary>
    private static IEnumerator TeachRoutine(UIDialogAlpha room, string visited, string tutorial)
    {
        if (GameData.Game.CurrentAct != Act.ActI || GameData.TutorialDTC is not { Blackboard: { } variables } lessons) yield break;
        yield return Wait.Until(() => !room.IsTweening);
        if (!room.IsVisible || variables.Source.GetValue<bool>(visited)) yield break;
        variables.SetValue(visited, true);
        variables.SetValue(tutorial, true);
        lessons.Run();
    }

    private static bool TryRun(DialogueTreeController? tree, string what)
    {
        if (!IsAtRest) return false;
        if (tree == null) OrvikDebug.LogError($"ERROR: Could not find the {what} DT");
        tree?.Run();
        return tree != null;
    }
}
