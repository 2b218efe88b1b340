namespace Orvik.Qelm;

/// <summary>Which cards of the party give an enemy a condition, and which pieces of a weapon.</summary>
public static class ConditionCards
{
    private static IEnumerable<(string Name, string Rule)> AtTable =>
    [
        .. ProvidedPages.CardsOf(ProvidedPages.TABLE_PAGE_INDEX).SelectMany(kind => kind).Select(Read),
        .. ProvidedPages.ItemsOf(ProvidedPages.TABLE_PAGE_INDEX).Select(item => (ItemTexts.NameOf(item), ItemTexts.RuleOf(item))),
    ];

    /// <summary>The names of the cards for each condition that they give.</summary>
    public static ILookup<EnemyConditions, string> Find() => Find(AtTable);

    /// <summary>Only what this hero adds to an attack. Cards that need none would seem to need it.</summary>
    public static ILookup<EnemyConditions, string> FindForAttack(SerializedPlayer attacker) =>
        Find(ListForAttack(attacker).Select(source => (OrvikLocalization.Get(source.Key), source.Rule)));

    /// <summary>The terms of what this hero may have added to an attack for these conditions.</summary>
    public static IEnumerable<string> FindKeys(SerializedPlayer attacker, EnemyConditions given) =>
        from source in ListForAttack(attacker) where CanGive(source.Rule, given) select source.Key;

    private static IEnumerable<(string Key, string Rule)> ListForAttack(SerializedPlayer attacker)
    {
        if (attacker.Model is { } hero)
            foreach (XPCardModel card in ProvidedPages.CardsOf(hero).SelectMany(kind => kind))
                if (card.HelpsIn != HelpedAttacks.None) yield return (card.KeyName, OrvikLocalization.Get(card.RuleKey));
        if (attacker.EquippedTrinket is { HelpsInAttacks: true } trinket) yield return (trinket.KeyName, ItemTexts.RuleOf(trinket));
    }

    /// <summary>The pieces that may give a condition in an attack, each with how often it does.</summary>
    public static ILookup<EnemyConditions, string> FindPieces(SerializedWeapon weapon, SerializedPlayer player, SerializedEnemy enemy)
    {
        List<(string Name, string Rule)> pieces = [];
        foreach (WeaponPartsModel? piece in (WeaponPartsModel?[])[weapon.PartB, weapon.PartC])
        {
            if (piece?.Ability is not { } ability) continue;
            if (AbilityEffects.NeedsWeakness(ability) && !UIAttackWeapon.MeetsKnownWeakness(weapon, enemy)) continue;
            if (UIAttackWeapon.GetChance(ability, weapon, player, enemy) is not (> 0 and var chance)) continue;
            pieces.Add(($"{OrvikLocalization.Get(piece.Id)} {chance}%", OrvikLocalization.Get(ability.KeyDesc)));
        }
        return Find(pieces);
    }

    /// <summary>A card that needs no attack may be spent, which only its owner knows.</summary>
    private static (string Name, string Rule) Read(XPCardModel card)
    {
        string name = OrvikLocalization.Get(card.KeyName);
        if (card.HelpsIn == HelpedAttacks.None && AttackCards.FindCondition(card.KeyName) is { } condition) name += $", {condition}";
        return (name, OrvikLocalization.Get(card.RuleKey));
    }

    /// <summary>
    /// Whether a rule names any of these. Rules are only text, but name conditions with a link to the glossary, which is the same in all
    /// languages.
    /// </summary>
    private static bool CanGive(string rule, EnemyConditions conditions) => Enum.GetValues<EnemyConditions>().Any(condition =>
        (conditions & condition) != 0 && rule.Contains($"<link={OrvikLocalization.KeyOf("TERM_", condition)}>", StringComparison.Ordinal));

    private static ILookup<EnemyConditions, string> Find(IEnumerable<(string Name, string Rule)> sources) =>
        (from source in sources
         from condition in Enum.GetValues<EnemyConditions>()
         where CanGive(source.Rule, condition)
         select (condition, source.Name)).ToLookup(found => found.condition, found => found.Name);
}
