namespace Orvik.Qelm.Tasks;

/// <summary>Builds the best pieces that the party owns into the heroes' weapons, for players who don't know them yet.</summary>
public sealed class FitBestPieces : ActionTask
{
    protected override void OnExecute()
    {
        foreach (SerializedWeapon weapon in GameData.Game.AllPlayers.SelectMany(player => player.EquippedWeapons))
            foreach (WeaponPartSlots slot in Enum.GetValues<WeaponPartSlots>())
                if (weapon.Model is { } model && FindBest(model.Class, slot, weapon.GetPart(slot)) is { } best) weapon.SetWeaponPart(best);
        EndAction();
    }

    /// <summary>Of two equally good pieces, the fitted one stays.</summary>
    private static WeaponPartsModel? FindBest(WeaponClasses weapon, WeaponPartSlots slot, WeaponPartsModel? fitted) =>
        GameData.Game.GetOwnedPartsOfWeaponClass(weapon, slot).Prepend(fitted).OfType<WeaponPartsModel>()
            .MaxBy(part => (part.Damage, part.Traits.Length, part.Ability?.Chance ?? 0));
}
