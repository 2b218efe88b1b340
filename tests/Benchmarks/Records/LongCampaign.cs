/*
 * Builds a large game and puts it into a GameData holder, ready for measuring how it is recorded
 * and written. The constructor starts the application, sets up the components on one object, fills
 * the game and hands it over; TakeStep then makes a small change and takes it through the holder's
 * history. The two sets of options let System.Text.Json write the game by its fields.
 */
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Orvik.Core;
using Orvik.Qelm;

namespace Rendmark.Benchmarks.Records;

/// <summary>A game of about 1 MB in its holder, as it is after many evenings.</summary>
public sealed class LongCampaign
{
    /// <summary>Makes the library's serializer write the same fields, and none of the properties.</summary>
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepFields } },
    };

    /// <summary>The same with line breaks, as in files.</summary>
    public static readonly JsonSerializerOptions IndentedOptions = new(Options) { WriteIndented = true };

    private readonly SerializedGame _game = new(DataConstants.ACT_1_CAMPAIGN_ID);

    public LongCampaign()
    {
        Application.Start();
        SceneObject root = Stage.Create("root");
        root.Add<UndoController>();
        root.Add<AudioController>();
        root.Add<PersistentGameObject>();
        Holder = root.Add<GameData>();
        // Comes before SetData, so the holder receives the game complete.
        Fill();
        Holder.SetData(_game, isLoading: true);
    }

    public GameData Holder { get; }

    public SerializedGame Game => _game;

    /// <summary>What each answered message does, after something has changed.</summary>
    public void TakeStep()
    {
        // Changes a single number, so each step records a large game that has hardly altered.
        _game.Gold++;
        Holder.History.Capture();
        Holder.History.Record();
        Holder.History.ClearSnapshot();
    }

    private void Fill()
    {
        _game.AllPlayers = Enumerable.Range(0, 6).Select(i => new SerializedPlayer(new HeroModel(), i)).ToArray();
        for (int i = 0; i < 400; i++)
            _game.Enemies.Add(new SerializedEnemy(new EnemyModel())
            {
                GUID = Guid.NewGuid().ToString("N"),
                KeyName = "ENEMY_WOLF_1_SING",
                ActivationId = "WOLF_ACTIVATION_" + i,
                ThreatValues = [3, 0, 1, 12],
                RangeApproximations = new TargetRanges[4],
                SpawnPositions = [new(1.5f, 0, -12.25f)],
            });
        // Adds 12,000 entries in two lists. The number at the end makes each id in a list
        // different, so the texts aren't all the same.
        for (int i = 0; i < 6000; i++)
        {
            _game.ItemInventory.Add(new SerializedItem(new ArmorModel()) { Id = "WEAPON_PART_A_HAMMER_" + i });
            _game.CampaignLogEntries.Add(new SerializedCampaignLogEntry("STORY_QUEST_" + i, LogEntryType.Quest));
        }
    }

    /// <summary>
    /// The resolver calls this for each type whose contract it makes. IncludeFields has put the
    /// fields among the type's Properties, and the AttributeProvider tells them apart: it is a
    /// FieldInfo for a field.
    /// </summary>
    private static void KeepFields(JsonTypeInfo type)
    {
        // Runs backwards, because RemoveAt moves the later entries down. Going forwards, removing
        // entry 2 would put entry 3 in its place and the loop would skip it.
        for (int i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is not System.Reflection.FieldInfo) type.Properties.RemoveAt(i);
    }
}
