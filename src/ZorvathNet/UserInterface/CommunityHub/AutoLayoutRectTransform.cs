namespace ZorvathNet.UserInterface;

/// <summary>Keeps its object inside the part of the window that the hub leaves to the game.</summary>
public sealed class AutoLayoutRectTransform : Component
{
    private CommunityHubLauncher? _launcher;

    protected override void OnEnabled()
    {
        _launcher = CoreApplication.Instance.CommunityHubLauncher;
        _launcher?.communityHubDidStart += _LinkCommunityHub;
        _LinkCommunityHub();
    }

    protected override void OnDisabled()
    {
        _launcher?.communityHubDidStart -= _LinkCommunityHub;
        _launcher?.CommunityHub?.RemoveTransformToAutoLayout((LayoutRect)Transform);
    }

    private void _LinkCommunityHub() => _launcher?.CommunityHub?.AddTransformToAutoLayout((LayoutRect)Transform);
}
