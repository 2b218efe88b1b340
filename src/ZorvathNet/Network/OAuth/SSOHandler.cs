namespace ZorvathNet.Network;

/// <summary>
/// Opens the sign-in screens. They try passwords with <paramref name="authenticate"/> as often as the player likes, and
/// end by calling one of the other two.
/// </summary>
public delegate void SSOHandler(
    SSOAuthenticate authenticate, OnSSOSucceeded successCallback, AbortSSO abortCallback, string? connectPath);
