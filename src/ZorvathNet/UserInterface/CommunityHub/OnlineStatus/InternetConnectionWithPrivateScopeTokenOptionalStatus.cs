namespace ZorvathNet.UserInterface;

/// <summary>Needs a signed-in player, but never asks for a password.</summary>
public sealed class InternetConnectionWithPrivateScopeTokenOptionalStatus : InternetConnectionWithPrivateScopeTokenRequiredStatus
{
    protected override void Meet(bool silentFailure, Action<bool> answer) => base.Meet(silentFailure: true, answer);
}
