using static ZorvathNet.Network.WebAnswers;

namespace ZorvathNet.Network.RestApi;

/// <summary>An account as the service sends it. Searches fill only a few of the fields.</summary>
public sealed class UserJson
{
    public int user_id;
    public string? login_name;
    public string? country;
    public bool email_valid;
    public string? language;
    public string? time_zone;
    public int posted_msg_count;
    public int last_post_id;
    public bool validated;
    public string? avatar;
    public string? join_date;
    public string? last_visit;
    public string? zipcode;
    public string? birthday;
    public string? email;
    public string? gender;
    public bool coppa;
    public string? name;
    public string[]? features;
    public BoardGameJson[]? boardgames;
    public OnlineGameJson[]? onlinegames;
    public PartnerJson[]? partners;

    /// <summary>An empty text, an unknown gender and a date that can't be read all count as absent.</summary>
    public User ToUser() => new()
    {
        UserId = user_id,
        LoginName = OrNone(login_name),
        Country = OrNone(country),
        EmailValid = email_valid,
        Language = OrNone(language) == null ? null : LocalizationManager.GetLanguageFromString(language),
        TimeZone = OrNone(time_zone),
        PostedMsgCount = posted_msg_count,
        LastPostId = last_post_id,
        Validated = validated,
        Avatar = OrNone(avatar),
        JoinDate = ReadDate(join_date),
        LastVisit = ReadDate(last_visit),
        Zipcode = OrNone(zipcode),
        Birthday = ReadDate(birthday),
        Email = OrNone(email),
        Gender = Enum.GetNames<User.UserGender>().Contains(gender) ? Enum.Parse<User.UserGender>(gender!) : null,
        Coppa = coppa,
        Name = OrNone(name),
        Features = features,
        Boardgames = Convert(boardgames, each => new User.BoardGame(each.code, each.name, ReadDate(each.registered_date))),
        Onlinegames = Convert(onlinegames, each =>
            new User.OnlineGame(each.game, each.nbgames, each.karma, each.rankscore, each.rank, ReadDate(each.lastgame), each.variant)),
        Partners = Convert(partners, each => new UserPartnerPartnerData(each.partner_id, each.partner_user_id, ReadDate(each.created_at))),
    };

    private static string? OrNone(string? text) => text == "" ? null : text;

    private static TTo[]? Convert<TFrom, TTo>(TFrom[]? sent, Func<TFrom, TTo> convert) => sent?.OfType<TFrom>().Select(convert).ToArray();

    public sealed class BoardGameJson
    {
        public string? code;
        public string? name;
        public string? registered_date;
    }

    public sealed class OnlineGameJson
    {
        public string? game;
        public int nbgames;
        public int karma;
        public float rankscore;
        public int rank;
        public string? lastgame;
        public string? variant;
    }

    public sealed class PartnerJson
    {
        public int partner_id;
        public string? partner_user_id;
        public string? created_at;
    }
}
