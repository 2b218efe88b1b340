namespace ZorvathNet.Network.RestApi;

public sealed partial record User
{
    /// <summary>Puts an account together, and checks it by the rules of the service.</summary>
    public sealed class Builder : Builder<User>
    {
        public const int kLoginNameMinimalLength = 5;
        public const int kLoginNameMaximalLength = 50;
        public const int kNameMinimalLength = 5;
        public const int kNameMaximalLength = 80;
        public const string kLoginNameForbbidenCharacters = "()#|@^*%§!?:;.,$~";

        public Builder() { }

        public Builder(UserUserGetUserDetailsDataJson details) => Draft = details.data?.user?.ToUser() ?? Draft;

        internal User Draft { get; private set; } = new();

        public string? GetEmail => Draft.Email;
        public string? GetLoginName => Draft.LoginName;
        public string? GetPassword => Draft.Password;
        public string? GetName => Draft.Name;
        public UserGender? GetGender => Draft.Gender;
        public DateTime? GetBirthday => Draft.Birthday;
        public string? GetZipcode => Draft.Zipcode;
        public string? GetCountry => Draft.Country;
        public LocalizationManager.Language? GetLanguage => Draft.Language;
        public string? GetTimeZone => Draft.TimeZone;
        public bool? GetCoppa => Draft.Coppa;
        public bool? GetNewsletter => Draft.Newsletter;
        public string? GetAvatar => Draft.Avatar;
        public bool? GetSendSignUpEmail => Draft.SendSignUpEmail;
        public string? GetWC => Draft.Wc;
        public int GetUserId => Draft.UserId;
        public bool? GetEmailValid => Draft.EmailValid;
        public int GetPostedMsgCount => Draft.PostedMsgCount;
        public int GetLastPostId => Draft.LastPostId;
        public bool? GetValidated => Draft.Validated;
        public DateTime? GetJoinDate => Draft.JoinDate;
        public DateTime? GetLastVisit => Draft.LastVisit;
        public string[]? GetFeatures => Draft.Features;
        public BoardGame[]? GetBoardGame => Draft.Boardgames;
        public OnlineGame[]? GetOnlineGames => Draft.Onlinegames;
        public UserPartnerPartnerData[]? GetPartners => Draft.Partners;

        public Builder Email(string? value) => Keep(Draft with { Email = value });
        public Builder LoginName(string? value) => Keep(Draft with { LoginName = value });
        public Builder Password(string? value) => Keep(Draft with { Password = value });
        public Builder Name(string? value) => Keep(Draft with { Name = value });
        public Builder Gender(UserGender? value) => Keep(Draft with { Gender = value });
        public Builder Birthday(DateTime? value) => Keep(Draft with { Birthday = value });
        public Builder Zipcode(string? value) => Keep(Draft with { Zipcode = value });
        public Builder Country(string? value) => Keep(Draft with { Country = value });
        public Builder Language(LocalizationManager.Language? value) => Keep(Draft with { Language = value });
        public Builder TimeZone(string? value) => Keep(Draft with { TimeZone = value });
        public Builder Coppa(bool? value) => Keep(Draft with { Coppa = value });
        public Builder Newsletter(bool? value) => Keep(Draft with { Newsletter = value });
        public Builder Avatar(string? value) => Keep(Draft with { Avatar = value });
        public Builder SendSignUpEmail(bool? value) => Keep(Draft with { SendSignUpEmail = value });
        public Builder WC(string? value) => Keep(Draft with { Wc = value });
        public Builder UserId(int value) => Keep(Draft with { UserId = value });
        public Builder EmailValid(bool? value) => Keep(Draft with { EmailValid = value });
        public Builder PostMsgCount(int value) => Keep(Draft with { PostedMsgCount = value });
        public Builder LastPostId(int value) => Keep(Draft with { LastPostId = value });
        public Builder Validated(bool value) => Keep(Draft with { Validated = value });
        public Builder JoinDate(DateTime value) => Keep(Draft with { JoinDate = value });
        public Builder LastVisit(DateTime value) => Keep(Draft with { LastVisit = value });
        public Builder Features(string[]? value) => Keep(Draft with { Features = value });
        public Builder BoardGames(BoardGame[]? value) => Keep(Draft with { Boardgames = value });
        public Builder OnlineGames(OnlineGame[]? value) => Keep(Draft with { Onlinegames = value });
        public Builder Partners(UserPartnerPartnerData[]? value) => Keep(Draft with { Partners = value });

        public override BuilderErrors[]? Validate()
        {
            var errors = new List<BuilderErrors>();
            if (Draft.LoginName?.Length is < kLoginNameMinimalLength or > kLoginNameMaximalLength)
                errors.Add(LengthError(nameof(LoginName), kLoginNameMinimalLength, kLoginNameMaximalLength));
            if (Draft.LoginName?.Any(kLoginNameForbbidenCharacters.Contains) == true)
                errors.Add(new(nameof(LoginName),
                    $"User LoginName cannot contain any character in the following set : '{kLoginNameForbbidenCharacters}'"));
            if (Draft.Name?.Length is < kNameMinimalLength or > kNameMaximalLength)
                errors.Add(LengthError(nameof(Name), kNameMinimalLength, kNameMaximalLength));
            return errors.Count == 0 ? null : [.. errors];
        }

        private Builder Keep(User changed)
        {
            Draft = changed;
            return this;
        }

        private static BuilderErrors LengthError(string field, int least, int most) =>
            new(field, $"User {field} length must be not be less than {least} characters and more than {most} characters");
    }
}
