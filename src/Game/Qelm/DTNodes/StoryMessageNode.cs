/*
 * Shows its message in the story dialog after two corrections: Back is disabled where a story
 * begins, and a variable hero in the second place is exchanged when it repeats the first. When the
 * message is finished, it is logged here if it is the reply to a multiple choice question, and
 * then the base class takes over.
 */
namespace Orvik.Qelm;

/// <summary>Tells a part of the story on the whole screen.</summary>
public sealed class StoryMessageNode : MessageNode
{
    [Saved, Inlined] private StoryMessageSettings _settings = new();

    protected override void Display()
    {
        LeaveNoWayBackFromBeginning();
        ValidateVariableHeroes();
        StoryScreen.Show(this, _message, _settings);
    }

    protected override void OnMessageFinished()
    {
        if (Tree.Nodes.OfType<MultipleChoiceStoryMessageNode>().Any(question => question.HasReply(this)))
            MessageController.AddToLog(_message, 0);
        base.OnMessageFinished();
    }

    private void LeaveNoWayBackFromBeginning()
    {
        if (IsFirst) _message.Settings.BackDisabled = true;
        // Being first in the tree's list among the node types of the story dialog counts as the
        // beginning too, even if other kinds of node come before.
        if (_message.Settings.BackDisabled || Tree.Nodes.First(node => StoryScreen.Nodes.Contains(node.GetType())) != this) return;
        _message.Settings.BackDisabled = true;
        OrvikDebug.LogWarningFormat(
            "The first story message in a DT should always have 'Back Disabled' checked. (Story Name: {0})", Tree.Name);
    }

    /// <summary>Keeps a hero from standing in two places, where one of them is for whoever is second in the party.</summary>
    private void ValidateVariableHeroes()
    {
        bool[] isVariable = Array.ConvertAll(_settings.Characters, place => place.Character?.IsVariableCharacter() ?? false);
        if (!isVariable.Contains(true)) return;
        if (isVariable is not [false, true, false, false])
        {
            OrvikDebug.LogWarning("Warning: Cannot validate variable heroes to ensure there are no duplicates. "
                + "If possible restrict variable heroes to just VariableHero2");
            return;
        }
        // With a party of A and B, an author may put B in the first place while the variable
        // second place also turns out to be B. The second place then shows A, the first active
        // player.
        if (_settings.Character_1.Character is { } first && first.KeyName == _settings.Character_2.GetNameKey())
            _settings.Character_2.SetCharacterWithHeroModel(GameData.Current?.ActivePlayers.FirstOrDefault()?.Model);
    }
}
