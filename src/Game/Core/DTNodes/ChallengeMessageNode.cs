namespace Orvik.Core;

/// <summary>Asks for the players' successes and takes the way of the highest threshold that they reach.</summary>
public class ChallengeMessageNode : PlayerMessageNode
{
    protected const int NoCharm = -1;

    [Saved, Inlined] private protected ChallengeMessageRequest _message = new();
    [Saved] private List<Parameter<int>> _thresholds = [];
    [Saved] private bool _isCumulative;
    [Saved] private bool _ignoreLuckyCharm;
    [Saved, Output] private Parameter<int>? _storedResult;

    /// <summary>As many as dice are rolled; 0 where players may enter any number.</summary>
    [Saved] private int _mostSuccesses;

    public ChallengeMessageNode() { }

    public ChallengeMessageNode(string key, params List<Parameter<int>> thresholds) =>
        (_message.Key, _thresholds) = (key, thresholds);

    public override int MaxOutConnections => _thresholds.Count + 1;

    /// <summary>Adds what earlier challenges have stored, and keeps the sum.</summary>
    public bool IsCumulative
    {
        get => _isCumulative;
        init => _isCumulative = value;
    }

    public Parameter<int>? StoredResult
    {
        get => _storedResult;
        init => _storedResult = value;
    }

    protected sealed override IMessageRequest Request => _message;

    /// <summary>The variable must exist when the state is noted, or Back could not return it to 0.</summary>
    protected override void OnBeforeExecute()
    {
        if (_storedResult is { IsMissing: true })
        {
            _storedResult.Value = 0;
            OrvikDebug.Log("Detected a new dynamic variable, settings its value to zero before snapshot.");
        }
        base.OnBeforeExecute();
    }

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        Prepare();
        _message.CallbackSubmitResult = IfWaiting(OnMessageFinished);
        _message.MostSuccesses = _mostSuccesses == 0 ? Answers.HighestNumber : _mostSuccesses + CountDiceOfCompanions();
        _message.LuckyCharmAdditionalSuccesses = DrawCharm((agent as IProcess)?.Context as SerializedPlayer);
        Display();
        return NodeStatus.Running;
    }

    /// <summary>What a lucky charm will add to the players' successes.</summary>
    protected virtual int DrawCharm(SerializedPlayer? player)
    {
        if (_ignoreLuckyCharm || player == null) return NoCharm;
        if (!player.HasTrinketEquipped(TrinketModel.TrinketAbilityType.LuckyCharm)) return NoCharm;
        return RandomGenerator.Rules.Int(0, ChallengeHelp.FindMostOfCharm(player) + 1);
    }

    /// <summary>Players forget whose turn it is and what they carry, so the box says who rolls, and what counts for it.</summary>
    protected override void Display()
    {
        base.Display();
        if (_ignoreLuckyCharm || (Tree.Owner as IProcess)?.Context is not SerializedPlayer hero) return;
        UIGame.Instance.MessageDialog.TellHelp(hero);
    }

    private static int CountDiceOfCompanions() =>
        GameData.Game.UnlockedCompanions.Sum(id => UserCollectionManager.GetCompanion(id, true)?.ChallengeDice ?? 0);

    private void OnMessageFinished(int entered)
    {
        AcceptAnswer();
        int total = entered + Math.Max(_message.LuckyCharmAdditionalSuccesses, 0);
        if (_isCumulative && _storedResult != null) total += _storedResult.Value;
        if (_storedResult != null) _storedResult.Value = total;
        Continue(_thresholds.FindLastIndex(threshold => total >= threshold.Value) + 1);
    }
}
