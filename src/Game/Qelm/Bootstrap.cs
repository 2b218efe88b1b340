namespace Orvik.Qelm;

/// <summary>Brings the program from its first scene to the title screen.</summary>
public sealed partial class Bootstrap : Component
{
    public SceneObject? ConnectionFailPopup;
    [NotSaved] public bool MandatoryAssetsLoaded;

    private bool _resourcesCached;
}
