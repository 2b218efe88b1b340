using System.Security.Cryptography;

namespace Rendmark.StandIn;

/// <summary>The pages to which mails and the game lead. The link in a mail about a forgotten password works once.</summary>
internal sealed class WebSite
{
    private const string PasswordPath = "/password/";

    private readonly Dictionary<string, Account> _keys = [];

    public string MakePasswordLink(string address, Account account)
    {
        string key = RandomNumberGenerator.GetHexString(32);
        _keys[key] = account;
        return address + PasswordPath + key;
    }

    public Answer Serve(Call call) => call.Path switch
    {
        "/profile" or "/main/v2/oauth/cl2is/token" => Show("Here players would change their name and picture."),
        _ when call.Path.StartsWith(PasswordPath) => ChangePassword(call, call.Path[PasswordPath.Length..]),
        _ => new Answer(404),
    };

    private Answer ChangePassword(Call call, string key)
    {
        if (!_keys.TryGetValue(key, out Account? account)) return Show("This link has been used already.");
        if (call.Method != "POST" || call.Form("password") is not { Length: > 0 } password)
            return Show("<form method='post'>A new password: <input type='password' name='password' autofocus> <button>Use it</button></form>");
        account.PasswordHash = account.Hash(password);
        _keys.Remove(key);
        return Show("Your password is changed. Go back to the game and sign in.");
    }

    private static Answer Show(string content) =>
        new(200, $"<!DOCTYPE html><title>Rendmark</title><p>{content}</p>") { Headers = { ["Content-Type"] = "text/html; charset=utf-8" } };
}
