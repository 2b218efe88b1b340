namespace Orvik.Qelm.WorldMap;

/// <summary>Shows on a map what the story has done to the land.</summary>
public abstract class WorldMapVisual : Component
{
    private const float PreviewMist = 0.5f;

    /// <param name="mistlandsValue">How far the fog has come, from 0 to 1.</param>
    public abstract void LoadMapSetup(float mistlandsValue, bool burntLandEnabled);

    protected override void OnUpdate()
    {
        // Developers get a look at it without playing that far.
        if (DeveloperMode.IsOn && Keyboard.WentDown(Key.K)) LoadMapSetup(PreviewMist, burntLandEnabled: true);
    }
}
