using Orvik.Core;
using Orvik.Qelm;
using Orvik.Qelm.Titlescene;
using Rendmark.Engine.Notation;
using Rendmark.Look;

namespace Rendmark.Benchmarks.Start;

/// <summary>The game's start without its splash, up to the first picture of the title.</summary>
public static class TitleWindow
{
    /// <summary>Fades and pauses take next to no time, so that only work is measured.</summary>
    private const float Hurry = 100;

    public static void Open()
    {
        Task preferences = Task.Run(() => PreferenceStore.Instance);
        GC.TryStartNoGCRegion(64 << 20);
        Application.Start();
        preferences.Wait();
        Task<PackManifest?> packs = LocalManifests.ReadNewestAsync();
        Task content = Task.Run(() => GetContentReady(packs));
        Clock.Scale = Hurry;
        if (!Window.Open("Title", 1920, 1080)) throw new InvalidOperationException("Start this under xvfb-run.");
        content.Wait();
        BuiltIn.LoadScene("Start");
        while (!TitlesceneController.IsInitialized || UIGame.Instance.TransitionerParent.IsActive) Window.RunFrame();
    }

    private static void GetContentReady(Task<PackManifest?> packs)
    {
        Task look = Task.Run(HouseStyle.Register), pack = Task.Run(() => BuiltIn.Pack);
        ContentTypes.Register(typeof(ModelBase).Assembly);
        Task.WaitAll(look, pack);
        BuiltIn.ReadAhead(1);
        ContentAhead.Begin(packs);
    }
}
