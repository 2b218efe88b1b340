using System.Text.RegularExpressions;

namespace Orvik.Qelm;

// What the party brings home.
public sealed partial class UIQuestSummary
{
    private void ShowTreasure(SerializedQuestSummary summary, bool mustBeWon)
    {
        Show(PoolItemsGained, new GoldDetails(summary.ObtainedGold), summary.ObtainedGold);
        for (int i = 0; i < summary.ObtainedTreasureIDs.Count; i++)
        {
            ItemModel? item = UserCollectionManager.GetItem(summary.ObtainedTreasureIDs[i], true);
            if (item is null or ConsumableModel) continue;
            Show(item is RecipeModel ? PoolRecipeGained : PoolItemsGained, item, summary.ObtainedTreasureQty[i]);
        }
        string[] lines =
        [
            SayWhyLost(), ExplainGold(summary), NameNewHeroes(summary), NameKeptConsumables(summary), NameNewCards(summary),
            ChooseHint(mustBeWon),
        ];
        TextHint.Text = string.Join('\n', lines.Where(line => line != ""));
    }

    /// <summary>Whose wound it was, or how far the party had come when its time was up.</summary>
    private string SayWhyLost()
    {
        if (!VisualsLost.IsSwitchedOn) return "";
        if (GameData.Game.ActivePlayers.Find(player => player.HealthState == HeroHealth.Defeated) is { Model: { } hero })
            return OrvikLocalization.Format("UI_SUMMARY_THIRD_WOUND", OrvikLocalization.Get(hero.KeyName));
        // The interface has it in the present language.
        string objective = UIGame.Instance.Objective.Shown.CurrentObjective;
        return objective == "" ? "" : OrvikLocalization.Format("UI_SUMMARY_ENDED_AT", OnOneLine(objective));
    }

    /// <summary>Who won gold and reads that less came home would take it for lost.</summary>
    private static string ExplainGold(SerializedQuestSummary summary) =>
        summary.PaidGold == 0 ? "" : OrvikLocalization.Format("UI_SUMMARY_GOLD_PAID", summary.PaidGold);

    /// <summary>Without its line ends, "Rounds left: 1" and "Cracks 4 of 4" would run into each other.</summary>
    internal static string OnOneLine(string objective) => SentenceEnd().Replace(objective, " ").Replace("\n", " · ");

    /// <summary>The line end after a sentence, which may close with a tag, as in "One chime lies.&lt;/b&gt;".</summary>
    [GeneratedRegex(@"(?<=[.!](</\w+>)*) *\n")]
    private static partial Regex SentenceEnd();

    private static string NameNewHeroes(SerializedQuestSummary summary)
    {
        string heroes = string.Join(", ", summary.JoinedHeroIds.Select(id => UserCollectionManager.GetHero(id, true)).OfType<HeroModel>()
            .Select(hero => OrvikLocalization.Get(hero.KeyName)));
        return heroes == "" ? "" : OrvikLocalization.Format("UI_SUMMARY_JOINED", heroes);
    }

    /// <summary>Most consumables end with the quest and get no tile. Those that the party owns from now on are named.</summary>
    private static string NameKeptConsumables(SerializedQuestSummary summary)
    {
        string kept = string.Join(", ", summary.ObtainedTreasureIDs.Select(id => GameData.Game.GetItem(id)?.Model)
            .OfType<ConsumableModel>().Select(ItemTexts.NameOf));
        return kept == "" ? "" : OrvikLocalization.Format("UI_SUMMARY_KEPT", kept);
    }

    /// <summary>The skills, legends and companions that feats have brought are no items and get no tile.</summary>
    private static string NameNewCards(SerializedQuestSummary summary)
    {
        string cards = string.Join(ItemTexts.NameSeparator, summary.CompletedFeatsInQuest
            .SelectMany(id => UserCollectionManager.GetFeat(id, true)?.Rewards ?? []).OfType<XPCardModel>()
            .Select(card => OrvikLocalization.Format("UI_CARD_QUOTED", OrvikLocalization.Get(card.Id))));
        return cards == "" ? "" : OrvikLocalization.Format("UI_SUMMARY_CARDS", cards);
    }

    /// <summary>Only the end of an act leads on to something else than the map.</summary>
    private string ChooseHint(bool mustBeWon) => OrvikLocalization.Get((VisualsLost.IsSwitchedOn, mustBeWon) switch
    {
        (true, true) => "UI_SUMMARY_HINT_AGAIN",
        (true, false) => "UI_SUMMARY_HINT_LOST",
        _ => _continueButtonCallback != null ? "UI_SUMMARY_HINT_ACT" : "UI_SUMMARY_HINT",
    });

    /// <summary>Recipes look different, but stand in one row with the rest.</summary>
    private void Show(PrefabPool pool, IItemDetails details, int quantity)
    {
        if (pool.Spawn<UIItemMiniView>(active: true) is not { } tile) return;
        tile.SyncTo(details, quantity, showCheckmark: false, showSellPrice: false, disableButton: true);
        // A single one without its number would look forgotten among the others.
        if (details is CraftingMaterialModel) tile.ShowQuantity(quantity);
        tile.Object.SetParent(PoolItemsGained.Object, keepWorldPlace: false);
        tile.Object.MoveToLast();
    }

    private void ReturnTreasure()
    {
        PoolItemsGained.ReturnAll();
        PoolRecipeGained.ReturnAll();
    }
}
