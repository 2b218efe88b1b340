namespace Rendmark.Engine.Interface;

/// <summary>
/// Fades, disables or lets the pointer through a whole part of the interface. The three are independent: a part
/// that can't be seen still keeps clicks from what lies behind, though nothing on it can be pressed.
/// </summary>
public sealed class OpacityGroup : Component
{
    [Saved] private float _alpha = 1;
    [Saved] private bool _interactable = true;
    [Saved] private bool _blocksPointer = true;

    /// <summary>False disables every control at or below.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value) return;
            _interactable = value;
            ShowControls();
        }
    }

    /// <summary>False lets the pointer through to what lies behind.</summary>
    public bool BlocksPointer
    {
        get => _blocksPointer;
        set
        {
            _blocksPointer = value;
            Drawing.Touch();
        }
    }

    /// <summary>From 0 to 1; multiplied with the groups above.</summary>
    public float Alpha
    {
        get => _alpha;
        set
        {
            value = Numbers.Clamp(value, 0, 1);
            if (_alpha == value) return;
            _alpha = value;
            Drawing.Touch();
        }
    }

    /// <summary>True when no group at or above the object disables it.</summary>
    public static bool AllowsInput(SceneObject thing) => All(thing, group => group.Interactable);

    /// <summary>True when no group at or above the object lets the pointer through.</summary>
    public static bool TakesPointer(SceneObject thing) => All(thing, group => group.BlocksPointer);

    /// <summary>False while a group at or above the object hides it, as a dialog that isn't painted yet.</summary>
    internal static bool IsInSight(SceneObject thing) => All(thing, group => group.Alpha > 0);

    private protected override void OnRunningChanged()
    {
        Drawing.Touch();
        if (!_interactable) ShowControls();
    }

    private void ShowControls()
    {
        foreach (Control control in Object.FindAllBelow<Control>()) control.ShowState();
    }

    private static bool All(SceneObject thing, Func<OpacityGroup, bool> allows)
    {
        for (SceneObject? at = thing; at != null; at = at.Parent)
            if (at.Get<OpacityGroup>() is { Enabled: true } group && !allows(group)) return false;
        return true;
    }
}
