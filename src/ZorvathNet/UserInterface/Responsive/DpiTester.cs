namespace ZorvathNet.UserInterface;

/// <summary>Lets a template name the density of the screen that it is tried for.</summary>
public sealed class DpiTester : Component
{
    [Saved] private float _deviceDpi = 96;

    /// <summary>The one that was made last.</summary>
    public static DpiTester? Instance { get => field.OrNone(); private set; }

    public float DeviceDpi => _deviceDpi;

    protected override void OnCreated() => Instance = this;
}
