namespace Orvik.Qelm;

/// <summary>
/// Asks wherever heroes roll whether a consumable that would help there is used up: only the players know. Then no later roll of
/// the quest offers it.
/// </summary>
public sealed class UIUsedUp : Component
{
    public Toggle Switch = null!;
    public Label TextQuestion = null!;

    private ConsumableModel? _asked;

    /// <summary>There is room for one kind. The next roll asks about the next.</summary>
    public void Ask()
    {
        _asked = ProvidedPages.ConsumablesForRolls().FirstOrDefault();
        Switch.Object.IsSwitchedOn = _asked != null;
        Switch.SetSilently(false);
        if (_asked != null) TextQuestion.Text = OrvikLocalization.Format("UI_USED_UP", ItemTexts.NameOf(_asked));
    }

    public void Note(bool isUsedUp)
    {
        if (_asked == null) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        if (isUsedUp) GameData.Game.SpentConsumableIds.Add(_asked.Id);
        else GameData.Game.SpentConsumableIds.Remove(_asked.Id);
    }
}
