namespace Rendmark.Engine.Interface;

/// <summary>
/// Everything that decides how a painted part looks. Parts with equal jobs share one picture, so nothing else may
/// change what a painter draws.
/// </summary>
/// <param name="Style">Names the painter.</param>
/// <param name="Size">The part's rectangle in layout units.</param>
/// <param name="Scale">Real pixels for one layout unit.</param>
/// <param name="State">Such as "hover" or "pressed"; empty for the normal look.</param>
/// <param name="Detail">What else the style needs: an icon, a face, a colour.</param>
public readonly record struct PaintJob(string Style, Vector2 Size, float Scale, string State = "", string Detail = "");
