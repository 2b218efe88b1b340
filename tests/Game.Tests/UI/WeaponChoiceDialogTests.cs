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
        dialog.OnButtonWeapon0Clicked();
        Assert.Equal([(confirmed, weapon)], answers);
        Assert.Equal(index, ostra.EquippedWeaponIndex);
        _stage.Campaign.Engine.Step(60);
        Assert.False(dialog.IsVisible);
        Assert.Empty(dialog.Object.FindAllBelow<UIWeaponArtDisplay>(includeInactive: true));
    }
}
