/*
 * Serves the web pages on the plain port, fixed ones by exact path and mailed links by prefix.
 * Service has a link made and mails it; when it is used, Serve finds the account by the whole path
 * and changes it, and Service saves the accounts afterwards. Links are kept in memory only, so
 * they end with the process.
 */
using System.Security.Cryptography;

namespace Rendmark.StandIn;

/// <summary>The pages to which mails and the game lead. The link in a mail works once.</summary>
internal sealed class WebSite
{
    private const string PasswordPath = "/password/";
    private const string ConfirmationPath = "/confirm/";
    private const int Lantern = 0xFFB648;

    /// <summary>
    /// Keyed by the path with its prefix, so a password link can't confirm an address. A new link
    /// leaves an account's older ones working.
    /// </summary>
    private readonly Dictionary<string, Account> _keys = [];

    public string MakePasswordLink(Account account) => MakeLink(PasswordPath, account);

    public string MakeConfirmationLink(Account account) => MakeLink(ConfirmationPath, account);

    public Answer Serve(Call call) => call.Path switch
    {
        "/profile" or "/main/v2/oauth/cl2is/token" => Show("Here players would change their name and picture."),
        "/picture" => new Answer(200, Portrait.Draw(Lantern)),
        "/api/v2/summary.json" => Answer.Json(new
        {
            status = new { indicator = "minor", description = "Saves are slow" },
            components = new[] { new { id = "saves", name = "Cloud saves", status = "degraded_performance" } },
        }),
        _ when call.Path.StartsWith(PasswordPath) => ChangePassword(call),
        _ when call.Path.StartsWith(ConfirmationPath) => Confirm(call),
        _ => new Answer(404),
    };

    private string MakeLink(string path, Account account)
    {
        string link = path + RandomNumberGenerator.GetHexString(32);
        _keys[link] = account;
        return link;
    }

    private Answer ChangePassword(Call call)
    {
        // Only looks the link up, since showing the form must leave it usable for the POST that
        // follows. An empty password shows the form again.
        if (!_keys.TryGetValue(call.Path, out Account? account)) return Show("This link has been used already.");
        if (call.Method != "POST" || call.Form("password") is not { Length: > 0 } password)
            return Show("<form method='post'>A new password: <input type='password' name='password' autofocus> <button>Use it</button></form>");
        account.PasswordHash = account.Hash(password);
        _keys.Remove(call.Path);
        return Show("Your password is changed. Go back to the game and sign in.");
    }

    private Answer Confirm(Call call)
    {
        // Opening the link is enough, with any method; Remove finds and spends it in one step.
        if (!_keys.Remove(call.Path, out Account? account)) return Show("This link has been used already.");
        account.IsValidated = true;
        return Show("Your address is confirmed. Go back to the game.");
    }

    private static Answer Show(string content) =>
        new(200, $"<!DOCTYPE html><title>Rendmark</title><p>{content}</p>") { Headers = { ["Content-Type"] = "text/html; charset=utf-8" } };
}
