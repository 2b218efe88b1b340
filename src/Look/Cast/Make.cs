namespace Rendmark.Look;

/// <summary>How a part of a mask is made.</summary>
internal enum Make
{
    /// <summary>Beaten metal; its holes are dark.</summary>
    Metal,

    /// <summary>Bent wire; one sees through its holes.</summary>
    Wire,

    /// <summary>Flat paint on the plates below.</summary>
    Paint,

    /// <summary>A small light.</summary>
    Light,
}
