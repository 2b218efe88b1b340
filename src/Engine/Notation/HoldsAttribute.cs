namespace Rendmark.Engine.Notation;

/// <summary>
/// Lets elements of another class stand among the parts of this one. Each is read as if an element of the holder's class
/// were around it, as an action that stands among steps gets its node.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HoldsAttribute(Type guest, Type holder) : Attribute
{
    public Type Guest => guest;

    public Type Holder => holder;

    /// <summary>The holder takes the id, and the attributes that are its own fields.</summary>
    internal Markup Wrap(Markup element)
    {
        var outer = new Markup(holder.Name, element.Line);
        var inner = new Markup(element.Name, element.Line) { Text = element.Text };
        foreach (MarkupAttribute attribute in element.Attributes)
            (attribute.Name == "id" || SavedFields.Find(holder, attribute.Name) != null ? outer : inner).Attributes.Add(attribute);
        inner.Children.AddRange(element.Children);
        outer.Children.Add(inner);
        return outer;
    }
}
