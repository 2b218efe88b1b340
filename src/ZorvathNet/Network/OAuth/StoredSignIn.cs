using System.Globalization;
using System.Security.Cryptography;

namespace ZorvathNet.Network;

/// <summary>What outlives the program of a sign-in: the refresh token, enciphered, and when the player was last reminded.</summary>
internal static class StoredSignIn
{
    private const string _kRefreshTokenKeyNameInPlayerPref = "RefreshToken";
    private const string _kUpdateEmailPopUpDisplayDate = "UpdateEmailPopUpDisplayDate";

    private static readonly TimeSpan ReminderPause = TimeSpan.FromDays(7);

    /// <summary>Null when there is none, or it can't be deciphered.</summary>
    public static string? ReadRefreshToken()
    {
        if (!KeyValueStore.HasKey(_kRefreshTokenKeyNameInPlayerPref)) return null;
        try
        {
            return StringCipher.Decrypt(KeyValueStore.GetString(_kRefreshTokenKeyNameInPlayerPref, ""), UniqueId.GetUniqueId());
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    public static void KeepRefreshToken(string token)
    {
        KeyValueStore.SetString(_kRefreshTokenKeyNameInPlayerPref, StringCipher.Encrypt(token, UniqueId.GetUniqueId()));
        KeyValueStore.Save();
    }

    public static void DeleteRefreshToken()
    {
        KeyValueStore.DeleteKey(_kRefreshTokenKeyNameInPlayerPref);
        KeyValueStore.Save();
    }

    /// <summary>True at most once a week.</summary>
    public static bool TakeEmailReminder()
    {
        string last = KeyValueStore.GetString(_kUpdateEmailPopUpDisplayDate, "");
        if (DateTime.TryParse(last, CultureInfo.CurrentCulture, out DateTime shown) && DateTime.Now - shown < ReminderPause) return false;
        KeyValueStore.SetString(_kUpdateEmailPopUpDisplayDate, DateTime.Now.ToString(CultureInfo.CurrentCulture));
        return true;
    }
}
