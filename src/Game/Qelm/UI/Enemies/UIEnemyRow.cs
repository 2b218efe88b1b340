namespace Orvik.Qelm;

/// <summary>
/// The enemies in a tall window: up to three cards stand in one line, more of them smaller and in two, so that nobody is hidden.
/// </summary>
public sealed class UIEnemyRow : Component
{
    private const int MostInFullSize = 3, SmallInLine = 4, Lines = 2;

    /// <summary>So small, two lines take the height of the row.</summary>
    private const float SmallScale = 0.75f;

    /// <summary>Beside the first card and the last, which end where the heroes' cards do.</summary>
    private const float Margin = 24;

    /// <summary>Holds the tabs, and is scaled with them.</summary>
    [Saved] private ScrollView _view = null!;

    [Saved] private Grid _tabs = null!;

    public static int MostWithoutScrolling => SmallInLine * Lines;

    /// <summary>To be called in each frame, since every change of the window brings the usual form back.</summary>
    public void Arrange(int enemies)
    {
        bool isSmall = Screen.IsPortrait && enemies > MostInFullSize;
        var view = (LayoutRect)_view.Transform;
        float scale = isSmall ? SmallScale : 1;
        view.LocalScale = new(scale, scale, 1);
        view.SizeDelta = ((LayoutRect)Transform).Size * (1 / scale - 1);
        // The column of a wide window has its own form.
        if (!Screen.IsPortrait) return;
        _tabs.ColumnCount = isSmall ? Math.Max(SmallInLine, (enemies + Lines - 1) / Lines) : MostInFullSize;
        float margin = Margin / scale;
        _tabs.Padding = _tabs.Padding with { Left = margin, Right = margin };
    }
}
