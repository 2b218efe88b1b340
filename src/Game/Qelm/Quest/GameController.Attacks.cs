namespace Orvik.Qelm;

// How heroes attack: the tree of the attack asks for a weapon and for the hits, and hears the answers.
public sealed partial class GameController
{
    internal const string PlayerVariable = "PlayerIndex";

    /// <param name="playerIndex">The hero's place in the party.</param>
    /// <param name="enemy">The target.</param>
    public void PerformHeroAttack(int playerIndex, SerializedEnemy enemy)
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        UIGame.Instance.CloseLOS();
        if (_curEncounter?.HeroAttackTree is not { } tree)
        {
            OrvikDebug.LogError("No Hero Attack DT in quest.", TAG_LOG);
            return;
        }
        // One drop can reach both an enemy's plate and its figure.
        if (tree.IsUnderWay) return;
        tree.Blackboard?.SetValue(PlayerVariable, playerIndex);
        tree.Blackboard?.SetValue(EnemyVariable, enemy.GUID);
        tree.Run(GameData.Game.ActivePlayers[playerIndex]);
    }

    public void ShowHeroWeaponSelect(HeroWeaponSelectRequest request)
    {
        _curHeroWeaponSelect = request;
        UIGame hud = UIGame.Instance;
        hud.CombatBG.IsSwitchedOn = true;
        hud.HeroWeaponSelectDialog.SyncTo(request.Player!, request.Enemy);
        hud.HeroWeaponSelectDialog.Show();
        AudioController.Post(AudioConstants.MUSIC_QUEST_HERO_ATTACK_STATE);
        SerializedPlayer attacker = GameData.Game.ActivePlayers[request.Player!.Index];
        if (AudioConstants.HeroIDToName.TryGetValue(attacker.HeroId, out string? name)) AudioController.Post($"{name}_Attack");
    }

    /// <summary>Takes the weapon in hand, also when the players changed their minds about the attack.</summary>
    public void FinishHeroWeaponSelect(bool confirm, SerializedPlayer player, int weaponIndex)
    {
        if (_curHeroWeaponSelect is { } request)
        {
            _curHeroWeaponSelect = null;
            player.EquippedWeaponIndex = weaponIndex;
            request.CallbackFinished?.Invoke(confirm, player.EquippedWeapon?.Id);
        }
        if (!confirm) UIGame.Instance.CombatBG.IsSwitchedOn = false;
    }

    public void ShowHeroAttack(HeroAttackRequest request, IBlackboard heroAttackBlackboard)
    {
        _curHeroAttack = request;
        UIGame hud = UIGame.Instance;
        hud.CombatBG.IsSwitchedOn = true;
        hud.HeroAttackDialog.LoadCombatants(request.Player, request.Enemy, request.Weapon, heroAttackBlackboard);
        hud.HeroAttackDialog.Show();
        hud.OnAdjustAspectRatioFitter(hud.HeroAttackDialog.Get<AspectFitter>(), isActive: true);
    }

    public void FinishHeroAttackDisplay(bool confirm, HeroAttackResult result)
    {
        UIGame.Instance.CombatBG.IsSwitchedOn = false;
        if (_curHeroAttack is not { } request) return;
        _curHeroAttack = null;
        request.CallbackFinished?.Invoke(confirm, result);
    }
}
