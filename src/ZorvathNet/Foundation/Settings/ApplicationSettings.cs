namespace ZorvathNet.Foundation;

/// <summary>The settings that most applications have, for those that keep none of their own.</summary>
public sealed class ApplicationSettings : DataAsset
{
    public FloatSetting Music { get; } = new("Core.Music", 1);

    public BoolSetting MusicState { get; } = new("Core.MusicState", true);

    public FloatSetting Sfx { get; } = new("Core.Sfx", 1);

    public BoolSetting SfxState { get; } = new("Core.SfxState", true);

    public IntSetting AnimationLevel { get; } = new("Core.AnimationLevel");

    public BoolSetting FullScreen { get; } = new("Core.FullScreen");

    private IBaseSetting[] BaseSettings => [Music, MusicState, Sfx, SfxState, AnimationLevel, FullScreen];

    public void Clear()
    {
        foreach (IBaseSetting setting in BaseSettings) setting.Clear();
    }

    public override string ToString() => string.Concat(BaseSettings.Select(setting => $"[{setting}] "));
}
