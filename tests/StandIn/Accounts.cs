using System.Security.Cryptography;
using System.Text.Json;

namespace Rendmark.StandIn;

/// <summary>All players of the stand-in. With a file they outlive it.</summary>
public sealed class Accounts(string? file)
{
    private const int FirstId = 1001;

    private readonly List<Account> _all = File.Exists(file) ? JsonSerializer.Deserialize<List<Account>>(File.ReadAllText(file))! : [];

    public IReadOnlyList<Account> All => _all;

    public Account Add(string? login, string email, string password)
    {
        int id = FirstId + _all.Count;
        var account = new Account { Id = id, Login = login ?? $"player{id}", Email = email };
        account.PasswordHash = account.Hash(password);
        _all.Add(account);
        return account;
    }

    public Account? Find(string? loginOrEmail) => _all.Find(account =>
        account.Login.Equals(loginOrEmail, StringComparison.OrdinalIgnoreCase)
            || account.Email.Equals(loginOrEmail, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// A real service mails a link to a page. For somebody who tries the game by hand, the mail is a line in a file with a
    /// new password; tests only count it.
    /// </summary>
    internal void MailPassword(Account account)
    {
        account.PasswordMails++;
        if (file == null) return;
        string password = $"new-biscuits-{RandomNumberGenerator.GetInt32(1000, 10000)}";
        account.PasswordHash = account.Hash(password);
        string mails = Path.Combine(Path.GetDirectoryName(file)!, "mail.txt");
        File.AppendAllText(mails, $"To {account.Email}: your new password is {password}\n");
    }

    internal void Save()
    {
        if (file == null) return;
        File.WriteAllText($"{file}.new", JsonSerializer.Serialize(_all));
        File.Move($"{file}.new", file, overwrite: true);
    }
}
