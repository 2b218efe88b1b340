namespace Orvik.Qelm.UI.Titlescene;

/// <summary>One copy of a campaign that there are two of.</summary>
public sealed class UISaveConflictInfo : Component
{
    private const float DimmedAlpha = 0.25f;

    /// <summary>The quest or town, the round, and the heroes: what players remember of an evening.</summary>
    public Label TextPlace = null!;
    public Label TextHeroes = null!;

    public Label TextTotalTimePlayed = null!;
    public Label TextLastModified = null!;
    public OpacityGroup InfoCanvasGroup = null!;
    public Button SelectFileButton = null!;

    public void SyncTo(float totalTime, long lastPlayedTicks, bool isNewer)
    {
        string age = OrvikLocalization.Get(isNewer ? "UI_NEWER" : "UI_OLDER");
        string time = new DateTime(lastPlayedTicks).ToString("F", CultureInfo.GetCultureInfo(OrvikLocalization.GetCurrentLanagueCode()));
        TextTotalTimePlayed.Text =
            $"{OrvikLocalization.Get("UI_TOTAL_TIME_PLAYED")}: <b>{OrvikTools.FormattedTimeInSeconds(totalTime)}</b>";
        // Cultures write a narrow blank before "PM", which our fonts lack.
        TextLastModified.Text = $"{OrvikLocalization.Get("UI_LAST_MODIFIED")} - <b>{age}</b>\n{time.Replace('\u202F', ' ')}";
    }

    public void FillProgress(SerializedSaveDataInfo save)
    {
        TextPlace.Text = save.DescribePlace();
        TextHeroes.Text = string.Join(", ", (save.AllPlayers ?? []).Where(player => player is { Index: >= 0, Model: not null })
            .Select(player => OrvikLocalization.Get(player.Model!.KeyName)));
    }

    public void Reset()
    {
        InfoCanvasGroup.Alpha = 1;
        SelectFileButton.Interactable = true;
    }

    public void SetConflictInfoNonInteractable(bool isSelected)
    {
        InfoCanvasGroup.Alpha = isSelected ? 1 : DimmedAlpha;
        SelectFileButton.Interactable = false;
    }
}
