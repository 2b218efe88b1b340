namespace Orvik.Qelm.UI;

/// <summary>The party's trinkets, to give one to a hero or to take it back.</summary>
public sealed class UITrinketCallout : UILoadoutCallout
{
    public Label TextQuestion = null!;
    public ScrollView List = null!;
    public PrefabPool PoolTrinketMiniViews = null!;

    /// <summary>Shows while the party has no trinket at all.</summary>
    public SceneObject TextNoTrinkets = null!;

    private UIHeroLoadout[] _loadouts = [];

    /// <summary>The hero's place in the party; -1 once the choice is made.</summary>
    private int _selectedHeroIndex = -1;

    private static SerializedGame Game => GameData.Game;

    private SerializedPlayer Chooser => Game.ActivePlayers[_selectedHeroIndex];

    /// <summary>One entry for each copy.</summary>
    public static List<TrinketModel> GetTrinketsInInventory() => [.. Game.ItemInventory.Select(item => item.Model).OfType<TrinketModel>()];

    /// <summary>Whether the party has a trinket that none of its heroes wears.</summary>
    public static bool IsAnyLeft => GetTrinketsInInventory().Count > Game.ActivePlayers.Count(hero => hero.EquippedTrinket != null);

    /// <param name="loadouts">The rows of the party, in its order. They follow the choice.</param>
    /// <param name="heroIndex">The hero who chooses.</param>
    public void Open(UIHeroLoadout[] loadouts, int heroIndex)
    {
        (_loadouts, _selectedHeroIndex) = (loadouts, heroIndex);
        foreach (SerializedPlayer atHome in Game.AllPlayers.Except(Game.ActivePlayers)) atHome.EquippedTrinketId = "";
        TextQuestion.Text = OrvikLocalization.Format("UI_WHICH_TRINKET", OrvikLocalization.Get(Chooser.Model?.KeyName ?? ""));
        SyncTrinketLists();
        ShowAt(loadouts[heroIndex]);
        List.Content!.LayOutNow();
        List.Position = Vector2.UnitY;
    }

    public void OnNoTrinketClicked() => Choose(null);

    public void OnCloseClicked()
    {
        _selectedHeroIndex = -1;
        Hide();
    }

    private void SyncTrinketLists()
    {
        PoolTrinketMiniViews.ReturnAll();
        foreach (TrinketModel trinket in GetTrinketsInInventory().OrderBy(trinket => FindBearer(trinket) is { } hero && hero != Chooser))
        {
            UIItemLoadoutMiniView view = PoolTrinketMiniViews.SpawnLast<UIItemLoadoutMiniView>();
            view.Clicked -= OnTrinketChoiceButtonClicked;
            view.Clicked += OnTrinketChoiceButtonClicked;
            view.SyncTo(trinket);
            view.SetBearer(FindBearer(trinket));
        }
        TextNoTrinkets.IsSwitchedOn = PoolTrinketMiniViews.Count == 0;
    }

    private static SerializedPlayer? FindBearer(TrinketModel trinket) =>
        Game.ActivePlayers.Find(player => player.EquippedTrinketId == trinket.Id);

    private void OnTrinketChoiceButtonClicked(UIItemLoadoutMiniView view) => Choose(view.Item);

    private void Choose(ItemModel? trinket)
    {
        if (_selectedHeroIndex < 0) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        SerializedPlayer player = Chooser;
        player.EquippedTrinketId = trinket?.Id ?? "";
        _loadouts[_selectedHeroIndex].SyncTo(player);
        foreach (UIHeroLoadout loadout in _loadouts) loadout.ResetTrinketGlow(IsAnyLeft);
        OnCloseClicked();
    }
}
