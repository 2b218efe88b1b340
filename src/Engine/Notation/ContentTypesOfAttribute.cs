using System.Reflection;

namespace Rendmark.Engine.Notation;

/// <summary>Content that names the classes of this assembly also names those of the library that holds the type.</summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class ContentTypesOfAttribute(Type type) : Attribute
{
    public Assembly Library => type.Assembly;
}
