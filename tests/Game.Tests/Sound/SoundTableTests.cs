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

    // A name follows such a constant: of a hero, or of an enemy.
    private static bool IsPrefix(string field) => field is "ENEMY_SOUND" || (field.StartsWith("HERO_") && field != "HERO_PHASE");
}
