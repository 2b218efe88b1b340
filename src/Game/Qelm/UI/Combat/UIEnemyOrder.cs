namespace Orvik.Qelm;

/// <summary>An enemy's activation in words, for the players to carry out: who moves how far, whom it hits, and what ails it.</summary>
public sealed class UIEnemyOrder : Component
{
    /// <summary>How much too long a sentence may be to become smaller rather than take a second line.</summary>
    private const float Squeeze = 1.15f;

    /// <summary>Up to so many cells away, players need no help to see who is in sight.</summary>
    private const int PlainSight = 2;

    /// <summary>What every activation does, unless its card says otherwise.</summary>
    public SceneObject[] OrderParts = [];

    public Label TextOrder = null!;

    /// <summary>Heads what holds for every enemy. Pressed, it tells the odd cases too, or leaves them out again.</summary>
    public Button ButtonReach = null!;

    public Label TextFold = null!;
    public Label TextReach = null!;

    /// <summary>Says below the target's name who is hit if the target is out of reach.</summary>
    public Label TextOtherwise = null!;

    public Label TextConditions = null!;

    /// <summary>What always holds, with the odd cases and without them.</summary>
    private string _reach = "", _briefReach = "";

    /// <summary>Most cards need none of the odd cases, and a table looks at each for a few seconds.</summary>
    private static bool IsBrief => OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_BRIEF_ENEMY_CARDS, true);

    /// <summary>
    /// Speed and range count cells; range 0 reaches the enemy's neighbours. Without damage it only moves. A quest can describe the
    /// target, as "the nearest hero on this side"; the players see who that is.
    /// </summary>
    public void SyncTo(SerializedEnemy enemy, string target, int damage, int speed, int range)
    {
        string key = (Moves: speed > 0, Attacks: damage > 0) switch
        {
            (true, true) => "UI_ORDER_MOVE_AND_ATTACK",
            (true, false) => "UI_ORDER_MOVE",
            (false, true) => "UI_ORDER_ATTACK",
            (false, false) => "UI_ORDER_WAIT",
        };
        TextOrder.Text = OrvikLocalization.Format(key, enemy.GetLocalizedNameNoColor(), speed, target);
        // Room for two lines would stay half empty once the smaller text fits into one.
        TextOrder.Wraps = TextOrder.Rect.GetNeed(0).Preferred > ((LayoutRect)Transform).Size.X * Squeeze;
        TextConditions.Text = string.Join(' ',
            Enum.GetValues<EnemyConditions>().Where(condition => (enemy.CurrentConditions & condition) != 0).Select(Describe));
        TextConditions.Object.IsSwitchedOn = TextConditions.Text != "";
        // What a quest describes may be anybody.
        string? named = enemy.TempTargetOverride == "" ? target : null;
        TextOtherwise.Text = named != null && damage > 0 ? OrvikLocalization.Get("UI_ORDER_OUT_OF_REACH") : "";
        string attack = damage > 0 ? DescribeAttack(named, damage, range) : "";
        bool isLarge = enemy is { Model.Size: not EnemySize.OneByOne };
        // Below the attack, the size would be read too late.
        string size = speed > 0 && isLarge ? TellSize(enemy) : "", nobody = TellNobodyInReach(enemy, named, damage, speed);
        string stop = damage > 0 && speed > 0 && range > 1 ? OrvikLocalization.Get("UI_ORDER_IN_REACH") : "";
        _reach = JoinLines(size, nobody, attack, stop);
        _briefReach = JoinLines(
            size != "" && enemy.PrevActivationId != "" ? TellSizeBriefly(enemy) : size,
            named != null && damage > 0 && speed > 0 ? OrvikLocalization.Get("UI_ORDER_NOBODY_BRIEFLY") : nobody,
            attack, stop);
        ShowReach();
    }

    public void OnReachClicked()
    {
        if (_briefReach == _reach) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_BRIEF_ENEMY_CARDS, !IsBrief);
        ShowReach();
    }

    private static string JoinLines(params string[] lines) => string.Join('\n', lines.Where(line => line != ""));

    private void ShowReach()
    {
        bool isBrief = IsBrief;
        TextReach.Text = isBrief ? _briefReach : _reach;
        TextReach.Object.IsSwitchedOn = TextReach.Text != "";
        TextFold.Term = isBrief ? "UI_ORDER_MORE" : "UI_ORDER_LESS";
        TextFold.Object.IsSwitchedOn = _briefReach != _reach;
        ButtonReach.Object.IsSwitchedOn = _reach != "";
    }

    /// <summary>There is no room for all of it beside conditions.</summary>
    private string TellSize(SerializedEnemy enemy) =>
        TextConditions.Text == "" ? FindOwnText(enemy, "LARGE") ?? OrvikLocalization.Get("UI_ORDER_LARGE") : TellSizeBriefly(enemy);

    private static string TellSizeBriefly(SerializedEnemy enemy) =>
        FindOwnText(enemy, "LARGE") ?? OrvikLocalization.Get("UI_ORDER_LARGE_BRIEFLY");

    /// <summary>
    /// What the enemy does when it can attack nobody. It stands above the attack, which players needn't read then. The rule book
    /// tells it at length, from TERM_ENEMY_MOVE_1 on.
    /// </summary>
    private static string TellNobodyInReach(SerializedEnemy enemy, string? target, int damage, int speed)
    {
        if (target == null && FindOwnText(enemy, "OTHERWISE") is { } own) return own;
        if (damage <= 0) return "";
        if (target == null) return OrvikLocalization.Get("UI_ORDER_NOBODY_THERE");
        return OrvikLocalization.Get(speed > 0 ? "UI_ORDER_NOBODY_IN_REACH" : "UI_ORDER_NOBODY_NEAR");
    }

    /// <summary>An enemy with a name of its own can have rules of its own.</summary>
    private static string? FindOwnText(SerializedEnemy enemy, string rule)
    {
        string term = $"{enemy.KeyName}_{rule}";
        return OrvikLocalization.Exists(term) ? OrvikLocalization.Get(term) : null;
    }

    private static string DescribeAttack(string? target, int damage, int range)
    {
        string cards = string.Join(ItemTexts.NameSeparator, NameGuardCards(target));
        int[] dice = [.. GameData.Game.GetArmor().Select(piece => piece.GuardDice)];
        // Who has no armour would only wonder where to get it.
        string armor = dice.Length == 0 ? "" : OrvikLocalization.Format("UI_ORDER_ARMOR", EnemyHabits.Span(dice.Min(), dice.Max()));
        return OrvikLocalization.Format(range > 1 ? "UI_ORDER_IN_RANGE" : "UI_ORDER_ADJACENT", damage, range, armor)
            + (range > PlainSight ? $" {OrvikLocalization.Get("UI_ORDER_SIGHT")}" : "")
            + (cards == "" ? "" : $" {OrvikLocalization.Format("UI_ORDER_GUARD_CARDS", cards)}");
    }

    /// <summary>
    /// The cards, of whichever hero, and the worn trinket that change the target's roll of guard dice. Without a name, the target
    /// may be anybody.
    /// </summary>
    private static IEnumerable<string> NameGuardCards(string? target)
    {
        foreach (SerializedPlayer player in GameData.Game.ActivePlayers)
        {
            if (player.Model is not { } hero) continue;
            string owner = OrvikLocalization.Get(hero.KeyName);
            bool isTarget = owner == (target ?? owner);
            foreach (XPCardModel card in ProvidedPages.CardsOf(hero).SelectMany(kind => kind))
            {
                if (card.Guards == GuardedHeroes.Everybody || card.Guards == GuardedHeroes.Owner && isTarget)
                    yield return AttackCards.NameWithCondition(card.KeyName);
                else if (card.Guards == GuardedHeroes.Neighbours && owner != target)
                    yield return OrvikLocalization.Format("UI_ORDER_GUARD_NEIGHBOUR", OrvikLocalization.Get(card.KeyName), owner);
            }
            if (isTarget && player.EquippedTrinket is { Guards: not GuardedHeroes.Nobody } trinket)
                yield return AttackCards.NameWithCondition(trinket.KeyName);
        }
    }

    private static string Describe(EnemyConditions condition)
    {
        string term = OrvikLocalization.KeyOf("TERM_", condition);
        return $"<b>{OrvikLocalization.Get(term)}:</b> {OrvikLocalization.Get($"{term}_DESC")}";
    }
}
