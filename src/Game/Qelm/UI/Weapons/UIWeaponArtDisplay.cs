namespace Orvik.Qelm.UI;

/// <summary>The picture of a weapon: one layer for each of its parts.</summary>
public sealed class UIWeaponArtDisplay : Component
{
    public RawImage PartA = null!;
    public RawImage PartB = null!;
    public RawImage PartC = null!;

    /// <summary>Makes the picture of a weapon as it is built; null for a weapon without a template.</summary>
    public static SceneObject? Create(SerializedWeapon weapon, SceneObject parent)
    {
        if (weapon.Model is not { PrefabAssetPath: { Length: > 0 } path }) return null;
        SceneObject? art = PersistentGameObject.Instance.ABLoader.LoadAsset<SceneObject>(path)?.Copy(parent);
        art?.Get<UIWeaponArtDisplay>()?.LoadWeaponSprites(weapon);
        return art;
    }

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
