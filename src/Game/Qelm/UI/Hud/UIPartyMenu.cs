namespace Orvik.Qelm;

/// <summary>The menu behind the party's sign: inventory, feats and skills.</summary>
public sealed class UIPartyMenu : UISubmenu
{
    public Button ButtonFeats = null!;

    /// <summary>Glows while a hero can choose a new feat.</summary>
    public UIGlowGroup FeatsGlowGroup = null!;

    /// <summary>Glows around the party's sign, which is in sight all the time.</summary>
    public SceneObject Halo = null!;

    /// <summary>Beside the glowing sign: how many rewards wait. A light alone doesn't say that there is something to fetch.</summary>
    public SceneObject RewardCount = null!;

    public Label TextRewardCount = null!;
    public Label TextFeats = null!;

    /// <summary>
    /// Lets the entry of the feats glow, and the sign too unless players are in a quest and all that waits is for heroes at home, who
    /// don't count there.
    /// </summary>
    public void ShowNewFeats(bool areOffered)
    {
        bool isQuest = LevelLoader.CurrentScene == Scene.Game;
        int rewards = areOffered ? CountRewards(isQuest ? GameData.Game.ActivePlayers : GameData.Game.AllPlayers) : 0;
        FeatsGlowGroup.EnableGlows(areOffered);
        Halo.IsSwitchedOn = areOffered && (!isQuest || rewards > 0);
        RewardCount.IsSwitchedOn = rewards > 0;
        TextRewardCount.Text = $"{rewards}";
        TextFeats.Term = rewards > 0 ? "UI_FEATS_REWARD" : "UI_FEATS";
    }

    private static int CountRewards(IEnumerable<SerializedPlayer> players) => players.Count(player => FeatRewards.AwaitHero(player.HeroId));

    public void OnInventoryButtonClicked()
    {
        if (!TakePress()) return;
        Hub.InventoryDialog.Reset(resetPosition: true);
        Hub.InventoryDialog.SyncTo();
        ShowScreen(Hub.InventoryDialog);
    }

    public static void ShowFeats()
    {
        Hub.FeatsDialog.SyncTo(GameData.Game.FeatProgresses, completedTab: false);
        ShowScreen(Hub.FeatsDialog);
    }

    /// <summary>The skills, legends and companions of this hero first.</summary>
    public static void ShowCards(string heroId)
    {
        Hub.HeroDialog.SyncTo(GameData.Game.PartyFirst, UserCollectionManager.GetHeroEnum(heroId));
        Hub.HeroMenu.SetContentVisibility(false);
    }

    public void OnFeatsButtonClicked()
    {
        if (TakePress()) ShowFeats();
    }

    public void OnSkillsButtonClicked()
    {
        if (!TakePress()) return;
        // Players look for their own cards.
        ShowCards(GameData.Game.ActivePlayers.FirstOrDefault()?.HeroId ?? UserCollectionManager.GetHeroId(HeroEnum.Tessaly));
    }

    protected override void RefreshEntries() =>
        ButtonFeats.Interactable = GameData.Game.FeatProgresses.Count > 0 || GameData.Game.RealCompletedFeats.Count > 0;
}
