/*
 * Works out a sign-in state every frame from the hub's network flag and the gate's token and user
 * record, and acts only when that state differs from the last. OnUpdate first runs down the
 * collapse timer, then lets Enter set the controls and the display state, and last moves the
 * banner towards the place that this display state asks for. Clicks either slide the banner out,
 * start a token request or raise LoginBannerDidSelectAccount; a sign-in that succeeds comes back
 * through the polled state, not through the request's callback.
 */
namespace ZorvathNet.UserInterface;

/// <summary>Offers to sign in, or shows who is. It slides out for news, and then back until only the picture shows.</summary>
public sealed class LoginBannerContentController : Component
{
    public enum State
    {
        Unknown = 0,
        Error = 1,
        NotAuthenticated = 2,
        Authenticating = 3,
        Authenticated = 4,
    }

    public enum DisplayState
    {
        Hidden = 0,
        Partial = 1,
        Full = 2,
        TemporaryFull = 3,
    }

    private const float _collapseAnimationSmoothing = 10;
    private const float _collapseTimerDuration = 4;

    /// <summary>It starts hidden, and is fully shown at its parent's place.</summary>
    public LayoutRect contentTransform = null!;

    public Vector2 collapsedPosition;
    public SceneObject networkErrorIndicator = null!;
    public SceneObject authenticatingAvatarGroup = null!;
    public SceneObject avatarGroup = null!;
    public Image avatarImage = null!;
    public Button loginButton = null!;
    public Button accountButton = null!;
    public Label accountButtonText = null!;

    private State _state;
    private float _collapseTimer;
    private AvatarManager.RetrievalHandle? _avatarRetrievalHandle;
    /// <summary>
    /// Held while a token request is open, so that a second click starts no other and OnDisabled
    /// can cancel it.
    /// </summary>
    private int? _getTokenCallbackId;

    public event Action? LoginBannerDidSelectAccount;

    public bool AllowAutoCollapse
    {
        get;
        // Restarts the countdown even when the value stays the same, so the banner keeps its full
        // 4 seconds from this call.
        set => (field, _collapseTimer) = (value, _collapseTimerDuration);
    } = true;

    public DisplayState Display
    {
        get;
        private set
        {
            // Setting the same value leaves the timer running: if signing in takes 3 of the 4
            // seconds, the signed-in banner has 1 second left.
            if (field != value) (field, _collapseTimer) = (value, _collapseTimerDuration);
        }
    }

    private static OAuthGate Gate => CoreApplication.Instance.OAuthGate;

    protected override void OnUpdate()
    {
        if (Display == DisplayState.TemporaryFull && AllowAutoCollapse && (_collapseTimer -= Clock.FrameTime) <= 0)
            Display = DisplayState.Partial;
        if (FindState() is var state && state != _state) Enter(state);
        // Covers a share of the remaining way each frame, about a sixth at 60 frames a second. The
        // clamp keeps frames longer than 0.1 seconds from overshooting.
        contentTransform.AnchoredPosition = Vector2.Lerp(contentTransform.AnchoredPosition,
            Display == DisplayState.Partial
                ? collapsedPosition
                : Vector2.Zero, Numbers.Clamp(_collapseAnimationSmoothing * Clock.FrameTime, 0, 1));
    }

    protected override void OnDisabled()
    {
        _avatarRetrievalHandle?.Abort();
        if (_getTokenCallbackId is { } id && CoreApplication.HasInstance) Gate.CancelAccessTokenRequest(id);
        _getTokenCallbackId = null;
    }

    public void OnLoginButtonClicked()
    {
        Gate.ConnectPath = "organic";
        _getTokenCallbackId ??= Gate.GetPrivateAccessToken(silentFailure: false, _ => _getTokenCallbackId = null);
    }

    public void OnAccountButtonClicked() => LoginBannerDidSelectAccount?.Invoke();

    public void OnBannerClicked()
    {
        // A click on the collapsed banner only slides it out; it takes another to sign in or open
        // the account.
        if (Display == DisplayState.Partial) Display = DisplayState.TemporaryFull;
        else if (_state == State.Authenticated) OnAccountButtonClicked();
        else if (_state == State.NotAuthenticated) OnLoginButtonClicked();
    }

    /// <summary>
    /// The order decides: an absent or unreachable hub gives Error even with a token, and a token
    /// without a user record still counts as Authenticating.
    /// </summary>
    private static State FindState() =>
        CoreApplication.Instance.CommunityHub is not { IsNetworkReachable: true } ? State.Error
        : Gate is { HasPrivateToken: true, UserDetails: not null } ? State.Authenticated
        : Gate.HasPrivateToken || Gate.IsRetrievingPrivateToken ? State.Authenticating
        : State.NotAuthenticated;

    private void Enter(State state)
    {
        _state = state;
        Display = (state, Display) switch
        {
            (State.NotAuthenticated, _) => DisplayState.Full,
            (State.Authenticated, _) or (State.Authenticating, DisplayState.Full or DisplayState.TemporaryFull) =>
                DisplayState.TemporaryFull,
            _ => DisplayState.Partial,
        };
        networkErrorIndicator.IsSwitchedOn = state == State.Error;
        authenticatingAvatarGroup.IsSwitchedOn = state == State.Authenticating;
        avatarGroup.IsSwitchedOn = state is State.NotAuthenticated or State.Authenticated;
        avatarImage.Enabled = false;
        loginButton.Object.IsSwitchedOn = state is State.NotAuthenticated or State.Authenticating;
        loginButton.Interactable = state == State.NotAuthenticated;
        accountButton.Object.IsSwitchedOn = state == State.Authenticated;
        // Comes before the early return, so a picture still on its way is dropped whichever state
        // is entered.
        _avatarRetrievalHandle?.Abort();
        if (state != State.Authenticated || Gate.UserDetails is not { UserId: > 0 } user) return;
        accountButtonText.Text = user.LoginName ?? "";
        _avatarRetrievalHandle = CoreApplication.Instance.AvatarManager?.LoadPlayerAvatar(user.UserId, avatarImage);
    }
}
