/*
 * Moves the names of the land aside each frame so that they keep clear of markers, signs and menu
 * buttons. OnLateUpdate first collects the covered areas, then measures the names, lets TagLayout
 * arrange all the spots and finally has each Name follow its spot. All of it is reckoned in screen
 * pixels, and Name converts to and from the units of its rectangle.
 */
namespace Orvik.Qelm.WorldMap.LOD;

/// <summary>Lets the names of the land make way for the markers of quests and stories, which lie over them.</summary>
public sealed class PlaceNames : Component
{
    private static readonly List<Area> NoRulers = [];

    /// <summary>The gate and the party. Names make way for them too.</summary>
    [Saved] private LayoutRect[] _signs = [];

    private readonly List<Name> _names = [];
    private readonly List<TagSpot> _spots = new(64);
    /// <summary>
    /// A pool that outlives the frame, so that Cover reuses its spots and adds new ones only when
    /// more are needed than ever before.
    /// </summary>
    private readonly List<TagSpot> _covered = [];
    private readonly TagLayout _layout = new();
    private Matrix4x4 _lastView;

    protected override void OnFirstFrame()
    {
        // It is the first child of each LODObject that gets moved. The object itself keeps its
        // place on the land and carries the opacity.
        foreach (LODObject level in Object.FindAllBelow<LODObject>(includeInactive: true))
            _names.Add(new Name((LayoutRect)level.Object.Children[0].Transform, level.Get<OpacityGroup>()!));
    }

    protected override void OnLateUpdate()
    {
        if (WorldMapSceneController.Instance.CameraWorld is not { } rig) return;
        _spots.Clear();
        foreach (LayoutRect sign in _signs) Cover(sign);
        Cover(UIGame.Instance.PartyMenu.Button.Rect);
        Cover(UIGame.Instance.OptionsMenu.Button.Rect);
        foreach (DestinationNode marker in WorldMapSceneController.Instance.DestinationNodes)
        {
            if (!marker.IsVisible) continue;
            Cover(marker.ImageMarker.Rect);
            Cover((LayoutRect)marker.TextName.Object.Parent!.Transform);
        }
        foreach (Name name in _names)
            if (name.Measure()) _spots.Add(name.Spot);
        Matrix4x4 view = rig.Camera.ViewProjection;
        _layout.Arrange(_spots, NoRulers, new Area(0, 0, Screen.Width, Screen.Height), isMoving: view != _lastView);
        _lastView = view;
        foreach (Name name in _names) name.Follow();
    }

    /// <summary>A marker is a figure without a tag of its own.</summary>
    private void Cover(LayoutRect marker)
    {
        if (!marker.Object.IsActive) return;
        // Serves as the index into the pool too, which holds only while nothing but figures is in
        // _spots. All calls of Cover must therefore come before the names are added.
        int index = _spots.Count;
        if (index == _covered.Count) _covered.Add(new TagSpot { IsFigure = true });
        _covered[index].Named = ScreenSpace.Cover(marker);
        _spots.Add(_covered[index]);
    }

    /// <summary>One name, which its own parent keeps on its place of the land.</summary>
    private sealed class Name(LayoutRect rect, OpacityGroup opacity)
    {
        public readonly TagSpot Spot = new();

        private float _pixelsInUnit;

        /// <summary>False while it can't be seen.</summary>
        public bool Measure()
        {
            // Zero tells Follow to leave an unseen name alone, as its spot was not arranged in
            // this frame.
            _pixelsInUnit = 0;
            if (!rect.Object.IsActive || opacity.Alpha == 0) return false;
            Area seen = ScreenSpace.Cover(rect);
            if (seen.Width <= 0) return false;
            _pixelsInUnit = seen.Width / rect.Size.X;
            Vector2 shift = rect.AnchoredPosition * _pixelsInUnit;
            // Takes the present shift out again, so the layout starts from the name's own place
            // and not from where it was last moved.
            Spot.Named = seen with { X = seen.X - shift.X, Y = seen.Y - shift.Y };
            Spot.Size = new Vector2(seen.Width, seen.Height);
            return true;
        }

        public void Follow()
        {
            if (_pixelsInUnit == 0) return;
            // If the name is 120 pixels wide and 60 units in itself, a unit is 2 pixels, and a
            // spot 30 pixels to the right gives a shift of 15 units.
            Vector2 shift = (Spot.Area.Center - Spot.Named.Center) / _pixelsInUnit;
            // Differences of up to half a unit are ignored, so the name doesn't tremble with tiny
            // changes.
            if (Vector2.Distance(shift, rect.AnchoredPosition) > 0.5f) rect.AnchoredPosition = shift;
        }
    }
}
