/*
 * Checks the card that shows an enemy's activation: its target, damage, speed and order texts, the
 * buttons that finish it or take it back, the list of wounds and the layout in several screen
 * sizes. The constructor gives one enemy an activation with damage 3 − 2 = 1; tests adjust that
 * enemy where they need to and call Open, which shows the card and steps frames. TestPlayer clicks
 * and presses keys, and the two callbacks write "done" or "undone" into _answers. Language and
 * screen size are static, so Dispose sets them back.
 */
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.UI;

/// <summary>Players read what an enemy does, carry it out, go back, or act first.</summary>
public sealed class EnemyActivationDialogTests : IDisposable
{
    private readonly QuestStage _stage = new();
    private readonly SerializedEnemy _hand;
    private readonly TestPlayer _player;
    private readonly List<string> _answers = [];

    public EnemyActivationDialogTests()
    {
        ShippedHub.ImportTerms();
        _player = new TestPlayer(_stage.Campaign.Engine);
        _hand = _stage.AddHand();
        (_hand.ActivationId, _hand.TargetPlayerIndex) = ("CARRY", 1);
        _hand.ActivationData = new EnemyActivationData { OriginalActivationBaseDamage = 3, BaseAttack = 3, DamageDeltas = -2 };
        _hand.CalculateDamageBasedOnEnfeeblment();
    }

    /// <summary>
    /// Read from UIGame.Instance on each use, so no test holds on to the card of an earlier hub.
    /// </summary>
    private static UIEnemyActivationDialog Card => UIGame.Instance.EnemyActivationDialog;

    public void Dispose()
    {
        TermTables.CurrentLanguage = "English";
        Screen.Resize(1920, 1080);
        _stage.Dispose();
    }

    [Theory]
    [InlineData("Finish", "done", 1)]
    [InlineData("Back", "undone", 0)]
    public void An_activation_is_carried_out_or_taken_back(string button, string answer, int logged)
    {
        Open();
        // The 1 is 3 − 2 from the constructor. The range is left off the card, although the log
        // test below finds range 1 for the same activation.
        Assert.Equal(("Pellam", "1", "2", false),
            (Card.TextTarget.Text, Card.TextDamageValue.Text, Card.TextSpeedValue.Text, Card.RangeParent.IsSwitchedOn));
        _player.Click(button);
        Assert.Equal([answer], _answers);
        // Adds up the messages of the rounds: finishing writes one to the log, going back none.
        Assert.Equal(logged, _stage.Game.MessageCache.GetRounds().Values.Sum(round => round.Count));
        _stage.Campaign.Engine.Step(60);
        Assert.False(Card.IsVisible);
    }

    [Theory]
    [InlineData(EnemySize.TwoByTwo, "", "UI_ORDER_LARGE")]
    [InlineData(EnemySize.TwoByTwo, "CARRY", "UI_ORDER_LARGE_BRIEFLY")]
    [InlineData(EnemySize.OneByOne, "", "UI_ORDER_NOBODY_BRIEFLY")]
    public void How_a_large_enemy_moves_is_told_at_length_with_its_first_card(EnemySize size, string lastCard, string firstLine)
    {
        _hand.Model!.Size = size;
        _hand.PrevActivationId = lastCard;
        Open();
        // The line break belongs to the expected start, so the first line must match as a whole
        // and not only begin with the term.
        Assert.StartsWith(OrvikLocalization.Get(firstLine) + "\n", Card.Order.TextReach.Text);
    }

    [Fact]
    public void Whoever_wants_the_odd_cases_reads_them_on_every_card_until_they_are_put_away()
    {
        Open();
        string brief = Card.Order.TextReach.Text;
        // The choice outlives the card: made on the first, it lengthens the order of the next. A
        // second click turns it off and rewrites the open card at once.
        _player.Click("Always");
        _player.Click("Finish");
        _stage.Campaign.Engine.Step(60);

        Open();
        Assert.StartsWith(OrvikLocalization.Get("UI_ORDER_NOBODY_IN_REACH"), Card.Order.TextReach.Text);
        _player.Click("Always");
        Assert.Equal(brief, Card.Order.TextReach.Text);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("A_CARD_OF_THE_QUEST", false)]
    public void Whom_the_quest_only_describes_is_attacked_as_usual_unless_it_plays_a_card_of_its_own(string logic, bool isUsual)
    {
        (_hand.TempTargetOverride, _hand.AttackLogicOverrideGUID) = ("Q08_WHOM", logic);
        Open();
        Assert.Equal(isUsual, Card.Order.TextOrder.Object.IsActive);
        string[] lines = Card.Order.TextReach.Text.Split('\n');
        Assert.Equal(OrvikLocalization.Get("UI_ORDER_NOBODY_THERE"), lines[0]);
        Assert.StartsWith("If the hero it attacks is then next to it: 1 damage.", OrvikTools.StripHTMLTags(lines[1]));
    }

    [Fact]
    public void The_log_tells_who_went_for_whom_and_what_the_card_said()
    {
        Open();
        _player.Click("Finish");
        // The two Single calls also demand that finishing logged exactly one message in one round.
        string told = _stage.Game.MessageCache.GetRounds().Values.Single().Single().GetResolvedDisplayMessage();
        Assert.Matches("Late Hand.* goes for <b>Pellam</b>: speed 2, range 1, damage 1. He keeps his head down", told);
    }

    [Fact]
    public void A_double_click_confirms_one_card_and_Return_the_next()
    {
        Settings.SkipAnimations = false;
        Open();
        Assert.Equal("Late Hand moves up to 2 towards Pellam and attacks.", OrvikTools.StripHTMLTags(Card.Order.TextOrder.Text));
        // Kept as a point, because the second click of a double click falls on the same spot
        // whatever is there by then. The next card has had only 5 frames when that click comes,
        // and must not take it as its own answer.
        Vector2 finish = ScreenWatch.PlaceOf(ScreenWatch.Find("Finish")!);
        _player.ClickAt(finish);
        Open(frames: 5);
        _player.ClickAt(finish);
        Assert.Single(_answers);

        _stage.Campaign.Engine.Step(30);
        _player.Press(Key.Return);
        Assert.Equal(2, _answers.Count);
    }

    [Fact]
    public void A_card_put_aside_comes_back_with_what_has_changed()
    {
        Open();
        Card.SetMinimized(true, tween: true);
        _stage.Campaign.Engine.Step(60);
        Assert.False(Card.IsVisible);

        _hand.IsSlowed = true;
        // Coming back reads the enemy again: slowed while the card was away, its speed falls from
        // 2 to 1 without a frame being stepped.
        Card.SetMinimized(false, tween: true);
        Assert.Equal(("1", true), (Card.TextSpeedValue.Text, Card.SpeedModificationArrow.Object.IsActive));
        Assert.Empty(_answers);
    }

    [Fact]
    public void Escape_or_a_press_beside_it_closes_the_list_of_wounds_before_the_card()
    {
        Open();
        _player.Click("WoundSomebody");
        Assert.NotNull(ScreenWatch.Find("Heroes"));
        _player.Press(Key.Escape);
        Assert.Null(ScreenWatch.Find("Heroes"));
        Assert.Empty(_answers);

        _player.Click("WoundSomebody");
        _player.Click(Card.TextSpeedValue.Object);
        Assert.Null(ScreenWatch.Find("Heroes"));
        _player.Click("WoundSomebody");
        _player.Click("WoundSomebody");
        Assert.Null(ScreenWatch.Find("Heroes"));

        // With the list closed, Escape reaches the card and counts as going back.
        _player.Press(Key.Escape);
        Assert.Equal(["undone"], _answers);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(900, 1200)]
    public void The_list_of_wounds_lies_beside_what_the_blow_does(int width, int height)
    {
        Screen.Resize(width, height);
        Open();
        _player.Click("WoundSomebody");
        UIWoundButton[] heroes = [.. Card.WoundOffer.Object.FindAllBelow<UIWoundButton>(includeInactive: true)];
        // Heroes not on offer are switched on too, so that the list is measured at its longest.
        foreach (UIWoundButton hero in heroes) hero.Object.IsSwitchedOn = true;
        _stage.Campaign.Engine.Step(2);
        Area list = ScreenSpace.Cover((LayoutRect)heroes[0].Object.Parent!.Transform);
        // An area that equals its own intersection with the screen lies wholly within it.
        Assert.Equal(list, list.Intersect(new Area(0, 0, width, height)));
        foreach (Component part in (Component[])[Card.Order, Card.TextDamageValue, Card.WoundOffer])
            Assert.False(list.Touches(ScreenSpace.Cover((LayoutRect)part.Transform)), part.Object.Name);
    }

    /// <summary>The longest order, the longest card and several conditions share the room of one card.</summary>
    [Theory]
    [InlineData("English", 1280, 720)]
    [InlineData("Russian", 1280, 720)]
    [InlineData("English", 900, 1600)]
    [InlineData("Russian", 900, 1600)]
    public void No_text_of_a_card_runs_into_the_next(string language, int width, int height)
    {
        TermTables.CurrentLanguage = language;
        Screen.Resize(width, height);
        _hand.IsSlowed = _hand.IsEnfeebled = _hand.IsExposed = true;
        Open();
        string[] cards = ["GOLEM_1", "SPECTER_1", "WIGHT_1", "SALAMANDER_1", "HARBINGER_2", "VAMPIRE_2", "LISLE_2"];
        Assert.All(cards, card =>
        {
            _hand.Model!.Size = card is "GOLEM_1" or "SALAMANDER_1" ? EnemySize.TwoByTwo : EnemySize.OneByOne;
            Card.LoadActivationText(OrvikLocalization.Get($"ACT_{card}_DESC"));
            Card.Order.SyncTo(_hand, "Meruvel", damage: 12, speed: 4, range: 3);
            // The new texts are laid out in these frames; measuring before them could read the
            // previous card.
            _stage.Campaign.Engine.Step(2);
            Label[] texts = [.. Card.Order.Object.FindAllBelow<Label>().Where(text => text.Object.IsActive)];
            Assert.Equal(7, texts.Length);
            Assert.All(texts, text => Assert.True(text.Layout.Size.Y <= text.Rect.Size.Y + 1, text.Text));
        });
        // Guards against texts that fit only because they were shrunk. It is read after the loop,
        // with the last card in place.
        Assert.All([Card.Order.TextReach, Card.TextActivation], text => Assert.True(text.Size >= 20, $"{text.Size}: {text.Text}"));
    }

    [Fact]
    public void A_usual_blow_has_nothing_to_add_up()
    {
        _hand.ActivationData = new EnemyActivationData { OriginalActivationBaseDamage = 3, BaseAttack = 3 };
        Open();
        Assert.False(Card.EnemyAttackSummaryDrawer.Whole.IsActive);
    }

    [Theory]
    [InlineData(0, "usual 3, extra −4")]
    [InlineData(-50, "")]
    public void Only_an_attack_that_has_come_down_to_0_says_why(int cardDamage, string why)
    {
        // BaseAttack less the usual damage, −1 − 3 = −4, is shown as extra. The sums −1 + 0 and −1
        // − 50 are both below 0, and the card shows 0 for both.
        _hand.ActivationData = new EnemyActivationData { OriginalActivationBaseDamage = 3, BaseAttack = -1, ActivationDamage = cardDamage };
        _hand.CalculateDamageBasedOnEnfeeblment();
        Open();
        Assert.Equal(("0", why), (Card.TextDamageValue.Text, Card.TextDamageParts.Text));
    }

    [Fact]
    public void The_drawer_adds_the_damage_up()
    {
        _hand.ActivationData = new EnemyActivationData
        {
            OriginalActivationBaseDamage = 3,
            BaseAttack = 3,
            ActivationDamage = 1,
            DamageDeltas = -2,
            DifficultyAdjustment = 1,
            EnfeebleAdjustment = -1,
        };
        Open();
        // The parts add up to 3 + 1 − 2 + 1 − 1 = 2. BaseAttack equals the usual damage, so the
        // extra is DamageDeltas alone. The drawer below joins the first two parts into 4 and
        // writes a plain hyphen for minus.
        Assert.Equal("usual 3, this card +1, extra −2, weather +1, Enfeebled −1", Card.TextDamageParts.Text);
        _player.Click("BreakdownArrow");
        Assert.Equal(
            ["4 damage", "<color=red>-2</color> more than usual", "<color=green>+1</color> from the weather",
                "<color=red>-1</color> Enfeebled"],
            Card.EnemyAttackSummaryDrawer.PoolDamageDetails.Object.Children.Where(line => line.IsActive)
                .Select(line => line.Get<Label>()!.Text));
    }

    private void Open(int frames = 30)
    {
        UIGame.Instance.ShowEnemyActivation(new EnemyActivationRequest
        {
            Enemy = _hand,
            Message = new MessageRequest("ACT_REANIMATE_1_DESC"),
            CallbackContinue = () => _answers.Add("done"),
            CallbackUndo = () => _answers.Add("undone"),
        }, default);
        // The card fades in and becomes usable during these frames; 5 are too few for it to take a
        // click.
        _stage.Campaign.Engine.Step(frames);
    }
}
