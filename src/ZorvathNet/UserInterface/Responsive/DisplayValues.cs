namespace ZorvathNet.UserInterface;

/// <summary>Values that hold in one display mode; without a mode, in all that have none of their own.</summary>
public abstract class DisplayValues
{
    public Preferences.DisplayMode displayMode;

    /// <summary>Width by height, for the modifiers that go by it.</summary>
    public float aspect = 1;
}
