using System.Security.Cryptography;
using System.Text;

namespace Rendmark.StandIn;

/// <summary>A player, as the stand-in keeps them. Passwords and tokens are kept as hashes only.</summary>
public sealed class Account
{
    public int Id { get; init; }

    /// <summary>The folder of the player's files in the store.</summary>
    public string Identity { get; init; } = $"{SwiftStore.Region}:{Guid.NewGuid()}";

    public string Login { get; set; } = "";

    public string Email { get; set; } = "";

    public string Name { get; set; } = "";

    public DateTime Joined { get; set; } = DateTime.UtcNow;

    /// <summary>The address of a picture.</summary>
    public string? Avatar { get; set; }

    public string PasswordHash { get; set; } = "";

    public bool IsEmailValid { get; set; } = true;

    public bool IsValidated { get; set; } = true;

    public bool IsChild { get; set; }

    public bool GetsNewsletter { get; set; }

    public int PasswordMails { get; set; }

    public HashSet<string> RefreshTokenHashes { get; init; } = [];

    public HashSet<string> Features { get; init; } = [];

    public HashSet<int> Subscriptions { get; set; } = [];

    /// <summary>By game, then by key.</summary>
    public Dictionary<string, Dictionary<string, string>> GameData { get; init; } = [];

    public string Hash(string secret) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Identity + secret)));
}
