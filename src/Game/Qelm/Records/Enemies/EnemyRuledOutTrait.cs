namespace Orvik.Qelm;

/// <summary>A kind of damage that the players have tried on one kind of enemy, and that met neither weakness nor resistance.</summary>
public record struct EnemyRuledOutTrait
{
    public string EnemyId;
    public DamageTraits Trait;

    public EnemyRuledOutTrait(string enemyId, DamageTraits trait) => (EnemyId, Trait) = (enemyId, trait);
}
