/*
 * Its request's continue callback is Finish, so continuing ends the process, and no caller is told
 * of an answer.
 */
namespace Orvik.Core;

/// <summary>A text to read and continue.</summary>
public sealed class QuickMessage : QuickProcess
{
    public readonly MessageRequest Message = new() { Settings = { BackDisabled = true, IsNews = true } };

    public QuickMessage() => Message.CallbackContinue = Finish;

    public override string Name => $"Quick Message: {Message.Key}";

    protected override IMessageRequest Request => Message;
}
