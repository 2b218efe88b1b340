namespace ZorvathNet.UserInterface;

/// <summary>A screen that the hub can show. Whoever makes one keeps it, and lends it to the hub while it is shown.</summary>
public abstract class CommunityHubContent
{
    public enum Layout
    {
        /// <summary>In the upper right corner, over the game.</summary>
        Header = 0,

        /// <summary>A page of the panel beside the game.</summary>
        Tab = 1,
    }

    /// <summary>What a tab does while another one is in front.</summary>
    public enum ActivityType
    {
        Active = 0,
        Inactive = 1,
    }

    public abstract Layout DisplayedLayout { get; }

    public virtual ActivityType BackgroundActivity => ActivityType.Inactive;

    /// <summary>Null while it isn't loaded.</summary>
    public LayoutRect? DisplayedContent { get; private set; }

    /// <summary>When the hub gets it.</summary>
    public virtual void Start() { }

    /// <summary>When the hub gives it back.</summary>
    public virtual void Stop() { }

    internal void LoadDisplayedContent(SceneObject parent, Preferences.DisplayMode mode)
    {
        if (DisplayedContent != null) return;
        SceneObject root = ChooseTemplates(CoreApplication.Instance.CommunityHubLauncher!.communityHubSkin)[mode].Root.Copy(parent);
        DisplayedContent = (LayoutRect)root.Transform;
        OnLoaded(root);
    }

    internal void DisposeDisplayedContent()
    {
        DisplayedContent?.Object.Destroy();
        DisplayedContent = null;
    }

    /// <summary>Only a tab needs them.</summary>
    protected internal virtual TabIcons ChooseTabIcons(CommunityHubSkin skin) => new();

    protected abstract PerDisplayModeGameObject ChooseTemplates(CommunityHubSkin skin);

    protected virtual void OnLoaded(SceneObject root) { }
}
