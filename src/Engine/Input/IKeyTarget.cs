namespace Rendmark.Engine.Input;

/// <summary>For components that use the keys while their object is selected, such as a text field or a slider.</summary>
public interface IKeyTarget
{
    /// <summary>A key went down or repeats. False leaves it to the navigation from control to control.</summary>
    bool OnStroke(Key key);

    /// <summary>Text arrives apart from the keys: an input method may have made it from several.</summary>
    void OnTyped(string text) { }

    void OnSelected() { }

    void OnDeselected() { }
}
