namespace Rendmark.Engine.Input;

/// <summary>One thing that came from the keyboard: a key that went down or repeats, or text that was typed.</summary>
public readonly record struct KeyInput(Key? Key, string Text = "", bool IsRepeat = false);
