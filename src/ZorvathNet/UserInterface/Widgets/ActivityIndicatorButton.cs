namespace ZorvathNet.UserInterface;

/// <summary>A button that shows a spinner in place of its text while its request runs.</summary>
public sealed class ActivityIndicatorButton : Component
{
    [Saved] private SceneObject _text = null!;
    [Saved] private SceneObject _spinner = null!;

    public bool Waiting
    {
        get => _spinner.IsSwitchedOn;
        set => (_text.IsSwitchedOn, _spinner.IsSwitchedOn) = (!value, value);
    }

    public bool Interactable
    {
        get => Get<Button>()!.Interactable;
        set => Get<Button>()!.Interactable = value;
    }
}
