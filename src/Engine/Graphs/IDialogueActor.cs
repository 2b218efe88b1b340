namespace Rendmark.Engine.Graphs;

/// <summary>Someone through whom a dialogue tree speaks. Any component can play the role.</summary>
public interface IDialogueActor
{
    string Name { get; }

    Texture? Portrait { get; }

    Color DialogueColor { get; }

    Vector3 DialoguePosition { get; }

    Transform Transform { get; }
}
