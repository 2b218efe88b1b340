using System.Globalization;

namespace ZorvathNet.Network.RestApi;

/// <summary>Writes those parts of the player's profile that the record has.</summary>
public sealed class UserUserUpdateDetailsEndpoint : Endpoint
{
    public UserUserUpdateDetailsEndpoint(User user, OAuthGate? gate = null)
        : base(Route.Private("PUT", "/main/v1/user/me", ".User.User.UpdateDetails"), gate)
    {
        Require(user != null, "'userDetails' parameter cannot be null.");
        Parameters = ObjectOf(
            ("login_name", user.LoginName),
            ("name", user.Name),
            ("gender", user.Gender?.ToString()),
            ("birthday", user.Birthday?.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture)),
            ("zipcode", user.Zipcode),
            ("country", user.Country),
            ("language", user.Language is { } language ? LocalizationManager.GetLanguageCode(language) : null),
            ("time_zone", user.TimeZone),
            ("avatar", user.Avatar),
            ("coppa", user.Coppa),
            ("newsletter", user.Newsletter));
    }
}
