/*
 * Checks that UniqueId derives the same pass phrase from its stored value, whichever store holds
 * it, and that the value differs from the phrase.
 */
namespace ZorvathNet.Tests;

public sealed class UniqueIdTests
{
    [Fact]
    public void The_pass_phrase_outlives_the_program_and_is_never_stored()
    {
        using var engine = new Headless();
        KeyValueStore.Instance = new PlayerPrefsKeyValueStore();
        string passPhrase = UniqueId.GetUniqueId();

        // A second store reads the file afresh, which proves that the value reached the disk.
        var reread = new PreferenceStore(engine.PathOf("preferences.txt"));
        string stored = reread.Get(KeyValueStore.NormalizeKey("key"), "");
        Assert.Equal(63, passPhrase.Length);
        Assert.DoesNotContain('\0', passPhrase);
        Assert.NotEqual(stored, passPhrase);

        KeyValueStore.Instance = new NonPersistentKeyValueStore();
        Assert.NotEqual(passPhrase, UniqueId.GetUniqueId());
        KeyValueStore.SetString("key", stored);
        Assert.Equal(passPhrase, UniqueId.GetUniqueId());
        // The instance is static and would otherwise reach other tests.
        KeyValueStore.ResetInstance();
    }
}
