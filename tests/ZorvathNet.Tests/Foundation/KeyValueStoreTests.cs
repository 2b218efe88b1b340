/*
 * Checks the static KeyValueStore with no store, with a store in the preferences, in memory only,
 * and as the application sets it up.
 */
namespace ZorvathNet.Tests;

public sealed class KeyValueStoreTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose()
    {
        // The store is static, so one left here would still be in place for the next test.
        KeyValueStore.ResetInstance();
        _engine.Dispose();
    }

    [Fact]
    public void Without_a_store_everything_reads_as_its_default()
    {
        KeyValueStore.SetString("name", "Ada");
        KeyValueStore.Save();

        Assert.Equal("none", KeyValueStore.GetString("name", "none"));
        Assert.False(KeyValueStore.HasKey("name"));
    }

    [Fact]
    public void Saved_values_stand_in_the_preferences_with_the_system_in_front()
    {
        KeyValueStore.Instance = new PlayerPrefsKeyValueStore();
        KeyValueStore.SetString("DisplayMode", "Regular");
        KeyValueStore.Save();

        // A fresh store reads the file itself, which shows that Save wrote it and that the
        // system's name is part of the key.
        var reread = new PreferenceStore(_engine.PathOf("preferences.txt"));
        Assert.Equal("Regular", reread.Get(ProgramFacts.SystemName + "DisplayMode", ""));
    }

    [Fact]
    public void In_memory_a_key_holds_one_value_of_one_type()
    {
        KeyValueStore.Instance = new NonPersistentKeyValueStore();
        KeyValueStore.SetInt("size", 5);
        KeyValueStore.SetString("size", "large");

        Assert.Equal(-1, KeyValueStore.GetInt("size", -1));
        Assert.Equal("large", KeyValueStore.GetString("size", ""));
        Assert.Empty(KeyValueStore.Instance.Keys);
    }

    [Fact]
    public void The_application_decides_once_whether_keys_are_remembered()
    {
        DebugToolsParameters tools = new() { trackKeyValueStoreUsage = true };
        Stage.Add(OnlineStage.MakeServices(tools: tools));

        KeyValueStore.SetInt("a", 1);
        // Switching this off after the start changes nothing: the GetFloat below is still
        // recorded. It also replaces the type noted by SetInt, so "a" is listed once, as float,
        // while the deleted "b" is dropped.
        tools.trackKeyValueStoreUsage = false;
        KeyValueStore.GetFloat("a", 0);
        KeyValueStore.SetString("b", "");
        KeyValueStore.DeleteKey("b");

        Assert.Equal([new("a", typeof(float))], KeyValueStore.Instance!.Keys);
        Application.Quit();
        Assert.Null(KeyValueStore.Instance);
    }
}
