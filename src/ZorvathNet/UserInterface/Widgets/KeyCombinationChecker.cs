namespace ZorvathNet.UserInterface;

/// <summary>Tells whether the keys are held that give the others a meaning for testers.</summary>
public static class KeyCombinationChecker
{
    public static bool IsDebugKeyCombination => Keyboard.IsHeld(Key.Control) && Keyboard.IsHeld(Key.Alt);
}
