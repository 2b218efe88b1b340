namespace Orvik.Qelm.UI;

/// <summary>The picture of a weapon: one layer for each of its parts.</summary>
public sealed class UIWeaponArtDisplay : Component
{
    public RawImage PartA = null!;
    public RawImage PartB = null!;
    public RawImage PartC = null!;

    /// <summary>A rune has no parts to exchange, and keeps the picture of its template.</summary>
    public void LoadWeaponSprites(SerializedWeapon? weapon)
    {
        if (weapon == null || weapon.Model?.Class == WeaponClasses.Rune) return;
        SetWeaponSprite(PartA, weapon.PartA);
        SetWeaponSprite(PartB, weapon.PartB);
        SetWeaponSprite(PartC, weapon.PartC);
    }

    public static void SetWeaponSprite(RawImage image, WeaponPartsModel? part)
    {
        if (part == null) OrvikDebug.LogError("Weapon Part Model is null, this shouldn't happen");
        else image.ShowOrHide(part.GetArmoryTexture());
    }
}
