namespace Rendmark.Engine.Scenes;

/// <summary>
/// For components that others must find before they are ever active: called once when their scene is complete,
/// on inactive objects too, before anything of the scene is created.
/// </summary>
public interface IOnSceneLoaded
{
    void OnSceneLoaded();
}
