/*
 * Shows a hero or an empty place, and turns clicks into calls to the DestinationDetails screen.
 * The state decides which marks are lit, whether the button works and what a click does. SyncTo
 * fills in the hero but leaves the state alone, so callers set that separately; Reset clears both.
 */
namespace Orvik.Qelm.UI;

/// <summary>One place in the party that sets out for a destination, or one hero to put there.</summary>
public sealed class HeroPortrait : Component
{
    public Image ImageHero = null!;
    public Label TextName = null!;

    /// <summary>How hard and how far the hero strikes, on a portrait that has room for it.</summary>
    public Label? TextWeapons;

    /// <summary>The plus of an empty place, and the light on it while its hero is being chosen.</summary>
    public Graphic ImagePlus = null!;
    public Graphic ImageState_Plus = null!;

    public Graphic ImageRequired = null!;
    public Graphic ImageRemove = null!;
    public Graphic ImageState_Remove = null!;
    public Button ButtonInteract = null!;

    [Saved] private PortraitState _state;

    private HeroModel? _model;

    public PortraitState State { get => _state; set => SetState(value); }

    public HeroModel? Model => _model;

    public bool IsLocked => _state == PortraitState.Locked;

    public bool IsEmpty => _state == PortraitState.Empty;

    private static DestinationDetails Details => UIGame.Instance.DestinationDetails;

    /// <summary>
    /// The weapons text is not cleared here; the next SyncTo overwrites it.
    /// </summary>
    public void Reset()
    {
        _model = null;
        SetTexture(null);
        TextName.Text = "";
        SetPlusVisiblity(false);
        SetState(PortraitState.Empty);
    }

    public void SyncTo(HeroModel hero)
    {
        _model = hero;
        SetPlusVisiblity(false);
        SetTexture(Pictures.Load(hero.TextureAssetPath));
        TextName.Term = hero.KeyName;
        // One line for each equipped weapon, or an empty text when the game has no player with
        // this hero's id.
        TextWeapons?.Text = string.Join('\n', GameData.Game.GetPlayer(hero.Id, activeOnly: false)?.EquippedWeapons.Select(Sum) ?? []);
    }

    public void SetTexture(Picture? sprite) => ImageHero.Show(sprite);

    public void SetVisibility(bool isVisible) => Object.IsSwitchedOn = isVisible;

    public void SetPlusVisiblity(bool visible)
    {
        ImagePlus.Object.IsSwitchedOn = visible;
        // The light goes out with the plus, but showing the plus doesn't light it: only
        // OnPlusClicked does.
        if (!visible) ImageState_Plus.Object.IsSwitchedOn = false;
    }

    /// <summary>
    /// Sets each mark from the new state alone, so states can follow one another in any order.
    /// ToRemove, for example, lights both removal marks, and the next state puts them out.
    /// </summary>
    public void SetState(PortraitState state)
    {
        _state = state;
        ImageRequired.Object.IsSwitchedOn = IsLocked;
        ImageRemove.Object.IsSwitchedOn = ImageState_Remove.Object.IsSwitchedOn = state == PortraitState.ToRemove;
        ButtonInteract.Interactable = !IsLocked;
    }

    public void OnPlusClicked()
    {
        if (!IsEmpty) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Details.OnEmptyPortraitClicked(this);
        // Lit after the call, so the light is on even if Details has hidden it meanwhile.
        ImageState_Plus.Object.IsSwitchedOn = true;
    }

    /// <summary>
    /// Removing a hero takes two clicks: the first turns Selected into ToRemove, the second
    /// ToRemove into Empty. Static and Empty only play the click sound here.
    /// </summary>
    public void OnPortraitClicked()
    {
        if (IsLocked) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        switch (_state)
        {
            case PortraitState.Selected:
                State = PortraitState.ToRemove;
                Details.OnSelectedPortraitClicked(this);
                break;
            case PortraitState.Selectable:
                _model?.Say(HeroModel.HeroVoiceBarkType.QuestSelect);
                Details.OnChoosablePortraitClicked(this);
                break;
            case PortraitState.ToRemove:
                // The state changes before Details is told, but Model still holds the hero until
                // Reset or another SyncTo.
                State = PortraitState.Empty;
                Details.OnRemovePortraitClicked(this);
                break;
        }
    }

    /// <summary>
    /// A weapon without PartA counts as 0 damage, and one without a model as melee.
    /// </summary>
    private static string Sum(SerializedWeapon weapon) => OrvikLocalization.Format("UI_WEAPON_IN_SHORT", weapon.PartA?.Damage ?? 0,
        OrvikLocalization.Get(OrvikLocalization.KeyOf("TERM_", weapon.Model?.RangeApproximation ?? TargetRanges.Melee)));

    /// <summary>What a click on the portrait means.</summary>
    public enum PortraitState
    {
        Static = 0,
        Empty = 1,
        Selected = 2,
        Selectable = 3,

        /// <summary>A second click sends the hero home.</summary>
        ToRemove = 4,

        /// <summary>The quest requires this hero.</summary>
        Locked = 5
    }
}
