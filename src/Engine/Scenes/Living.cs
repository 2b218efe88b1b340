using System.Diagnostics.CodeAnalysis;

namespace Rendmark.Engine.Scenes;

/// <summary>A destroyed object counts as none. Ask here wherever an object may have gone since you got it.</summary>
public static class Living
{
    public static bool Exists([NotNullWhen(true)] this IDestroyable? thing) => thing is { IsDestroyed: false };

    /// <summary>The thing itself, or null once it is destroyed.</summary>
    public static T? OrNone<T>(this T? thing) where T : class, IDestroyable => thing.Exists() ? thing : null;
}
