namespace Orvik.Qelm;

// What a hero carries.
public sealed partial class SerializedPlayer
{
    public SerializedWeapon? EquippedWeapon => EquippedWeapons.ElementAtOrDefault(EquippedWeaponIndex);

    public TrinketModel? EquippedTrinket =>
        string.IsNullOrEmpty(EquippedTrinketId) ? null : UserCollectionManager.GetTrinket(EquippedTrinketId, true);

    public bool HasTrinketEquipped(TrinketModel.TrinketAbilityType ability) => EquippedTrinket?.AbilityType == ability;

    public SerializedWeapon? GetWeapon(string weaponId) => EquippedWeapons.Find(weapon => weapon.Id == weaponId);

    /// <summary>The hero's weapon of a class: the one in hand, or else the build that rests.</summary>
    public SerializedWeapon? FindWeapon(WeaponClasses weaponClass) =>
        EquippedWeapons.Concat(DefaultWeaponsBuild).FirstOrDefault(weapon => weapon.Model?.Class == weaponClass);

    /// <summary>Arms a new hero. In act one the parts lie in the party's bags too, to be exchanged.</summary>
    public void SetStartingWeapons(SerializedGame game)
    {
        foreach (WeaponModel? weapon in Model?.StartingWeapons ?? [])
        {
            if (weapon == null) continue;
            EquippedWeapons.Add(new SerializedWeapon(weapon));
            DefaultWeaponsBuild.Add(new SerializedWeapon(weapon));
            if (game.CurrentAct == Act.ActI)
                game.ItemInventory.AddRange(weapon.StartingWeaponParts.Where(part => part != null)
                    .Select(part => new SerializedItem(part)));
        }
    }

    /// <summary>Makes a build the one that the weapon returns to.</summary>
    public void UpdateDefaultWeaponBuild(SerializedWeapon weapon)
    {
        for (int i = 0; i < DefaultWeaponsBuild.Count; i++)
            if (DefaultWeaponsBuild[i].Model?.IsEqualTo(weapon.Model) == true) DefaultWeaponsBuild[i] = weapon;
    }

    /// <summary>The party's parts that fit what the hero carries.</summary>
    public List<string> GetOwnedWeaponPartIds()
    {
        WeaponClasses?[] classes = EquippedWeapons.Take(2).Select(weapon => weapon.Model?.Class).ToArray();
        return GameData.Game.ItemInventory.Select(item => item.Model).OfType<WeaponPartsModel>()
            .Where(part => classes.Contains(part.Class)).Select(part => part.Id).Distinct().ToList();
    }
}
