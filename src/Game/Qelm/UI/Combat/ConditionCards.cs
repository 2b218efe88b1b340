namespace Orvik.Qelm;

/// <summary>Which cards of the party give an enemy a condition.</summary>
public static class ConditionCards
{
    private static IEnumerable<(string Name, string Rule)> AtTable =>
    [
        .. ProvidedPages.CardsOf(ProvidedPages.TABLE_PAGE_INDEX).SelectMany(kind => kind)
            .Select(card => (OrvikLocalization.Get(card.KeyName), OrvikLocalization.Get(card.RuleKey))),
        .. ProvidedPages.ItemsOf(ProvidedPages.TABLE_PAGE_INDEX).Select(item => (ItemTexts.NameOf(item), ItemTexts.RuleOf(item))),
    ];

    /// <summary>
    /// The names of the cards for each condition that they give. Their rules are only text, but name conditions with a link to
    /// the glossary, which is the same in all languages.
    /// </summary>
    public static ILookup<EnemyConditions, string> Find() =>
        (from card in AtTable
         from condition in Enum.GetValues<EnemyConditions>()
         where card.Rule.Contains($"<link={OrvikLocalization.KeyOf("TERM_", condition)}>", StringComparison.Ordinal)
         select (condition, card.Name)).ToLookup(found => found.condition, found => found.Name);
}
