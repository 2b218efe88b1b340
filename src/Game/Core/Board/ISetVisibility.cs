namespace Orvik.Core;

/// <summary>Something that scripts show and hide in its own way.</summary>
public interface ISetVisibility
{
    void SetVisibility(bool isVisible, bool animate);
}
