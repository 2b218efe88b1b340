namespace Rendmark.Engine.Sound;

/// <summary>The volumes that players choose, from 0 to 100, and how loud that makes each kind of sound.</summary>
internal sealed class SoundLevels
{
    // The device adds all voices up without a limiter. This leaves room for loud effects on loud music.
    private const float MostMusic = 0.8f;
    private const float MostEffects = 1;

    private readonly Dictionary<string, float> _chosen = new()
    {
        ["MusicVolume"] = 50,
        ["SFXVolume"] = 50,
        ["HeroVoiceVolume"] = 50
    };

    public float Music { get; private set; } = MostMusic / 2;

    public float Effects { get; private set; } = MostEffects / 2;

    public float Voices { get; private set; } = MostEffects / 2;

    public float? Get(string name) => _chosen.TryGetValue(name, out float value) ? value : null;

    /// <summary>False for a name that is no volume.</summary>
    public bool Set(string name, float value)
    {
        if (!_chosen.ContainsKey(name)) return false;
        _chosen[name] = Math.Clamp(value, 0, 100);
        Music = MostMusic * _chosen["MusicVolume"] / 100;
        Effects = MostEffects * _chosen["SFXVolume"] / 100;
        Voices = MostEffects * _chosen["HeroVoiceVolume"] / 100;
        return true;
    }
}
