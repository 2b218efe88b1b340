/*
 * Gives a scene object a collider and answers the touch interfaces from its flags and its object's
 * name.
 */
namespace Rendmark.Game.Tests.Trees;

/// <summary>Something on the board that players can touch.</summary>
public sealed class Door : Component, ICanInteract, IClickable, IEntity
{
    public InteractFlags Flags { get; set; } = InteractFlags.Normal;
    /// <summary>
    /// Of all flags only DuringMessage decides here.
    /// </summary>
    public bool CanInteract => Flags.HasFlag(InteractFlags.DuringMessage);
    public string GUID => Object.Name;
    public string GetNameKey() => Object.Name;
    public string GetNameLocalized(bool ignoreIsNamedSyntax) => Object.Name;
    public bool Click() => true;

    protected override void OnCreated() => Object.Add<BoxCollider>().Size = new Vector3(2);
}
