namespace ZorvathNet.Network.RestApi;

/// <summary>An account as the service describes it. What isn't known is null, or -1 for a number.</summary>
public sealed partial record User
{
    public enum UserGender
    {
        MALE = 0,
        FEMALE = 1,
        UNSPECIFIED = 2,
    }

    internal User() { }

    // The builder finds this one by reflection.
    private User(Builder builder) : this(builder.Draft) { }

    public string? Email { get; init; }
    public string? LoginName { get; init; }

    /// <summary>The service never tells it.</summary>
    public string? Password { get; init; }

    public string? Name { get; init; }
    public UserGender? Gender { get; init; }
    public DateTime? Birthday { get; init; }
    public string? Zipcode { get; init; }
    public string? Country { get; init; }
    public LocalizationManager.Language? Language { get; init; }
    public string? TimeZone { get; init; }

    /// <summary>The account of a child.</summary>
    public bool? Coppa { get; init; }

    public bool? Newsletter { get; init; }

    /// <summary>The address of a picture.</summary>
    public string? Avatar { get; init; }

    public bool? SendSignUpEmail { get; init; }

    /// <summary>The web code.</summary>
    public string? Wc { get; init; }

    public int UserId { get; init; } = -1;
    public bool? EmailValid { get; init; }
    public int PostedMsgCount { get; init; } = -1;
    public int LastPostId { get; init; } = -1;
    public bool? Validated { get; init; }
    public DateTime? JoinDate { get; init; }
    public DateTime? LastVisit { get; init; }
    public string[]? Features { get; init; }
    public BoardGame[]? Boardgames { get; init; }
    public OnlineGame[]? Onlinegames { get; init; }
    public UserPartnerPartnerData[]? Partners { get; init; }

    /// <summary>An account stays the same whatever changes in it.</summary>
    public bool Equals(User? other) => other?.UserId == UserId;

    public override int GetHashCode() => UserId;

    /// <summary>Everything but the password.</summary>
    public override string ToString() =>
        $"_email: {Email}, _loginName: {LoginName}, _name: {Name}, _gender: {Gender}, _birthday: {Birthday}, _zipcode: {Zipcode}, "
        + $"_country: {Country}, _language: {Language}, _timeZone: {TimeZone}, _coppa: {Coppa}, _newsletter: {Newsletter}, "
        + $"_avatar: {Avatar}, _sendSignUpEmail: {SendSignUpEmail}, _wc: {Wc}, _userId: {UserId}, _emailValid: {EmailValid}, "
        + $"_postedMsgCount: {PostedMsgCount}, _lastPostId: {LastPostId}, _validated: {Validated}, _joinDate: {JoinDate}, "
        + $"_lastVisit: {LastVisit}, _features: {Features}, _boardGames: {Boardgames}, _onlineGames: {Onlinegames}, "
        + $"_partners: {Partners}, Newsletter: {Newsletter}";

    public sealed record BoardGame(string? code, string? name, DateTime? registeredDate);

    public sealed record OnlineGame(string? game, int nbGames, int karma, float rankScore, int rank, DateTime? lastGame, string? variant);
}
