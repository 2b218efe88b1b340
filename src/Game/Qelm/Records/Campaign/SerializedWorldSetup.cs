namespace Orvik.Qelm;

/// <summary>How the story has changed the country on the world map.</summary>
public sealed class SerializedWorldSetup
{
    /// <summary>How far the mist has come, from 0 to 1.</summary>
    public float mistland;

    public bool burntland;
}
