/*
 * Packs the shipped content folders into Default.pck and English.pck in a temporary folder, loads
 * them and plays their events on a headless engine. The tests read two signs: the engine's log,
 * which must stay empty when the game's names are posted, and the voices of Sounds.Output, which
 * show what plays after some steps. The constructor repeats the packing for each test, since xUnit
 * makes a new instance each time.
 */
using System.IO.Compression;
using System.Reflection;
using Rendmark.Engine.Sound;

namespace Rendmark.Game.Tests.Sound;

/// <summary>The sounds that ship with the game, against the names that it uses.</summary>
public sealed class SoundTableTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    private readonly Headless _engine = new();

    public SoundTableTests()
    {
        SoundPackages.AddFolder(_folder);
        foreach (string name in new[] { "Default", "English" })
        {
            string source = $"content/audio/android/{name.ToLowerInvariant()}.pack/Qelm/Audio/Android/{name}.bytes";
            ZipFile.CreateFromDirectory(Path.Combine(Repository.Root, source), Path.Combine(_folder, name + ".pck"));
            Assert.Equal(SoundResult.Success, SoundPackages.Load(name + ".pck", out _));
        }
    }

    public void Dispose()
    {
        _engine.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Every_event_and_bank_that_the_game_names_is_there()
    {
        // A constant names a bank, a volume or an event. Banks are told by the field's name and
        // volumes by GetVolume finding a value; what remains is posted, after a prefix has been
        // completed with a sample name.
        foreach (FieldInfo field in typeof(AudioConstants).GetFields().Where(field => field.IsLiteral))
        {
            string name = (string)field.GetRawConstantValue()!;
            if (field.Name.StartsWith("SOUNDBANK")) SoundBanks.Load(name);
            else if (Sounds.GetVolume(name) == null) Sounds.Post(IsPrefix(field.Name) ? name + "_Quillon" : name);
        }
        foreach (EnemyTypes type in Enum.GetValues<EnemyTypes>()) Sounds.Post("Enemy_" + type);
        foreach (WeaponClasses weapon in Enum.GetValues<WeaponClasses>()) Sounds.Post("Attack_" + weapon);
        Assert.Empty(_engine.Entries);
    }

    /// <summary>Every quest piece begins a bar each 6.667 seconds, so a change of mood or music never breaks the beat.</summary>
    [Fact]
    public void A_quest_that_changes_its_music_keeps_the_beat()
    {
        Sounds.Post("Music_Quest_Mystery");
        _engine.Step(200);
        Sounds.Post("Music_Quest_Stop");
        Sounds.Post("Music_Quest_Danger");
        _engine.Step(200);
        // One distinct time means that the voices still run in step after the change.
        Assert.Single(Sounds.Output.Voices.Select(voice => voice.Time).Distinct());
        // A bar lasts 20/3 seconds, so this counts bars: a clip of 40 seconds has 40 * 3 / 20 = 6.
        IEnumerable<float> bars = Sounds.Output.Voices.Select(voice => voice.Clip.Seconds * 3 / 20);
        Assert.All(bars, count => Assert.Equal(MathF.Round(count), count, 0.001f));
    }

    [Theory]
    [InlineData("Town Market", "town wind_loop")]
    [InlineData("Town_QXV04 Market", "citadel wind_loop")]
    public void Each_city_has_its_music_indoors_too(string events, string heard)
    {
        foreach (string name in events.Split(' ').Prepend("Music_Campaign_Play")) Sounds.Post(name);
        _engine.Step(200);
        // Voices that run at volume 0 are left out, and the order of the rest counts.
        Assert.Equal(heard, string.Join(' ', Sounds.Output.Voices.Where(voice => voice.Volume > 0).Select(voice => voice.Clip.Name)));
    }

    // A name follows such a constant: of a hero, or of an enemy.
    private static bool IsPrefix(string field) => field is "ENEMY_SOUND" || (field.StartsWith("HERO_") && field != "HERO_PHASE");
}
