/*
 * Answers yes within the call itself, without looking at network or tokens.
 */
namespace ZorvathNet.UserInterface;

/// <summary>Needs nothing.</summary>
public sealed class NoOnlineConnectionStatus : RequiredOnlineStatus
{
    protected override void Meet(bool silentFailure, Action<bool> answer) => answer(true);
}
