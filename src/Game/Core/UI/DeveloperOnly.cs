namespace Orvik.Core;

/// <summary>Takes its object away from players.</summary>
public sealed class DeveloperOnly : Component
{
    protected override void OnEnabled() => Object.IsSwitchedOn = DeveloperMode.IsOn;
}
