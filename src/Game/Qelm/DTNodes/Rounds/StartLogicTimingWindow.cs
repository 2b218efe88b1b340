namespace Orvik.Qelm;

/// <summary>
/// Runs the rules that an enemy, a hero's weapon and the party's trinkets bring along for a moment of the quest. The
/// second way is for when they fail.
/// </summary>
public sealed class StartLogicTimingWindow : DTNode, IResumeData
{
    private const int AfterFailure = 1;
    private const string NoHero = "None";

    [Saved] private LogicDTTimings _timingWindow;
    [Saved] private Parameter<string> _enemyGUID = new();

    /// <summary>The hero's place in the party; below 0 for nobody.</summary>
    [Saved] private Parameter<int> _playerIndex = -1;

    [Saved] private Parameter<string> _selectedWeaponId = new();
    [Saved] private Parameter<string> _weaponPartBAbility = new();
    [Saved] private Parameter<string> _weaponPartCAbility = new();
    [Saved] private Parameter<bool> _weaponPartCSecondTrigger = new();

    /// <summary>Gets whether the rules failed.</summary>
    [Saved, Output] private Parameter<bool> _failure = new();

    private int _outConnectionIndex;

    public override int MaxOutConnections => 2;

    public int OutConnectionIndex => _outConnectionIndex;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        _failure.Value = false;
        List<DialogueTreeController> trees = FindTrees();
        if (trees.Count == 0)
        {
            Continue();
            return NodeStatus.Success;
        }
        // Each takes the turn from the one before, and hands it back at its end.
        foreach (DialogueTreeController tree in trees)
        {
            tree.TellOfEnd(OnLogicFinished);
            if (tree.Blackboard is { } variables) PassVariables(variables);
            QuestLogic.RunLogic(tree, _playerIndex.Value, Tree.Owner as IProcess, startRunning: true);
        }
        return NodeStatus.Running;
    }

    private void OnLogicFinished(bool succeeded)
    {
        _outConnectionIndex = succeeded ? 0 : AfterFailure;
        _failure.Value = !succeeded;
        Status = NodeStatus.Success;
    }

    private List<DialogueTreeController> FindTrees()
    {
        SerializedGame game = GameData.Game;
        SerializedPlayer? player = _playerIndex.Value >= 0 ? game.ActivePlayers[_playerIndex.Value] : null;
        // After the damage the enemy may be gone, and the weapon still has its say.
        SerializedEnemy? enemy = GameEntity.Exists(_enemyGUID.Value) ? GameEntity.GetEntity(_enemyGUID.Value) as SerializedEnemy : null;
        List<DialogueTreeController> trees = FindTreesOf(enemy);
        SerializedWeapon? weapon = _selectedWeaponId.Value is { Length: > 0 } id ? player?.GetWeapon(id) : null;
        ModelBase?[] carried = [weapon?.PartB, weapon?.PartC, .. game.GetActiveTrinket(player?.HeroId ?? NoHero)];
        trees.AddRange(GameController.Instance.Logic.GetAllLogicDTTimings(carried.OfType<ModelBase>(), _timingWindow));
        return trees;
    }

    /// <summary>The tree of the enemy's kind, or the one that the quest gave this enemy.</summary>
    private List<DialogueTreeController> FindTreesOf(SerializedEnemy? enemy)
    {
        string? ownLogic = _timingWindow switch
        {
            LogicDTTimings.DTActivations => enemy?.AttackLogicOverrideGUID,
            LogicDTTimings.DTPostWeaponSelect => enemy?.PostWeaponSelectLogicOverrideGUID,
            LogicDTTimings.DTPreemptive => enemy?.PreemptiveLogicOverrideGUID,
            _ => null
        };
        if (QuestLogic.FindOwnLogic(ownLogic, "override") is { } own) return [own];
        return enemy?.Model is { } model ? GameController.Instance.Logic.GetAllLogicDTTimings([model], _timingWindow) : [];
    }

    private void PassVariables(IBlackboard variables)
    {
        if (_enemyGUID.Value is { } enemy) variables.SetValue("EnemyGUID", enemy);
        if (_playerIndex.Value >= 0) variables.SetValue("PlayerIndex", _playerIndex.Value);
        if (_weaponPartBAbility.Value is { } abilityB) variables.SetValue("WeaponPartBAbility", abilityB);
        if (_weaponPartCAbility.Value is { } abilityC) variables.SetValue("WeaponPartCAbility", abilityC);
        variables.SetValue("WeaponPartCSecondTrigger", _weaponPartCSecondTrigger.Value);
    }
}
