namespace Orvik.Qelm;

/// <summary>Lets a text appear letter by letter, each fading in while the next ones follow.</summary>
public static class RichTextExtension
{
    private const int Opaque = 255;

    /// <summary>From this speed on, a letter starts in every frame.</summary>
    private const float FullSpeed = 25;
    private const float LeastLettersInSecond = 30;

    public static Routine RollingFadeText(this Label text, float fadeSpeed, int rolloverCharacterSpread) =>
        text.Start(RollingFade(text, fadeSpeed, rolloverCharacterSpread));

    /// <summary>The steps of the fade, for whoever runs them along with others.</summary>
    public static IEnumerator RollingFade(Label text, float fadeSpeed, int rolloverCharacterSpread)
    {
        HideCharacters(text);
        yield return Wait.Frame;

        int fadeStep = rolloverCharacterSpread > 0 ? Math.Max(1, Opaque / rolloverCharacterSpread) : 1;
        Wait pause = fadeSpeed >= FullSpeed ? Wait.Frame : Wait.Seconds(0.25f - 0.01f * fadeSpeed);
        int stepsInFrame = 0;
        for (int currentChar = 1; !FadeCharacter(text, currentChar, fadeStep);)
        {
            if (currentChar < text.Layout.Characters.Count) currentChar++;
            // On a slow machine several letters start in a frame, or nobody would read to the end.
            if (fadeSpeed >= FullSpeed && ++stepsInFrame < Clock.FrameTime * LeastLettersInSecond) continue;
            stepsInFrame = 0;
            yield return pause;
        }
    }

    public static void HideCharacters(Label text)
    {
        Color[] corners = text.Corners;
        for (int i = 0; i < corners.Length; i++) corners[i] = corners[i].WithAlpha(0);
        text.ShowCorners();
    }

    /// <summary>Makes the letters before this one a step more visible; true when all of them are there.</summary>
    public static bool FadeCharacter(Label text, int currentChar, int fadeStep)
    {
        IReadOnlyList<TextCharacter> characters = text.Layout.Characters;
        Color[] corners = text.Corners;
        bool isDone = currentChar >= characters.Count;
        for (int i = 0; i < currentChar && i < characters.Count; i++)
        {
            if (!characters[i].IsVisible || corners[i * 4].A >= 1) continue;
            float alpha = MathF.Min(1, corners[i * 4].A + (float)fadeStep / Opaque);
            for (int corner = i * 4; corner < i * 4 + 4; corner++) corners[corner] = corners[corner].WithAlpha(alpha);
            isDone &= alpha >= 1;
        }
        text.ShowCorners();
        return isDone;
    }
}
