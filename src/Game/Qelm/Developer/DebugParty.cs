/*
 * Fills the rows of a developer's party with owned heroes, weapons, parts, trinkets and feats, and
 * turns the choices into serialized players. Changes run downwards: a new hero refills weapons and
 * feats, a new weapon refills its parts, and a new first part only decides which part lists show.
 * Lists are mostly set silently, so each method calls the next step itself. The chosen quest puts
 * its required heroes into the first rows and decides the default feats. AddTo reads everything
 * back from the lists.
 */
using static Orvik.Qelm.Developer.DebugLists;

namespace Orvik.Qelm.Developer;

/// <summary>The launcher's page of heroes: offers each what they can carry, and puts the chosen party into a game.</summary>
public sealed class DebugParty : Component
{
    public DebugPlayerSelect[] PlayerSetups = [];
    public Button ButtonRandomWeaponParts = null!;

    /// <summary>
    /// Null until a quest is chosen; the default feat is NONE until then.
    /// </summary>
    private QuestModel? _quest;

    /// <summary>The rows that have a hero. A hero who was chosen twice comes once.</summary>
    public IEnumerable<DebugPlayerSelect> Members => PlayerSetups.Where(row => row.Hero != null).DistinctBy(row => row.Hero);

    protected override void OnCreated()
    {
        foreach (DebugPlayerSelect row in PlayerSetups)
        {
            row.HeroChanged += (changed, _) => OnHeroChanged(changed);
            row.WeaponChanged += (changed, weaponIndex, _) => FillWeaponParts(changed, weaponIndex);
            row.WeaponPartAChanged += (changed, weaponIndex, _) => ShowPartLists(changed, weaponIndex);
        }
    }

    /// <summary>Nobody is chosen, and the lists offer what is owned now.</summary>
    public void Reset()
    {
        foreach (DebugPlayerSelect row in PlayerSetups)
        {
            row.FillHeroes();
            row.DropdownTrinket.Fill([None, .. UserCollectionManager.GetTrinkets(ownedOnly: true).Select(item => Localize(item.KeyName))]);
            // Filling the hero list tells nobody, so the lists that depend on the hero are cleared
            // here by hand.
            ResetPlayerDropdown(row);
        }
    }

    public void SetInteractable(bool isInteractable)
    {
        foreach (DebugPlayerSelect row in PlayerSetups) row.IsInteractable = isInteractable;
        ButtonRandomWeaponParts.Interactable = isInteractable;
    }

    public void OnQuestChanged(QuestModel quest)
    {
        // Stored before the rows change, because the default feats are worked out from it.
        _quest = quest;
        AddRequiredHeroesOnQuestChange(quest.RequiredHeroes);
        // Also reaches rows whose hero stays the same but whose default feat differs in the new
        // quest's act.
        foreach (DebugPlayerSelect row in PlayerSetups) SetDefaultFeatsForHero(row);
    }

    /// <summary>Draws the second and third part of each hero's own weapons.</summary>
    public void OnRandomWeaponPartsClicked()
    {
        foreach (DebugPlayerSelect row in Members)
            for (int weaponIndex = 0; weaponIndex < DebugPlayerSelect.WeaponCount; weaponIndex++)
            {
                if (row.WeaponList(weaponIndex).Index >= row.Hero!.StartingWeapons.Length) continue;
                foreach (DropDown parts in row.PartLists(weaponIndex).Skip(1)) parts.Index = Random.Shared.Next(parts.Lines.Count);
            }
    }

    /// <summary>The trinkets of the party, and those of its weapon parts that no hero starts with.</summary>
    public List<ItemModel> ListEquipment()
    {
        List<ItemModel?> items = [];
        foreach (DebugPlayerSelect row in Members)
            items.AddRange([.. ListFoundParts(row, 0), .. ListFoundParts(row, 1), row.GetTrinketModel()]);
        // OfType drops the null of a row without a trinket, and Distinct an item that two rows
        // name.
        return [.. items.OfType<ItemModel>().Distinct()];
    }

    /// <summary>
    /// Looks only at the weapons of the hero the part belongs to. A part of no hero, or of one
    /// whose model is not found, counts as no starting part.
    /// </summary>
    public static bool IsStartingWeaponPart(WeaponPartsModel part) => part.GetHero() != HeroEnum.NONE
        && UserCollectionManager.GetHeroModel(part.GetHero())?.StartingWeapons.Any(weapon =>
            weapon.StartingWeaponParts.Contains(part)) == true;

    /// <summary>A unique first part, such as a rune, brings the others along.</summary>
    private static IEnumerable<WeaponPartsModel> ListFoundParts(DebugPlayerSelect row, int weaponIndex)
    {
        // Slots without a matching part are left out, so the first entry may come from a later
        // slot; hence the pattern also checks for slot A.
        List<WeaponPartsModel> parts = [.. row.GetWeaponParts(weaponIndex)];
        return parts is [{ Slot: WeaponPartSlots.A, IsUnique: true } whole, ..]
            ? [whole]
            : parts.Where(part => !IsStartingWeaponPart(part));
    }

    /// <summary>Parts go onto the weapons only; a trinket also into the inventory.</summary>
    public void AddTo(SerializedGame game)
    {
        foreach (DebugPlayerSelect row in Members)
        {
            // Inactive players are searched too, as the party only becomes active at the end of
            // this loop. The game must already have a player for each hero.
            SerializedPlayer player = game.GetPlayer(row.Hero!, activeOnly: false)!;
            for (int weaponIndex = 0; weaponIndex < player.EquippedWeapons.Count; weaponIndex++) Arm(player, row, weaponIndex);
            if (row.GetTrinketModel() is { } trinket)
            {
                player.EquippedTrinketId = trinket.Id;
                game.ItemInventory.Add(new SerializedItem(trinket));
            }
            if (row.GetFeatModel() is { } feat) game.FeatProgresses.Add(new SerializedFeatProgress(feat.Id, 0));
            // The count before adding is the next free place: the first member gets 0 and the
            // second 1 in a game without active players.
            game.AddActivePlayer(player.HeroId, game.ActivePlayerCount);
        }
    }

    private static void Arm(SerializedPlayer player, DebugPlayerSelect row, int weaponIndex)
    {
        // When the list names no weapon, the player keeps the one already there.
        if (row.GetWeaponModel(weaponIndex) is not { } model) return;
        var weapon = new SerializedWeapon(model);
        foreach (WeaponPartsModel part in row.GetWeaponParts(weaponIndex)) weapon.SetWeaponPart(part);
        player.EquippedWeapons[weaponIndex] = weapon;
    }

    /// <summary>The first required hero takes the first row, and so on, and leaves a later row.</summary>
    private void AddRequiredHeroesOnQuestChange(string[] heroIds)
    {
        List<HeroModel> heroes = [.. UserCollectionManager.GetHeroes(ownedOnly: true)];
        foreach ((int place, string id) in heroIds.Take(PlayerSetups.Length).Index())
        {
            int heroIndex = heroes.FindIndex(hero => hero.Id == id);
            // A required hero who is not owned is passed over, and the row stays as it was.
            if (heroIndex < 0) continue;
            // Searched before the row is written, or the search could find the hero in the place
            // just given. If the hero stood in row 2 and belongs in row 0, row 0 takes the hero
            // and row 2 goes back to NONE.
            int found = Array.FindIndex(PlayerSetups, row => row.Hero?.Id == id);
            PlayerSetups[place].DropdownHero.Index = heroIndex + 1;
            PlayerSetups[place].IsFeatSetToDefault = true;
            if (found > place) PlayerSetups[found].DropdownHero.Index = 0;
        }
    }

    private void OnHeroChanged(DebugPlayerSelect row)
    {
        // Comes first, so that a row without a hero is left with empty, hidden lists.
        ResetPlayerDropdown(row);
        if (row.Hero is not { } hero) return;
        for (int weaponIndex = 0; weaponIndex < DebugPlayerSelect.WeaponCount; weaponIndex++) FillWeapons(row, hero, weaponIndex);
        FillFeats(row, hero);
    }

    private static void ResetPlayerDropdown(DebugPlayerSelect row)
    {
        // The trinket list is not among these: its lines do not depend on the hero, and its choice
        // survives a change of hero.
        foreach (DropDown list in row.EquipmentLists) list.Clear();
        row.Equipment.IsSwitchedOn = row.Hero != null;
        row.IsFeatSetToDefault = true;
    }

    private static void FillWeapons(DebugPlayerSelect row, HeroModel hero, int weaponIndex)
    {
        IEnumerable<string?> shared = UserCollectionManager.GetWeapons(ownedOnly: true).Where(weapon => weapon.IsGlobal)
            .Select(weapon => weapon.GetStartingPart(WeaponPartSlots.A)?.KeyName);
        row.WeaponList(weaponIndex).Fill(hero.StartingWeapons.Select(weapon => weapon.KeyName).Concat(shared).Select(Localize));
        // The first list starts on the hero's first weapon and the second on the next, so that
        // both do not name the same one. Being silent, it needs the call below to fill the parts.
        row.WeaponList(weaponIndex).SetSilently(weaponIndex);
        FillWeaponParts(row, weaponIndex);
    }

    /// <summary>Each list stands on the part that the weapon comes with: all shared weapons have the same lists.</summary>
    private static void FillWeaponParts(DebugPlayerSelect row, int weaponIndex)
    {
        if (row.GetWeaponModel(weaponIndex) is not { } weapon) return;
        foreach ((int slot, DropDown list) in row.PartLists(weaponIndex).Index())
        {
            // The position of a list is cast to its slot, so the lists must be in the order of
            // WeaponPartSlots.
            List<WeaponPartsModel> parts = UserCollectionManager.GetWeaponPartsOfWeaponClass(weapon,
                (WeaponPartSlots)slot, ownedOnly: true);
            list.Fill(parts.Select(part => Localize(part.Id)));
            // FindIndex gives -1 if the weapon's own part is not among the owned ones; the list
            // then stands on its first line.
            list.SetSilently(Math.Max(0, parts.FindIndex(weapon.StartingWeaponParts.Contains)));
        }
        ShowPartLists(row, weaponIndex);
    }

    private static void ShowPartLists(DebugPlayerSelect row, int weaponIndex)
    {
        // A slot for which the weapon has no owned parts is hidden.
        foreach (DropDown list in row.PartLists(weaponIndex)) list.Object.IsSwitchedOn = list.Lines.Count > 0;
    }

    private void FillFeats(DebugPlayerSelect row, HeroModel hero)
    {
        row.DropdownFeat.Fill([None, .. UserCollectionManager.GetHeroFeats(hero, ownedOnly: true)
            .Select(feat => feat.GetLocalizedFeatName())]);
        SetDefaultFeatsForHero(row);
    }

    private void SetDefaultFeatsForHero(DebugPlayerSelect row)
    {
        // A feat picked by hand stays until the hero changes or the quest requires a hero in this
        // row.
        if (row.Hero is not { } hero || !row.IsFeatSetToDefault) return;
        string name = FindDefaultFeat(hero)?.GetLocalizedFeatName() ?? None;
        row.DropdownFeat.SetSilently(Math.Max(0, row.DropdownFeat.Lines.ToList().IndexOf(name)));
    }

    /// <summary>The feat with which the hero begins the quest's act. In the very first quest nobody has one yet.</summary>
    private FeatModel? FindDefaultFeat(HeroModel hero)
    {
        if (_quest == null || _quest.Id == DebugQuestProgress.FirstQuest) return null;
        if (_quest.Act == Act.ActI) return hero.StartingFeat;
        // Later acts do not use the starting feat: the id depends on both hero and act.
        return UserCollectionManager.GetFeat(PartyFeats.GetIdForAct(hero, _quest.Act), true);
    }
}
