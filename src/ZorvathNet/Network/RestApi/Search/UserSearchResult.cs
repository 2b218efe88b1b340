/*
 * Keeps the part of a User that a search hands out; UserSearchEndpoint makes one for each account
 * it reads.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>What anybody may know of an account.</summary>
public sealed record UserSearchResult(
    int UserId, string? LoginName, string? Avatar, string[]? Features, User.BoardGame[]? Boardgames, User.OnlineGame[]? Onlinegames)
{
    public UserSearchResult(User user) : this(user.UserId, user.LoginName, user.Avatar, user.Features,
        user.Boardgames, user.Onlinegames)
    { }
}
