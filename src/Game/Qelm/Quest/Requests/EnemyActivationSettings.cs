namespace Orvik.Qelm;

/// <summary>How an activation is shown.</summary>
public record struct EnemyActivationSettings
{
    public bool BackDisabled;
    public bool HideTarget;
}
