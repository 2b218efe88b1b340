namespace Orvik.Qelm;

/// <summary>
/// Lets the players wound a hero from an enemy's card: any of them, since only the table knows whom the blow has reached.
/// The card comes back after the wound, and then says who has it and when to go on, so that nobody takes a blow twice. The hero can
/// be wounded again all the same: the first may have been the blow of the card before, remembered late.
/// </summary>
public sealed class UIWoundOffer : Component
{
    [Saved] private Button _opener = null!;
    [Saved] private SceneObject _list = null!;
    [Saved] private Panel _listGround = null!;
    [Saved] private UIWoundButton[] _heroButtons = [];
    [Saved] private Label _noted = null!;

    /// <summary>In a wide window it lies where the note appears.</summary>
    [Saved] private SceneObject _otherwise = null!;

    /// <summary>Of each hero, when the card was first shown.</summary>
    private List<HeroHealth>? _healthBefore;

    public void SyncTo(List<SerializedPlayer> players)
    {
        _healthBefore ??= players.ConvertAll(player => player.HealthState);
        Unfold(isOpen: false);
        var wounded = new List<string>();
        foreach ((int i, UIWoundButton button) in _heroButtons.Index())
        {
            SerializedPlayer? player = players.ElementAtOrDefault(i);
            button.Object.IsSwitchedOn = player is { HealthState: not HeroHealth.Defeated };
            if (player == null) continue;
            button.SyncTo(player);
            if (player.HealthState > _healthBefore.ElementAtOrDefault(i)) wounded.Add(OrvikLocalization.Get(player.Model!.KeyName));
        }
        _noted.Object.IsSwitchedOn = wounded.Count > 0;
        if (wounded.Count > 0 && !Screen.IsPortrait) _otherwise.IsSwitchedOn = false;
        _noted.Text = OrvikLocalization.Format("UI_WOUND_NOTED", string.Join(", ", wounded));
    }

    public void OnClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        Unfold(!_list.IsSwitchedOn);
    }

    /// <summary>A press beside the list closes it. One on its button does so by itself.</summary>
    protected override void OnLateUpdate()
    {
        if (_list.IsSwitchedOn && Pointer.AnyWentDown && !IsPointerOver(_listGround) && !IsPointerOver(_opener)) Unfold(isOpen: false);
    }

    /// <summary>The next card is another blow.</summary>
    public void Forget() => _healthBefore = null;

    private static bool IsPointerOver(Component part) =>
        ScreenSpace.Cover((LayoutRect)part.Transform).Contains(Pointer.Position);

    /// <summary>While the list is open, Escape closes it and leaves the card alone.</summary>
    private void Unfold(bool isOpen) => _list.IsSwitchedOn = _opener.AnswersEscape = isOpen;
}
