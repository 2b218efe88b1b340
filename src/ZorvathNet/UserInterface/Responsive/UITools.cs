namespace ZorvathNet.UserInterface;

/// <summary>What the screens of the online services ask about the window.</summary>
public static class UITools
{
    public static bool IsPortrait => Screen.IsPortrait;
}
