/*
 * Plays a short story for each feat in the shipped database and compares the count with the number
 * noted beside it. Stories maps the id of a feat to that number and to the actions, which run on a
 * fresh FeatStage. The ids come from the database, so a feat without a story fails at the lookup.
 * Two further tests read the content itself: whether things to be used occur in enough scenes, and
 * whether each legend is the reward of a feat.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Records;
using static Orvik.Qelm.InteractableType;
using static Orvik.Qelm.WeaponClasses;

namespace Rendmark.Game.Tests.Feats;

/// <summary>Each feat of the campaign counts what its text says, and nothing that comes close to it.</summary>
public sealed class ShippedFeatTests
{
    /// <summary>
    /// Loaded once for the class; the list of ids, the campaigns and both content tests read the
    /// same products. It is static because Ids is needed before there is an instance.
    /// </summary>
    private static readonly DatabaseModel Database = ShippedDatabase.Load();

    /// <summary>For each feat, what happens to its hero, and how much of that counts.</summary>
    private static readonly Dictionary<string, (int Count, Action<FeatStage> Play)> Stories = new()
    {
        ["FEAT_TESSALY_01"] = (2, it => it.Attack().Attack().EndRound().Attack().Attack().EndRound().Attack()),
        ["FEAT_TESSALY_02"] = (1, it => it.Attack(weapon: 0).Attack(weapon: 0).Attack(weapon: 1).Attack(weapon: 0)),
        ["FEAT_TESSALY_03"] = (1, it => it.EndQuest(won: true).Wound(it.Hero).EndQuest(won: true)),
        ["FEAT_TESSALY_04"] = (5, it => it.Attack(damage: 9, weaknessDamage: 5, excess: 2).Attack(damage: 9)),
        ["FEAT_TESSALY_05"] = (1, it => it.AttackWith(Sword).AttackWith(Warhammer)),
        ["FEAT_TESSALY_06"] = (1, it => it.EndQuest(won: false).EndQuest(won: true)),
        ["FEAT_TESSALY_13"] = (1, it => it.Attack().EndRound().Attack().FriendAttacks().EndRound()),
        ["FEAT_TESSALY_14"] = (1, it => it.Attack(damage: 9).Attack(damage: 10)),
        ["FEAT_DORRIN_01"] = (2, it => it.AttackWith(ThrowingKnives).AttackWith(Gauntlet).AttackWith(ThrowingKnives)),
        ["FEAT_DORRIN_02"] = (2, it => it.Use(Door).Use(Door).Use(Chest).Use(Door, it.Friend)),
        ["FEAT_DORRIN_03"] = (1, it => it.Attack().Wound(it.Hero).Attack()),
        ["FEAT_DORRIN_04"] = (1, it => it.Attack().Attack().EndRound().FriendAttacks().Attack()),
        ["FEAT_DORRIN_05"] = (1, it => it.Defeat(0).Defeat(1, it.Friend)),
        ["FEAT_DORRIN_06"] = (1, it => it.Attack(weapon: 0).Attack(weapon: 1).EndRound().Attack(weapon: 0)),
        ["FEAT_DORRIN_13"] = (2, it => it.Meet(EnemyTypes.Wight, EnemyTypes.Reanimate)
            .Defeat(0).Defeat(1).Defeat(2).Defeat(3).Defeat(2, it.Friend)),
        ["FEAT_DORRIN_14"] = (1, it => it.AttackWith(ThrowingKnives).AttackWith(Gauntlet)),
        ["FEAT_MERUVEL_01"] = (2, it => it.Attack(0).Attack(0).EndRound().Attack(0).FriendAttacks(1).Attack(1)),
        ["FEAT_MERUVEL_02"] = (1, it => it.AttackWith(Bow).AttackWith(DualBlades)),
        ["FEAT_MERUVEL_03"] = (1, it => it.Attack(0).EndRound().Attack(0).Defeat(0).FriendAttacks(1).Attack(1).Defeat(1)),
        ["FEAT_MERUVEL_04"] = (2, it => it.Meet(EnemyTypes.Thornmaiden).Defeat(0).Defeat(1).Defeat(2)),
        ["FEAT_MERUVEL_05"] = (1, it => it.AttackWith(Bow).AttackWith(DualBlades)),
        ["FEAT_MERUVEL_06"] = (1, it => it.Use(Chest).Use(Chest).EndRound().Use(Chest, it.Friend).Use(Chest)),
        ["FEAT_MERUVEL_13"] = (2, it => it.Attack().EndRound().Attack().EndRound().Attack().EndRound().Attack()),
        ["FEAT_MERUVEL_14"] = (1, it => it.Attack().Attack().EndRound().FriendAttacks().Attack()),
        ["FEAT_OSTRA_01"] = (1, it => it.FriendAttacks(0)
            .Attack(0, weapon: 0).Attack(1).Attack(0, weapon: 1).Attack(0).EndRound().Attack(0)),
        ["FEAT_OSTRA_02"] = (2, it => it.Use(Well).Use(Bell).Use(SightToken)),
        ["FEAT_OSTRA_03"] = (1, it =>
        {
            // Three rounds end in this story: an idle one with both enemies present, one after an
            // attack, and one after an attack with no enemies left. Just one of them may count.
            it.EndRound().Attack(0).EndRound().Attack(0);
            // Has to follow the last attack, which looks up its target by place in this list, and
            // to precede the end of the round, which must find the list empty.
            it.Game.Enemies.Clear();
            it.EndRound();
        }),
        ["FEAT_OSTRA_04"] = (1, it => it.Attack(damage: 7).Attack(damage: 8)),
        ["FEAT_OSTRA_05"] = (1, it => it.AttackWith(Hammer).AttackWith(Crossbow)),
        ["FEAT_OSTRA_06"] = (1, it => it.Attack(0).Defeat(0).FriendAttacks(1).Attack(1).Defeat(1)),
        ["FEAT_OSTRA_13"] = (1, it => it.EndQuest(won: false).EndQuest(won: true)),
        ["FEAT_OSTRA_14"] = (1, it => it.Attack().Wound(it.Hero).Attack()),
        ["FEAT_PELLAM_01"] = (3, it => it.Attack(weaknessDamage: 3).Attack()),
        ["FEAT_PELLAM_02"] = (1, it => it.Use(SightToken).Use(Chest).Use(Chest)),
        ["FEAT_PELLAM_03"] = (1, it => it.Inflict(EnemyConditions.Dazed).Attack().Inflict(EnemyConditions.Doomed).Attack()),
        ["FEAT_PELLAM_04"] = (2, it => it.Gain(ItemType.Material).Gain(ItemType.Recipe).Gain(ItemType.Recipe, it.Friend)),
        ["FEAT_PELLAM_05"] = (1, it => it.Defeat(0).Defeat(1, it.Friend)),
        ["FEAT_PELLAM_06"] = (1, it => it.EndQuest(won: false).EndQuest(won: true)),
        ["FEAT_PELLAM_13"] = (2, it => it.Attack(damage: 9, weaknessDamage: 5, excess: 2)),
        ["FEAT_PELLAM_14"] = (1, it => it.Use(Chest).Use(Chest).EndRound().Use(Chest, it.Friend).Use(Chest)),
        ["FEAT_QUILLON_01"] = (1, it => it.Use(Chest).Use(Chest).EndRound().Use(Chest, it.Friend).Use(Chest)),
        ["FEAT_QUILLON_02"] = (1, it => it.Use(Bell).Use(Well)),
        ["FEAT_QUILLON_03"] = (1, it => it.FriendAttacks().EndRound().FriendAttacks().Attack().EndRound()),
        ["FEAT_QUILLON_04"] = (1, it => it.Wound(it.Hero).Wound(it.Friend).Wound(it.Hero)),
        ["FEAT_QUILLON_05"] = (1, it => it.AttackWith(Warbell).AttackWith(Spear)),
        ["FEAT_QUILLON_06"] = (1, it => it.Attack(damage: 7).Attack(damage: 8)),
        ["FEAT_QUILLON_13"] = (3, it => it.Defeat(0).Defeat(1).Defeat(1, it.Friend).Defeat(1, null)),
        ["FEAT_QUILLON_14"] = (1, it => it.AttackWith(Spear).AttackWith(Warbell)),
    };

    /// <summary>
    /// A feat added to the content becomes a case by itself and needs an entry in Stories. An entry
    /// whose feat is no longer in the database is simply not played.
    /// </summary>
    public static TheoryData<string> Ids => [.. Database.Products.SelectMany(product => product.Feats).Select(feat => feat.Id)];

    [Theory, MemberData(nameof(Ids))]
    public void A_feat_counts_what_its_text_says(string id)
    {
        // Each case has its own stage, so no count or record passes to the next. The stories rely
        // on its setup: enemies 0 and 1 are there, and a friend stands beside the feat's hero.
        using var stage = new FeatStage(new TestCampaign(Database.Products), id);
        (int count, Action<FeatStage> play) = Stories[id];
        // The actions mix what counts with what nearly does. FEAT_DORRIN_02 has the hero use a
        // door twice and a chest once, and the friend a door: of these four uses 2 count.
        play(stage);
        // The number must match exactly, so counting too much fails like counting too little. The
        // same blow of 9, with 5 for weakness and 2 in excess, gives 5 for FEAT_TESSALY_04 and 2
        // for FEAT_PELLAM_13, so a mix-up of the values shows. Because a count stops at the goal,
        // a story that reaches it can't reveal anything counted beyond.
        Assert.Equal(count, stage.Count);
    }

    [Fact]
    public void What_a_feat_asks_to_be_used_stands_in_several_quests()
    {
        // Reads the scenes as plain text and doesn't build them, so the search below depends on
        // how the attribute is written.
        string[] scenes = [.. Directory.GetFiles(Path.Combine(Repository.Root, "content"), "*.scene.xml", SearchOption.AllDirectories)
            .Select(File.ReadAllText)];
        // Looks at feats that name a type of thing. For a bell, the text type="Bell" must stand in
        // at least two scene files; several bells in one scene count once.
        Assert.All(Database.Products.SelectMany(product => product.Feats).Where(feat => feat.InteractableType.Enable), feat =>
            Assert.True(scenes.Count(scene => scene.Contains($"type=\"{feat.InteractableType.Value}\"")) > 1, feat.Id));
    }

    [Fact]
    public void Both_sides_of_every_legend_can_be_earned()
    {
        // Gathers the rewards of every feat in all products; legends are picked out of them below
        // by their type.
        ModelBase[] rewards = [.. Database.Products.SelectMany(product => product.Feats).SelectMany(feat => feat.Rewards)];
        // Both lists are sorted, since feats and legends needn't come in the same order.
        // Duplicates stay in, so a legend that no feat gives fails the test, and so does one given
        // by two feats.
        Assert.Equal(Database.Products.SelectMany(product => product.Legends).Select(legend => legend.Id).Order(),
            rewards.OfType<LegendModel>().Select(legend => legend.Id).Order());
    }
}
