namespace Orvik.Core;

// Whether the box darkens the screen, or leaves the board and the menus to the players.
public partial class UIMessageViewer
{
    [Saved] private UIMessageLayout _layout = null!;

    private bool _watchesBoard;
    private MessageAnchors _anchor;

    /// <summary>The pixels of the screen that the box covers while the board stays in sight.</summary>
    public Area? CoveredArea => IsVisible && !IsModal && !_layout.IsWaiting ? _layout.SlabArea : null;

    /// <summary>The box stands in the middle, and the board is blurred behind it.</summary>
    public bool BlursBoard => IsVisible && IsModal;

    /// <summary>Whether players may try out lines of sight first. Some answers are given by a press on the board or a card.</summary>
    public bool AllowsSight => IsVisible && !IsModal && IsAnsweredHere;

    /// <inheritdoc cref="UIMessageLayout.IsBesideBoard"/>
    public bool IsBesideBoard => _layout.IsBesideBoard;

    /// <inheritdoc cref="UIMessageLayout.FreeBesideBoard"/>
    public float FreeBesideBoard => _layout.FreeBesideBoard;

    private bool HasAnswers => CurrentMessageType is MessageTypes.MultipleChoice or MessageTypes.VirtueChoice or MessageTypes.Challenge;

    private bool IsAnsweredHere => HasAnswers || (CurrentMessageType == MessageTypes.Normal
        && ButtonContinue.Object.IsSwitchedOn && !UIGame.Instance.IsRemapped(UIElement.MSG_Continue));

    private void LoadPlace(MessageSettings settings)
    {
        _watchesBoard = settings.FocusOn != MessageCameraFocus.None || settings.HasDefaultFocus;
        _anchor = settings.HasDefaultFocus ? MessageAnchors.Bottom : settings.Anchor;
        // What points at the board without a speaker is an instruction.
        _layout.SetGround(isSlate: settings.IsTutorial || (_watchesBoard && !ImagePortrait.Object.IsSwitchedOn));
    }

    private void FindPlace()
    {
        // A message can follow before the one before it has hidden, and taken its darkening along.
        if (Object.IsSwitchedOn) LiftDarkness();
        UIGame.Instance.HeroMenu.CloseHeroView();
        IsModal = IsAnsweredHere && !_watchesBoard;
        Transform.LocalScale = Vector3.One;
        _layout.Place(isOverBoard: !IsModal, _anchor, CurrentMessageType, needsMenus: !IsAnsweredHere);
    }
}
