using Rendmark.Look;

namespace Orvik.Core;

/// <summary>
/// Where the message box stands and how it looks. It has the middle of the darkened screen, unless the players have to
/// see or touch the board meanwhile: then it keeps to an edge, where it takes least from the board, and grows sideways first.
/// The story speaks on vellum, rules on slate.
/// </summary>
public sealed class UIMessageLayout : Component
{
    private const float SizeOverBoard = 28;
    private const float PortraitHeight = 370, LeastPortraitHeight = 240, PortraitStep = 10, PortraitHeightOverBoard = 120;

    /// <summary>Above and below an answer of two lines, and how high it makes the buttons at most.</summary>
    private const float AnswerMargin = 10, HighestAnswer = 100;

    /// <summary>Around all that the box holds, and between its parts. Over the board it is as low as can be.</summary>
    private static readonly Margins Around = new(36, 36, 36, 32), AroundOverBoard = new(32, 24, 32, 22),
        AroundLow = new(32, 20, 32, 20);
    private const float Between = 24, BetweenOverBoard = 14;

    /// <summary>Between a text and the buttons beside it, and how wide they are there.</summary>
    private const float BesideText = 24, ButtonBesideText = 224;

    /// <summary>Answers that stand beside each other in a low box. More have no room for texts of a usual length.</summary>
    private const int MostInLine = 3;

    private static readonly Margins OnVellum = new(36, 30, 40, 34), OnVellumOverBoard = new(24, 16, 22, 18);
    private static readonly Margins OnSlate = new(0, 10, 0, 0);

    [Saved] private Column _frame = null!;
    [Saved] private LayoutElement _slab = null!;

    /// <summary>Tells that a text waits, while something else is in its place.</summary>
    [Saved] private SceneObject _toText = null!;

    /// <summary>The body above the buttons, or beside them in a low box.</summary>
    [Saved] private Column _parts = null!;

    [Saved] private Row _buttons = null!;
    [Saved] private LayoutElement _buttonRoom = null!;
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
    private bool _isSlate, _isAtFoot;

    /// <summary>The height that the box had when it was fitted into its room.</summary>
    private float _fittedHeight;

    /// <summary>
    /// Beside the board the box would lie on what the players look at: the page of a hero, or who is in sight. It comes back after it.
    /// </summary>
    public bool IsWaiting => _place.IsOverBoard
        && (UIGame.Instance.HeroMenu.DialogHeroView.IsVisible || UIGame.Instance.QuestControls.LosEnabled.IsSwitchedOn);

    /// <summary>It takes the lower right corner of a wide screen from the board, and what it needs to the left of it.</summary>
    public bool IsBesideBoard { get; private set; }

    /// <summary>How much every board leaves free at the foot of a wide screen, in the interface's units.</summary>
    public float FreeBesideBoard => _freeBesideBoard;

    private float Height => ((LayoutRect)_slab.Transform).GetNeed(1).Preferred;

    /// <summary>
    /// The pixels of the screen that the box covers. Beside the board they are right at once, or the board would make way for a box
    /// that is about to become lower.
    /// </summary>
    public Area SlabArea
    {
        get
        {
            FitBesideBoard();
            return ScreenSpace.Cover((LayoutRect)_slab.Transform);
        }
    }

    private Vector2 AnswerSize => _parts.IsTurned ? _answerSizeBesideBoard with { X = AnswerWidthInLine }
        : IsBesideBoard ? _answerSizeBesideBoard : _answerSize;

    /// <summary>Not from the body's present width, which the answers themselves may have stretched.</summary>
    private float AnswerWidthInLine
    {
        get
        {
            float room = _slab.PreferredSize.X - _parts.Padding.Sum(0) - BesideText - ButtonBesideText;
            return (room + _answers.Spacing.X) / _answers.ColumnCount - _answers.Spacing.X;
        }
    }

    public void OnBackToTextClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        UIGame.Instance.CloseLOS();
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
        IsBesideBoard = _isAtFoot && !Screen.IsPortrait;
        _frame.Padding = _isAtFoot ? _roomAtFoot : isOverBoard ? _roomBesideMenus : _roomOnScreen;
        _frame.Alignment = !isOverBoard ? Alignment.MiddleCenter : IsBesideBoard ? Alignment.LowerRight
            : anchor == MessageAnchors.Top && !_isAtFoot ? Alignment.UpperCenter : Alignment.LowerCenter;
        _page.Get<Row>()!.Padding = _isSlate ? OnSlate : isOverBoard ? OnVellumOverBoard : OnVellum;
        _body.Spacing = isOverBoard ? BetweenOverBoard : Between;
        _text.Size = isOverBoard ? SizeOverBoard : 0;
        _portrait.Size = _portrait.Size with { Y = isOverBoard ? PortraitHeightOverBoard : PortraitHeight };
        Widen(IsBesideBoard ? _widthBesideBoard : _width, isLow: false);
        _answers.CellSize = AnswerSize;
        _fittedHeight = 0;
    }

    protected override void OnLateUpdate()
    {
        _slab.Object.IsSwitchedOn = !IsWaiting;
        _toText.IsSwitchedOn = IsWaiting;
        if (IsWaiting) return;
        FitBesideBoard();
        if (_isAtFoot) _frame.Padding = _frame.Padding with { Bottom = FindFoot() };
        FitAnswers();
        if (!_place.IsOverBoard) FitHeight();
    }

    /// <summary>
    /// What a box lacks in height comes off the face and then off the gaps, not off the answers and their price. A text that scrolls by
    /// a few pixels seems to hide something.
    /// </summary>
    private void FitHeight()
    {
        if (Height == _fittedHeight) return;
        (_portrait.Size, _body.Spacing) = (_portrait.Size with { Y = PortraitHeight }, Between);
        while (MeasureSpare() < 0 && _body.Spacing > BetweenOverBoard)
        {
            if (_portrait.Object.IsActive && _portrait.Size.Y > LeastPortraitHeight)
                _portrait.Size = _portrait.Size with { Y = MathF.Max(LeastPortraitHeight, _portrait.Size.Y - PortraitStep) };
            else _body.Spacing = BetweenOverBoard;
        }
        _fittedHeight = Height;
    }

    private float MeasureSpare()
    {
        ((LayoutRect)_slab.Transform).LayOutNow();
        return ((LayoutRect)_frame.Transform).Size.Y - _frame.Padding.Sum(1) - Height;
    }

    /// <summary>The board would have to make way for a high box.</summary>
    private void FitBesideBoard()
    {
        if (!IsBesideBoard || _place.Type == MessageTypes.EnemySelect || Height == _fittedHeight) return;
        if (!TryWidth(_widthBesideBoard, isLow: false)) FitLongText();
        _fittedHeight = Height;
    }

    /// <summary>
    /// A long text gets a low box beside the heroes' cards, or as wide as their faces alone leave it. The longest lie on the cards, if
    /// need be with all answers in one line, or without their title.
    /// </summary>
    private void FitLongText()
    {
        UIGame hub = UIGame.Instance;
        hub.MessageDialog.LeaveOutNewcomers();
        if (TryWidth(_widthBesideBoard, isLow: false)) return;
        float room = ((LayoutRect)_frame.Transform).Size.X - _frame.Padding.Sum(0);
        UIHeroRow cards = hub.HeroMenu.HeroMiniViewContent.Get<UIHeroRow>()!;
        float besideCards = room - cards.Width;
        if (besideCards > _widthBesideBoard && TryWidth(besideCards, isLow: true)) return;
        if (TryWidth(room - cards.LeastWidth, isLow: true) || TryWidth(room, isLow: true)) return;
        if (TryWidth(room, isLow: true, mostInLine: _answerTexts.Length)) return;
        TryWidth(room, isLow: true, hasTitle: false);
    }

    /// <summary>Gives the box this width, and tells whether the board can stay where it is, and every answer be read.</summary>
    private bool TryWidth(float width, bool isLow, bool hasTitle = true, int mostInLine = MostInLine)
    {
        Widen(width, isLow, mostInLine);
        if (!hasTitle) _title.Object.IsSwitchedOn = false;
        // The answers follow the width, and their height follows the answers.
        for (int i = 0; i < 2; i++)
        {
            ((LayoutRect)_slab.Transform).LayOutNow();
            FitAnswers();
        }
        return _roomAtFoot.Bottom + Height <= _freeBesideBoard && MeasureAnswers() <= HighestAnswer;
    }

    /// <param name="width">Of the box.</param>
    /// <param name="isLow">Whether the buttons stand beside the text, and the answers beside each other.</param>
    /// <param name="mostInLine">How many answers these are at most.</param>
    private void Widen(float width, bool isLow, int mostInLine = MostInLine)
    {
        _slab.PreferredSize = _slab.PreferredSize with { X = width };
        _parts.IsTurned = _buttons.IsTurned = isLow;
        _parts.Spacing = isLow ? BesideText : _body.Spacing;
        _buttonRoom.PreferredSize = _buttonRoom.PreferredSize with { X = isLow ? ButtonBesideText : -1 };
        _parts.Padding = isLow ? AroundLow : _place.IsOverBoard ? AroundOverBoard : Around;
        _title.Object.IsSwitchedOn = _title.Text != "";
        _answers.ColumnCount = isLow ? Math.Clamp(_answerTexts.Count(text => text.Object.IsActive), 1, mostInLine) : 1;
    }

    /// <summary>
    /// In a tall window the cards of the heroes lie below the box, and Continue in its place, while there is room. On a wide one they do
    /// so only below the question for an enemy, while all look at the cards.
    /// </summary>
    private float FindFoot()
    {
        UIGame hub = UIGame.Instance;
        if (IsBesideBoard && _place.Type != MessageTypes.EnemySelect) return _roomAtFoot.Bottom;
        // Beside the board, the box lies where the card of a fourth hero would.
        if (!hub.HeroMenu.MiniViews[IsBesideBoard ? ^1 : 0].Object.IsActive) return _roomAtFoot.Bottom;
        // The board would have to make way for them.
        hub.MessageDialog.LeaveOutNewcomers();
        return FitsAbove(_heightOfCards, hub) ? _heightOfCards : _roomAtFoot.Bottom;
    }

    /// <summary>A text that is too long for the highest answer becomes smaller.</summary>
    private void FitAnswers() => _answers.CellSize = AnswerSize with { Y = MathF.Min(MeasureAnswers(), HighestAnswer) };

    private float MeasureAnswers()
    {
        float height = AnswerSize.Y;
        foreach (LayoutRect text in _answerTexts)
            if (text.Object.IsActive) height = MathF.Max(height, text.GetNeed(1).Preferred + 2 * AnswerMargin);
        return height;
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
            && (!IsBesideBoard || hub.EnemyMenu.IsReadableAbove(edge * ScreenSpace.Cover(frame).Height / frame.Size.Y));
    }

    protected override void OnSizeChanged() => Place(_place.IsOverBoard, _place.Anchor, _place.Type, _place.NeedsMenus);
}
