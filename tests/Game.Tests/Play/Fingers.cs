using System.Collections;
using System.Numerics;
using SDL;

namespace Rendmark.Game.Tests.Play;

/// <summary>Touches the real window. A virtual screen has no touch screen, so the events are put into SDL's queue.</summary>
public static class Fingers
{
    private const int Steps = 8;

    /// <summary>Puts fingers down, moves them all together and lifts them. Places are parts of the window, from its upper left.</summary>
    public static IEnumerator Stroke(params (Vector2 From, Vector2 To)[] ways)
    {
        yield return Send(SDL_EventType.SDL_EVENT_FINGER_DOWN, ways, 0);
        for (int step = 1; step <= Steps; step++) yield return Send(SDL_EventType.SDL_EVENT_FINGER_MOTION, ways, (float)step / Steps);
        yield return Send(SDL_EventType.SDL_EVENT_FINGER_UP, ways, 1);
    }

    private static IEnumerator Send(SDL_EventType type, (Vector2 From, Vector2 To)[] ways, float done)
    {
        for (int i = 0; i < ways.Length; i++) Push(type, i + 1, Vector2.Lerp(ways[i].From, ways[i].To, done));
        do yield return Wait.Frame;
        while (WindowInput.IsBehind);
    }

    private static unsafe void Push(SDL_EventType type, int finger, Vector2 place)
    {
        var touch = new SDL_Event
        {
            tfinger = new() { type = type, touchID = (SDL_TouchID)1, fingerID = (SDL_FingerID)finger, x = place.X, y = place.Y },
        };
        Assert.True(SDL3.SDL_PushEvent(&touch));
    }
}
