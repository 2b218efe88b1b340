/*
 * Lets players pick a hero by tile and edit that hero's weapons, which live in the
 * ArmoryController's WeaponsData while they are worked on. SyncTo fills the tiles and opens the
 * dialog with nobody chosen; SetSelectedHeroIndex then puts a hero on the workbench and draws both
 * hands from that data. Edits reach the hero through SaveCurrentPlayerWeapons, which has to run
 * before another hero is selected. Tiles, spare part marks and players share one index, so a
 * hidden tile still keeps its place.
 */
namespace Orvik.Qelm.UI;

/// <summary>
/// Where each hero's two weapons are exchanged and rebuilt. The hero gets them when the players turn to another, or leave.
/// </summary>
public sealed class UIArmoryDialog : UIDialogAlpha
{
    /// <summary>One for each of all players, in their order.</summary>
    public UIHeroMiniView[] HeroMiniViews = [];

    /// <summary>One on each hero's tile.</summary>
    public SceneObject[] SparePartMarks = [];

    /// <summary>One for each hand.</summary>
    public UIWeaponArmoryView[] WeaponViews = [];

    public Button ButtonAddRuneWeapons = null!;
    public Button ButtonAddAllParts = null!;

    private UIHeroMiniView? _selectedHeroView;

    /// <summary>The players came from the details of a destination, and go back there.</summary>
    public bool FromEditLoadout { get; set; }

    private static ArmoryController Armory => WorldMapSceneController.Instance.ArmoryController;

    private static SerializedGame Game => GameData.Game;

    public void Initialize()
    {
        foreach (UIHeroMiniView hero in HeroMiniViews)
        {
            // Taking the handler off first leaves one subscription for each tile, however often
            // this runs.
            hero.Clicked -= OnMiniViewClicked;
            hero.Clicked += OnMiniViewClicked;
            hero.ClearActionIcons();
        }
        FromEditLoadout = false;
        ButtonAddRuneWeapons.Object.IsSwitchedOn = ButtonAddAllParts.Object.IsSwitchedOn = DeveloperMode.IsOn;
    }

    public void Reset()
    {
        _selectedHeroView = null;
        foreach (UIHeroMiniView hero in HeroMiniViews) hero.Reset();
        foreach (UIWeaponArmoryView hand in WeaponViews) hand.Reset();
        Hide(tween: false);
        // Stays locked until SetSelectedHeroIndex, since the parts to add depend on the selected
        // hero's weapon classes.
        ButtonAddAllParts.Interactable = false;
    }

    /// <summary>Lists the heroes and shows the dialog. Whoever stands first in the party is listed even while unavailable.</summary>
    public void SyncTo(IReadOnlyList<SerializedPlayer> players)
    {
        // Relisting clears the selection, so the weapons of a dialog that is already open are
        // handed over first.
        if (IsVisible && _isTweenShow) SaveCurrentPlayerWeapons();
        Reset();
        foreach (UIHeroMiniView hero in HeroMiniViews) hero.SetVisibility(false);
        // Zip ends with the shorter list, so tiles beyond the number of players stay hidden from
        // the loop above.
        foreach ((UIHeroMiniView hero, SerializedPlayer player) in HeroMiniViews.Zip(players))
        {
            // Skipping leaves a gap instead of moving the others up: if player 1 is unavailable,
            // tile 1 stays hidden and tile 2 still belongs to player 2.
            if (Game.UnavailableHeroes.Contains(player.HeroId) && player.Index != 0) continue;
            hero.SyncTo(player);
            hero.SetVisibility(true);
        }
        Show(tween: true);
    }

    /// <param name="index">The hero's place among all players.</param>
    public void SetSelectedHeroIndex(int index)
    {
        // An index without a tile, such as -1, gives null, and then no tile is highlighted.
        _selectedHeroView = HeroMiniViews.ElementAtOrDefault(index);
        Armory.SetSelectedHero(index);
        foreach (UIHeroMiniView hero in HeroMiniViews) hero.Highlight.IsSwitchedOn = hero == _selectedHeroView;
        // The selected hero gets no mark, and a mark without a player is switched off.
        for (int i = 0; i < SparePartMarks.Length; i++)
            SparePartMarks[i].IsSwitchedOn = i != index && Game.AllPlayers.ElementAtOrDefault(i) is { } other && SpareParts.ExistFor(other);
        SyncHands();
        ButtonAddAllParts.Interactable = true;
    }

    /// <summary>
    /// The result is what SetSelectedHeroIndex expects, or -1 for a tile that is not in the array.
    /// </summary>
    public int IndexOf(IUIClickable tile) => Array.IndexOf(HeroMiniViews, tile);

    /// <summary>
    /// Saves before selecting, because afterwards the armory already works on the other hero. A
    /// click on the selected tile changes nothing.
    /// </summary>
    public void OnMiniViewClicked(IUIClickable tile)
    {
        if (UIGame.Instance.IsMessageOpen || tile == _selectedHeroView) return;
        SaveCurrentPlayerWeapons();
        SetSelectedHeroIndex(IndexOf(tile));
    }

    public static void SaveCurrentPlayerWeapons() => Armory.KeepWeapons();

    public void OnArmoryClose()
    {
        if (UIGame.Instance.IsMessageOpen) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        // Comes before the autosave, so that the save contains the weapons as they were just
        // built.
        SaveCurrentPlayerWeapons();
        AutoSave.SaveInPassing();
        if (FromEditLoadout)
        {
            // On the way back to the destination this method neither hides the dialog nor changes
            // the music.
            WorldMapSceneController.Instance.SetState(isCity: false, tween: true, fromEditLoadout: true);
            return;
        }
        PersistentGameObject.Instance.Audio.PlayTownMusicByAct();
        Hide();
    }

    public void OnAddAllWeaponPartsClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        if (Armory.SelectedPlayer?.Model is not { } hero) return;
        // A part counts when its class matches any of the hero's starting weapons, whichever hand
        // that weapon is in.
        AddMissing(UserCollectionManager.GetWeaponParts(true).Where(part => hero.StartingWeapons.Any(own => own.Class == part.Class)));
        // The hands may hold what the hero doesn't have yet.
        foreach (ArmoryWeapon hand in Armory.WeaponsData)
            if (hand.ToSerialized() is { } built) hand.SetWeaponData(built);
        SyncHands();
    }

    public void OnAddAllRuneWeaponsClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        foreach (WeaponModel rune in UserCollectionManager.GetWeapons(true).Where(weapon => weapon.Class == WeaponClasses.Rune))
        {
            // One discovered part is enough to pass over the whole weapon: with one of three
            // found, neither the weapon nor the other two are added.
            if (rune.StartingWeaponParts.Any(part => Game.GetDiscoveredItem(part) != null)) continue;
            Game.SharedWeaponIds.AddUniqueItem(rune.Id);
            AddMissing(rune.StartingWeaponParts);
        }
        // The armory is told only when all ids are in the game, and the hands are drawn last, so
        // their arrows reflect the new weapons.
        Armory.AddSharedWeapons();
        Armory.FixWeaponDataIndexOnAddRuneWeapons();
        SyncHands();
        ButtonAddRuneWeapons.Interactable = false;
    }

    protected override void OnEnabled() => PersistentGameObject.Instance.LanguageSwitched += OnLanguageSwitched;

    protected override void OnDisabled()
    {
        // When the program closes, the persistent object may be gone before this dialog.
        if (PersistentGameObject.IsInitialized) PersistentGameObject.Instance.LanguageSwitched -= OnLanguageSwitched;
    }

    /// <summary>A hero who stayed on the workbench would get the old weapons back with the next save.</summary>
    protected override void OnTweenHideFinished()
    {
        Armory.SetSelectedHero(-1);
        base.OnTweenHideFinished();
    }

    private void OnLanguageSwitched()
    {
        foreach ((UIHeroMiniView hero, SerializedPlayer player) in HeroMiniViews.Zip(Game.AllPlayers)) hero.SyncTo(player);
        SyncHands();
    }

    private void SyncHands()
    {
        // The views are matched to WeaponsData by position, so there must be an entry for each
        // view.
        for (int hand = 0; hand < WeaponViews.Length; hand++) WeaponViews[hand].SyncToHand(hand);
    }

    private static void AddMissing(IEnumerable<WeaponPartsModel> parts)
    {
        // Parts that the game already has an item for are passed over.
        foreach (WeaponPartsModel part in parts)
            if (Game.GetItem(part) == null) Game.ItemInventory.Add(new SerializedItem(part));
    }
}
