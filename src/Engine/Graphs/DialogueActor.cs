namespace Rendmark.Engine.Graphs;

/// <summary>Gives the messages that are spoken through its object a face.</summary>
public sealed class DialogueActor : Component, IDialogueActor
{
    [Saved] private Texture? _portrait;

    public string Name => Object.Name;

    public Texture? Portrait => _portrait;

    public Color DialogueColor => Color.White;

    public Vector3 DialoguePosition => Transform.Position;
}
