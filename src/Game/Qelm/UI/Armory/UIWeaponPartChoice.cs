namespace Orvik.Qelm.UI;

/// <summary>A part of a weapon with arrows and pips, which show where the party owns other parts for its slot.</summary>
public abstract class UIWeaponPartChoice : UIWeaponComponent
{
    public PipController pipController = null!;
    public Button ButtonArrowLeft = null!;
    public Button ButtonArrowRight = null!;

    public override void Reset()
    {
        base.Reset();
        SetArrowsVisibility(false);
    }

    public void OnLeftArrowClicked() => Step(-1);

    public void OnRightArrowClicked() => Step(1);

    protected abstract void Step(int indexModifier);

    protected void ShowChoiceOf(ArmoryWeapon hand)
    {
        pipController.OnInitializePips(hand.AvailablePartsCount(WeaponPartSlot), hand.GetSelectedPartIndex(WeaponPartSlot));
        SetArrowsVisibility(hand.HasAvailableParts(WeaponPartSlot));
    }

    private void SetArrowsVisibility(bool visible) => ButtonArrowLeft.Object.IsSwitchedOn = ButtonArrowRight.Object.IsSwitchedOn = visible;
}
