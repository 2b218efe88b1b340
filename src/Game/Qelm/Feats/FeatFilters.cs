namespace Orvik.Qelm;

/// <summary>
/// What a feat asks of an event before it counts. A filter fails when the event lacks the hero or the enemy that it asks
/// about.
/// </summary>
internal static class FeatFilters
{
    /// <summary>Every hero can carry it like a rune, but it has no magic that a feat could be about.</summary>
    private const string PlainRune = "WEAPON_POLEAXE";

    public static bool CheckParameters(FeatModel feat, SerializedPlayer? player, SerializedEnemy? enemy) =>
        CheckHero(feat, player) && CheckEnemy(feat, enemy) && CheckAttack(feat, player, enemy) && CheckParty(feat, player);

    private static bool CheckHero(FeatModel feat, SerializedPlayer? player)
    {
        if (player == null)
            return !(feat.WeaponClasses.Enable || feat.AttackWithBothWeapons.Enable || feat.HeroInjured.Enable
                || feat.HeroAttackedThisRound.Enable || feat.AllOtherHeroesDidDamageThisRound.Enable);
        SerializedFeatsData records = GameData.Game.FeatsData;
        return (!feat.WeaponClasses.Enable || HasWeaponOf(player, feat.WeaponClasses.Value))
            && (!feat.AttackWithBothWeapons.Enable || IsOtherWeaponUsed(player))
            && (!feat.HeroInjured.Enable || IsHurt(player, feat.HeroInjured))
            && Passes(feat.HeroAttackedThisRound, records.DidHeroAttackedAnyEnemyThisRound(player.HeroId))
            && Passes(feat.AllOtherHeroesDidDamageThisRound, records.AllHeroesButThisHeroAttackedThisRound(player.HeroId));
    }

    private static bool CheckEnemy(FeatModel feat, SerializedEnemy? enemy)
    {
        if (enemy == null)
            return !(feat.EnemyTypes.Enable || feat.DamagedEnemy.Enable || feat.EnemyConditions.Enable
                || feat.EnemyWasAttackedThisRound.Enable || feat.EnemyHasTactic.Enable || feat.StatusCount.Enable);
        return (!feat.EnemyTypes.Enable || (enemy.Model is { } model && feat.EnemyTypes.Value.Contains(model.Type)))
            && Passes(feat.DamagedEnemy, enemy.IsDamaged)
            && (!feat.EnemyConditions.Enable || (enemy.CurrentConditions & feat.EnemyConditions.Value) != 0)
            && (!feat.EnemyWasAttackedThisRound.Enable || !GameData.Game.FeatsData.WasEnemyAttackedThisRound(enemy.GUID))
            && Passes(feat.EnemyHasTactic, enemy.HasTactic)
            && (!feat.StatusCount.Enable || enemy.GetConditionCount() >= feat.StatusCount.Value);
    }

    /// <summary>What lies between this hero and this enemy.</summary>
    private static bool CheckAttack(FeatModel feat, SerializedPlayer? player, SerializedEnemy? enemy)
    {
        if (player == null || enemy == null)
            return !(feat.SameEnemy.Enable || feat.FirstTimeAttackedByHero.Enable || feat.OtherHeroDidDamage.Enable);
        SerializedFeatsData records = GameData.Game.FeatsData;
        return (!feat.SameEnemy.Enable || records.EnemiesAttackedThisRound.Count == 0 || IsSameEnemy(feat, player, enemy))
            && Passes(feat.FirstTimeAttackedByHero, !records.WasEnemyAttackedByHero(player.HeroId, enemy.GUID))
            && Passes(feat.OtherHeroDidDamage, !records.WasEnemyAttackedByThisHeroOnly(player.HeroId, enemy.GUID));
    }

    private static bool CheckParty(FeatModel feat, SerializedPlayer? player)
    {
        SerializedFeatsData records = GameData.Game.FeatsData;
        // The blow that defeats an enemy is on record already.
        int attackersBefore = feat.Timing == FeatTiming.EnemyDefeat ? 1 : 0;
        return Passes(feat.FirstAttackOfRound, records.EnemiesAttackedThisRound.Count <= attackersBefore)
            && Passes(feat.AnyHeroInjured, IsAnyoneInjured(feat.Timing == FeatTiming.HeroInjured ? player : null))
            && Passes(feat.AnyOtherHeroInjured, IsAnyoneInjured(player))
            && Passes(feat.FirstInteractionOfRound, records.HeroesInteractedThisRound.Count == 0)
            && Passes(feat.AllHeroesDidDamageThisRound, records.AllHeroesAttackedThisRound())
            && (!feat.EnemiesOnMap.Enable || GameData.Game.Enemies.Count >= feat.EnemiesOnMap.Value);
    }

    public static bool Passes(FeatModel.SwitchParam filter, bool fact) => !filter.Enable || filter.Value == fact;

    private static bool HasWeaponOf(SerializedPlayer player, WeaponClasses[] classes) =>
        player.EquippedWeapon?.Model is { } weapon && classes.Contains(weapon.Class)
        && !(classes.Contains(WeaponClasses.Rune) && weapon.KeyName == PlainRune);

    private static bool IsOtherWeaponUsed(SerializedPlayer player)
    {
        if (player.EquippedWeaponIndex < 0) return true;
        SerializedWeapon? other = player.EquippedWeapons.ElementAtOrDefault(player.EquippedWeaponIndex == 0 ? 1 : 0);
        return other != null && GameData.Game.FeatsData.WeaponsUsedThisRound.Contains(other.Id);
    }

    private static bool IsHurt(SerializedPlayer player, FeatModel.HeroInjuryParam filter) =>
        filter.InvertCondition ? player.HealthState == filter.Value : player.HealthState >= filter.Value;

    private static bool IsSameEnemy(FeatModel feat, SerializedPlayer player, SerializedEnemy enemy)
    {
        SerializedFeatsData records = GameData.Game.FeatsData;
        string weapon = player.EquippedWeapon?.Id ?? "";
        if (feat.WeaponClasses.Enable)
            return feat.SameEnemy.Value == records.WasEnemyAttackedByHeroWithWeaponThisRound(player.HeroId, weapon, enemy.GUID);
        return feat.SameEnemy.Value
            ? records.WasEnemyAttackedByHeroThisRound(player.HeroId, enemy.GUID)
            : records.WasAnotherEnemyAttackedByHeroThisRound(player.HeroId, enemy.GUID);
    }

    private static bool IsAnyoneInjured(SerializedPlayer? except) => GameData.Game.ActivePlayers.Exists(player =>
        player.HeroId != except?.HeroId && SerializedPlayer.GetBoolField(player, SerializedPlayer.BoolFields.IsInjured));
}
