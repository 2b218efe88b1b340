/*
 * Leads through one dialog in two steps: picking heroes and, if the caller asks for it, looking
 * over their loadouts. SyncTo begins a run, and OnConfirmButtonClicked forms the party, then
 * either goes on to the loadouts or ends the run and calls back. Which step shows follows from
 * _chooseHeroLoadout and _heroSelectionShown, and UpdateHeroAndWeaponLoadout brings the pages and
 * buttons in line with them. Initialize has to run once beforehand to connect the hero buttons and
 * loadout rows.
 */
namespace Orvik.Qelm.UI;

/// <summary>The choice of a new campaign's party, and then of what each hero carries.</summary>
public sealed class UIIntroSequenceHeroSelect : UIDialogAlpha, IHubPart
{
    public UIDialogAlpha ParentHeroSelect = null!;
    public UIBasicHeroMiniView[] HeroMiniViews = [];
    public Button ConfirmPartyButton = null!;

    /// <summary>Says how many have to be chosen, and how many are.</summary>
    public Label TextPartySize = null!;

    public UIDialogAlpha ParentWeaponLoadout = null!;
    public UIHeroLoadout[] WeaponLoadouts = [];
    public Label TextLoadoutHint = null!;
    public Button ConfirmLoadoutButton = null!;
    public Button InventoryButton = null!;

    public UILoadoutCallout SecondaryWeaponCallout = null!;
    public UIIntroWeaponMiniView WeaponMiniView = null!;
    public UITrinketCallout SecondaryTrinketCallout = null!;

    /// <summary>In the order in which they were picked.</summary>
    private readonly List<HeroModel> _selectedHeroes = [];

    private bool _chooseHeroLoadout;
    /// <summary>
    /// ClearData leaves it as it is; the next SyncTo overwrites it.
    /// </summary>
    private bool _showProvidedInventory;
    private bool _heroSelectionShown = true;
    private Action? _onCompleteCallback;

    /// <summary>
    /// Takes both flags, so it is false after ClearData and throughout a run without loadouts.
    /// </summary>
    public bool ChoosingLoadout => _chooseHeroLoadout && !_heroSelectionShown;

    /// <summary>
    /// The loadout step needs no count of its own: it is reached only with enough heroes, and the
    /// picks do not change there.
    /// </summary>
    public bool CanProceed => ChoosingLoadout || _selectedHeroes.Count >= GameConstants.MIN_NUMBER_HEROES;

    private static SerializedGame Game => GameData.Game;

    private static UIStoryMessageDialog Story => UIGame.Instance.StoryMessageDialog;

    public void Initialize()
    {
        foreach (UIBasicHeroMiniView view in HeroMiniViews) view.Clicked += OnSelectHeroClicked;
        foreach (UIHeroLoadout row in WeaponLoadouts) row.WeaponClicked += OnItemButtonClicked;
        // It is put away with every scene too, and the title has no party.
        SecondaryTrinketCallout.VisibilityChanged += (_, _) => { if (ChoosingLoadout) WriteLoadoutHint(); };
    }

    /// <summary>Whoever leaves in the middle of the choice must not leave the story waiting for it.</summary>
    public void ResetForScene(UIScene scene)
    {
        Story.IsHeroSelect = false;
        ClearData(hide: false);
    }

    public void SyncTo(List<HeroModel> availableHeroes, bool chooseHeroLoadout, bool showProvidedInventory, Action? onCompleteCb)
    {
        // Must come before the assignment below, since it clears the callback and the loadout
        // flag.
        ClearData(hide: false);
        (_chooseHeroLoadout, _showProvidedInventory, _onCompleteCallback) = (chooseHeroLoadout, showProvidedInventory, onCompleteCb);
        for (int i = 0; i < HeroMiniViews.Length; i++)
        {
            // Buttons beyond the available heroes are hidden and not synced; heroes beyond the
            // buttons are not offered.
            HeroMiniViews[i].SetVisibility(i < availableHeroes.Count);
            if (i < availableHeroes.Count) HeroMiniViews[i].SyncTo(availableHeroes[i]);
        }
        Story.ChangeMessageShown(true);
        Show(tween: false);
        UpdateHeroAndWeaponLoadout();
    }

    /// <summary>
    /// Returns to the state before a run. With hide the whole dialog goes; without it only the
    /// loadout page is put away, at once, so that SyncTo can start on the hero page.
    /// </summary>
    public void ClearData(bool hide)
    {
        _selectedHeroes.Clear();
        (_onCompleteCallback, _chooseHeroLoadout, _heroSelectionShown) = (null, false, true);
        if (hide) Hide();
        else ParentWeaponLoadout.Hide(tween: false);
        HideCallouts();
    }

    public void OnConfirmButtonClicked()
    {
        if (!CanProceed) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        // From the hero page this forms the party and, if loadouts are wanted, stops at the second
        // step. Otherwise, and from the loadout page, the run ends below.
        if (_heroSelectionShown)
        {
            FormParty();
            if (_chooseHeroLoadout)
            {
                GoToStep(showsHeroes: false);
                return;
            }
        }
        else Story.ChangeMessageShown(true);
        // Kept in a local because ClearData drops the field. It is invoked last, so that a
        // callback which starts a new run does not have it wiped.
        Action? onComplete = _onCompleteCallback;
        ClearData(hide: true);
        onComplete?.Invoke();
    }

    public void OnLoadoutBackButtonClicked()
    {
        if (!ChoosingLoadout) return;
        AudioController.Post(AudioConstants.UI_CANCEL);
        // The picks are kept, and the party already formed stays in the game until the next
        // confirmation replaces it.
        GoToStep(showsHeroes: true);
    }

    /// <summary>Hides first: with nothing to show, the inventory calls back at once.</summary>
    public void OnProvidedInventoryButtonClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        Hide();
        UIGame.Instance.InventoryProvidedDialog.SyncTo(false, Show);
    }

    /// <summary>The weapon callout closes, by its button or by a tap beside it.</summary>
    public void OnSaveCurrentPlayerWeaponsClicked()
    {
        // The weapons are kept before the rows are synced, so that the rows show the new ones. The
        // confirm button returns here after OnItemButtonClicked has hidden it.
        WeaponMiniView.KeepWeapons();
        SecondaryWeaponCallout.Hide();
        ConfirmLoadoutButton.Object.IsSwitchedOn = true;
        SyncWeaponLoadoutDisplay();
    }

    private void OnSelectHeroClicked(IUIClickable clicked)
    {
        var button = (UIBasicHeroMiniView)clicked;
        if (button.IsHighlighted) _selectedHeroes.Remove(button.HeroModel!);
        else _selectedHeroes.Add(button.HeroModel!);
        // With a full party only the chosen heroes stay clickable, so one can be taken out again;
        // that unlocks the others.
        bool isFull = _selectedHeroes.Count == GameConstants.MAX_NUMBER_HEROES;
        foreach (UIBasicHeroMiniView view in HeroMiniViews) view.Button.Interactable = !isFull || _selectedHeroes.Contains(view.HeroModel!);
        UpdateDisplaySpecificButtons();
    }

    private void OnItemButtonClicked(UIHeroLoadout row, int weaponIndex)
    {
        // Rows and active players share their index, as SyncWeaponLoadoutDisplay pairs them, so
        // the row's place finds its hero.
        int heroIndex = Array.IndexOf(WeaponLoadouts, row);
        // The trinket comes through the same event as the weapons but has its own callout. It must
        // be sorted out before the index is used on EquippedWeapons.
        if (weaponIndex == UIHeroLoadout.TrinketIndex)
        {
            SecondaryTrinketCallout.Open(WeaponLoadouts, heroIndex);
            return;
        }
        SerializedPlayer player = Game.ActivePlayers[heroIndex];
        WeaponMiniView.SetUpWeaponIntroMiniView(player);
        WeaponMiniView.SyncTo(player.EquippedWeapons[weaponIndex], weaponIndex);
        SecondaryWeaponCallout.ShowAt(row);
        // The step cannot be confirmed by this button while the weapon callout is open; closing
        // the callout brings it back.
        ConfirmLoadoutButton.Object.IsSwitchedOn = false;
    }

    private void FormParty()
    {
        GameData.Instance.SetDirty();
        // After a step back the earlier party is still there, and without this the new picks would
        // be added to it.
        Game.ClearActivePlayers();
        // The order of picking decides the index: the hero picked first gets 0. The menu and the
        // quest summary read the active players, so they follow the loop.
        for (int i = 0; i < _selectedHeroes.Count; i++) Game.AddActivePlayer(_selectedHeroes[i].Id, i);
        UIGame.Instance.HeroMenu.SyncTo(Game.ActivePlayers);
        Game.QuestSummary.ResetForQuestStart(Game.GetActivePlayersFeatProgresses());
    }

    private void GoToStep(bool showsHeroes)
    {
        // Set before the update, which derives pages and buttons from it.
        _heroSelectionShown = showsHeroes;
        Story.ChangeMessageShown(showsHeroes);
        UpdateHeroAndWeaponLoadout();
    }

    private void UpdateHeroAndWeaponLoadout()
    {
        // The rows are filled before their page appears.
        if (ChoosingLoadout) SyncWeaponLoadoutDisplay();
        ParentHeroSelect.SetVisibility(_heroSelectionShown, tween: true);
        // Fades in when the loadouts are due and out when they were showing. If the page is
        // already hidden, as at the start of a run, there is nothing to fade.
        ParentWeaponLoadout.SetVisibility(ChoosingLoadout, tween: ChoosingLoadout || ParentWeaponLoadout.IsVisible);
        HideCallouts();
        UpdateDisplaySpecificButtons();
    }

    private void UpdateDisplaySpecificButtons()
    {
        ConfirmPartyButton.Interactable = _heroSelectionShown && CanProceed;
        ConfirmLoadoutButton.Interactable = ChoosingLoadout;
        // Undoes the hiding by OnItemButtonClicked, for a weapon callout that was put away by a
        // change of step.
        ConfirmLoadoutButton.Object.IsSwitchedOn = true;
        InventoryButton.Object.IsSwitchedOn = _showProvidedInventory;
        TextPartySize.Text = OrvikLocalization.Format("UI_PARTY_SIZE", _selectedHeroes.Count);
    }

    private void SyncWeaponLoadoutDisplay()
    {
        WriteLoadoutHint();
        for (int i = 0; i < WeaponLoadouts.Length; i++)
        {
            UIHeroLoadout row = WeaponLoadouts[i];
            // With three heroes and four rows, rows 0 to 2 are synced, and row 3 is switched off
            // and cleared of an earlier party.
            row.Object.IsSwitchedOn = i < Game.ActivePlayerCount;
            if (i < Game.ActivePlayerCount) row.SyncTo(Game.ActivePlayers[i]);
            else row.Clear();
            row.ResetTrinketGlow(UITrinketCallout.IsAnyLeft);
        }
    }

    /// <summary>
    /// Written anew with each sync of the rows, and whenever the trinket callout opens or closes
    /// during the loadout step.
    /// </summary>
    private void WriteLoadoutHint() => TextLoadoutHint.Text = LoadoutHint.Write("UI_LOADOUT_HINT", "UI_LOADOUT_AS_IS");

    /// <summary>
    /// Both go without a fade, since the step they belong to is being left or reset.
    /// </summary>
    private void HideCallouts()
    {
        SecondaryWeaponCallout.Hide(tween: false);
        SecondaryTrinketCallout.Hide(tween: false);
    }
}
