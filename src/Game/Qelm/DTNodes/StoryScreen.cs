namespace Orvik.Qelm;

/// <summary>How nodes of all kinds show their request in the story dialog.</summary>
public static class StoryScreen
{
    /// <summary>The nodes that do.</summary>
    public static readonly Type[] Nodes =
    [
        typeof(StoryMessageNode), typeof(MultipleChoiceStoryMessageNode), typeof(ChallengeStoryMessageNode), typeof(StoryVirtueChoiceNode),
    ];

    public static void Show(DTNode node, IMessageRequest request, StoryMessageSettings settings, bool isVirtue = false)
    {
        // The hero that the tree is about can take one of the two places in front.
        if ((node.Tree.Owner as IProcess)?.Context is SerializedPlayer player)
        {
            if (settings.Character_1.PlayerContext) settings.Character_1.SetCharacterWithHeroModel(player.Model);
            if (settings.Character_2.PlayerContext) settings.Character_2.SetCharacterWithHeroModel(player.Model);
        }
        PersistentGameObject.Instance.StoryMessages.DisplayMessage(request, settings, isVirtue);
    }
}
