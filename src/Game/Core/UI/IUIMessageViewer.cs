namespace Orvik.Core;

/// <summary>Shows messages: first everything is loaded, then shown. The answer goes to the <see cref="MessageController"/>.</summary>
public interface IUIMessageViewer
{
    void LoadMessage(string? text);

    void LoadTitle(string? text);

    void LoadPortrait(Texture? sprite);

    /// <summary>The first missing text ends the answers.</summary>
    void LoadOptions(string?[] texts, bool[] enabled, bool hideIneligible, MessageTypes type);

    void LoadVirtueNames(string[] names);

    void LoadSettings(MessageSettings settings);

    /// <summary>The players can enter no higher number.</summary>
    void LimitNumber(int highest);

    /// <summary>A negative value shows no charm.</summary>
    void ShowLuckyCharm(int value);

    void Show(MessageTypes type, bool tween);
}
