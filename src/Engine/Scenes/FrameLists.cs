/*
 * Calls the frame hooks of running components from three lists. Component.Sync calls Add when a
 * component starts to run, and Application.Step runs the passes: first frames, updates, later the
 * late updates. The Listed flags tell which lists hold a component, so that switching it off and
 * on again makes no second entry. One that has stopped is dropped when a pass reaches it.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Rendmark.Engine.Scenes;

/// <summary>
/// Who is called in a frame. Only components that override a hook are listed, so that a thousand still pictures
/// cost nothing. What is added during a pass waits for the next frame.
/// </summary>
internal static class FrameLists
{
    private const FrameHooks EachFrame = FrameHooks.Update | FrameHooks.LateUpdate;

    private static readonly ConcurrentDictionary<Type, FrameHooks> Overridden = new();

    private static readonly List<Component> Starting = [];
    private static readonly List<Component> Updating = [];
    private static readonly List<Component> LateUpdating = [];

    public static void Add(Component component)
    {
        // Everyone passes through the first frame once: it opens the way to updates.
        if (!component.HadFirstFrame) List(component, FrameHooks.FirstFrame, Starting);
        FrameHooks hooks = Overridden.GetOrAdd(component.GetType(), FindOverridden);
        if (hooks.HasFlag(FrameHooks.Update)) List(component, FrameHooks.Update, Updating);
        if (hooks.HasFlag(FrameHooks.LateUpdate)) List(component, FrameHooks.LateUpdate, LateUpdating);
    }

    public static void RunUpdates()
    {
        Run(Starting, FrameHooks.FirstFrame);
        // A component added during the first-frame pass can be in Updating already; CallUpdate
        // passes over it until it had its first frame.
        Run(Updating, FrameHooks.Update);
    }

    public static void RunLateUpdates() => Run(LateUpdating, FrameHooks.LateUpdate);

    public static void Clear()
    {
        Starting.Clear();
        Updating.Clear();
        LateUpdating.Clear();
    }

    private static void List(Component component, FrameHooks hook, List<Component> list)
    {
        if (component.Listed.HasFlag(hook)) return;
        component.Listed |= hook;
        list.Add(component);
    }

    private static void Run(List<Component> list, FrameHooks hook)
    {
        int count = list.Count, kept = 0;
        for (int i = 0; i < count; i++)
        {
            Component component = list[i];
            // Destroy sets IsDestroyed at once, while IsRunning changes only with the next Sync.
            if (!component.IsRunning || component.IsDestroyed)
            {
                component.Listed &= ~hook;
                continue;
            }
            // FirstFrame is 4 and EachFrame is 8 + 16 = 24, so 4 & 24 gives 0 and the entry goes.
            // The others move down to the next kept place, in order.
            if ((hook & EachFrame) != 0) list[kept++] = component;
            else component.Listed &= ~hook;
            switch (hook)
            {
                case FrameHooks.FirstFrame: component.CallFirstFrame(); break;
                case FrameHooks.Update: component.CallUpdate(); break;
                case FrameHooks.LateUpdate: component.CallLateUpdate(); break;
            }
        }
        if (kept < count) list.RemoveRange(kept, count - kept);
    }

    private static FrameHooks FindOverridden(Type type)
    {
        FrameHooks hooks = FrameHooks.None;
        if (Overrides(type, "OnUpdate")) hooks |= FrameHooks.Update;
        if (Overrides(type, "OnLateUpdate")) hooks |= FrameHooks.LateUpdate;
        return hooks;
    }

    /// <summary>
    /// An override in a base class between Component and the type counts too. The names must match
    /// the hooks in Component, or GetMethod finds nothing.
    /// </summary>
    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}
