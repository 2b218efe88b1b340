namespace Rendmark.Look;

/// <summary>What has become of the gate of Kelmarr, and of the queue before it.</summary>
public enum GateFate
{
    Shut,
    Opened,
    Off,
    Lost,
}
