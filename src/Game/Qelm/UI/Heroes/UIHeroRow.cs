namespace Orvik.Qelm;

/// <summary>
/// The cards of all heroes. A message that needs the height of the whole screen lies on their row; beside it they are smaller,
/// so that the last one stays in sight.
/// </summary>
public sealed class UIHeroRow : Component
{
    /// <summary>Between the last card and the message.</summary>
    private const float Gap = 12;

    /// <summary>Smaller cards could not be read: a message that leaves less room lies on them.</summary>
    private const float Smallest = 0.6f;

    /// <summary>How fast they change their size, by second.</summary>
    private const float Rate = 16;

    /// <summary>How far the cards reach when they are smallest, with the gap beside them.</summary>
    public float LeastWidth => MathF.Ceiling(FindWidth((LayoutRect)Transform) * Smallest + Gap);

    protected override void OnLateUpdate()
    {
        var row = (LayoutRect)Transform;
        float scale = 1;
        if (!Screen.IsPortrait && UIGame.Instance.MessageDialog.CoveredArea is { } box)
        {
            Area place = ScreenSpace.Cover(row);
            float unit = place.Width / (row.Size.X * row.LocalScale.X);
            float besideBox = ((box.X - place.X) / unit - Gap) / FindWidth(row);
            if (box.Y < place.Y + row.Size.Y * unit && besideBox is >= Smallest and < 1) scale = besideBox;
        }
        if (row.LocalScale.X == scale) return;
        float next = Settings.SkipAnimations ? scale : float.Lerp(scale, row.LocalScale.X, MathF.Exp(-Rate * Clock.FrameTime));
        if (MathF.Abs(next - scale) < 0.002f) next = scale;
        row.LocalScale = new(next, next, 1);
    }

    private static float FindWidth(LayoutRect row)
    {
        UIHeroMiniView[] cards = UIGame.Instance.HeroMenu.MiniViews;
        int count = 0;
        foreach (UIHeroMiniView card in cards)
            if (card.Object.IsActive) count++;
        return row.Size.X * Math.Max(1, count) / cards.Length;
    }
}
