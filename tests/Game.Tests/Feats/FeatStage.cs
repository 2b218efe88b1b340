/*
 * Stands in for a running quest by telling the feats controller about single events, so that a
 * test can write a story as a chain of calls. The constructor puts the feat's hero and a friend
 * into the campaign's game with this one feat in progress and two enemies. Attack, Use and
 * EndRound also keep the records of the round that later conditions read. Their order matters: an
 * event is reported first and recorded afterwards, except for the attack event meant to see its
 * own record.
 */
using Rendmark.Game.Tests.Records;

namespace Rendmark.Game.Tests.Feats;

/// <summary>A hero at one feat, with a friend, in a quest where things happen at a word.</summary>
public sealed class FeatStage : IDisposable
{
    private readonly TestCampaign _campaign;

    public FeatStage(TestCampaign campaign, string featId)
    {
        _campaign = campaign;
        Feat = UserCollectionManager.GetFeat(featId, true)!;
        string friend = Game.AllPlayers.First(player => player.HeroId != Feat.HeroSource!.Id).HeroId;
        // Hero and Friend read places 0 and 1 of the active players, so the feat's hero has to be
        // added first.
        Game.AddActivePlayer(Feat.HeroSource!.Id, 0);
        Game.AddActivePlayer(friend, 1);
        // Leaves the feat added next as the one in progress.
        Game.FeatProgresses.Clear();
        Feats.AddNewFeat(featId);
        // The wolf becomes enemy 0 and the specter enemy 1; types a test adds with Meet follow
        // from 2.
        Meet(EnemyTypes.Wolf, EnemyTypes.Specter);
    }

    public FeatModel Feat { get; }

    public SerializedGame Game => _campaign.Game;

    public FeatsController Feats => PersistentGameObject.Instance.FeatController;

    public int Count => Feats.GetProgressCount(Feat);

    public SerializedPlayer Hero => Game.ActivePlayers[0];

    public SerializedPlayer Friend => Game.ActivePlayers[1];

    public FeatStage Meet(params EnemyTypes[] types)
    {
        foreach (EnemyTypes type in types)
        {
            // The number of enemies so far makes the guid unique as long as enemies are added and
            // not removed in between.
            string guid = $"enemy {Game.Enemies.Count}";
            Game.Enemies.Add(new SerializedEnemy(new EnemyModel { Type = type }) { GUID = guid, Health = 9, StartingHealth = 9 });
        }
        return this;
    }

    public FeatStage Attack(
        int enemy = 0, int weapon = 0, int damage = 4, int weaknessDamage = 0, int excess = 0, SerializedPlayer? hero = null)
    {
        hero ??= Hero;
        SerializedEnemy target = Game.Enemies[enemy];
        // Must come before the calls below, which read the equipped weapon. It stays equipped
        // after the attack.
        hero.EquippedWeaponIndex = weapon;
        // At this point the records hold the earlier blows without this one.
        Feats.ProgressEnemyAttacked(target, hero, damage, weaknessDamage, excess);
        Game.FeatsData.AddEnemyAttackedByHero(hero.HeroId, hero.EquippedWeapon!.Id, target.GUID);
        Game.FeatsData.WeaponsUsedThisRound.AddUniqueItem(hero.EquippedWeapon.Id);
        // Told after the records are written, so conditions about the same weapon or enemy include
        // this blow.
        Feats.ProgressEnemyAttackedPostRegister(target, hero, damage, weaknessDamage, excess);
        return this;
    }

    /// <summary>With the first or the second weapon of the hero, whichever it is.</summary>
    public FeatStage AttackWith(WeaponClasses kind) =>
        Attack(weapon: Hero.EquippedWeapons.FindIndex(weapon => weapon.Model!.Class == kind));

    public FeatStage FriendAttacks(int enemy = 0) => Attack(enemy, hero: Friend);

    public FeatStage Defeat(int enemy) => Defeat(enemy, Hero);

    /// <param name="enemy">Its place.</param>
    /// <param name="hero">Null when no hero did it.</param>
    /// <param name="byAffliction">A condition did it.</param>
    public FeatStage Defeat(int enemy, SerializedPlayer? hero, bool byAffliction = false)
    {
        Feats.ProgressEnemyDefeated(Game.Enemies[enemy], hero, byAffliction);
        return this;
    }

    public FeatStage Inflict(EnemyConditions condition)
    {
        // Adds to the conditions the enemy already has. Enemy 0 is the one that Attack hits by
        // default.
        Game.Enemies[0].CurrentConditions |= condition;
        return this;
    }

    public FeatStage Use(
        InteractableType type, SerializedPlayer? hero = null, bool wasOnFire = false, bool isOnFire = false, bool isGone = false)
    {
        hero ??= Hero;
        // The name of the type serves as guid, so two uses of a chest are uses of the same chest.
        string guid = type.ToString();
        // The earlier fire is a static field and no argument, so it must be set before the call,
        // and is set in each use so that none is left from the last.
        FeatsController.InteratableWasOnFire = wasOnFire;
        Feats.ProgressInteraction(hero, type, guid, !isGone, isOnFire);
        // Recorded after the event, or a first use would already look like a known one.
        Game.FeatsData.HeroesInteractedThisRound.AddUniqueItem(hero.HeroId);
        Game.FeatsData.InteractablesInteracted.AddUniqueItem(guid);
        return this;
    }

    public FeatStage Wound(SerializedPlayer hero)
    {
        hero.HealthState = HeroHealth.MinorInjury;
        Feats.ProgressHeroInjured(hero);
        return this;
    }

    public FeatStage Gain(ItemType type, SerializedPlayer? hero = null)
    {
        Feats.ProgressItemGain(type, hero?.Model, 1);
        return this;
    }

    public FeatStage EndRound()
    {
        // Comes before the two resets, because rules about a whole round need what happened in it.
        // Swapped, an attack of this round would be forgotten before it is looked at.
        Feats.ProgressEndOfRound();
        foreach (SerializedFeatProgress progress in Game.FeatProgresses) progress.EndOfRoundReset();
        Game.FeatsData.EndOfRoundClear();
        return this;
    }

    public FeatStage EndQuest(bool won)
    {
        Feats.ProgressQuestCompleted(won);
        return this;
    }

    public void Dispose() => _campaign.Dispose();
}
