namespace ZorvathNet.Network;

/// <summary>Hears how the wait for a token has ended. No error means success.</summary>
public delegate void OAuthCallback(OAuthError? error);
