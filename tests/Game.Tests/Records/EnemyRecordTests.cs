/*
 * Tests one wolf as the game's trees and rules see it: reading and writing its fields by enum
 * value, its place in the row, conditions, weaknesses, name and weakened attack. The constructor
 * adds the wolf to a fresh campaign before each case, so it stands first in the row until a test
 * moves it. Writes go through the static field accessors of SerializedEnemy, while results are
 * read through those, through the wolf itself or through the campaign's complaints and undo
 * history.
 */
using static Orvik.Qelm.SerializedEnemy;

namespace Rendmark.Game.Tests.Records;

public sealed class EnemyRecordTests : IDisposable
{
    private readonly TestCampaign _campaign = new();
    private readonly SerializedEnemy _wolf;

    public EnemyRecordTests() => _wolf = _campaign.AddWolf();

    public void Dispose() => _campaign.Dispose();

    [Theory]
    [InlineData(IntFields.Health, 50, 8)]
    [InlineData(IntFields.Health, -200, -99)]
    [InlineData(IntFields.Shield, -3, 0)]
    [InlineData(IntFields.Tier, 3, 1)]      // the figure stays what it is
    [InlineData(IntFields.ActivationAimDelta, 2, 2)]
    [InlineData((IntFields)55, 4, 0)]
    public void Trees_write_numbers_within_their_limits(IntFields field, int written, int read)
    {
        (_wolf.StartingHealth, _wolf.Tier) = (8, 1);
        // StartingHealth must be set before this, as it is the upper limit for health: 50 is cut
        // to 8. The lower limit is -99 and not 0, whereas shield stops at 0. A write to Tier is
        // ignored, and a field number without a meaning reads as 0.
        SetIntField(_wolf, field, written);
        Assert.Equal(read, GetIntField(_wolf, field));
    }

    [Fact]
    public void Every_text_that_trees_know_reads_back()
    {
        // Going through the enum itself means that a newly added text field is tested without a
        // change here, and fails until it can be written or is named as fixed.
        foreach (StringFields field in Enum.GetValues<StringFields>())
        {
            string? before = GetStringField(_wolf, field);
            SetStringField(_wolf, field, "new");
            bool isFixed = field is StringFields.ActivationBonusId_NOT_USED or StringFields.BonusTargetId_NOT_USED
                or StringFields.ModelId or StringFields.Type;
            // The field is part of both tuples only so that a failure tells which one it was.
            Assert.Equal((field, isFixed ? before : "new"), (field, GetStringField(_wolf, field)));
        }
        // Four texts are fixed, but only two of them complain; the two unused ones let a write
        // pass in silence.
        Assert.Equal(["You cannot set an enemy's ModelId.", "You cannot set an enemy's Type."], _campaign.Complaints);
    }

    [Theory]
    [InlineData(10, "fox owl wolf")]
    [InlineData(-4, "wolf fox owl")]
    [InlineData(1, "fox wolf owl")]
    public void An_enemy_moves_within_the_row(int index, string row)
    {
        _campaign.AddWolf("fox");
        _campaign.AddWolf("owl");
        // The row starts as wolf, fox, owl. The wolf is taken out and put back at the index, which
        // is held to the ends of the row: 10 puts it last and -4 first.
        SetIntField(_wolf, IntFields.Index, index);
        Assert.Equal(row, string.Join(' ', _campaign.Game.Enemies.Select(enemy => enemy.GUID)));
    }

    [Fact]
    public void Immunity_keeps_a_condition_away_and_is_no_change()
    {
        SetBoolField(_wolf, BoolFields.IsDazed, true);
        Assert.False(GetBoolField(_wolf, BoolFields.IsDazed));
        // A refused condition must not open an undo history, or the player could step back to a
        // state that looks the same.
        Assert.Equal(0, GameData.Instance.History.Count);

        SetBoolField(_wolf, BoolFields.IsDoomed, true);
        SetBoolField(_wolf, BoolFields.IsExposed, true);
        SetBoolField(_wolf, BoolFields.HasTactic, true);
        // HasTactic is set but is not counted as a condition, so three writes give a count of 2.
        Assert.Equal((2, true, true), (_wolf.GetConditionCount(), _wolf.IsDoomed, _wolf.HasTactic));
        // The three changes share one history entry, since only the first of them begins it.
        Assert.Equal(1, GameData.Instance.History.Count);
        SetBoolField(_wolf, BoolFields.IsDoomed, false);
        Assert.Equal(EnemyConditions.Exposed, _wolf.CurrentConditions);
    }

    [Theory]
    [InlineData(DifficultySetting.Standard, false, "Slash Zoelan")]
    [InlineData(DifficultySetting.Heroic, true, "Slash Cindra Zoelan")]
    public void Some_weaknesses_show_only_in_a_hard_game(DifficultySetting difficulty, bool isWeak, string known)
    {
        _campaign.Game.GameDifficulty = difficulty;
        _wolf.AddTemporaryResistance(DamageTraits.Zoelan);
        // The second call with the same trait must not list it twice.
        _wolf.AddTemporaryResistance(DamageTraits.Zoelan);
        Assert.Equal(isWeak, _wolf.IsWeakAgainst(DamageTraits.Cindra));
        Assert.Equal((false, true), (_wolf.IsResistAgainst(DamageTraits.Crush), _wolf.IsResistAgainst(DamageTraits.Zoelan)));
        Assert.Equal(known, string.Join(' ', _wolf.GetAllWeaknessesAndResistances().Select(trait => trait.TraitValue)));
        // The count goes by the entries of the list and not by distinct traits: Slash counts twice
        // and Pierce not at all.
        Assert.Equal(2, _wolf.GetWeakAgainstCount([DamageTraits.Slash, DamageTraits.Slash, DamageTraits.Pierce]));
    }

    [Theory]
    [InlineData(false, false, "ENEMY_WOLF_1_SING <sprite=2> (Greyback)")]
    [InlineData(false, true, "<sprite=2> ENEMY_WOLF_1_SING (Greyback)")]
    [InlineData(true, false, "Greyback <sprite=2>")]
    public void A_character_is_called_by_its_kind_and_its_name(bool ignoreIsNamed, bool isColorFirst, string name)
    {
        PersistentGameObject.Instance.CurrentLanguageSettings = new LanguageSettings { ShowColorBeforeEnemyName = isColorFirst };
        (_wolf.IsNamed, _wolf.KeyName, _wolf.PlasticId) = (true, "Greyback", PlasticIds.Yellow);
        Assert.Equal(name, _wolf.GetNameLocalized(ignoreIsNamed));
    }

    [Theory]
    [InlineData(5, false, -1)]
    [InlineData(8, false, -2)]
    [InlineData(5, true, -2)]       // -1.5 goes to the even number
    [InlineData(15, true, -4)]
    [InlineData(7, true, -2)]
    public void An_enfeebled_enemy_deals_less(int damage, bool hasTrinket, int change)
    {
        _campaign.Game.AddActivePlayer("HERO_OSTRA", 0);
        if (hasTrinket) _campaign.Game.ActivePlayers[0].EquippedTrinketId = "ROOT";
        (_wolf.IsEnfeebled, _wolf.ActivationData.BaseAttack) = (true, damage);
        // With the trinket the loss is 30 percent, rounded to the nearest whole number and from a
        // half to the even one: 5 loses 1.5, so 2, but 15 loses 4.5, so 4, and 7 loses 2.1, so 2.
        // The trinket has to be on a hero of the active party, which is why Ostra joins first.
        _wolf.CalculateDamageBasedOnEnfeeblment();
        Assert.Equal(damage + change, _wolf.GetActivationDamage());
    }
}
