namespace Orvik.Qelm.UI;

/// <summary>A slab beside one hero's loadout. It fills the screen, so that a tap beside the slab can close it.</summary>
public class UILoadoutCallout : UIDialogAlpha
{
    private const float Margin = 32, Gap = 12;

    public LayoutRect Slab = null!;

    private UIHeroLoadout? _row;

    public void ShowAt(UIHeroLoadout row)
    {
        _row = row;
        Show();
    }

    /// <summary>The slab stands on the side with more room, also after the window has changed.</summary>
    protected override void OnLateUpdate()
    {
        if (_row == null) return;
        var screen = (LayoutRect)Transform;
        var row = (LayoutRect)_row.Transform;
        Vector2 place = ScreenSpace.ToLocalPoint(screen, ScreenSpace.Cover(row).Center) - screen.Area.Center;
        float away = (row.Size.X + Slab.Size.X) / 2 + Gap;
        place.X += place.X > 0 ? -away : away;
        Vector2 reach = Vector2.Max(Vector2.Zero, (screen.Size - Slab.Size) / 2 - new Vector2(Margin));
        Slab.AnchoredPosition = Vector2.Clamp(place, -reach, reach);
    }
}
