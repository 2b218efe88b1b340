using Rendmark.Look;

namespace Orvik.Core;

/// <summary>
/// Where the message box stands and how it looks. It has the middle of the darkened screen, unless the players have to
/// see or touch the board meanwhile: then it keeps to an edge, where it takes least from the board.
/// The story speaks on vellum, rules on slate.
/// </summary>
public sealed class UIMessageLayout : Component
{
    private const float SizeOverBoard = 28;
    private const float PortraitHeight = 370, PortraitHeightOverBoard = 120;

    /// <summary>Above and below an answer of two lines, and how high it makes the buttons at most.</summary>
    private const float AnswerMargin = 10, HighestAnswer = 100;

    /// <summary>Around all that the box holds, and between its parts. Over the board it is as low as can be.</summary>
    private static readonly Margins Around = new(36, 36, 36, 32), AroundOverBoard = new(32, 24, 32, 22);
    private const float Between = 24, BetweenOverBoard = 14;

    private static readonly Margins OnVellum = new(36, 30, 40, 34), OnVellumOverBoard = new(24, 16, 22, 18);
    private static readonly Margins OnSlate = new(12, 10, 0, 0);

    [Saved] private Column _frame = null!;
    [Saved] private LayoutElement _slab = null!;

    /// <summary>Tells that a text waits, while the page of a hero is in its place.</summary>
    [Saved] private SceneObject _toText = null!;

    [Saved] private Column _body = null!;
    [Saved] private Panel _page = null!;
    [Saved] private Label _title = null!;
    [Saved] private Label _text = null!;
    [Saved] private LayoutRect _portrait = null!;

    /// <summary>How far the box keeps from the edges of the screen: alone, beside the menus, and on the heroes' cards.</summary>
    [Saved] private Margins _roomOnScreen;
    [Saved] private Margins _roomBesideMenus;
    [Saved] private Margins _roomAtFoot;

    /// <summary>From the foot of the screen to above the heroes' cards.</summary>
    [Saved] private float _heightOfCards;

    [Saved] private float _width;

    /// <summary>A wide screen has room beside the board, and none below it.</summary>
    [Saved] private float _widthBesideBoard;

    /// <summary>Up to this height, from the foot of the screen, the box covers nothing of a board.</summary>
    [Saved] private float _freeBesideBoard;

    [Saved] private Grid _answers = null!;
    [Saved] private LayoutRect[] _answerTexts = [];
    [Saved] private Vector2 _answerSize;
    [Saved] private Vector2 _answerSizeBesideBoard;

    private (bool IsOverBoard, MessageAnchors Anchor, MessageTypes Type, bool NeedsMenus) _place;
    private bool _isSlate, _isBesideBoard, _isAtFoot;

    /// <summary>Beside the board the box would lie on the page of a hero that the players look at. It comes back after it.</summary>
    public bool IsWaiting => _place.IsOverBoard && UIGame.Instance.HeroMenu.DialogHeroView.IsVisible;

    /// <summary>What every board leaves free in the lower right corner of a wide screen, in the interface's units.</summary>
    public Vector2 PlaceBesideBoard => new(_widthBesideBoard + _roomAtFoot.Right, _freeBesideBoard);

    private float Height => ((LayoutRect)_slab.Transform).GetNeed(1).Preferred;

    /// <summary>The pixels of the screen that the box covers.</summary>
    public Area SlabArea => ScreenSpace.Cover((LayoutRect)_slab.Transform);

    private Vector2 AnswerSize => _isBesideBoard ? _answerSizeBesideBoard : _answerSize;

    public void OnBackToTextClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        UIGame.Instance.HeroMenu.Hide();
    }

    public void SetGround(bool isSlate)
    {
        _page.Style = isSlate ? "" : PartStyles.Page;
        _isSlate = isSlate;
        _title.Style = isSlate ? "Title" : "TitleOnVellum";
        _text.Style = isSlate ? "Lesson" : "Story";
    }

    /// <param name="isOverBoard">Whether the board stays in sight.</param>
    /// <param name="anchor">The edge that the box keeps to then.</param>
    /// <param name="type">What kind of answer it asks for.</param>
    /// <param name="needsMenus">Whether the answer is given on a hero's card, an enemy's tab or another control.</param>
    public void Place(bool isOverBoard, MessageAnchors anchor, MessageTypes type, bool needsMenus)
    {
        _place = (isOverBoard, anchor, type, needsMenus);
        // On a wide screen the enemies' tabs make room above the box.
        _isAtFoot = (type == MessageTypes.EnemySelect && !Screen.IsPortrait)
            || (isOverBoard && anchor != MessageAnchors.Top && !needsMenus);
        _isBesideBoard = _isAtFoot && !Screen.IsPortrait;
        _frame.Padding = _isAtFoot ? _roomAtFoot : isOverBoard ? _roomBesideMenus : _roomOnScreen;
        _frame.Alignment = !isOverBoard ? Alignment.MiddleCenter : _isBesideBoard ? Alignment.LowerRight
            : anchor == MessageAnchors.Top && !_isAtFoot ? Alignment.UpperCenter : Alignment.LowerCenter;
        _slab.PreferredSize = _slab.PreferredSize with { X = _isBesideBoard ? _widthBesideBoard : _width };
        _page.Get<Row>()!.Padding = _isSlate ? OnSlate : isOverBoard ? OnVellumOverBoard : OnVellum;
        _slab.Get<Row>()!.Padding = isOverBoard ? AroundOverBoard : Around;
        _body.Spacing = isOverBoard ? BetweenOverBoard : Between;
        _text.Size = isOverBoard ? SizeOverBoard : 0;
        _portrait.Size = _portrait.Size with { Y = isOverBoard ? PortraitHeightOverBoard : PortraitHeight };
        _answers.CellSize = AnswerSize;
    }

    protected override void OnLateUpdate()
    {
        _slab.Object.IsSwitchedOn = !IsWaiting;
        _toText.IsSwitchedOn = IsWaiting;
        if (IsWaiting) return;
        if (_isAtFoot) _frame.Padding = _frame.Padding with { Bottom = FindFoot() };
        _answers.CellSize = AnswerSize with { Y = MeasureAnswers() };
    }

    /// <summary>
    /// A wide board needs the place above the cards of the heroes, which make room beside the box, unless it asks for an enemy while
    /// all look at the cards. Elsewhere they lie below it, and Continue in its place, while there is room.
    /// </summary>
    private float FindFoot()
    {
        UIGame hub = UIGame.Instance;
        // Beside the board, the box lies where the card of a fourth hero would.
        bool isOnCards = hub.HeroMenu.MiniViews[_isBesideBoard ? ^1 : 0].Object.IsActive;
        // The board would have to make way for them.
        if (_isBesideBoard ? _roomAtFoot.Bottom + Height > _freeBesideBoard : isOnCards) hub.MessageDialog.LeaveOutNewcomers();
        bool staysAboveCards = !_isBesideBoard || _place.Type == MessageTypes.EnemySelect;
        if (isOnCards && staysAboveCards && FitsAbove(_heightOfCards, hub)) return _heightOfCards;
        return _roomAtFoot.Bottom;
    }

    private float MeasureAnswers()
    {
        float height = AnswerSize.Y;
        foreach (LayoutRect text in _answerTexts)
            if (text.Object.IsActive) height = MathF.Max(height, text.GetNeed(1).Preferred + 2 * AnswerMargin);
        return MathF.Min(height, HighestAnswer);
    }

    /// <summary>
    /// The box grows upwards. Only one that would have to scroll there, or leave too little of the enemies' tabs, begins at the
    /// foot. In a tall window it lies on their row, since the board needs the room above.
    /// </summary>
    private bool FitsAbove(float foot, UIGame hub)
    {
        var frame = (LayoutRect)_frame.Transform;
        float edge = foot + Height;
        return edge <= frame.Size.Y - _roomAtFoot.Top
            && (!_isBesideBoard || hub.EnemyMenu.IsReadableAbove(edge * ScreenSpace.Cover(frame).Height / frame.Size.Y));
    }

    protected override void OnSizeChanged() => Place(_place.IsOverBoard, _place.Anchor, _place.Type, _place.NeedsMenus);
}
