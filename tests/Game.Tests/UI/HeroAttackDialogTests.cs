/*
 * Checks the dialog in which players enter the hits they rolled and read the damage, conditions
 * and abilities that follow. Tests set up the AttackStage first, because Open builds the weapon
 * from its parts and passes hero, enemy and weapon to the dialog; TestPlayer then goes through
 * buttons such as "More", "Strike" and "Finish" or "Cancel". The callback adds the outcome to
 * _answers. Two tests work out the expected value with an attack of their own and set the random
 * state back, so that the dialog draws the same numbers.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.HeroAttacks;

namespace Rendmark.Game.Tests.UI;

/// <summary>Players enter what they rolled, and get the damage that the rules give.</summary>
public sealed class HeroAttackDialogTests : IDisposable
{
    private readonly AttackStage _stage = new();
    private readonly TestPlayer _player;
    private readonly List<(bool Confirmed, HeroAttackResult Result)> _answers = [];
    /// <summary>
    /// Whether the enemy was already marked as attacked when the callback of a confirmed attack
    /// ran.
    /// </summary>
    private bool _wasCounted;

    public HeroAttackDialogTests()
    {
        _player = new TestPlayer(_stage.Engine);
        ShippedHub.ImportTerms();
        _stage.MakeWeak(DamageTraits.Slash);
        _stage.Enemy.Defense = 2;
        _stage.Enemy.ThreatValues = new int[4];
        // This skill is what offers conditions: their buttons name it as (Footnote), and without
        // it the button that leads to them is missing.
        _stage.Game.UnlockedSkills.Add("FOOTNOTE");
    }

    private static UIHeroAttackDialog Dialog => UIGame.Instance.HeroAttackDialog;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Hits_become_the_damage_of_the_rules()
    {
        RandomState draws = RandomGenerator.Rules.State;
        // Attacks once outside the dialog for the expected damage. This uses up random draws, so
        // the state is restored, or the dialog would draw other numbers.
        int damage = _stage.Attack(2).NetDamage;
        RandomGenerator.Rules.State = draws;

        Open();
        foreach (string button in (string[])["More", "More", "More", "Fewer"]) _player.Click(button);
        Assert.Equal("2", Dialog.TextHitCount.Text);
        _player.Click("Strike");
        _player.WaitFor("Finish");
        // The dialog already shows the health after the blow, while the enemy keeps its 20 even
        // after "Finish": the damage goes out as DeltaHealth in the result.
        Assert.Equal((damage, _stage.Enemy.Health - damage),
            (int.Parse(Dialog.TextDamageToApply.Text), int.Parse(Dialog.Duel.Healthbar.LabelEnemyCurrentHealth.Text)));
        List<UISumLine> sum = Dialog.SumAfter.Object.FindAllBelow<UISumLine>();
        Assert.Equal(damage, sum.Sum(line => int.Parse(line.Amount.Text.Replace('−', '-'))));
        Assert.Equal("Weak to <b>Slash</b>", Dialog.SumAfter.Traits.Reason.Text);

        _stage.Engine.Step(60);
        _player.Click("Finish");
        (bool confirmed, HeroAttackResult result) = Assert.Single(_answers);
        Assert.Equal((true, 2, -damage, 0), (confirmed, result.HitCount, result.DeltaHealth, result.NewTargetIndex));
        Assert.True(_wasCounted);
        Assert.Equal(20, _stage.Enemy.Health);
        _stage.Engine.Step(60);
        Assert.False(Dialog.IsVisible);
    }

    [Fact]
    public void The_forecast_knows_what_an_exposed_enemy_takes()
    {
        Open();
        _player.Click("More");
        int before = int.Parse(Dialog.TextForecast.Text);
        _player.Click("Condition from a Card");
        _player.Click("Exposed (Footnote)");
        _player.Click("Done");
        // What exposure adds depends on the forecast itself, so the earlier value serves both as
        // the base and as the argument.
        Assert.Equal(before + HeroAttackAlgorithm.GetDamageFromExposure(before), int.Parse(Dialog.TextForecast.Text));
    }

    [Theory]
    [InlineData(0, "Meets no known weakness")]
    [InlineData(1, "Meets no weakness")]
    public void The_forecast_is_sure_only_once_all_weaknesses_are_uncovered(byte uncovered, string expected)
    {
        _stage.MakeWeak(DamageTraits.Crush);
        // With a single weakness, the flag 1 uncovers it and nothing unknown is left; with 0 the
        // dialog may only speak of known ones.
        _stage.Game.SetEnemyVulnerabilityFlags(_stage.Enemy.ModelId, uncovered);
        Open();
        Assert.Equal(expected, Dialog.SumAhead.Traits.Reason.Text);
    }

    [Fact]
    public void What_was_tried_in_vain_is_told_while_there_is_more_to_find()
    {
        _stage.MakeWeak(DamageTraits.Crush);
        Open();
        Assert.Equal("", Dialog.Vulnerabilities.TextRuledOut.Text);
        _player.Click("Strike");
        _player.WaitFor("Finish");
        Assert.Equal("Not weak to: Slash. Your weapons can’t find what is still hidden.", Dialog.Vulnerabilities.TextRuledOut.Text);

        // The bow is owned but not used in the attack: Open still builds its weapon from the
        // stage's parts. Having Pierce among the hero's weapons is enough to drop the second
        // sentence, as Pierce is still untried.
        var bow = new WeaponPartsModel { Slot = WeaponPartSlots.A, Traits = [DamageTraits.Pierce] };
        _stage.Hero.EquippedWeapons.Add(new(new WeaponModel(), bow));
        Open();
        Assert.Equal("Not weak to: Slash", Dialog.Vulnerabilities.TextRuledOut.Text);
        _stage.Game.SetEnemyVulnerabilityFlags(_stage.Enemy.ModelId, 1);
        Open();
        Assert.Equal("", Dialog.Vulnerabilities.TextRuledOut.Text);
    }

    [Fact]
    public void It_stays_dark_behind_the_attack_when_the_weapons_have_faded()
    {
        _stage.Hero.EquippedWeapons = [new(new WeaponModel(), _stage.PartA), new(new WeaponModel(), _stage.PartA)];
        GameController.Instance.ShowHeroWeaponSelect(new HeroWeaponSelectRequest { Player = _stage.Hero, Enemy = _stage.Enemy });
        _stage.Engine.Step(30);
        _player.Click("Weapon0");
        // Opens the attack while the choice of weapons still fades. Both dialogs share the hub's
        // darkening, so the end of the first must not switch it off for the second.
        Open();
        _stage.Engine.Step(30);
        Assert.True(UIGame.Instance.FullscreenDarknening.Enabled);
        _player.Click("Cancel");
        _stage.Engine.Step(40);
        Assert.False(UIGame.Instance.FullscreenDarknening.Enabled);
    }

    [Fact]
    public void During_the_blow_nothing_is_entered_and_Finish_only_shows_its_end()
    {
        Open();
        _player.Click("Strike");
        _player.Click("Condition from a Card");
        Assert.False(Dialog.ConditionsPanel.IsActive);
        // The first call during the blow only brings its end; the click after it gives the answer.
        Dialog.OnButtonFinishClicked();
        Assert.Empty(_answers);
        _player.Click("Finish");
        Assert.Single(_answers);
    }

    [Fact]
    public void An_attack_that_is_cancelled_did_not_happen()
    {
        _stage.Enemy.TemporaryDefense = 3;
        Open();
        _player.Hold("More", 6);
        Assert.Equal("99", Dialog.TextHitCount.Text);
        _player.Click("Cancel");
        // A cancelled attack answers with a default result, and the temporary defense of 3 is gone
        // although the enemy lost no health.
        Assert.Equal((false, default), Assert.Single(_answers));
        Assert.Equal((20, 0), (_stage.Enemy.Health, _stage.Enemy.TemporaryDefense));
    }

    [Fact]
    public void Conditions_are_inflicted_unless_the_enemy_has_or_never_gets_them()
    {
        _stage.Enemy.IsDazed = true;
        _stage.EnemyModel.ImmuneTo = EnemyConditions.Exposed;
        Open();
        _player.Click("Condition from a Card");
        // The clicks on Dazed and Exposed must have no effect: the one is there already, the other
        // is ruled out by ImmuneTo. A plus marks what this attack will add.
        foreach (string condition in (string[])["Dazed: already", "Exposed: immune", "Slowed (Footnote)"]) _player.Click(condition);
        _player.Click("Done");
        Assert.Equal(["Dazed", "+ Slowed"], Dialog.TextConditions.Where(label => label.Object.IsActive).Select(label => label.Text));
        _player.Click("Strike");
        Assert.EndsWith("health left</b> + Slowed", Dialog.TextHealthLeft.Text);
        // The condition is on the enemy right after "Strike", before "Finish", unlike the damage.
        Assert.Equal(EnemyConditions.Dazed | EnemyConditions.Slowed, _stage.Enemy.CurrentConditions);
    }

    [Fact]
    public void Who_has_no_card_for_a_condition_is_not_asked_for_one()
    {
        _stage.Game.UnlockedSkills.Clear();
        _stage.Enemy.IsDazed = true;
        Open();
        Assert.False(_player.Sees("Condition from a Card"));
    }

    [Fact]
    public void Players_read_which_kind_of_damage_a_trinket_has_drawn()
    {
        _stage.Hero.EquippedTrinketId = "RustedNail";
        Open();
        _player.Click("More");
        _player.Click("Strike");
        // The kind of damage is drawn at random, so it is read off the weapon as the one trait
        // besides Slash; Single throws if there is none or more than one.
        DamageTraits drawn = Dialog.Weapon.Traits.Single(trait => trait != DamageTraits.Slash);
        UIAbilityTrigger line = Assert.Single(Dialog.PoolAbilityTriggers.Select(line => line.Get<UIAbilityTrigger>()!));
        Assert.Equal($"It added <b>{UIDamageTypeIcon.NameOf(drawn)}</b> to this attack.", line.TextAbilityDesc.Text);
    }

    [Fact]
    public void Players_read_how_much_an_ability_has_added_this_time()
    {
        _stage.PartB.Ability = AttackStage.Ability("FIRM_GRIP", EffectTiming.HitLoopBeforeDamageCalculation);
        RandomState draws = RandomGenerator.Rules.State;
        // With one hit, what HitDamage has beyond the damage of part A comes from the ability on
        // part B.
        int added = _stage.Attack(1).HitDamage - _stage.PartA.Damage;
        RandomGenerator.Rules.State = draws;

        Open();
        _player.Click("More");
        _player.Click("Strike");
        UIAbilityTrigger line = Assert.Single(Dialog.PoolAbilityTriggers.Select(line => line.Get<UIAbilityTrigger>()!));
        Assert.StartsWith($"It added <b>{added}</b> damage", line.TextAbilityDesc.Text);
    }

    [Fact]
    public void Players_are_reminded_of_the_consumables_that_help_in_rolls_until_they_have_used_them_up()
    {
        _stage.Game.UnlockedSkills.Clear();
        foreach ((string id, string helps) in new[] { ("CSM_PLUM", "true"), ("CSM_DRY_SOCKS", "false") })
            _stage.Game.QuestConsumables.Add(new(TestContent.Read<ConsumableModel>(
                $"<ConsumableModel id='{id}' keyName='{id}' isDigital='false' helpsInRolls='{helps}'/>"), 1));
        Open();
        Assert.Equal("<b>Your cards:</b> Thimble of Plum", Dialog.Weapon.TextCards.Text);
        const string UseUp = "Mark as used up: Thimble of Plum", TakeBack = "Used up: Thimble of Plum. Take back?";
        // The button changes its text with each click, and the last step leaves the card used up.
        // That outlasts the cancelled attack, since the card is missing from the next one as well.
        foreach ((string press, string cards) in new[] { (UseUp, ""), (TakeBack, "<b>Your cards:</b> Thimble of Plum"), (UseUp, "") })
        {
            _player.Click(press);
            Assert.Equal(cards, Dialog.Weapon.TextCards.Text);
        }
        _player.Click("Cancel");
        _stage.Engine.Step(60);

        Open();
        Assert.Equal("", Dialog.Weapon.TextCards.Text);
        Assert.False(_player.Sees(UseUp));
    }

    [Theory]
    [InlineData("WEAPON_ABILITY_C_SPEAR_4", true, 100)]
    [InlineData("WEAPON_ABILITY_C_SPEAR_4", false, 20)]
    [InlineData("WEAPON_ABILITY_C_SPEAR_3", true, 20)]
    public void Players_read_that_a_piece_is_certain_when_they_know_the_weakness(string ability, bool isKnown, int chance)
    {
        // The enemy is weak to Slash in any case, from the constructor; the chance rises only when
        // the players know of it, and only with SPEAR_4: 0.2 is then shown as 100% instead of 20%.
        if (isKnown) _stage.Enemy.AddTemporaryWeakness(DamageTraits.Slash);
        var hook = TestContent.Read<WeaponPartsModel>("<WeaponPartsModel id='WEAPON_PART_C_SPEAR_1'/>");
        hook.Ability = TestContent.Read<WeaponAbilityModel>($"<WeaponAbilityModel id='{ability}' keyName='UI_YES' chance='0.2'/>");
        Open(hook);
        Assert.Contains($"({chance}%)", Dialog.Weapon.TextComponentAbilityNames[1].Text);
    }

    [Fact]
    public void Who_looks_for_a_condition_sees_how_often_the_weapon_gives_it()
    {
        var ink = TestContent.Read<WeaponPartsModel>("<WeaponPartsModel id='WEAPON_PART_C_WAND_2'/>");
        ink.Ability = new WeaponAbilityModel { KeyDesc = "WEAPON_ABILITY_CRUEL_MARK_DESC", Chance = 0.3f };
        Open(ink);
        _player.Click("Condition from a Card");
        // The label names the card first and then the weapon part, with its chance of 0.3 as 30%.
        Assert.Equal($"Exposed (Footnote{ItemTexts.NameSeparator}Red Ink 30%)", Dialog.Conditions.ToggleExposed.Label!.Text);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_developer_can_make_a_piece_do_what_it_may_do(bool isDeveloper)
    {
        // A chance of 0 does not come up by itself, so a trigger can only be due to "ForceC".
        _stage.PartC.Ability = AttackStage.Ability("IMPEDE", EffectTiming.HitLoopBeforeDamageCalculation, chance: 0);
        DeveloperMode.IsOn = isDeveloper;
        try
        {
            Open();
            Assert.Equal(isDeveloper, _player.Sees("ForceC"));
            if (isDeveloper) _player.Click("ForceC");
            _player.Click("More");
            _player.Click("Strike");
            Assert.Equal(isDeveloper ? 1 : 0, Dialog.PoolAbilityTriggers.Count);
        }
        finally
        {
            DeveloperMode.IsOn = false;
        }
    }

    private void Open(WeaponPartsModel? partC = null)
    {
        // Takes the parts as they are at the time of the call, so a test has to change them before
        // it opens the dialog.
        var weapon = new SerializedWeapon(new WeaponModel(), _stage.PartA, _stage.PartB, partC ?? _stage.PartC);
        GameController.Instance.ShowHeroAttack(new HeroAttackRequest
        {
            Player = _stage.Hero,
            Enemy = _stage.Enemy,
            Weapon = weapon,
            CallbackFinished = (confirmed, result) =>
            {
                // The tree's next message takes an undo snapshot at once, which must hold the attack.
                if (confirmed) _wasCounted = _stage.Enemy.WasAttackedThisRound;
                _answers.Add((confirmed, result));
            },
        }, _stage.TreeVariables);
        _stage.Engine.Step(30);
    }
}
