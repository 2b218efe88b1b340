/*
 * Shows one card for each hero of the party, and callouts for the weapon or trinket that is
 * pressed. Open and SyncLoadouts fill the cards from the active players, and OnItemButtonClicked
 * notes hero and weapon by index and opens the fitting callout. Card i and player i belong
 * together throughout, so SelectedPlayer can look up the player by the index of the card. A switch
 * of language writes the cards and the callout anew.
 */
using Orvik.Qelm.UI;

namespace Orvik.Qelm.WorldMap;

/// <summary>What each hero takes on the quest, for a last look before the party sets out.</summary>
public sealed class PartyLoadouts : UIDialogAlpha
{
    /// <summary>What the cards of one hero may cost.</summary>
    public Label LabelPartyXP = null!;

    public Label TextHint = null!;
    public UIHeroLoadout[] Loadouts = [];
    public UITrinketCallout ParentTrinketCallout = null!;

    /// <summary>Tells of the second and third part of a weapon.</summary>
    public UILoadoutCallout ParentCallout = null!;

    public Label LabelComponent1Name = null!;
    public Label LabelComponent1Desc = null!;
    public Label LabelComponent2Name = null!;
    public Label LabelComponent2Desc = null!;

    /// <summary>
    /// Indexes, not references: after SyncLoadouts they lead to whatever player and weapon are in
    /// that position now. At -1 or past the end the lookup gives null.
    /// </summary>
    private int _selectedHeroIndex = -1;
    private int _selectedWeaponIndex = -1;

    /// <summary>The hero whose weapon the callout tells of.</summary>
    public SerializedPlayer? SelectedPlayer => GameData.Game.ActivePlayers.ElementAtOrDefault(_selectedHeroIndex);

    public void Open(List<SerializedPlayer> players)
    {
        ParentCallout.Hide(tween: false);
        ParentTrinketCallout.Hide(tween: false);
        SyncLoadouts(players);
        Show();
    }

    public void SyncLoadouts(List<SerializedPlayer> players)
    {
        LabelPartyXP.Text = OrvikLocalization.Format("UI_HEROXP_FORMATTED", UIHeroXPCardDialog.Allowance);
        WriteHint();
        // Runs over all cards, not all players: with two players and four cards the last two are
        // cleared and switched off. Players beyond the last card are not shown.
        for (int i = 0; i < Loadouts.Length; i++)
        {
            Loadouts[i].Object.IsSwitchedOn = i < players.Count;
            Loadouts[i].Clear();
            if (i >= players.Count) continue;
            Loadouts[i].SyncTo(players[i]);
            Loadouts[i].ResetTrinketGlow(UITrinketCallout.IsAnyLeft);
        }
    }

    public void ResyncWeaponCalloutWithSelectedWeapon()
    {
        // With no such hero or weapon the labels keep their texts.
        if (SelectedPlayer?.EquippedWeapons.ElementAtOrDefault(_selectedWeaponIndex) is not { } weapon) return;
        ShowPart(weapon.PartB, LabelComponent1Name, LabelComponent1Desc);
        ShowPart(weapon.PartC, LabelComponent2Name, LabelComponent2Desc);
    }

    public void OnLoadoutDarkeningButtonClicked() => ParentCallout.Hide();

    protected override void OnCreated()
    {
        foreach (UIHeroLoadout loadout in Loadouts) loadout.WeaponClicked += OnItemButtonClicked;
        // The hint is rewritten whenever the trinket callout comes or goes, but not while this
        // dialog is itself hidden.
        ParentTrinketCallout.VisibilityChanged += (_, _) => { if (IsVisible) WriteHint(); };
    }

    protected override void OnEnabled() => PersistentGameObject.Instance.LanguageSwitched += ReloadDestinationDetails;

    protected override void OnDisabled()
    {
        // The persistent object may already be gone when the game shuts down, so it is asked for
        // first.
        if (PersistentGameObject.IsInitialized) PersistentGameObject.Instance.LanguageSwitched -= ReloadDestinationDetails;
    }

    /// <summary>All other texts of the map are terms, which follow the language by themselves.</summary>
    private void ReloadDestinationDetails()
    {
        SyncLoadouts(GameData.Game.ActivePlayers);
        ResyncWeaponCalloutWithSelectedWeapon();
    }

    private void WriteHint() => TextHint.Text = LoadoutHint.Write("UI_WHAT_YOU_CARRY_HINT");

    /// <summary>
    /// A missing part empties its labels, or they would go on telling of the weapon shown before.
    /// </summary>
    private static void ShowPart(WeaponPartsModel? part, Label name, Label description)
    {
        name.Text = part == null ? "" : ItemTexts.NameOf(part);
        description.Text = part == null ? "" : ItemTexts.DescribePart(part);
    }

    private void OnItemButtonClicked(UIHeroLoadout heroLoadout, int weaponIndex)
    {
        (_selectedHeroIndex, _selectedWeaponIndex) = (Array.IndexOf(Loadouts, heroLoadout), weaponIndex);
        // Indexes from TrinketIndex on mean trinkets, which have a callout of their own and no
        // parts to describe.
        if (weaponIndex >= UIHeroLoadout.TrinketIndex)
        {
            ParentTrinketCallout.Open(Loadouts, _selectedHeroIndex);
            return;
        }
        ResyncWeaponCalloutWithSelectedWeapon();
        ParentCallout.ShowAt(heroLoadout);
    }
}
