using static Orvik.Qelm.SerializedEnemy.BoolFields;

namespace Orvik.Qelm;

// Abilities that make an attack do other kinds of damage, or the enemy weak to some.
internal sealed partial class AbilityEffects
{
    private bool ChangeTraits(string name, bool isUpgrade)
    {
        switch (name)
        {
            case "REND":
                attack.Inflict(IsExposed);
                attack.AddTrait(DamageTraits.Pierce);
                return true;
            case "FOLLOWTHROUGH":
                attack.Inflict(IsDazed);
                attack.AddTrait(DamageTraits.Crush);
                return true;
            case "SCREAMING_SHOT":
                attack.Inflict(IsExposed, IsEnfeebled);
                if (isUpgrade) attack.AddTrait(DamageTraits.Zephyl);
                return true;
            case "ADAPTIVE_HUNGER":
                attack.Inflict(IsExposed);
                attack.AddTrait(DamageTraits.Pierce);
                attack.AddTrait(DamageTraits.Slash);
                if (isUpgrade) attack.HitCount++;
                return true;
            case "ELDER_POWER":
                attack.AddTrait(DamageTraits.Zephyl);
                if (isUpgrade) attack.AddTrait(DamageTraits.Noctar);
                return true;
            case "SEARING_FLAME":
                attack.AddTrait(DamageTraits.Cindra);
                if (isUpgrade) attack.AddTrait(DamageTraits.Helcor);
                attack.Inflict(IsAfflicted);
                return true;
            case "C_GAUNTLET_5":
                attack.AddTrait(DamageTraits.Venrik);
                attack.Inflict(IsEnfeebled);
                return true;
            case "C_STAFF_4":
                attack.AddTrait(DamageTraits.Cindra);
                if (isUpgrade) attack.HitCount += GameConstants.WEAPON_ABILITY_C_STAFF_4_HIT_INCREASE;
                LimitHealth(attack.Enemy.Health);
                return true;
            case "B_GAUNTLET_5":
                attack.AddTrait(DamageTraits.Cindra);
                int health = attack.Enemy.StartingHealth;
                LimitHealth(health - (int)MathF.Round(health * GameConstants.DEFAULT_ENEMY_HEALTH_REDUCTION));
                return true;
            default: return false;
        }
    }

    private bool ChangeWeaknesses(string name, bool isUpgrade)
    {
        switch (name)
        {
            case "COMPROMISE": Weaken(DamageTraits.Crush); return true;
            case "LOOSEN": Weaken(DamageTraits.Slash); return true;
            case "PUNCTURE_KY":
                Weaken(DamageTraits.Pierce);
                if (isUpgrade) attack.Inflict(IsAfflicted);
                return true;
            case "PUNCTURE_UV" or "RADIANT_TAIL":
                Weaken(DamageTraits.Pierce, DamageTraits.Cindra);
                if (isUpgrade) attack.Inflict(IsAfflicted);
                return true;
            case "C_WARHAMMER_4": Weaken(attack.WeaponTraits); return true;
            case "ADAPTIVE_THIRST":
                if (attack.WeaponTraits.Length > 0) Weaken(OrvikTools.GetRandomElement(attack.WeaponTraits));
                return true;
            case "B_WAND_5": AttackDiscoveries.RevealRandomEnemyWeakness(attack.Enemy); return true;
            default: return false;
        }
    }

    private void Weaken(params ReadOnlySpan<DamageTraits> traits)
    {
        foreach (DamageTraits trait in traits)
            if (!attack.Enemy.IsWeakAgainst(trait)) attack.Enemy.AddTemporaryWeakness(trait);
    }

    /// <summary>The enemy can't recover beyond this.</summary>
    private void LimitHealth(int most)
    {
        SerializedEnemy.SetIntField(attack.Enemy, SerializedEnemy.IntFields.StartingHealth, most);
        if (attack.Enemy.Health > most) SerializedEnemy.SetIntField(attack.Enemy, SerializedEnemy.IntFields.Health, most);
    }
}
