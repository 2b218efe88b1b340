namespace Orvik.Qelm;

/// <summary>The kinds of scenes. The city is a view of the world map's scene.</summary>
public enum Scene
{
    Start = 0,
    Titlescene = 1,
    Game = 2,
    Worldmap = 3,
    City = 4,
}
