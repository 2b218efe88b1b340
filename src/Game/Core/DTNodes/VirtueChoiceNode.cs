namespace Orvik.Core;

/// <summary>Asks a hero to follow one of two virtues, which grows by it.</summary>
public class VirtueChoiceNode : BinaryChoiceMessageNode
{
    public HeroEnum HeroKeyName = HeroEnum.NONE;
    public Parameter<int> VirtueWeight = 0;

    public VirtueChoiceNode() => _message.Choices = [new MessageChoice(), new MessageChoice()];

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (UserCollectionManager.GetHeroModel(HeroKeyName) is { } hero)
            (_message.VirtueOneKey, _message.VirtueTwoKey) = (hero.VirtueOneKey, hero.VirtueTwoKey);
        else OrvikDebug.LogErrorFormat("Hero Model:{0} is not found!", HeroKeyName);
        return base.OnExecute(agent, blackboard);
    }

    /// <summary>The virtue grows before the step is made, so Back takes the growth away again.</summary>
    protected override void OnChoice(int index)
    {
        if (GameData.Current?.GetPlayer(UserCollectionManager.GetHeroId(HeroKeyName), activeOnly: false) is not { } player)
            OrvikDebug.LogErrorFormat("Hero Model: {0} is not found!", HeroKeyName);
        else if (index == 0) player.VirtueOneValue += VirtueWeight.Value;
        else if (index == 1) player.VirtueTwoValue += VirtueWeight.Value;
        else OrvikDebug.LogWarningFormat("Invalid index choice passed: {0}", index);
        base.OnChoice(index);
    }
}
