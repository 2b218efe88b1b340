/*
 * Prepares a quest with a hero, an enemy and the three parts of a weapon, which tests change
 * before they attack. The constructor fixes the random numbers and adds the enemy; Attack then
 * builds a weapon from the current parts and runs the real algorithm, and Describe turns its
 * result and the state of the enemies into text. The enemies, the hero and the tree variables keep
 * what earlier attacks did to them.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.HeroAttacks;

/// <summary>Ostra with a weapon that does 3 damage and has the trait Slash, and an enemy without anything special.</summary>
public sealed class AttackStage : IDisposable
{
    /// <summary>One of each kind, called like it, and its better form with a plus.</summary>
    private static readonly string Trinkets = string.Concat(Enum.GetNames<TrinketModel.TrinketAbilityType>().Select(type =>
        $"<TrinketModel id='{type}' abilityType='{type}'/><TrinketModel id='{type}+' abilityType='{type}' isUpgrade='true'/>"));

    /// <summary>Its card says that it leaves an enemy Exposed or Slowed.</summary>
    private const string Footnote = "<Skills><SkillModel id='FOOTNOTE' hero='Ostra' keyName='SKILL_PELLAM_1' helpsIn='All'/></Skills>";

    /// <summary>
    /// Trinkets and the skill go into one extra product, so a test can equip a trinket just by its
    /// id, such as "StormboundPendant+".
    /// </summary>
    private readonly QuestStage _stage = new(null, $"<ProductModel id='TRINKETS'><Trinkets>{Trinkets}</Trinkets>{Footnote}</ProductModel>");

    public AttackStage()
    {
        // The quest stage is a field and exists already, so random numbers drawn while it was
        // built have no influence on the tests.
        RandomGenerator.Rules.Seed(1);
        // The two numbers differ so that a change of either can be seen. Describe treats exactly
        // this pair as usual, so both places must change together.
        Enemy = AddEnemy(20, 25);
    }

    public Headless Engine => _stage.Campaign.Engine;

    public SerializedGame Game => _stage.Game;

    public SerializedPlayer Hero => Game.ActivePlayers[0];

    public SerializedEnemy Enemy { get; set; }

    public EnemyModel EnemyModel => Enemy.Model!;

    public WeaponPartsModel PartA { get; } = new() { Damage = 3, Traits = [DamageTraits.Slash] };

    public WeaponPartsModel PartB { get; } = new();

    public WeaponPartsModel PartC { get; } = new();

    public IBlackboard TreeVariables { get; } = new BlackboardSource();

    public IEnumerable<string> Complaints => _stage.Campaign.Complaints;

    /// <param name="name">What follows WEAPON_ABILITY_; with a plus at the end, the better form.</param>
    /// <param name="timing">When it acts.</param>
    /// <param name="chance">Without one it always happens.</param>
    public static WeaponAbilityModel Ability(string name, EffectTiming timing, float chance = 1)
    {
        // The id keeps the plus, since each form is looked up by its full name; IsUpgrade is
        // derived from the same sign.
        var ability = TestContent.Read<WeaponAbilityModel>($"<WeaponAbilityModel id='WEAPON_ABILITY_{name}'/>");
        (ability.EffectTiming, ability.Chance, ability.IsUpgrade) = (timing, chance, name.EndsWith('+'));
        return ability;
    }

    public SerializedEnemy AddEnemy(int health, int startingHealth)
    {
        // The count before adding gives each new enemy its own id and its own model, so traits
        // that are set on one do not reach the other.
        var enemy = new SerializedEnemy(TestContent.Read<EnemyModel>($"<EnemyModel id='ENEMY_{Game.Enemies.Count}'/>"))
        {
            GUID = $"enemy {Game.Enemies.Count}",
            Health = health,
            StartingHealth = startingHealth,
        };
        Game.Enemies.Add(enemy);
        return enemy;
    }

    /// <summary>
    /// Replaces the weaknesses and resistances that the model had, so a second call does not add to
    /// the first.
    /// </summary>
    public void MakeWeak(params DamageTraits[] traits) =>
        EnemyModel.WeaknessesAndResistances = traits.Select(trait => new AppliedDamageTrait(EnemyTraitType.Weakness, trait)).ToArray();

    /// <summary>
    /// The conditions are those that the attack brings along. What the enemy suffers already is set
    /// on the enemy.
    /// </summary>
    public HeroAttackData Attack(int hits, EnemyConditions conditions = 0)
    {
        var weapon = new SerializedWeapon(new WeaponModel(), PartA, PartB, PartC);
        return HeroAttackAlgorithm.PerformHeroAttack(UIGame.Instance.HeroAttackDialog, Hero, conditions,
            weapon, hits, Enemy, TreeVariables);
    }

    /// <summary>The hits, and whatever is not as usual.</summary>
    public string Describe(HeroAttackData attack)
    {
        // Damage that belongs to no single hit, such as 8 - 6 = 2 for two hits of 3 on an Exposed
        // enemy.
        int more = attack.TotalDamage - attack.HitsResults.Sum();
        // Whatever another enemy lacks counts as lost, so one that is added with 1 of 9 would show
        // up as 8 even without an attack. Tests that use Describe add theirs unhurt.
        int lostByOthers = Game.Enemies.Where(other => other != Enemy).Sum(other => other.StartingHealth - other.Health);
        // The order is fixed and the expected texts rely on it. Several conditions come in the
        // order of their enum values, not in the order in which they were inflicted.
        string[] facts =
        [
            string.Join(" ", attack.HitsResults),
            Enemy.CurrentConditions == 0 ? "" : Enemy.CurrentConditions.ToString(),
            more == 0 ? "" : $"{more} more",
            List("does", attack.TemporaryDamageTraits),
            List("weak to", Enemy.AdditionalWeaknessesAndResistances.Select(entry => entry.TraitValue)),
            (Enemy.Health, Enemy.StartingHealth) == (20, 25) ? "" : $"health {Enemy.Health} of {Enemy.StartingHealth}",
            attack.TotalDefense == 0 ? "" : "defended",
            lostByOthers == 0 ? "" : $"others lose {lostByOthers}",
            Enemy.TemporaryDefense == 0 ? "" : $"defence {Enemy.TemporaryDefense}",
        ];
        return string.Join(", ", facts.Where(fact => fact != ""));

        static string List(string verb, IEnumerable<DamageTraits> traits) => traits.Any() ? $"{verb} {string.Join(" ", traits)}" : "";
    }

    public void BeginNextEncounter()
    {
        _stage.AddEncounter();
        // The index is read after AddEncounter, so that the list already has the new encounter in
        // it.
        _stage.Quest.BeginEncounter(isResuming: false, _stage.Quest.Encounters!.Length - 1);
    }

    public void Dispose() => _stage.Dispose();
}
