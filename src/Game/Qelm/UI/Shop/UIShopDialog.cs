/*
 * Runs the shop's page: it fills three groups with pooled tiles, keeps the mode of buying or
 * selling, and hands the chosen item to ItemSelected. A click on a tile leads to OnItemSelected,
 * which stores the choice in the ShopController that the panel trades through. The panel then
 * raises Traded, and UpdateAfterTransaction animates the deal, updates the tiles and lets go of
 * the choice half a second later. SyncTo begins with Reset, which removes the Traded handler, so
 * rebuilding the page doesn't add it twice.
 */
namespace Orvik.Qelm;

/// <summary>The city's shop: a few things on offer, materials to buy, and the party's own to sell.</summary>
public sealed class UIShopDialog : UIListScreen
{
    private const float FlightSeconds = 0.75f;
    private const float ScaleInBag = 0.2f;
    private const int DebugGold = 500;

    private static readonly Wait AfterTrade = Wait.Seconds(0.5f);

    public UIShopItemSelected ItemSelected = null!;
    public ScrollView ScrollView = null!;
    public Toggle BuyToggle = null!;
    public Toggle SellToggle = null!;
    public UIListGroup FeaturedItems = null!;
    public UIListGroup MaterialsBuy = null!;
    public UIListGroup MaterialsSell = null!;
    public PrefabPool PoolItemShopViews = null!;
    public SceneObject DebugButtonsParent = null!;

    /// <summary>Names what the party came for, and who must come along, while nothing is chosen.</summary>
    public Label TextHint = null!;

    /// <summary>Coins that fly from the button to the purse; its first child marks where they land.</summary>
    public ParticleEffect GainCoinParticles = null!;

    public ParticleEffect LoseCoinParticles = null!;
    public UIFlyingItem ItemBoughtImage = null!;

    /// <summary>Offers to fit a part that was bought.</summary>
    public CraftingFX PartBought = null!;

    private bool _isSellMode;
    private Routine? _afterTrade;

    private static ShopController Shop => WorldMapSceneController.Instance.ShopController;

    public void Initialize() => DebugButtonsParent.IsSwitchedOn = DeveloperMode.IsOn;

    public void Reset()
    {
        ClearSelection(tween: false);
        ItemSelected.Traded -= UpdateAfterTransaction;
        // Tiles go back to the pool and the groups are emptied together, so that SyncTo starts
        // without entries from the last visit.
        PoolItemShopViews.ReturnTiles();
        foreach (UIListGroup group in (UIListGroup[])[FeaturedItems, MaterialsBuy, MaterialsSell]) group.Clear();
        ItemBoughtImage.Object.IsSwitchedOn = false;
        SwitchMode(buy: true);
    }

    public void SyncTo()
    {
        Reset();
        ItemSelected.Traded += UpdateAfterTransaction;
        Shop.WithdrawOwned();
        foreach ((ItemModel item, int count) in Shop.FeaturedItems) AddFeaturedItem(item, isSoldOut: count <= 0);
        foreach ((CraftingMaterialModel material, int count) in Shop.Materials) UpdateMaterial(MaterialsBuy, material, count);
        // Only what the party holds gets a tile here, whereas the buying side keeps a material at
        // zero and marks it as sold out.
        foreach (SerializedCraftingMaterial held in GameData.Game.CraftingMaterials)
            if (held is { Model: { } material, Qty: > 0 }) UpdateMaterial(MaterialsSell, material, held.Qty);
        FeaturedItems.SetNoneHeader();
        MaterialsBuy.SetNoneHeader();
        MaterialsSell.SetNoneHeader();
        Purse.SyncTo();
        ScrollView.Position = Vector2.UnitY;
    }

    public override void Rebuild() => SyncTo();

    public void SwitchMode(bool buy)
    {
        _isSellMode = !buy;
        ShowMode();
        FeaturedItems.Object.IsSwitchedOn = MaterialsBuy.Object.IsSwitchedOn = buy;
        MaterialsSell.Object.IsSwitchedOn = !buy;
        // The panel was filled for the other mode, with its price and quantity, so the choice
        // can't be kept.
        ClearSelection(tween: true);
    }

    public void OnBuyToggleClicked(bool isOn) => OnModeClicked(isOn, buy: true);

    public void OnSellToggleClicked(bool isOn) => OnModeClicked(isOn, buy: false);

    /// <summary>A second click on the chosen entry lets go of it.</summary>
    public void OnItemSelected(IItemDetails details, Vector3 tilePosition)
    {
        // If the keys can be led to the panel's button, the choice stays. Otherwise the same click
        // falls through to the next check, which clears it.
        if (details == Shop.SelectedItem && LeadKeysTo(ItemSelected.FirstButton)) return;
        if (details is not ItemModel item || item == Shop.SelectedItem)
        {
            ClearSelection(tween: true);
            return;
        }
        // A trade leaves a routine waiting to clear the choice. Without this stop, an item chosen
        // 0.3 seconds after a trade would be dropped 0.2 seconds later.
        _afterTrade?.Stop();
        Shop.SelectedItem = item;
        // Stays at -1 for anything but a material, since only materials are counted here.
        int held = -1;
        if (item is CraftingMaterialModel material)
        {
            held = GameData.Game.GetCraftingMaterialAmount(material);
            // SellSelectedMaterial is passed only an amount, so the material and the number held
            // are given to the shop on selection.
            if (_isSellMode) Shop.MaterialSelling = (material, held);
        }
        ItemSelected.SyncTo(item, Shop.GetSelectedItemQty(), held, _isSellMode);
        SetItemDescriptionVisibility(visible: true, tween: true);
        if (FindTile(item) is { } tile) MoveHighlight(tile);
    }

    public void OnBackClicked() => ReturnToTown();

    public void OnDebugClicked()
    {
        OrvikDebug.Log("Refreshing shop items and materials.");
        Shop.RotateStock();
        SyncTo();
    }

    public void OnDebugGoldClicked()
    {
        OrvikDebug.Log("Adding 500 gold to inventory.");
        GameData.Game.Gold += DebugGold;
        SyncTo();
    }

    protected override void OnTweenHideFinished()
    {
        // Waits for the end of the fade, so that the tiles don't vanish while the page can still
        // be seen.
        Reset();
        base.OnTweenHideFinished();
    }

    private void OnModeClicked(bool isOn, bool buy)
    {
        // The two flags are equal just when the other mode is asked for: while buying, _isSellMode
        // is false, and a click on the sell toggle passes buy as false. A click that turns the
        // active toggle off, or comes while a message is open, only has the toggles set back.
        if (isOn && _isSellMode == buy && !UIGame.Instance.IsMessageOpen)
        {
            AudioController.Post(AudioConstants.UI_CLICK);
            SwitchMode(buy);
        }
        else ShowMode();
    }

    private void ShowMode()
    {
        // Set silently, since a reported change would come back through OnModeClicked.
        BuyToggle.SetSilently(!_isSellMode);
        SellToggle.SetSilently(_isSellMode);
    }

    private void AddFeaturedItem(ItemModel item, bool isSoldOut) => AddTile(FeaturedItems, item)?.SetSoldOut(isSoldOut);

    private UIItemShopView? AddTile(UIListGroup group, ItemModel item)
    {
        if (PoolItemShopViews.Spawn<UIItemShopView>(active: false) is not { } tile) return null;
        // The quantity of -1 hides the number. Featured tiles keep it so, while UpdateMaterial
        // sets the real count afterwards.
        tile.SyncTo(item, -1, showCheckmark: false, showSellPrice: group == MaterialsSell, disableButton: false);
        tile.Clicked += OnItemSelected;
        group.Add(tile);
        // Featured items keep the order in which the shop lists them.
        if (group != FeaturedItems) group.SortViews(SortByRarity);
        return tile;
    }

    /// <summary>Adds the material's tile if the group has none yet.</summary>
    private void UpdateMaterial(UIListGroup group, CraftingMaterialModel material, int qty)
    {
        if ((group.Find(material) as UIItemShopView ?? AddTile(group, material)) is not { } tile) return;
        tile.SetQty(qty, showCheckmark: false);
        tile.SetSoldOut(qty <= 0);
    }

    private void UpdateAfterTransaction(ItemModel item)
    {
        AnimateTransaction(item);
        if (item is CraftingMaterialModel material)
        {
            // GetSelectedItemQty depends on the shop's current choice, so this has to run before
            // ClearSelection sets that to null.
            UpdateMaterial(MaterialsBuy, material, Shop.GetSelectedItemQty());
            int held = GameData.Game.GetCraftingMaterialAmount(material);
            // Buying a first piece adds a tile to the selling side, and selling the last one takes
            // it away.
            if (held > 0) UpdateMaterial(MaterialsSell, material, held);
            else RemoveSellingMaterial(material);
            MaterialsBuy.SetNoneHeader();
            MaterialsSell.SetNoneHeader();
        }
        else UpdateFeaturedItems();
        // A second trade within the half second starts the wait anew, so that the first routine
        // can't cut it short.
        _afterTrade?.Stop();
        _afterTrade = Start(LetGoRoutine());
    }

    private void UpdateFeaturedItems()
    {
        Shop.WithdrawOwned();
        foreach ((ItemModel item, int count) in Shop.FeaturedItems) (FeaturedItems.Find(item) as UIItemShopView)?.SetSoldOut(count <= 0);
    }

    private void RemoveSellingMaterial(CraftingMaterialModel material)
    {
        if (MaterialsSell.Find(material) is not { } tile)
        {
            OrvikDebug.LogWarningFormat("Couldn't find ItemShopView to remove with model {0}", material);
            return;
        }
        // The highlight may sit on this very tile, so it is taken off before the tile returns to
        // the pool for another item.
        ResetHighlight();
        MaterialsSell.Remove(tile);
        tile.Reset();
        PoolItemShopViews.Return(tile.Object);
    }

    private void AnimateTransaction(ItemModel item)
    {
        Purse.CountToGold();
        if (_isSellMode)
        {
            GainCoinParticles.Transform.Position = ItemSelected.TextSellGain.Transform.Position;
            GainCoinParticles.Object.Children[0].Transform.Position = Purse.CoinIcon.Position;
            GainCoinParticles.Play();
            return;
        }
        LoseCoinParticles.Transform.Position = Purse.CoinIcon.Position;
        LoseCoinParticles.Play();
        // A part for which the party has a weapon gets the offer to fit it instead of the flight
        // to the bag.
        if (item is WeaponPartsModel part && GameData.Game.FindWeaponFor(part) != null)
        {
            PartBought.Play(part, callback: null);
            return;
        }
        if (FindTile(item) is not { } tile) return;
        ItemBoughtImage.LiftFrom(tile);
        ItemBoughtImage.FlyTo(UIInventoryChangedCallout.InventoryTransform.Position, ScaleInBag, FlightSeconds, delay: 0)
            .Then(() => ItemBoughtImage.Object.IsSwitchedOn = false);
    }

    private IEnumerator LetGoRoutine()
    {
        yield return AfterTrade;
        // This needs the choice, so it comes before ClearSelection. After the last piece of a
        // material is sold there is no tile left, and the keys stay where they are.
        if (Shop.SelectedItem is { } item && FindTile(item) is { } tile) TakeKeysBackTo(tile);
        ClearSelection(tween: true);
    }

    private void ClearSelection(bool tween)
    {
        // LetGoRoutine calls this as its last step, so stopping its own routine here cuts nothing
        // off.
        _afterTrade?.Stop();
        // Shop reads the world map's instance, so that has to be checked before the property is
        // touched.
        if (WorldMapSceneController.IsInitialized && Shop is { } shop) shop.SelectedItem = null;
        ItemSelected.Reset();
        ResetHighlight();
        ShowHint();
        SetItemDescriptionVisibility(visible: false, tween);
    }

    private void ShowHint()
    {
        string makeable = string.Join(ItemTexts.NameSeparator, ItemNotes.ListMakeable());
        List<string> hints = [OrvikLocalization.Get("UI_SHOP_HINT"), string.Join('\n', ItemNotes.MustCome())];
        hints.Add(ItemNotes.TellShopping());
        // The sentence around the names would remain even without any, so an empty list is caught
        // here and not by the filter below.
        if (makeable != "") hints.Add(OrvikLocalization.Format("UI_NOTE_MAKEABLE", makeable));
        hints.Add(ItemNotes.TellContested());
        TextHint.Text = string.Join("\n\n", hints.Where(hint => hint != ""));
    }

    /// <summary>
    /// Searches only the groups of the current mode, because a material can have one tile for
    /// buying and another for selling.
    /// </summary>
    private UIItemMiniView? FindTile(ItemModel item) =>
        _isSellMode ? MaterialsSell.Find(item) : FeaturedItems.Find(item) ?? MaterialsBuy.Find(item);

    /// <summary>The rarest first.</summary>
    private static int SortByRarity(UIItemMiniView a, UIItemMiniView b) => b.GetItemRarity().CompareTo(a.GetItemRarity());
}
