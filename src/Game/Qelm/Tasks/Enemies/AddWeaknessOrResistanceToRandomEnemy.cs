/*
 * Takes an enemy from GetEnemy, gives it a temporary weakness or resistance, and ends the action
 * whether or not that worked. The trait is either the author's choice or drawn by chance.
 * OnExecute and Info are sealed, so a subclass changes only which enemy is taken and how Info
 * names it.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Makes some enemy weak or resistant to a kind of damage.</summary>
public class AddWeaknessOrResistanceToRandomEnemy : ActionTask
{
    [Saved] private ApplyStyle _applyTrait = ApplyStyle.Selected;
    [Saved] private DamageTraits _trait = DamageTraits.Crush;
    [Saved] private EnemyTraitType _type;

    public sealed override string Info => $"Adding a <b>{TraitText} {_type}</b> to {Target}.";

    protected virtual string Target => "a <b>Random Enemy</b>";

    private string TraitText => _applyTrait == ApplyStyle.Random ? "Random" : _trait.ToString();

    protected sealed override void OnExecute()
    {
        if (GetEnemy() is { } enemy) ApplyWeaknessOrResistance(enemy);
        EndAction();
    }

    /// <summary>
    /// Null means that there is nobody to change, and OnExecute then only ends the action.
    /// </summary>
    protected virtual SerializedEnemy? GetEnemy() => OrvikTools.GetRandomElement(GameData.Game.Enemies);

    protected void ApplyWeaknessOrResistance(SerializedEnemy enemy)
    {
        // The draw runs only in Random style. When it succeeds it has left its trait in _trait,
        // which the steps below use just like a selected one.
        if (_applyTrait == ApplyStyle.Random && !DrawTrait(enemy))
        {
            OrvikDebug.LogWarning($"Unable to add any '{_type}' to enemy.");
            return;
        }
        if (!CanGain(enemy, _trait))
        {
            OrvikDebug.LogWarning($"Unable to add '{_trait} {_type}' to enemy.");
            return;
        }
        enemy.AddTemporaryWeaknessOrResistance(_trait, _type);
        OrvikDebug.Log($"Adding '{_trait} {_type}' to enemy.");
    }

    /// <summary>Draws until there is a trait that the enemy can still gain.</summary>
    private bool DrawTrait(SerializedEnemy enemy)
    {
        List<DamageTraits> candidates = [.. Enum.GetValues<DamageTraits>()];
        while (candidates.Count > 0)
        {
            // Each draw takes its trait out of the list, so the loop ends even when the enemy can
            // gain none of them.
            _trait = OrvikTools.GetRandomElement(candidates, remove: true);
            if (CanGain(enemy, _trait)) return true;
        }
        return false;
    }

    /// <summary>
    /// Refuses a _type that the enum doesn't define, and a trait for which the enemy already counts
    /// as weak or resistant in that way.
    /// </summary>
    private bool CanGain(SerializedEnemy enemy, DamageTraits trait) =>
        Enum.IsDefined(_type) && !enemy.IsWeakOrResistAgainst(trait, _type);

    public enum ApplyStyle
    {
        Selected = 0,
        Random = 1
    }
}
