using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Rendmark.Game.Tests.Play;

/// <summary>
/// Lets those who play without a window play in the real one too, with the system's mouse. They wait for frames in the middle
/// of their calls, so they get a thread of their own. The two threads take turns: while one runs, the other waits.
/// </summary>
public sealed class WindowEngine : IRunningEngine
{
    /// <summary>Nobody watches, so what moves may move faster.</summary>
    private const float Hurry = 4;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    private readonly SemaphoreSlim _playersTurn = new(0), _gamesTurn = new(0);

    private WindowEngine() { }

    /// <summary>Runs in the game's frames until the player has done.</summary>
    public static IEnumerator Play(Action<IRunningEngine> player)
    {
        var engine = new WindowEngine();
        Exception? failure = null;
        bool isOver = false;
        var thread = new Thread(() =>
        {
            engine._playersTurn.Wait();
            try
            {
                player(engine);
            }
            catch (Exception error)
            {
                failure = error;
            }
            isOver = true;
            engine._gamesTurn.Release();
        }) { IsBackground = true };
        thread.Start();
        Clock.Scale = Hurry;
        while (true)
        {
            engine._playersTurn.Release();
            engine._gamesTurn.Wait();
            if (failure != null) ExceptionDispatchInfo.Throw(failure);
            if (isOver) break;
            yield return Wait.Frame;
        }
        Clock.Scale = 1;
    }

    public void Step(int frames = 1)
    {
        // A frame takes as long as it takes here, and what moves goes by the clock.
        float end = Clock.Now + (frames - 1) * Headless.Frame;
        do LetFramePass();
        while (Clock.Now < end);
    }

    public void StepUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string expected = "")
    {
        float end = Clock.RealNow + (float)Patience.TotalSeconds;
        while (!condition())
        {
            if (Clock.RealNow > end) ScreenWatch.Fail($"Waited in vain for {expected}.");
            LetFramePass();
        }
    }

    public void MovePointer(Vector2 place)
    {
        SystemInput.MoveTo(place);
        StepUntil(() => Vector2.Distance(Pointer.Position, place) < 2, $"the pointer to move to {place}");
    }

    public void PressButton()
    {
        SystemInput.Press();
        StepUntil(() => Pointer.IsHeld(0), "the press");
    }

    public void ReleaseButton()
    {
        SystemInput.Release();
        StepUntil(() => !Pointer.IsHeld(0), "the release");
    }

    private void LetFramePass()
    {
        _gamesTurn.Release();
        _playersTurn.Wait();
    }
}
