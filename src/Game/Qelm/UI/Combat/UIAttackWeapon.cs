namespace Orvik.Qelm;

/// <summary>With what a hero strikes: the weapon, its pieces with their chances, and the trinket that adds to it.</summary>
public sealed class UIAttackWeapon : Component
{
    private const int MostTraitsInRow = 4;

    public Label TextWeaponName = null!;
    public Label TextWeaponDamage = null!;
    public Label TextWeaponRange = null!;
    public UIItemMiniView ItemWeapon = null!;
    public PrefabPool PoolDamageTraits = null!;
    public UIScrollerWithMaskEdges DamageTraitsScroller = null!;

    /// <summary>The heading above the pieces, which says why their chances are not those of the armoury.</summary>
    public Label TextPieces = null!;

    /// <summary>Part B and part C, each with what it may do and how often.</summary>
    public Label[] TextComponentAbilityNames = [];
    public UIItemMiniView[] ItemComponents = [];

    public SceneObject TrinketParent = null!;
    public UIItemMiniView ItemTrinket = null!;
    public Label TextTrinketName = null!;
    public Label TextTrinketDamage = null!;

    /// <summary>Reminds of the cards at the table that help in an attack.</summary>
    public Label TextCards = null!;

    /// <summary>The kinds of damage of the attack. The blow may add some.</summary>
    public List<DamageTraits> Traits { get; } = [];

    public void SyncTo(SerializedPlayer? player, SerializedWeapon? weapon, SerializedEnemy? enemy)
    {
        Traits.Clear();
        TrinketParent.IsSwitchedOn = false;
        if (player == null || enemy == null) return;
        if (weapon?.PartA is not { } partA) OrvikDebug.LogError("Loading a null weapon or weapon part a");
        else ShowPartA(partA, player.DamageBonus);

        RemindOfCards(player, weapon, enemy, inflicted: null);
        TextWeaponRange.Text = WeaponReach.Link(weapon);
        bool hasAbility = weapon is { PartB.Ability: not null } or { PartC.Ability: not null };
        TextPieces.Term = !hasAbility ? "UI_PIECES" : AttackAbilities.AreIdleAgainst(enemy) ? "UI_PIECES_IDLE"
            : AttackAbilities.AreHalvedAgainst(enemy) ? "UI_PIECES_HALVED" : "UI_PIECES";
        WeaponPartsModel?[] parts = [weapon?.PartA, weapon?.PartB, weapon?.PartC];
        foreach (WeaponPartsModel? part in parts) Traits.AddRange(part?.Traits ?? []);
        for (int i = 0; i < TextComponentAbilityNames.Length; i++) ShowPart(i, parts[i + 1], weapon, player, enemy);
        if (player.EquippedTrinket is { } trinket) ShowTrinket(trinket, enemy);
    }

    /// <inheritdoc cref="AttackCards.Remind"/>
    public void RemindOfCards(SerializedPlayer player, SerializedWeapon? weapon, SerializedEnemy enemy, EnemyConditions? inflicted) =>
        TextCards.Text = AttackCards.Remind(player, weapon, enemy, inflicted);

    private void ShowPartA(WeaponPartsModel part, int bonus)
    {
        TextWeaponName.Text = OrvikLocalization.Get(part.Id);
        if (TextWeaponName.Text == "")
        {
            OrvikDebug.LogWarningFormat("Failed to get localization text for {0}, displaying key instead", part.Id);
            TextWeaponName.Text = part.Id;
        }
        TextWeaponDamage.Text = OrvikTools.GetNumeralString(part.Damage + bonus);
        ShowItem(ItemWeapon, part);
    }

    private void ShowPart(int place, WeaponPartsModel? part, SerializedWeapon? weapon, SerializedPlayer player, SerializedEnemy enemy)
    {
        TextComponentAbilityNames[place].Object.IsSwitchedOn = ItemComponents[place].Object.IsSwitchedOn = part != null;
        if (part == null) return;
        string name = OrvikLocalization.Get(part.Id);
        ShowItem(ItemComponents[place], part);
        TextComponentAbilityNames[place].Text = part.Ability is { KeyName: not "" } ability
            ? $"{name} ({GetChance(ability, weapon, player, enemy)}%)"
            : OrvikLocalization.Format("UI_PIECE_PLAIN", name);
    }

    /// <summary>As players read it, which is rounder than the chance that the attack draws with.</summary>
    public static int GetChance(WeaponAbilityModel ability, SerializedWeapon? weapon, SerializedPlayer player, SerializedEnemy enemy)
    {
        if (AttackAbilities.IsCertainAtWeakness(ability) && MeetsKnownWeakness(weapon, enemy)) return 100;
        int percent = (int)MathF.Round(AttackAbilities.GetUsualChance(ability, player, enemy) * 100);
        return AttackAbilities.AreHalvedAgainst(enemy) ? (int)(percent * AttackAbilities.ShareOfChanceAgainstSpecters) : percent;
    }

    /// <summary>One that nobody has found out stays a secret.</summary>
    public static bool MeetsKnownWeakness(SerializedWeapon? weapon, SerializedEnemy enemy) =>
        AttackDiscoveries.FindMet(enemy, weapon?.PartA?.Traits ?? []).Exists(met => met.TraitType == EnemyTraitType.Weakness);

    private void ShowTrinket(TrinketModel trinket, SerializedEnemy enemy)
    {
        if (trinket.AbilityType == TrinketModel.TrinketAbilityType.RustedNail) Traits.Add(DamageTraits.Unknown);
        if (AttackTrinkets.GetTraitOfUpgrade(trinket) is { } trait) Traits.AddUniqueItem(trait);

        int bonus = AttackTrinkets.GetDamagePerHit(trinket, enemy);
        TrinketParent.IsSwitchedOn = bonus > 0;
        ShowItem(ItemTrinket, trinket);
        TextTrinketName.Text = OrvikLocalization.Format("UI_DAMAGE_FORMATTED", OrvikLocalization.Get(trinket.KeyName));
        TextTrinketDamage.Text = $"+{bonus}";
    }

    private static void ShowItem(UIItemMiniView tile, ItemModel item) =>
        tile.SyncTo(item, 1, showCheckmark: false, showSellPrice: false, disableButton: true);

    /// <summary>Marks where the weapon meets a weakness or a resistance that the players know.</summary>
    public void ShowTraits(SerializedEnemy enemy)
    {
        PoolDamageTraits.ReturnAll();
        foreach (DamageTraits trait in Traits)
        {
            if (PoolDamageTraits.Spawn<UIDamageTypeIcon>(active: true) is not { } icon) break;
            icon.Object.MoveToLast();
            UIVulnerabilities.Fit(icon, DamageTraitsScroller, Math.Min(Traits.Count, MostTraitsInRow));
            UIVulnerabilities.ShowStriking(icon, trait, enemy);
        }
        DamageTraitsScroller.SyncTo(Traits.Count > MostTraitsInRow, updateContentTransform: false);
    }
}
