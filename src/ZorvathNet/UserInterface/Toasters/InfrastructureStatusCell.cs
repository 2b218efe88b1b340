namespace ZorvathNet.UserInterface;

/// <summary>The labels of one entry in the status of the service.</summary>
public sealed class InfrastructureStatusCell : Component
{
    public Label nameLabel = null!;
    public Label statusLabel = null!;
    public Label scheduledDateLabel = null!;
    public Label descriptionLabel = null!;
}
