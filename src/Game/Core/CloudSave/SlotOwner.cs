using ZorvathNet.Foundation;

namespace Orvik.Core;

/// <summary>
/// The account with whose cloud a slot is kept in line, noted beside its saves. Nobody else's cloud gets the slot, and nobody
/// else's sign-out deletes it.
/// </summary>
/// <param name="Identity">The account's folder in the cloud.</param>
/// <param name="LoginName">For players; empty when it isn't known.</param>
public sealed record SlotOwner(string Identity, string LoginName)
{
    private const string FileName = "owner.txt";

    /// <summary>Earlier versions of the game noted no account.</summary>
    private static readonly SlotOwner Unknown = new("", "");

    /// <summary>
    /// Whoever is signed in, also while the network is away. Null for nobody, and for somebody whom the service has not named since
    /// the program began.
    /// </summary>
    public static SlotOwner? Present => CloudSaveController.IsSignedIn && CoreApplication.Instance
        is { OAuthGate.UserDetails: { } user, AWSConfiguration.IdentityId: { Length: > 0 } identity }
        ? new SlotOwner(identity, user.LoginName ?? "") : null;

    public static bool IsNoted(string folder) => File.Exists(Path.Combine(folder, FileName));

    /// <summary>Null for a slot of no account.</summary>
    public static SlotOwner? Read(string folder)
    {
        if (!IsNoted(folder)) return LocalSlot.HasAgreed(folder) ? Unknown : null;
        string[] note = File.ReadAllLines(Path.Combine(folder, FileName));
        return note is [var identity, var loginName, ..] ? new SlotOwner(identity, loginName) : Unknown;
    }

    /// <summary>Whether a slot belongs to whoever is signed in. Only then may anything in the cloud be deleted for its sake.</summary>
    public static bool IsPresent(string folder)
    {
        try
        {
            return Present is { } present && Read(folder)?.Identity == present.Identity;
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            return false;
        }
    }

    /// <summary>The account for which a slot waits; null while that may be the one that is signed in.</summary>
    public static SlotOwner? FindAbsent(string folder)
    {
        SlotOwner? present = Present;
        if (!CoreApplication.IsServiceSet || CloudSaveController.IsSignedIn && present == null) return null;
        try
        {
            return Read(folder) is { } owner && owner.Identity != present?.Identity ? owner : null;
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            return null;
        }
    }

    /// <summary>
    /// The campaign is not for whoever sits here now. While nobody is signed in, one that was begun on this computer without an
    /// account is.
    /// </summary>
    public static bool IsAbsent(string folder) =>
        FindAbsent(folder) != null && (CloudSaveController.IsSignedIn || !SlotHome.Is(folder));

    /// <summary>The slot is no account's any more.</summary>
    public static void Release(string folder)
    {
        LocalSlot.ForgetAgreement(folder);
        Files.Delete(Path.Combine(folder, FileName));
    }

    public void Write(string folder) => Files.Write(Path.Combine(folder, FileName), $"{Identity}\n{LoginName}\n");
}
