namespace Orvik.Qelm;

/// <summary>A component in the hub's template that the hub keeps informed, also while it is hidden.</summary>
public interface IHubPart
{
    /// <summary>Once, when the hub comes into being and the settings are loaded.</summary>
    void Initialize() { }

    /// <summary>Another scene begins. The dialogs that close with a scene are closed already.</summary>
    void ResetForScene(UIScene scene) { }
}
