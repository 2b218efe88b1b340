/*
 * Carries each change of a graphics control straight to GraphicSettings, and fills the controls
 * from the same place. The drop-downs report only an index, so each handler relies on the order of
 * the lines that Fill put there. Filling uses SetSilently, which keeps the handlers from running
 * when a current value is merely shown.
 */
namespace Orvik.Qelm.UI;

// How the game is shown: each change applies at once.
public sealed partial class UIGameSettings
{
    public DropDown Dd_Resolution = null!;
    public Toggle ToggleFullScreen = null!;
    public Toggle ToggleVSync = null!;
    public DropDown Dd_Quality = null!;
    public SceneObject DialogFramerateSettings = null!;
    public DropDown Dd_Framerate = null!;

    /// <summary>
    /// The index counts into FRAMERATE_TARGETS, so the localized lines must keep that array's
    /// order.
    /// </summary>
    public void OnFramerateChanged(int index) => GraphicSettings.TargetFrameRate = UIConstants.FRAMERATE_TARGETS[index];

    public void OnResolutionChanged(int index)
    {
        GraphicSettings.Resolution = GraphicSettings.ResolutionLabels[index];
        ToggleFullScreen.SetSilently(GraphicSettings.Fullscreen);
    }

    public void OnQualityChanged(int index) => GraphicSettings.Quality = index;

    public void ToggleGraphicsVSync() => GraphicSettings.VSync = ToggleVSync.IsOn;

    /// <summary>Only the screen's own size fills it, so the list may have to show another one.</summary>
    public void ToggleGraphicsFullScreen()
    {
        GraphicSettings.Fullscreen = ToggleFullScreen.IsOn;
        // FillResolutions looks the current size up by its label, and IndexOf gives -1 for a
        // missing one, so the label is added first.
        if (GraphicSettings.Fullscreen) GraphicSettings.AddNewResolutionLabel(GraphicSettings.Resolution);
        FillResolutions();
    }

    private void FillFramerate() =>
        Fill(Dd_Framerate, GraphicSettings.LocalizedFramerateTargets, UIConstants.FRAMERATE_TARGETS.ToList()
            .IndexOf(GraphicSettings.TargetFrameRate));

    private void FillResolutionsAndQuality()
    {
        FillResolutions();
        Fill(Dd_Quality, GraphicSettings.LocalizedQualityLabels, GraphicSettings.Quality);
        ToggleFullScreen.SetSilently(GraphicSettings.Fullscreen);
        ToggleVSync.SetSilently(GraphicSettings.VSync);
    }

    private void FillResolutions() =>
        Fill(Dd_Resolution, GraphicSettings.ResolutionLabels, GraphicSettings.ResolutionLabels.IndexOf(GraphicSettings.Resolution));

    /// <summary>The player chose nothing here, so nobody is told.</summary>
    private static void Fill(DropDown list, List<string> lines, int index)
    {
        list.Clear();
        list.Add(lines);
        list.SetSilently(index);
    }
}
