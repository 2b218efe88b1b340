namespace Rendmark.Engine.Interface;

/// <summary>Whether a size follows the content.</summary>
public enum SizeFit
{
    /// <summary>Keeps the size that it has.</summary>
    Unconstrained,

    /// <summary>As large as the content prefers.</summary>
    Preferred,
}
