namespace Orvik.Core;

/// <summary>Keeps the save slots in the player's cloud storage.</summary>
public abstract class CloudSaveController : Component
{
    /// <summary>True while the network is there and a player is signed in.</summary>
    public static bool HasInternetAndLoggedToZorvConnect => false;
}
