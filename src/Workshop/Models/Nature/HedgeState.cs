namespace Rendmark.Workshop;

/// <summary>What has been done to a hedge.</summary>
public enum HedgeState
{
    InBlossom,

    /// <summary>Young and pale, and woven shut where it has been cut before.</summary>
    Thin,

    /// <summary>Stubs and chips.</summary>
    Cut,

    /// <summary>Knee-high shoots from the stubs.</summary>
    Sprouting,

    /// <summary>Bent over between stakes.</summary>
    Laid,

    Burnt,
}
