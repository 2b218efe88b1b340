/*
 * Builds the data that the storage benchmarks write and read: 1200 fighters, 3000 items and 3000
 * quest names. Create fills the three lists, and the initial values in the nested classes supply
 * whatever it doesn't set.
 */
namespace Rendmark.Benchmarks.Storage;

/// <summary>A record with the shape and size of a long campaign: about 1 MB of JSON.</summary>
public sealed class SampleGame
{
    public string PartyName = "The Lantern Bearers";
    public List<Fighter> Fighters = [];
    public List<Item> Items = [];
    public List<string> Done = [];

    public static SampleGame Create()
    {
        var game = new SampleGame();
        // The guids are new in each call, so two games differ in content but not in size: such a
        // text has 36 characters each time.
        for (int i = 0; i < 1200; i++) game.Fighters.Add(new Fighter { Health = i, Guid = Guid.NewGuid().ToString() });
        // Quantity runs from 0 to 8 and starts over, so item 10 gets 1 and about a ninth of the
        // items keep the default of 0.
        for (int i = 0; i < 3000; i++) game.Items.Add(new Item { Id = "ITEM_" + i, Quantity = i % 9 });
        for (int i = 0; i < 3000; i++) game.Done.Add("STORY_QUEST_" + i);
        return game;
    }

    public sealed class Item
    {
        public string Id = "";
        public int Quantity;
        public bool IsNew;
    }

    public sealed class Fighter
    {
        public string Guid = "", ModelId = "ENEMY_BONE_WARDEN", KeyName = "ENEMY_BONE_WARDEN_NAME", ActivationId = "ACT_12";
        public int Health, Defense, Shield, TargetPlayerIndex = -1, Tier = 2, BaseAttack = 7, StartingHealth = 30;
        public int TemporaryDefense, TemporaryRoundDefense, DefenseDisableCount;
        public DayOfWeek Plastic = DayOfWeek.Monday;
        public bool HasActivated, HasDefended, HasTactic, WasAttackedThisRound, IsSpecial, IsNamed;
        public int[] ThreatValues = [3, 0, 1, 12];
        /// <summary>
        /// Initializers run for each fighter, so none share a list: 1200 fighters bring 2400 spots.
        /// </summary>
        public List<Spot> SpawnPositions = [new() { x = 1.5f, y = 0, z = -12.25f }, new() { x = 3, y = 0, z = 7 }];
        public Changes ActivationDeltas = new();
    }

    public sealed class Changes
    {
        public int Speed, Damage, Aim, Attack, Range, Healing, Shield;
    }

    public sealed class Spot
    {
        public float x, y, z;
    }
}
