namespace Orvik.Core;

/// <summary>A question with two answers: passed or failed, unless its author writes others.</summary>
public class BinaryChoiceMessageNode : MultipleChoiceMessageNode
{
    public BinaryChoiceMessageNode() => _message.Choices = [new MessageChoice("UI_PASS"), new MessageChoice("UI_FAIL")];

    public override int MaxOutConnections => 2;

    public override int MaxChoiceCount => 2;

    public override bool CanDeleteChoices => false;
}
