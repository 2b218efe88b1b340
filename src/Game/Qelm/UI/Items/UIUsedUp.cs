namespace Orvik.Qelm;

/// <summary>Asks whether a consumable is used up: only the players know. Then nothing offers it in this quest any more.</summary>
public sealed class UIUsedUp : Component
{
    public Toggle Switch = null!;
    public Label TextQuestion = null!;

    /// <summary>Beside its picture, a consumable needn't be named.</summary>
    public bool IsBesidePicture;

    private ConsumableModel? _asked;

    /// <summary>For a roll: asks about one kind that would help. There is room for no more, so the next roll asks about the next.</summary>
    public void Ask() => Ask(ProvidedPages.ConsumablesForRolls().FirstOrDefault(), isUsedUp: false);

    /// <param name="consumable">Without one there is nothing to ask, and nothing shows.</param>
    /// <param name="isUsedUp">What the players have said so far.</param>
    public void Ask(ConsumableModel? consumable, bool isUsedUp)
    {
        _asked = consumable;
        Switch.Object.IsSwitchedOn = _asked != null;
        Switch.SetSilently(isUsedUp);
        ShowQuestion(isUsedUp);
    }

    public void Note(bool isUsedUp)
    {
        if (_asked == null) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        if (isUsedUp) GameData.Game.SpentConsumableIds.Add(_asked.Id);
        else GameData.Game.SpentConsumableIds.Remove(_asked.Id);
        ShowQuestion(isUsedUp);
    }

    /// <summary>Of two alike, one may be marked and the other not.</summary>
    private void ShowQuestion(bool isUsedUp)
    {
        if (_asked == null) return;
        if (IsBesidePicture) TextQuestion.Term = isUsedUp ? "UI_USED_UP_THIS_UNDO" : "UI_USED_UP_THIS";
        else TextQuestion.Text = OrvikLocalization.Format(isUsedUp ? "UI_USED_UP_UNDO" : "UI_USED_UP", ItemTexts.NameOf(_asked));
    }
}
