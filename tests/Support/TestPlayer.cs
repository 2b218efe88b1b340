namespace Rendmark.Support;

/// <summary>
/// Plays as a person does: finds things on the screen by the text that can be read there, or by the name of their
/// object, and uses nothing but pointer and keys. What can't be done fails with a list of what was on the screen.
/// </summary>
public sealed class TestPlayer(IRunningEngine engine)
{
    private const float Patience = 10;

    /// <summary>More than any screen has for the keys to stop at.</summary>
    private const int MostStops = 100;

    public void Click(string what) => Click(Find(what));

    public void Click(SceneObject what)
    {
        PointAt(what);
        ClickAt(Pointer.Position);
    }

    /// <summary>Clicks a point of the screen, whatever is there.</summary>
    public void ClickAt(Vector2 point)
    {
        engine.MovePointer(point);
        engine.PressButton();
        engine.Step();
        engine.ReleaseButton();
        engine.Step();
    }

    /// <summary>Presses and keeps the button down for a while.</summary>
    public void Hold(string what, float seconds)
    {
        PointAt(what);
        engine.PressButton();
        engine.Step(1 + (int)(seconds / Headless.Frame));
        engine.ReleaseButton();
        engine.Step();
    }

    public void Drag(string what, string onto) => DragTo(Find(what), ScreenWatch.PlaceOf(Find(onto)));

    /// <summary>Drags something this far, in pixels.</summary>
    public void Drag(string what, Vector2 way) => DragTo(Find(what), ScreenWatch.PlaceOf(Find(what)) + way);

    /// <summary>Turns the wheel over something; away from the player is positive and scrolls up.</summary>
    public void TurnWheel(string what, int notches)
    {
        PointAt(what);
        Pointer.TurnWheel(notches * Pointer.WheelNotch);
        engine.Step(40);
    }

    /// <summary>Moves the pointer onto something, scrolling its list if need be.</summary>
    public void PointAt(string what) => PointAt(Find(what));

    public void PointAt(SceneObject found)
    {
        string what = found.Get<Label>()?.Layout.Text.Trim() ?? found.Name;
        ScrollTo(found);
        Vector2 place = ScreenWatch.PlaceOf(found);
        engine.MovePointer(place);
        engine.Step();
        if (EventSystem.Current == null) ScreenWatch.Fail($"\"{what}\" can't be used: no event system is on.");
        SceneObject? hit = HitTest.Foremost(place)?.Object;
        if (hit == null || !ScreenWatch.AreNested(found, hit))
            ScreenWatch.Fail($"\"{what}\" is covered by {hit?.Name ?? "nothing that takes the pointer"}.");
    }

    /// <summary>Types text into whatever is selected, a letter a frame.</summary>
    public void Type(string text)
    {
        foreach (char letter in text)
        {
            Keyboard.Type(letter.ToString());
            engine.Step();
        }
    }

    public void Press(Key key, params Key[] held)
    {
        foreach (Key other in held) Keyboard.Press(other);
        Keyboard.Press(key);
        engine.Step();
        Keyboard.Release(key);
        foreach (Key other in held) Keyboard.Release(other);
        engine.Step();
    }

    /// <summary>Leads the keys to a control with Tab, and presses it with Return.</summary>
    public void PressByKeys(SceneObject control)
    {
        for (int stops = 0; EventSystem.Current!.Selected != control; stops++)
        {
            if (stops == MostStops) ScreenWatch.Fail($"The keys don't reach {control.Name}.");
            Press(Key.Tab);
        }
        Press(Key.Return);
    }

    public bool Sees(string what) => ScreenWatch.Find(what) != null;

    public void WaitFor(string what, float seconds = Patience) => WaitUntil(() => Sees(what), $"\"{what}\" to show", seconds);

    public void WaitUntilGone(string what, float seconds = Patience) => WaitUntil(() => !Sees(what), $"\"{what}\" to go", seconds);

    /// <summary>Steps frames until the condition holds, or fails after so many seconds of the game's time.</summary>
    public void WaitUntil(Func<bool> condition, string expected, float seconds = Patience)
    {
        for (float waited = 0; waited <= seconds; waited += Headless.Frame)
        {
            if (condition()) return;
            engine.Step();
        }
        ScreenWatch.Fail($"Waited {seconds} seconds for {expected}.");
    }

    private static SceneObject Find(string what)
    {
        SceneObject? found = ScreenWatch.Find(what);
        if (found == null) ScreenWatch.Fail($"\"{what}\" is not on the screen.");
        return found!;
    }

    /// <summary>Drags something to a point of the screen.</summary>
    public void DragTo(SceneObject what, Vector2 end)
    {
        PointAt(what);
        DragBetween(Pointer.Position, end);
    }

    public void DragBetween(Vector2 start, Vector2 end)
    {
        engine.MovePointer(start);
        engine.PressButton();
        engine.Step();
        for (int i = 1; i <= 4; i++)
        {
            engine.MovePointer(Vector2.Lerp(start, end, i / 4f));
            engine.Step();
        }
        engine.ReleaseButton();
        engine.Step();
    }

    private void ScrollTo(SceneObject found)
    {
        if (found.Parent?.FindAbove<ScrollView>() is not { } view) return;
        Area window = ScreenSpace.Cover(view.Viewport);
        for (int turns = 0; turns < 200 && !window.Contains(ScreenWatch.PlaceOf(found)); turns++)
        {
            Vector2 way = ScreenWatch.PlaceOf(found) - window.Center;
            engine.MovePointer(window.Center);
            Pointer.TurnWheel(Pointer.WheelNotch * MathF.Sign(view.ScrollsUp ? way.Y : -way.X) / 2);
            engine.Step(5);
        }
    }
}
