namespace Orvik.Qelm.Developer;

/// <summary>Leaves the game and the quest's screen as the act's introduction would have.</summary>
public sealed class SkipIntro : ActionTask
{
    protected override void OnExecute()
    {
        DebugIntroSkip.ActivateDebugSkipIntro();
        UIGame.Instance.HeroMenu.SyncTo(GameData.Game.ActivePlayers);
        GameController.Instance.Start(GameController.Instance.CoroutineLoadAllWeaponPartAndTrinketModelLogic());
        EndAction();
    }
}
