namespace ZorvathNet.Network;

/// <summary>
/// Holds the tokens for the account service: a public one, which proves the application, and a private one for the
/// signed-in player. Whoever needs one waits here, and all who wait share one request.
/// </summary>
public sealed class OAuthGate
{
    public const string kDebugModuleName = "OAuthGate";
    public const string kNoPrivateTokenError = "no_private_token";
    public const string kAbortError = "aborted_by_user";

    private const string PrivateFailure = "Private access token failure";

    private readonly RequestSender _publicRequestSender;
    private readonly RequestSender _privateRequestSender;
    private readonly TokenWaiters _callbacksForPublicToken = new();
    private readonly TokenWaiters _callbacksForPrivateToken = new();

    private AuthenticationTokens? _PublicAuthenticationTokens;
    private AuthenticationTokens? _PrivateAuthenticationTokens;

    /// <summary>What the last password has earned; it counts once the sign-in screens have closed.</summary>
    private AuthenticationTokens? _grantedTokens;

    private SSOHandler _ssoHandler = SSOManager.InstantiateSSO;

    public OAuthGate(NetworkParameters networkParameters)
    {
        ArgumentNullException.ThrowIfNull(networkParameters);
        NetworkParameters = networkParameters;
        _publicRequestSender = new RequestSender(networkParameters, "public");
        _privateRequestSender = new RequestSender(networkParameters, "private");
    }

    public event Action<User?>? OnUserDetailsUpdated;

    public NetworkParameters NetworkParameters { get; }

    /// <summary>Asks the player for an address that works, and answers whether it was changed.</summary>
    public Action<Action<bool>> UpdateEmailHandler { get; set; } = SSOManager.InstantiateUpdateEmailPopUp;

    /// <summary>For the next sign-in screens that open.</summary>
    public string? ConnectPath { get; set; }

    /// <summary>Stays after a sign-out.</summary>
    public string LatestLoginName { get; set; } = "";

    /// <summary>Null while nobody is signed in.</summary>
    public User? UserDetails
    {
        get;
        private set
        {
            field = value;
            if (value != null) LatestLoginName = value.LoginName ?? "";
            OnUserDetailsUpdated?.Invoke(value);
        }
    }

    /// <summary>The player's if there is one, even when it has expired; else the application's.</summary>
    public string? AccessToken => CurrentTokens?.access_token;

    public string? RefreshToken =>
        _PrivateAuthenticationTokens?.refresh_token is { Length: > 0 } token ? token : StoredSignIn.ReadRefreshToken();

    public int TokenLifeSpan => CurrentTokens?.expires_in ?? -1;

    public DateTime TokenExpirationDate => CurrentTokens?.expirationDate ?? DateTime.Now;

    public string? TokenScope => CurrentTokens is { HasExpired: false } tokens ? tokens.scope : null;

    public bool HasPublicToken => CurrentTokens is { HasPublicToken: true };

    public bool HasPrivateToken => CurrentTokens is { HasPrivateToken: true };

    public bool IsRetrievingPublicToken => _publicRequestSender.IsBusy;

    public bool IsRetrievingPrivateToken => _privateRequestSender.IsBusy;

    private AuthenticationTokens? CurrentTokens => _PrivateAuthenticationTokens ?? _PublicAuthenticationTokens;

    // Refused here, since a sign-in that can't begin would leave its waiters without an answer.
    public void SetSSOHandler(SSOHandler handler) => _ssoHandler = handler
        ?? throw new ArgumentException("SetSSOHandler() must be called first with a valid SSO starter function", nameof(handler));

    /// <summary>Returns an id by which the wait can be cancelled; null when the answer has been given already.</summary>
    public int? GetPublicAccessToken(OAuthCallback? onComplete) =>
        WaitForToken(HasPublicToken, _callbacksForPublicToken, onComplete, RequestPublicToken);

    /// <summary>The same for the player's token.</summary>
    /// <param name="silentFailure">Fails rather than opens the sign-in screens. The first who waits decides for all.</param>
    public int? GetPrivateAccessToken(bool silentFailure, OAuthCallback? onComplete) =>
        WaitForToken(HasPrivateToken, _callbacksForPrivateToken, onComplete, () => RequestPrivateToken(silentFailure));

    /// <summary>False for an id that doesn't wait. The request ends with the last who waits for it.</summary>
    public bool CancelAccessTokenRequest(int id) =>
        Cancel(id, _callbacksForPrivateToken, _privateRequestSender) || Cancel(id, _callbacksForPublicToken, _publicRequestSender);

    public void LogOut()
    {
        // A renewal under way would sign the player in again.
        _privateRequestSender.Reset();
        _PrivateAuthenticationTokens = null;
        StoredSignIn.DeleteRefreshToken();
        UserDetails = null;
        _callbacksForPrivateToken.Flush(OAuthError.MakeSilentAuthError());
    }

    /// <summary>Fetches the player's account anew, and calls back however that ends.</summary>
    /// <param name="checkEmailValidity">May first remind the player of an address that doesn't work.</param>
    public void UpdateUserDetails(Action? onComplete, bool checkEmailValidity) => FetchUserDetails(user =>
    {
        if (user != null) GiveBaseFeature(user);
        if (checkEmailValidity && user?.EmailValid == false && StoredSignIn.TakeEmailReminder())
            UpdateEmailHandler(isChanged =>
            {
                if (isChanged) FetchUserDetails(_ => onComplete?.Invoke());
                else onComplete?.Invoke();
            });
        else onComplete?.Invoke();
    });

    private static int? WaitForToken(bool hasToken, TokenWaiters waiters, OAuthCallback? onComplete, Action request)
    {
        if (hasToken)
        {
            onComplete?.Invoke(null);
            return null;
        }
        int id = waiters.Add(onComplete);
        if (waiters.Count == 1) request();
        return waiters.Holds(id) ? id : null;
    }

    private static bool Cancel(int id, TokenWaiters waiters, RequestSender sender)
    {
        if (!waiters.Remove(id)) return false;
        if (waiters.Count == 0) sender.Reset();
        return true;
    }

    private void RequestPublicToken() =>
        _publicRequestSender.Send("Getting public access token", new() { ["grant_type"] = "client_credentials" }, [], (tokens, error) =>
        {
            if (tokens == null) _publicRequestSender.LogFailure("Public access token failure", error!);
            else _publicRequestSender.LogSuccess("Public access token success", _PublicAuthenticationTokens = tokens);
            _callbacksForPublicToken.Flush(error);
        });

    private void RequestPrivateToken(bool silentFailure)
    {
        ZorvLogger.Info(kDebugModuleName, "Looking for a private access token...");
        if (RefreshToken is { Length: > 0 } token) _AuthenticateWithRefreshToken(token, silentFailure);
        else GoOnWithoutRefreshToken(silentFailure);
    }

    private void _AuthenticateWithRefreshToken(string token, bool silentFailure) => _privateRequestSender.Send(
        "Requesting an access token by refresh token", new() { ["grant_type"] = "refresh_token" }, new() { ["refresh_token"] = token },
        (tokens, error) =>
        {
            if (tokens != null)
            {
                _privateRequestSender.LogSuccess("Authentication successful", tokens);
                _AuthenticationPostProcess(tokens, silentFailure);
                return;
            }
            _privateRequestSender.LogFailure(PrivateFailure, error!);
            // A service that is down or busy says nothing about the token.
            if (error!.status is >= 400 and < 500 and not (408 or 429)) ForgetRefreshToken();
            GoOnWithoutRefreshToken(silentFailure);
        });

    /// <summary>The expired token stays, and with it the player's account, until a sign-out or a new sign-in.</summary>
    private void ForgetRefreshToken()
    {
        _PrivateAuthenticationTokens?.refresh_token = "";
        StoredSignIn.DeleteRefreshToken();
    }

    private void GoOnWithoutRefreshToken(bool silentFailure)
    {
        if (silentFailure)
        {
            ZorvLogger.Warning(kDebugModuleName, "Silently failed to find a private access token");
            _callbacksForPrivateToken.Flush(OAuthError.MakeSilentAuthError());
            return;
        }
        _ssoHandler(_AuthenticateUser, _OnSSOSucceeded, _AbortSSO, ConnectPath);
        ConnectPath = null;
    }

    private void _AuthenticateUser(string login, string password, OAuthCallback onComplete) => _privateRequestSender.Send(
        "Getting private access token", new() { ["grant_type"] = "password", ["username"] = login }, new() { ["password"] = password },
        (tokens, error) =>
        {
            _grantedTokens = tokens;
            onComplete(error);
        });

    private void _OnSSOSucceeded()
    {
        if (_grantedTokens is not { HasPrivateToken: true } tokens)
        {
            FailSignIn(new OAuthError(WebError.kError, "The sign-in ended without a private token", -1));
            return;
        }
        _grantedTokens = null;
        _privateRequestSender.LogSuccess("Private access token success", tokens);
        _AuthenticationPostProcess(tokens, silentFailure: false);
    }

    private void _AbortSSO() => FailSignIn(new OAuthError(kAbortError, "User didn't complete the SSO", -1));

    private void FailSignIn(OAuthError error)
    {
        _grantedTokens = null;
        _privateRequestSender.LogFailure(PrivateFailure, error, ZorvLogger.Severity.Warning);
        _privateRequestSender.Reset();
        _callbacksForPrivateToken.Flush(error);
    }

    private void _AuthenticationPostProcess(AuthenticationTokens tokens, bool silentFailure)
    {
        _PrivateAuthenticationTokens = tokens;
        if (!string.IsNullOrEmpty(tokens.refresh_token)) StoredSignIn.KeepRefreshToken(tokens.refresh_token);
        UpdateUserDetails(() =>
        {
            if (_PrivateAuthenticationTokens != tokens) return;
            _callbacksForPrivateToken.Flush(null);
            if (UserDetails != null) CoreApplication.Instance.InitAWS(UserDetails.UserId);
        }, checkEmailValidity: !silentFailure);
    }

    /// <summary>Answers with null when the account can't be had.</summary>
    private void FetchUserDetails(Action<User?> onComplete)
    {
        const Extras everything = Extras.Boardgames | Extras.Onlinegames | Extras.Features | Extras.Partners;
        // Without a token the request would wait for the very sign-in that waits for it.
        if (!HasPrivateToken && _callbacksForPrivateToken.Count > 0) Take(null);
        else new UserUserGetUserDetailsEndpoint(everything, this).Execute((user, _) => Take(user));

        void Take(User? user)
        {
            bool hasSignedOut = _PrivateAuthenticationTokens == null;
            if (user == null) ZorvLogger.Error($"{kDebugModuleName}.receiver", "Unable to retreive the UserDetails");
            else if (!hasSignedOut) UserDetails = user;
            onComplete(hasSignedOut ? null : user);
        }
    }

    private void GiveBaseFeature(User user)
    {
        string tag = CoreApplication.Instance.ApplicationBaseOnlineFeature.tag;
        if (!string.IsNullOrWhiteSpace(tag) && user.Features?.Contains(tag) != true)
            new UserOnlineFeatureGiveEndpoint(tag, this).Execute(null);
    }
}
