namespace Orvik.Core;

/// <summary>A speaker who looks different while something else is to be seen on the board.</summary>
public sealed class ChangingActor : Component, IDialogueActor
{
    [Saved] private Texture? _portrait;
    [Saved] private Texture? _changedPortrait;
    [Saved] private SceneObject _change = null!;

    public string Name => Object.Name;

    public Texture? Portrait => _change.IsActive ? _changedPortrait : _portrait;

    public Color DialogueColor => Color.White;

    public Vector3 DialoguePosition => Transform.Position;
}
