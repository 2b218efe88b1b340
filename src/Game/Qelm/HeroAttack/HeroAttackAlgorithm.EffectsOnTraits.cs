/*
 * Applies weapon abilities that give an attack further damage traits or make the target weak to
 * some. ChangeTraits adds traits through AddTrait, which keeps them in _data for this attack,
 * while ChangeWeaknesses changes the enemy through Weaken or shows the players a weakness. Both
 * return true for a name they know, even if nothing changed. Some cases also inflict conditions,
 * add hits or lower the enemy's health limit.
 */
using static Orvik.Qelm.SerializedEnemy.BoolFields;

namespace Orvik.Qelm;

// Abilities that make an attack do other kinds of damage, or the enemy weak to some.
public sealed partial class HeroAttackAlgorithm
{
    private bool ChangeTraits(string name, bool isUpgrade)
    {
        switch (name)
        {
            case "REND":
                Inflict(IsExposed);
                AddTrait(DamageTraits.Pierce);
                return true;
            case "FOLLOWTHROUGH":
                Inflict(IsDazed);
                AddTrait(DamageTraits.Crush);
                return true;
            case "SCREAMING_SHOT":
                Inflict(IsExposed, IsEnfeebled);
                if (isUpgrade) AddTrait(DamageTraits.Zephyl);
                return true;
            case "ADAPTIVE_HUNGER":
                Inflict(IsExposed);
                AddTrait(DamageTraits.Pierce);
                AddTrait(DamageTraits.Slash);
                if (isUpgrade) _hitCount++;
                return true;
            case "ELDER_POWER":
                AddTrait(DamageTraits.Zephyl);
                if (isUpgrade) AddTrait(DamageTraits.Noctar);
                return true;
            case "SEARING_FLAME":
                AddTrait(DamageTraits.Cindra);
                if (isUpgrade) AddTrait(DamageTraits.Helcor);
                Inflict(IsAfflicted);
                return true;
            case "C_GAUNTLET_5":
                AddTrait(DamageTraits.Venrik);
                Inflict(IsEnfeebled);
                return true;
            case "C_STAFF_4":
                AddTrait(DamageTraits.Cindra);
                if (isUpgrade) _hitCount += GameConstants.WEAPON_ABILITY_C_STAFF_4_HIT_INCREASE;
                // Costs no health by itself: an enemy at 6 of 10 stays at 6, but its starting
                // health becomes 6 as well.
                LimitHealth(_enemy.Health);
                return true;
            case "B_GAUNTLET_5":
                AddTrait(DamageTraits.Cindra);
                // Counts from the starting health, not the present one. If the rounded cut is 3, a
                // start of 10 becomes 7: health of 9 drops to 7, health of 5 stays. A second use
                // would cut from 7.
                LimitHealth(_enemy.StartingHealth - (int)MathF.Round(_enemy.StartingHealth * GameConstants.DEFAULT_ENEMY_HEALTH_REDUCTION));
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
                if (isUpgrade) Inflict(IsAfflicted);
                return true;
            case "PUNCTURE_UV" or "RADIANT_TAIL":
                Weaken(DamageTraits.Pierce, DamageTraits.Cindra);
                if (isUpgrade) Inflict(IsAfflicted);
                return true;
            case "C_WARHAMMER_4": Weaken(WeaponTraits); return true;
            case "ADAPTIVE_THIRST":
                // A weapon without traits offers nothing to draw from. The drawn trait may already
                // be a weakness, and then Weaken leaves the enemy as it is.
                if (WeaponTraits.Length > 0) Weaken(OrvikTools.GetRandomElement(WeaponTraits));
                return true;
            // Known even when no weakness is left to reveal, as the result of the call is ignored.
            case "B_WAND_5": RevealRandomEnemyWeakness(); return true;
            default: return false;
        }
    }

    private void AddTrait(DamageTraits trait)
    {
        // A trait that the weapon has by itself is left out, so that it isn't listed a second time
        // as temporary.
        if (!WeaponTraits.Contains(trait)) _data.TemporaryDamageTraits.AddUniqueItem(trait);
    }

    private void Weaken(params ReadOnlySpan<DamageTraits> traits)
    {
        foreach (DamageTraits trait in traits)
            if (!_enemy.IsWeakAgainst(trait)) _enemy.AddTemporaryWeakness(trait);
    }

    /// <summary>The enemy can't recover beyond this.</summary>
    private void LimitHealth(int most)
    {
        SerializedEnemy.SetIntField(_enemy, SerializedEnemy.IntFields.StartingHealth, most);
        if (_enemy.Health > most) SerializedEnemy.SetIntField(_enemy, SerializedEnemy.IntFields.Health, most);
    }
}
