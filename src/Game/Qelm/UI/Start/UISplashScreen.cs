namespace Orvik.Qelm;

/// <summary>
/// The first scene: who made the game, then what it is built with. Both take the same time whatever the game's clock does.
/// </summary>
public sealed class UISplashScreen : Component
{
    public float TweenDuration = 0.5f;
    public float OrvikVisibleDuration = 3;
    public float SoundEngineVisibleDuration = 2;

    public OpacityGroup SplashOrvik = null!;

    /// <summary>The libraries, those for sound among them.</summary>
    public OpacityGroup SplashSoundEngine = null!;

    protected override void OnFirstFrame()
    {
        BuiltIn.ReadAhead(1);
        SplashOrvik.Alpha = SplashSoundEngine.Alpha = 0;
        Start(TweenSplashScreen());
    }

    private IEnumerator TweenSplashScreen()
    {
        yield return ShowRoutine(SplashOrvik, OrvikVisibleDuration);
        yield return ShowRoutine(SplashSoundEngine, SoundEngineVisibleDuration);
        BuiltIn.LoadScene(1);
    }

    private IEnumerator ShowRoutine(OpacityGroup picture, float seconds)
    {
        Tween.Alpha(picture, 1, TweenDuration);
        yield return Wait.RealSeconds(seconds);
        Tween.Alpha(picture, 0, TweenDuration);
        yield return Wait.RealSeconds(TweenDuration);
    }
}
