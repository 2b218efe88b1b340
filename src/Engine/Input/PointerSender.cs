namespace Rendmark.Engine.Input;

/// <summary>Finds who hears an event of the pointer, and tells them; one that fails is logged and costs nothing else.</summary>
internal static class PointerSender
{
    /// <summary>The nearest object at or above an element on which a component plays this role.</summary>
    public static SceneObject? FindListener<T>(SceneObject? from) where T : class
    {
        for (SceneObject? at = from; at != null; at = at.Parent)
            for (int i = 0; i < at.Components.Count; i++)
                if (at.Components[i] is T && at.Components[i].IsRunning) return at;
        return null;
    }

    /// <summary>Tells all components of the object that play the role.</summary>
    public static void Tell<T>(SceneObject? listener, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        if (!listener.Exists()) return;
        for (int i = 0; i < listener.Components.Count; i++)
        {
            Component component = listener.Components[i];
            if (component is not T role || !component.IsRunning) continue;
            try
            {
                call(role, pointer);
            }
            catch (Exception error)
            {
                Log.Exception(error, component);
            }
        }
    }
}
