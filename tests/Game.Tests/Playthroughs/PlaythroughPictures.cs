using System.Globalization;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// What tools/quest-pictures runs: plays a way through a quest in a real window, with as many as the environment's HEROES says, and keeps
/// a picture of each new screen.
/// </summary>
public static class PlaythroughPictures
{
    /// <param name="way">The number of a way in the quest's row; any other number idles until the quest is lost.</param>
    /// <param name="language">By name, as in "Russian".</param>
    public static void Take(string id, string size, string way, string rounds, string language, string folder)
    {
        int[] sides = Array.ConvertAll(size.Split('x'), int.Parse);
        Way plan = QuestTable.Rows[id].Ways.ElementAtOrDefault(int.Parse(way, CultureInfo.InvariantCulture))
            ?? new Way("", Always: QuestTable.Rows[id].Ways[0].Idly);
        int heroes = int.Parse(Environment.GetEnvironmentVariable("HEROES") ?? "4", CultureInfo.InvariantCulture);
        using var quest = new ShippedQuest(
            id, heroes, given: plan.Given, window: new Cell(sides[0], sides[1]), seed: plan.Seed, isWellArmed: plan.IsWellArmed);
        if (!Window.Open(id, sides[0], sides[1])) throw new InvalidOperationException("There is no screen.");
        PersistentGameObject.Instance.SwitchLanguage(language, Languages.FindCode(language));
        quest.Engine.StepUntil(() => !PersistentGameObject.Instance.IsSwitchingLanguage);
        var files = new List<string>();
        var seen = new HashSet<string>();
        quest.Table.Looking = () =>
        {
            if (FindSubject() is not { } subject || !seen.Add(subject)) return;
            Operation painting = PaintShop.PaintAhead(UIGame.Instance.Object);
            quest.Engine.Step(120);
            quest.Engine.StepUntil(() => painting.IsDone && !UIGame.Instance.PhaseTransition.IsDisplayingPhase);
            files.Add(Path.Combine(folder, $"{files.Count:000}.png"));
            Screenshot.Save(files[^1], Screen.Width, Screen.Height);
        };
        quest.Table.Follow(plan);
        quest.Table.Settle();
        var party = new ScriptedParty(quest.Table, plan);
        for (int round = 0; round < int.Parse(rounds, CultureInfo.InvariantCulture) && !TablePlayer.IsOver; round++) party.PlayRound();
        Window.Close();

        File.WriteAllText(Path.Combine(folder, "texts.txt"), string.Join("\n\n", quest.Table.Read.Concat(quest.Complaints)));
        foreach (string[] sheet in files.Chunk(Gallery.PicturesOnSheet))
            Gallery.SaveSheet(sheet, Path.Combine(folder, $"sheet-{Path.GetFileName(sheet[0])}"));
    }

    /// <summary>What a screen is about. Null for the heroes' attacks, which look the same in every quest.</summary>
    private static string? FindSubject()
    {
        UIGame hub = UIGame.Instance;
        if (PersistentGameObject.Instance.Messages.IsShowingMessage) return hub.MessageDialog.TextMessage.Text;
        if (hub.InventoryProvidedDialog.IsVisible || hub.HeroWeaponSelectDialog.IsVisible || hub.HeroAttackDialog.IsVisible) return null;
        if (hub.StoryMessageDialog.IsVisible) return hub.StoryMessageDialog.TextMessage.Text;
        if (hub.EnemyActivationDialog.IsVisible) return hub.EnemyActivationDialog.TextActivation.Text;
        return $"{GameController.Instance.QuestBB!.GetValue<int>("Round")} {TablePlayer.IsOver}";
    }
}
