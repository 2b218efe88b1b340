/*
 * Checks the dialog that asks for a weapon before an attack, once through the quest's request and
 * once by filling the dialog directly. The first way covers the answer, the index kept on the
 * player and the clean-up on closing; the second covers what is told about an enemy's traits.
 */
using Orvik.Qelm.UI;
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.UI;

/// <summary>Before an attack the players say which weapon strikes.</summary>
public sealed class WeaponChoiceDialogTests : IDisposable
{
    private readonly QuestStage _stage = new();
    private readonly TestPlayer _player;

    public WeaponChoiceDialogTests()
    {
        ShippedHub.ImportTerms();
        _player = new TestPlayer(_stage.Campaign.Engine);
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("Weapon1", true, 1, "CROSSBOW")]
    [InlineData("Cancel", false, 0, "HAMMER")]
    public void The_answer_is_the_weapon_in_hand(string button, bool confirmed, int index, string weapon)
    {
        SerializedPlayer ostra = _stage.Game.ActivePlayers[0];
        // Starts on the crossbow, so that Cancel visibly goes back to index 0; it still names a
        // weapon, the hammer.
        ostra.EquippedWeaponIndex = 1;
        List<(bool, string?)> answers = [];
        _stage.Quest.ShowHeroWeaponSelect(new HeroWeaponSelectRequest
        {
            Player = ostra,
            Enemy = _stage.AddHand(),
            CallbackFinished = (isConfirmed, id) => answers.Add((isConfirmed, id)),
        });
        _stage.Campaign.Engine.Step(30);

        UIWeaponChoiceDialog dialog = UIGame.Instance.HeroWeaponSelectDialog;
        _player.Click(button);
        // A late press on the other weapon. It must neither call back a second time nor change the
        // index.
        dialog.OnButtonWeapon0Clicked();
        Assert.Equal([(confirmed, weapon)], answers);
        Assert.Equal(index, ostra.EquippedWeaponIndex);
        _stage.Campaign.Engine.Step(60);
        Assert.False(dialog.IsVisible);
        // Inactive ones are searched too, so weapon pictures that were merely hidden would be
        // found.
        Assert.Empty(dialog.Object.FindAllBelow<UIWeaponArtDisplay>(includeInactive: true));
    }

    [Theory]
    [InlineData(EnemyTraitType.Weakness, "Weakness", "+1")]
    [InlineData(EnemyTraitType.Resistance, "Resistance", "−1")]
    public void What_the_weapon_meets_shows_once_it_is_known(EnemyTraitType type, string frame, string change)
    {
        SerializedPlayer ostra = _stage.Game.ActivePlayers[0];
        SerializedEnemy hand = _stage.AddHand();
        ostra.EquippedWeapons[1].PartA!.Traits = [DamageTraits.Pierce];
        hand.Model!.WeaknessesAndResistances =
            [new(type, DamageTraits.Pierce)];
        UIWeaponChoiceDialog dialog = UIGame.Instance.HeroWeaponSelectDialog;
        // The unknown state has to come first, because the flag set for the known one stays in the
        // game.
        foreach (bool isKnown in (bool[])[false, true])
        {
            if (isKnown) _stage.Game.SetEnemyVulnerabilityFlags(hand.ModelId, 1);
            dialog.SyncTo(ostra, hand);
            // Single also makes sure that filling the dialog a second time leaves no icon from the
            // first.
            UIDamageTypeIcon icon = dialog.Weapons[1].PoolDamageTraits.Object.Children.Single(child => child.IsSwitchedOn)
                .Get<UIDamageTypeIcon>()!;
            // Until the trait is known, a resistance wears the Weakness frame as well, so the
            // frame gives nothing away.
            Assert.Equal((isKnown, isKnown ? frame : "Weakness"), (icon.IsActivated, icon.DamageTypeBG.Style));
            Assert.Equal(isKnown, dialog.Weapons[1].TextMet.Text.Contains(change));
        }
    }
}
