namespace Orvik.Qelm.UI;

/// <summary>One weapon to choose: what it is, and what it does to whom it hits.</summary>
public sealed class UIWeaponCard : Component
{
    public SceneObject ArtParent = null!;
    public Label TextWeaponSelect = null!;
    public Label TextWeaponType = null!;
    public Label TextDamage = null!;
    public Label TextRange = null!;
    public PrefabPool PoolDamageTraits = null!;

    /// <summary>Says in words whether the enemy is known to be weak to the weapon or to resist it.</summary>
    public RichLabel TextMet = null!;

    private SceneObject? _art;

    /// <param name="weapon">The weapon to choose.</param>
    /// <param name="damageBonus">What the hero adds to each hit.</param>
    /// <param name="enemy">Whom it would strike: what is known to meet a weakness or a resistance of his glows and is named.</param>
    public void SyncTo(SerializedWeapon weapon, int damageBonus, SerializedEnemy? enemy)
    {
        TextWeaponSelect.Text = OrvikLocalization.Get(weapon.PartA?.GetNameKey() ?? "");
        // A weapon is called like the piece that it began with, and that may have been replaced.
        TextWeaponType.Text = ItemTexts.ClassOf(weapon.PartA);
        TextRange.Text = WeaponReach.Describe(weapon);
        TextMet.Text = "";
        PoolDamageTraits.ReturnAll();
        if (_art.Exists()) OrvikDebug.LogWarning("Found stale weapon image, deleting before continuing to set up weapon choice dialog.");
        RemoveArt();
        _art = UIWeaponArtDisplay.Create(weapon, ArtParent);
        if (_art == null) OrvikDebug.LogWarningFormat("Failed to get Weapon Art for {0}", weapon.Model?.KeyName);
        if (weapon.PartA is not { } part) return;
        TextDamage.Text = OrvikTools.GetNumeralString(part.Damage + damageBonus);
        foreach (DamageTraits trait in part.Traits)
        {
            if (PoolDamageTraits.Spawn<UIDamageTypeIcon>(active: true) is not { } icon) break;
            icon.Object.MoveToLast();
            UIVulnerabilities.ShowStriking(icon, trait, enemy);
        }
        if (enemy != null && string.Join(" · ", AttackDiscoveries.FindMet(enemy, part.Traits).Select(DescribeMet)) is not "" and var met)
            TextMet.Text = OrvikLocalization.Format("UI_WEAPON_MEETS", met);
    }

    private static string DescribeMet(AppliedDamageTrait trait) => OrvikLocalization.Format(
        trait.TraitType == EnemyTraitType.Weakness ? "UI_WEAPON_MEETS_WEAKNESS" : "UI_WEAPON_MEETS_RESISTANCE",
        UIDamageTypeIcon.NameOf(trait.TraitValue));

    public void RemoveArt()
    {
        _art.OrNone()?.DestroyNow();
        _art = null;
    }
}
