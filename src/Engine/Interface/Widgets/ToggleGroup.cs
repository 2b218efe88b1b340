namespace Rendmark.Engine.Interface;

/// <summary>Keeps at most one of its toggles on. The others go off with their events.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Lets the player switch off the one that is on.</summary>
    public bool AllowsNone;

    private readonly List<Toggle> _toggles = [];

    /// <summary>The toggle that is on; null when none is.</summary>
    public Toggle? Chosen => _toggles.Find(toggle => toggle.IsOn);

    internal void Add(Toggle toggle)
    {
        if (!_toggles.Contains(toggle)) _toggles.Add(toggle);
    }

    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal void SwitchOthersOff(Toggle chosen, bool isSilent)
    {
        // Whoever hears that one went off may take others out of the group.
        foreach (Toggle toggle in _toggles.ToArray())
        {
            if (toggle == chosen) continue;
            if (isSilent) toggle.SetSilently(false);
            else toggle.IsOn = false;
        }
    }
}
