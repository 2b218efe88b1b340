/*
 * Handles the abilities that give an attack new kinds of damage, lower an enemy's health limit, or
 * add and reveal weaknesses. ApplyEffect tries ChangeTraits and then ChangeWeaknesses with the
 * bare name of an ability; each returns true when the name is one of its own, and false passes it
 * on to the next method. Changes go straight to the shared attack and its enemy. ChangeWeaknesses
 * also asks whether the players gained anything by the ability, and withdraws it if not.
 */
using static Orvik.Qelm.SerializedEnemy.BoolFields;

namespace Orvik.Qelm;

// Abilities that make an attack do other kinds of damage, or the enemy weak to some.
internal sealed partial class AbilityEffects
{
    /// <summary>What this attack has given or uncovered. An ability that acts twice finds its own there.</summary>
    private readonly HashSet<DamageTraits> _newWeaknesses = [];

    /// <summary>
    /// The result says only that the name was recognised, not that anything changed: AddTrait
    /// passes over a kind of damage that the weapon itself has, and the case still returns true.
    /// </summary>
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
                // The present health becomes the limit: an enemy with 7 left of 12 then has 7 of
                // 7, and loses nothing now.
                LimitHealth(attack.Enemy.Health);
                return true;
            case "B_GAUNTLET_5":
                attack.AddTrait(DamageTraits.Cindra);
                int health = attack.Enemy.StartingHealth;
                // The cut is a share of the starting health, not of what is left. MathF.Round
                // takes halves to the even number: with a share of 0.25, a starting health of 10
                // gives 2.5, so 2 is cut and 8 remains.
                LimitHealth(health - (int)MathF.Round(health * GameConstants.DEFAULT_ENEMY_HEALTH_REDUCTION));
                return true;
            default: return false;
        }
    }

    /// <summary>
    /// Like ChangeTraits, returns true for a known name even when the ability brought nothing new,
    /// or ApplyEffect would go on and log it as not found.
    /// </summary>
    private bool ChangeWeaknesses(string name, bool isUpgrade, WeaponAbilityModel ability)
    {
        bool isNews;
        switch (name)
        {
            case "COMPROMISE": isNews = Weaken(DamageTraits.Crush); break;
            case "LOOSEN": isNews = Weaken(DamageTraits.Slash); break;
            // A single | runs both sides. With || a weakness that is news would keep AfflictIf
            // from running, and the upgrade would lose its affliction.
            case "PUNCTURE_KY": isNews = Weaken(DamageTraits.Pierce) | AfflictIf(isUpgrade); break;
            case "PUNCTURE_UV" or "RADIANT_TAIL":
                isNews = Weaken(DamageTraits.Pierce, DamageTraits.Cindra) | AfflictIf(isUpgrade);
                break;
            case "C_WARHAMMER_4": isNews = Weaken(attack.WeaponTraits); break;
            case "ADAPTIVE_THIRST":
                // The length is tested first so that no element is drawn from an empty array; a
                // weapon without kinds of damage counts as no news.
                isNews = attack.WeaponTraits.Length > 0 && Weaken(OrvikTools.GetRandomElement(attack.WeaponTraits));
                break;
            case "B_WAND_5": isNews = AttackDiscoveries.RevealRandomEnemyWeakness(attack.Enemy); break;
            default: return false;
        }
        if (!isNews) Withdraw(ability);
        return true;
    }

    /// <summary>False where the players knew before this attack that these kinds of damage hurt the enemy more.</summary>
    private bool Weaken(params ReadOnlySpan<DamageTraits> traits)
    {
        bool isNews = false;
        foreach (DamageTraits trait in traits)
        {
            // Must be read before the weakness is added. A kind the enemy isn't weak to is given;
            // one it already has is only revealed, if the players didn't know it.
            bool isGiven = !attack.Enemy.IsWeakAgainst(trait);
            if (isGiven) attack.Enemy.AddTemporaryWeakness(trait);
            if (isGiven || AttackDiscoveries.RevealWeakness(attack.Enemy, trait)) _newWeaknesses.Add(trait);
            // Asks the set rather than this pass alone: on a second run the weakness is there and
            // known, yet it still counts as news. The set lasts as long as this object, so a
            // weakness that part B brought is also news when part C names it.
            isNews |= _newWeaknesses.Contains(trait);
        }
        return isNews;
    }

    /// <summary>
    /// An upgrade counts as news even if the enemy was afflicted before.
    /// </summary>
    private bool AfflictIf(bool isUpgrade)
    {
        if (isUpgrade) attack.Inflict(IsAfflicted);
        return isUpgrade;
    }

    /// <summary>The enemy can't recover beyond this.</summary>
    private void LimitHealth(int most)
    {
        // This is set without a comparison, so a caller must not pass more than the enemy's
        // starting health. The health itself only ever falls here: with a limit of 9, 12 becomes 9
        // and 5 stays 5.
        SerializedEnemy.SetIntField(attack.Enemy, SerializedEnemy.IntFields.StartingHealth, most);
        if (attack.Enemy.Health > most) SerializedEnemy.SetIntField(attack.Enemy, SerializedEnemy.IntFields.Health, most);
    }
}
