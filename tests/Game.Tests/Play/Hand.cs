using System.Collections;
using Raylib_cs;

namespace Rendmark.Game.Tests.Play;

/// <summary>Plays in the real window: finds things by the text that can be read there, or by their name, and clicks them.</summary>
public static class Hand
{
    private const float Patience = 40;
    private const float ReactionTime = 0.8f;

    public static IEnumerator WaitFor(string what) => WaitUntil(() => ScreenWatch.Find(what) != null, $"\"{what}\" to show");

    public static IEnumerator WaitUntil(Func<bool> condition, string expected)
    {
        float end = Clock.RealNow + Patience;
        while (!condition())
        {
            if (Clock.RealNow > end) ScreenWatch.Fail($"Waited {Patience} seconds for {expected}.");
            yield return Wait.Frame;
        }
    }

    /// <summary>Clicks what has come to rest, as players do: what still fades or slides in takes no clicks.</summary>
    public static IEnumerator Click(string what)
    {
        yield return Hover(what);
        Pointer.Press(0);
        yield return Wait.Frame;
        Pointer.Release(0);
        yield return Wait.Frame;
    }

    /// <summary>Moves the pointer onto something that has come to rest.</summary>
    public static IEnumerator Hover(string what)
    {
        yield return WaitFor(what);
        yield return Wait.RealSeconds(ReactionTime);
        yield return WaitFor(what);
        Vector2 place = ScreenWatch.PlaceOf(ScreenWatch.Find(what)!);
        Raylib.SetMousePosition((int)place.X, (int)(Screen.Height - 1 - place.Y));
        yield return WaitUntil(() => Vector2.Distance(Pointer.Position, place) < 2, "the pointer to move");
        yield return Wait.Frame;
    }

    public static IEnumerator Type(string text)
    {
        Keyboard.Type(text);
        yield return Wait.Frame;
    }
}
