namespace ZorvathNet.Foundation;

/// <summary>All that the online services need of the game, which they can't see. The game sets these when it starts.</summary>
public static class GameHooks
{
    /// <summary>True while no file is on its way, so that the cloud's credentials can be exchanged.</summary>
    public static Func<bool>? IsCloudSaveIdle { get; set; }

    /// <summary>The game's text for one of its own terms.</summary>
    public static Func<string, string>? Localize { get; set; }

    /// <summary>Hears of every online requirement that was met.</summary>
    public static Action? OnlineStatusMet { get; set; }
}
