using System.Collections;
using System.Numerics;

namespace Rendmark.Game.Tests.Play;

/// <summary>Plays in the real window: finds things by the text that can be read there, or by their name, and taps them.</summary>
public static class Hand
{
    private const float Patience = 90;

    /// <summary>Some buttons never stand quite still: they float by this many pixels.</summary>
    private const float Hovering = 6;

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

    public static IEnumerator Click(string what)
    {
        yield return Hover(what);
        yield return Tap();
    }

    /// <summary>Moves the pointer onto something once that has come to rest and takes clicks.</summary>
    public static IEnumerator Hover(string what)
    {
        (Vector2 Place, float Alpha)? before = null;
        yield return WaitUntil(IsReady, $"\"{what}\" to take clicks");
        yield return MoveTo(before!.Value.Place);

        bool IsReady()
        {
            (Vector2 Place, float Alpha)? last = before;
            before = ScreenWatch.Find(what) is { } thing && TakesClicks(thing) ? (ScreenWatch.PlaceOf(thing), AlphaOf(thing)) : null;
            return before is { } now && last is { } then && Vector2.Distance(now.Place, then.Place) < Hovering && now.Alpha == then.Alpha;
        }
    }

    public static IEnumerator MoveTo(Vector2 place)
    {
        SystemInput.MoveTo(place);
        yield return WaitUntil(() => Vector2.Distance(Pointer.Position, place) < 2, $"the pointer to move to {place}");
    }

    /// <summary>Fails when the program misses the press or the release.</summary>
    public static IEnumerator Tap()
    {
        yield return Wait.Frame;
        SystemInput.Tap();
        yield return WaitUntil(() => Pointer.WentDown(0), "the press");
        yield return WaitUntil(() => Pointer.WentUp(0), "the release");
        yield return Wait.Frame;
    }

    public static IEnumerator Type(string text)
    {
        string typed = "";
        SystemInput.Type(text);
        yield return WaitUntil(() => (typed += string.Concat(Keyboard.Inputs.Select(input => input.Text))) == text, "the letters");
    }

    public static bool TakesClicks(SceneObject thing) =>
        EventSystem.Current != null && thing.FindAbove<Control>() is not { IsUsable: false }
        && Screen.SafeArea.Contains(ScreenWatch.PlaceOf(thing))
        && HitTest.Foremost(ScreenWatch.PlaceOf(thing))?.Object is { } hit && ScreenWatch.AreNested(ControlOf(thing), hit);

    private static SceneObject ControlOf(SceneObject thing) => PointerSender.FindListener<IPointerClick>(thing) ?? thing;

    private static float AlphaOf(SceneObject? thing) => thing == null ? 1 : (thing.Get<OpacityGroup>()?.Alpha ?? 1) * AlphaOf(thing.Parent);
}
