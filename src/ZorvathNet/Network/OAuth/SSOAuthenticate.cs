namespace ZorvathNet.Network;

/// <summary>Asks the service whether a password is right.</summary>
public delegate void SSOAuthenticate(string login, string password, OAuthCallback onComplete);
