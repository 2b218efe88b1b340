/*
 * Passes the number of the chosen answer from its request to OnMessageChoice.
 */
namespace Orvik.Core;

/// <summary>A question for no (0) or yes (1).</summary>
public sealed class QuickBinaryChoiceMessage : QuickQuestion
{
    /// <summary>
    /// One list serves all instances, so changing it through one message changes the others too.
    /// </summary>
    private static readonly List<MessageChoice> Choices = [new("UI_NO"), new("UI_YES")];

    public readonly MultipleChoiceMessageRequest Message = new() { Choices = Choices, Settings = { BackDisabled = true } };

    public QuickBinaryChoiceMessage() => Message.CallbackChoice = OnMessageChoice;

    public override string Name => $"Quick Binary Message: {Message.Key}";

    protected override IMessageRequest Request => Message;
}
