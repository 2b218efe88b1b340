namespace ZorvathNet.UserInterface;

/// <summary>Opens the account's tab for a screen of the game, and tells it how the player has left the tab.</summary>
public sealed class AccountDetails : Component
{
    public Signal m_OnUserCloseAccount = new();
    public Signal m_OnUserLogOut = new();

    /// <summary>The hub that shows the tab; null while it is closed.</summary>
    private CommunityHub? _hub;

    public UserAccountContent UserAccountContentProperty { get; } = new();

    protected override void OnCreated()
    {
        UserAccountContentProperty.UserAccountDidClose += OnUserCloseAccount;
        UserAccountContentProperty.UserDidLogOut += OnUserLoggedOut;
    }

    // The hub outlives this scene, and must keep nothing of it.
    protected override void OnDestroyed() => Remove();

    public void OnAccountDetails()
    {
        if (_hub != null || (_hub = CoreApplication.Instance.CommunityHub) == null) return;
        _hub.AddContent(UserAccountContentProperty);
        _hub.CommunityHubLayout.SelectTabContent(UserAccountContentProperty);
        Button beside = _hub.CommunityHubLayout.ButtonCloseUserAccountContent;
        beside.Clicked.Add(OnUserCloseAccount);
        beside.Object.IsSwitchedOn = true;
    }

    /// <summary>Does nothing while the tab isn't shown.</summary>
    public void OnUserCloseAccount() => Leave(m_OnUserCloseAccount);

    public void OnUserLoggedOut() => Leave(m_OnUserLogOut);

    private void Leave(Signal how)
    {
        if (_hub == null) return;
        how.Raise();
        Remove();
    }

    private void Remove()
    {
        if (_hub.Exists())
        {
            Button beside = _hub.CommunityHubLayout.ButtonCloseUserAccountContent;
            beside.Clicked.Remove(OnUserCloseAccount);
            beside.Object.IsSwitchedOn = false;
            _hub.RemoveContent(UserAccountContentProperty);
        }
        _hub = null;
    }
}
