namespace Rendmark.Engine.Graphs;

/// <summary>A speaker by the name that a tree's nodes use, and the component that plays it.</summary>
public sealed class ActorRole
{
    public string Name = "";
    public Component? Actor;
}
