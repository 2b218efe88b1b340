namespace Orvik.Core;

/// <summary>A text for the players, how it is shown, and who hears their answer.</summary>
public interface IMessageRequest
{
    string Key { get; set; }

    /// <summary>Empty for a message without a title.</summary>
    string TitleKey { get; set; }

    /// <summary>What stands for {0} to {9} in the text.</summary>
    List<MessageArgument>? Arguments { get; set; }

    /// <summary>Who speaks.</summary>
    IDialogueActor? Actor { get; set; }

    /// <summary>What raised the request; for whoever looks for a fault.</summary>
    object? Source { get; set; }

    Action? CallbackUndo { get; set; }

    MessageSettings Settings { get; set; }

    string? GetResolvedMessage();
}
