namespace Rendmark.Workshop;

/// <summary>Eyes tell on which side somebody is.</summary>
public enum EyeKind
{
    /// <summary>Dark, with a lamp's glint.</summary>
    Living,

    /// <summary>Round holes with a green spark: a promise is still open.</summary>
    Owing,

    /// <summary>Square holes of things that were made.</summary>
    Made,
}
