namespace Rendmark.Engine.Text;

/// <summary>A link in a text. Its id comes from content: open it only after checking what it is.</summary>
/// <param name="First">The index of its first character; a link may run over several lines.</param>
public readonly record struct TextLink(string Id, int First, int Count);
