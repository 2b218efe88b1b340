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
        login ??= FindLogin(MakeLogin(email));
        var account = new Account { Id = FirstId + _all.Count, Login = login, Email = email };
        account.PasswordHash = account.Hash(password);
        _all.Add(account);
        return account;
    }

    public Account? Find(string? loginOrEmail) => _all.Find(account =>
        account.Login.Equals(loginOrEmail, StringComparison.OrdinalIgnoreCase)
            || account.Email.Equals(loginOrEmail, StringComparison.OrdinalIgnoreCase));

    /// <summary>For somebody who tries the game by hand, a mail is a line in a file; tests need none.</summary>
    internal void Mail(Account account, string text)
    {
        if (file == null) return;
        string mails = Path.Combine(Path.GetDirectoryName(file)!, "mail.txt");
        File.AppendAllText(mails, $"To {account.Email}: {text}\n");
    }

    internal void Save()
    {
        if (file == null) return;
        File.WriteAllText($"{file}.new", JsonSerializer.Serialize(_all));
        File.Move($"{file}.new", file, overwrite: true);
    }

    /// <summary>The kit takes letters and digits only, and no fewer than four.</summary>
    private static string MakeLogin(string email)
    {
        string name = string.Concat(email.Split('@')[0].Where(char.IsAsciiLetterOrDigit));
        return name.Length < 4 ? $"player{name}" : name;
    }

    private string FindLogin(string name) =>
        Enumerable.Range(1, int.MaxValue).Select(number => number == 1 ? name : $"{name}{number}").First(login => Find(login) == null);
}
