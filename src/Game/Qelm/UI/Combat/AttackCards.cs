namespace Orvik.Qelm;

/// <summary>Reminds of the cards at the table that count in an attack as it stands. The players apply them themselves.</summary>
public static class AttackCards
{
    /// <summary>Empty without any.</summary>
    /// <param name="player">Who attacks.</param>
    /// <param name="weapon">With what.</param>
    /// <param name="enemy">Whom.</param>
    /// <param name="inflicted">After the blow, the conditions that players have added: some cards have to be paid for them.</param>
    public static string Remind(SerializedPlayer player, SerializedWeapon? weapon, SerializedEnemy enemy, EnemyConditions? inflicted) =>
        player.Model is { } hero ? ProvidedPages.RemindOf(hero, [.. Name(player, hero, weapon, enemy, inflicted)]) : "";

    /// <summary>
    /// What the cards that other enemies have just played do to attacks on this one, in the term of the card with _NEIGHBOURS. Only
    /// the players see who stands beside it.
    /// </summary>
    public static string RemindOfNeighbours(SerializedEnemy enemy) => string.Join('\n', GameData.Game.Enemies
        .Where(other => other != enemy && OrvikLocalization.Exists($"{other.PrevActivationId}_NEIGHBOURS"))
        .Select(other => OrvikLocalization.Format($"{other.PrevActivationId}_NEIGHBOURS", other.GetNameLocalized(true))));

    private static IEnumerable<string> Name(SerializedPlayer player, HeroModel hero, SerializedWeapon? weapon, SerializedEnemy enemy,
        EnemyConditions? inflicted)
    {
        foreach (XPCardModel card in ProvidedPages.CardsOf(hero).SelectMany(kind => kind))
            if (inflicted != null ? card.HelpsIn == HelpedAttacks.Finished : Helps(card, player, weapon, enemy))
                yield return NameWithCondition(card.KeyName);
        if (inflicted is { } given)
        {
            foreach (string key in ConditionCards.FindKeys(player, given)) yield return NameWithCondition(key);
            yield break;
        }
        foreach (ConsumableModel consumable in ProvidedPages.ConsumablesForRolls()) yield return ItemTexts.NameOf(consumable);
        if (player.EquippedTrinket is { HelpsInAttacks: true } trinket) yield return NameWithCondition(trinket.KeyName);
    }

    private static bool Helps(XPCardModel card, SerializedPlayer player, SerializedWeapon? weapon, SerializedEnemy enemy) =>
        card.HelpsIn switch
        {
            HelpedAttacks.All => true,
            HelpedAttacks.FirstInRound => !GameData.Game.FeatsData.DidHeroAttackedAnyEnemyThisRound(player.HeroId),
            HelpedAttacks.FirstOnEnemy => !enemy.WasAttackedThisRound,
            HelpedAttacks.WithKnives => weapon?.PartA?.Class == WeaponClasses.ThrowingKnives,
            _ => false,
        };

    public static string NameWithCondition(string key)
    {
        string name = OrvikLocalization.Get(key);
        return FindCondition(key) is { } condition ? $"{name} ({condition})" : name;
    }

    /// <summary>What the program can't know of a card, as whether the hero has just moved, is for the players to judge.</summary>
    public static string? FindCondition(string key) =>
        OrvikLocalization.Exists($"{key}_WHEN") ? OrvikLocalization.Get($"{key}_WHEN") : null;
}
