namespace Orvik.Qelm.WorldMap;

/// <summary>Tells about a destination before the party sets out.</summary>
public sealed partial class DestinationDetails : UIDialogAlpha
{
    /// <summary>Gets the dialog ready for the heroes of the current game.</summary>
    public void Initialize() { }

    public void OnEmptyPortraitClicked(UI.HeroPortrait portrait) { }

    public void OnSelectedPortraitClicked(UI.HeroPortrait portrait) { }

    public void OnChoosablePortraitClicked(UI.HeroPortrait portrait) { }

    public void OnRemovePortraitClicked(UI.HeroPortrait portrait) { }
}
