/*
 * Answers the calls about players that arrive on the secure port. Serve checks the token, splits
 * the path and picks a handler; the rest of the path goes to ServeOwn for the token's own player,
 * which hands on what it doesn't know to ServeAny, or straight there for a player named by id.
 * Handlers change the Account objects directly. Service runs Serve under its lock and saves the
 * accounts after it, so nothing here locks or saves.
 */
using System.Globalization;
using System.Text.Json;

namespace Rendmark.StandIn;

/// <summary>All that the service does with accounts.</summary>
internal sealed class UserRoutes(Service service)
{
    private const int UsualPageSize = 20;

    private static readonly Dictionary<int, string> Newsletters = new() { [1] = "News from the table", [2] = "New boxes" };
    private static readonly Answer Done = new(204);

    private Accounts Accounts => service.Accounts;

    public Answer Serve(Call call)
    {
        // The application's own token passes with player null, which is enough to sign up, search
        // or look at a player by id.
        if (!service.Tokens.Check(call, out Account? player)) return Answer.Refuse(401, "invalid_token");
        // Order matters: the arm that refuses a missing player stands above those that use
        // player!, and "me" is taken before the arm that compares ids. For GET
        // /main/v1/user/7/data/x, rest is ["data", "x"].
        return (call.Method, call.Path.Split('/', StringSplitOptions.RemoveEmptyEntries)) switch
        {
            ("POST", ["main", "v2", "user"]) => SignUp(call.Json),
            ("GET", ["main", "v1", "users"]) => Search(call),
            (_, ["main", _, "user", "me", ..] or ["main", "v1", "subscriptions", _]) when player == null =>
                Answer.Refuse(403, "insufficient_scope"),
            ("GET", ["main", "v1", "subscriptions", _]) => Describe(Newsletters.Keys),
            ("POST", ["main", "v2", "user", "me", "features"]) => ChangeFeatures(player!, [(string)call.Json["tag"]!], []),
            (_, ["main", "v1", "user", "me", .. var rest]) => ServeOwn(call, player!, rest),
            (_, ["main", "v1", "user", var id, .. var rest]) when Accounts.All.FirstOrDefault(each => $"{each.Id}" == id) is { } account =>
                ServeAny(call, account, rest),
            _ => Answer.Refuse(404, "not_found"),
        };
    }

    private Answer ServeOwn(Call call, Account player, string[] path) => (call.Method, path) switch
    {
        ("GET", []) => Answer.Data(new { user = DescribeFully(player) }),
        ("PUT", []) => Change(() => player.Name = (string?)call.Json["name"] ?? player.Name),
        ("PUT", ["email"]) => ChangeEmail(player, call.Json),
        ("PUT", ["link"]) => Done,
        ("GET", ["subscriptions", ..]) => Describe(player.Subscriptions),
        ("PUT", ["subscriptions", ..]) => Change(() => player.Subscriptions = call.Json["subscriptions"].Deserialize<HashSet<int>>()!),
        ("POST" or "DELETE", ["data", var game]) => ChangeGameData(player, game, call.Json),
        _ => ServeAny(call, player, path),
    };

    /// <summary>
    /// A game without a table gives an empty object, not a 404, since the tables are filtered
    /// rather than looked up.
    /// </summary>
    private Answer ServeAny(Call call, Account account, string[] path) => (call.Method, path) switch
    {
        ("GET", []) => Answer.Data(new { user = Describe(account) }),
        ("GET", ["data", var game]) => Answer.Data(account.GameData.Where(table => table.Key == game).ToDictionary()),
        ("DELETE", ["password"]) => Change(() => service.MailPassword(account)),
        ("PATCH", ["features"]) =>
            ChangeFeatures(account, call.Json["add"].Deserialize<string[]>() ?? [], call.Json["remove"].Deserialize<string[]>() ?? []),
        _ => Answer.Refuse(404, "not_found"),
    };

    private Answer SignUp(JsonNode form)
    {
        string? login = (string?)form["login_name"];
        if ((string?)form["email"] is not { } email || (string?)form["password"] is not { } password)
            return Answer.Refuse(400, "bad_request");
        // If both are taken, the address decides, and API011 is the answer. Nothing is added until
        // both are free.
        if (Accounts.Find(email) != null) return Answer.Refuse(409, "conflict", "API011");
        if (Accounts.Find(login) != null) return Answer.Refuse(409, "conflict", "API013");
        Account account = Accounts.Add(login, email, password);
        account.GetsNewsletter = (bool?)form["newsletter"] == true;
        return Answer.Data(new { user_id = account.Id, login_name = account.Login });
    }

    private Answer Search(Call call)
    {
        Account[] found = [.. Accounts.All.Where(account => Matches(account, call))];
        int offset = int.Parse(call.Query("offset") ?? "0"), limit = int.Parse(call.Query("limit") ?? $"{UsualPageSize}");
        // The links repeat the request without its offset: ?login=a&offset=20&limit=20 becomes
        // ?login=a&limit=20, to which LinkTo adds the new one.
        string search = string.Join('&', call.Target.Split('&').Where(item => !item.StartsWith("offset=")));
        // Null outside the results. For 45 found, limit 20 and offset 40, last is 44 / 20 * 20 =
        // 40, prev is 20, and next would be 60 and is null. With none found, even first is null.
        string? LinkTo(int start) => start >= 0 && start < found.Length ? $"{service.SecureAddress}{search}&offset={start}" : null;
        return Answer.Data(new
        {
            total = found.Length,
            _links = new
            {
                first = LinkTo(0),
                last = LinkTo((found.Length - 1) / limit * limit),
                next = LinkTo(offset + limit),
                prev = LinkTo(offset - limit)
            },
            users = found.Skip(offset).Take(limit).Select(Describe),
        });
    }

    /// <summary>
    /// One match of the three is enough. A login that ends in % is a prefix, so fer% finds ferryman
    /// and ferrychild; others must match whole, in upper or lower case.
    /// </summary>
    private static bool Matches(Account account, Call search) =>
        account.Email.Equals(search.Query("email"), StringComparison.OrdinalIgnoreCase)
        || (search.Query("ids") ?? "").Split(',').Contains($"{account.Id}")
        || (search.Query("login") ?? "").Split(',').Any(login =>
            login.EndsWith('%') ? account.Login.StartsWith(login[..^1]) : account.Login.Equals(login, StringComparison.OrdinalIgnoreCase));

    private Answer ChangeEmail(Account player, JsonNode form)
    {
        if ((string?)form["email"] is { } email)
        {
            // Players may send their own address again. One that another player has returns before
            // anything changes, the newsletter included.
            if (Accounts.Find(email) is { } owner && owner != player) return Answer.Refuse(409, "conflict", "API011");
            (player.Email, player.IsEmailValid) = (email, true);
            if (!player.IsValidated) service.MailConfirmation(player);
        }
        return Change(() => player.GetsNewsletter = (bool?)form["newsletter"] ?? player.GetsNewsletter);
    }

    private static Answer ChangeFeatures(Account account, string[] add, string[] remove)
    {
        // Removal comes last, so a tag in both lists ends up absent.
        account.Features.UnionWith(add);
        account.Features.ExceptWith(remove);
        return Done;
    }

    /// <summary>A table writes entries, a list removes them.</summary>
    private static Answer ChangeGameData(Account player, string game, JsonNode change)
    {
        // Makes the table on first use, even for a removal, so that the lookups below find it; an
        // existing one is kept.
        player.GameData.TryAdd(game, []);
        // At most one of the two loops has work, since a cast that fails yields an empty list:
        // {"a":"1"} sets a, ["a"] removes it.
        foreach ((string key, JsonNode? value) in change as JsonObject ?? []) player.GameData[game][key] = (string)value!;
        foreach (JsonNode? key in change as JsonArray ?? []) player.GameData[game].Remove((string)key!);
        return Answer.Data(player.GameData);
    }

    private static Answer Change(Action change)
    {
        change();
        return Done;
    }

    /// <summary>
    /// Ids that Newsletters lacks are dropped: for 9 and 2, only Letter 2 is listed.
    /// </summary>
    private static Answer Describe(IEnumerable<int> newsletters) => Answer.Data(new
    {
        subscriptions = Newsletters.IntersectBy(newsletters, each => each.Key)
            .Select(each => new { id = each.Key, name = $"Letter {each.Key}", description = each.Value }),
    });

    private static object Describe(Account account) =>
        new { user_id = account.Id, login_name = account.Login, avatar = account.Avatar, features = account.Features };

    /// <summary>
    /// Only ServeOwn sends this, as it holds the address and other details that Describe leaves
    /// out.
    /// </summary>
    private static object DescribeFully(Account account) => new
    {
        user_id = account.Id,
        login_name = account.Login,
        name = account.Name,
        email = account.Email,
        email_valid = account.IsEmailValid,
        validated = account.IsValidated,
        coppa = account.IsChild,
        language = "en",
        gender = "UNSPECIFIED",
        join_date = account.Joined.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture),
        features = account.Features,
    };
}
