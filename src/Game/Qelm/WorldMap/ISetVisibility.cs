namespace Orvik.Qelm.WorldMap;

/// <summary>Something on the map that appears and vanishes in its own way.</summary>
public interface ISetVisibility
{
    void SetVisibility(bool isVisible, bool animate);
}
