namespace Orvik.Qelm.UI.Titlescene;

/// <summary>One copy of a campaign that there are two of.</summary>
public sealed class UISaveConflictInfo : Component
{
    private const float DimmedAlpha = 0.25f;

    /// <summary>The quest with its round, or the town. What follows is what players remember of an evening there.</summary>
    public Label TextPlace = null!;

    /// <summary>The gold, and the heroes in play.</summary>
    public Label TextParty = null!;

    /// <summary>The goal and the enemies on the board, or the last quest.</summary>
    public Label TextProgress = null!;

    public Label TextTitle = null!;

    public Label TextTotalTimePlayed = null!;
    public Label TextLastModified = null!;
    public OpacityGroup InfoCanvasGroup = null!;
    public Button SelectFileButton = null!;

    public void SyncTo(float totalTime, long lastPlayedTicks, bool isNewer)
    {
        TextTotalTimePlayed.Text =
            $"{OrvikLocalization.Get("UI_TOTAL_TIME_PLAYED")}: <b>{OrvikTools.FormattedTimeInSeconds(totalTime)}</b>";
        TextLastModified.Text = $"{OrvikLocalization.Get("UI_LAST_MODIFIED")}: <b>{PlayedTimes.Exact(lastPlayedTicks)}</b>\n"
            + OrvikLocalization.Get(isNewer ? "UI_NEWER" : "UI_OLDER");
    }

    public void FillProgress(SerializedSaveDataInfo save)
    {
        TextPlace.Text = save.DescribePlace();
        string heroes = string.Join(", ", (save.AllPlayers ?? []).Where(player => player is { Index: >= 0, Model: not null })
            .Select(player => OrvikLocalization.Get(player.Model!.KeyName)));
        string gold = $"{OrvikLocalization.Get("UI_GOLD")}: {save.Gold}";
        TextParty.Text = heroes == "" ? gold : $"{gold} · {heroes}";
        string goal = save.Goal == "" ? "" : $"{save.Goal}\n";
        TextProgress.Text = save.RoundOfQuest > 0 ? $"{goal}{OrvikLocalization.Get("UI_VIEW_ENEMIES")}: {DescribeEnemies(save.Enemies)}"
            : $"{OrvikLocalization.Get("UI_LAST_QUEST")}: <b>{DescribeQuest(save.LastQuest)}</b>";
    }

    /// <summary>Says where a copy from the cloud comes from, unless that is here or not known.</summary>
    public void NameComputer(string computer)
    {
        if (computer == "" || computer == Environment.MachineName) TextTitle.Term = "UI_COPY_CLOUD";
        else TextTitle.Text = OrvikLocalization.Format("UI_COPY_CLOUD_FROM", computer);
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

    private static string DescribeQuest(string id) =>
        OrvikLocalization.Get(UserCollectionManager.GetQuest(id, ownedOnly: false)?.NameKey ?? "UI_NONE");

    /// <summary>With the health that the players see beside each.</summary>
    private static string DescribeEnemies(List<SerializedEnemy> enemies) => enemies.Count == 0 ? OrvikLocalization.Get("UI_NONE")
        : string.Join(", ", enemies.Select(enemy => $"{enemy.GetLocalizedNameNoColor()} <b>{enemy.Health}</b>"));
}
