/*
 * Routes the hero's place from the request into OnMessageChoice, which ends the process, clears
 * CallbackChoice and only then tells the caller.
 */
namespace Orvik.Core;

/// <summary>A question for one of the heroes.</summary>
public sealed class QuickPlayerSelectMessage : QuickQuestion
{
    public readonly PlayerSelectMessageRequest Message = new() { Settings = { BackDisabled = true } };

    public QuickPlayerSelectMessage() => Message.CallbackSubmitResult = OnMessageChoice;

    public override string Name => $"Quick Player Select Message: {Message.Key}";

    protected override IMessageRequest Request => Message;
}
