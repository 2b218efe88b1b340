namespace ZorvathNet;

/// <summary>A screen that the hub can show. Whoever makes one keeps it, and lends it to the hub while it is shown.</summary>
public abstract class CommunityHubContent
{
    /// <summary>When the hub gets it.</summary>
    public virtual void Start() { }

    /// <summary>When the hub gives it back.</summary>
    public virtual void Stop() { }
}
