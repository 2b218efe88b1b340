using System.Runtime.CompilerServices;

namespace Rendmark.Engine.Scenes;

/// <summary>
/// A piece of behaviour or looks on a scene object. Override the hooks that you need; an error in one is logged
/// and ends that call only.
/// </summary>
public abstract class Component : IDestroyable
{
    [Saved] private bool _enabled = true;

    private bool _isCreated;

    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform => Object.Transform;

    public bool IsDestroyed { get; internal set; }

    /// <summary>True while the component is switched on and its object is active: it is updated and drawn.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            _enabled = value;
            if (Object != null) Sync();
        }
    }

    internal bool HadFirstFrame { get; private set; }

    /// <summary>The lists of the frame that hold this component already.</summary>
    internal FrameHooks Listed { get; set; }

    /// <summary>Once, inside the call that first makes the object active.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once, before the first update, when everything of the scene is created.</summary>
    protected virtual void OnFirstFrame() { }

    protected virtual void OnUpdate() { }

    /// <summary>After all updates of the frame.</summary>
    protected virtual void OnLateUpdate() { }

    protected virtual void OnDisabled() { }

    /// <summary>The object counts as none here already. Only called for components that were created.</summary>
    protected virtual void OnDestroyed() { }

    protected virtual void OnApplicationQuit() { }

    protected virtual void OnFocusChanged(bool hasFocus) { }

    protected virtual void OnPauseChanged(bool isPaused) { }

    /// <summary>The object's own rectangle in the interface has another size.</summary>
    protected virtual void OnSizeChanged() { }

    /// <summary>For the engine's own bases, so that no derived class has to remember calling them.</summary>
    private protected virtual void OnRunningChanged() { }

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>
    /// Runs a routine at once up to its first wait. It ends with this component or when the object is deactivated.
    /// </summary>
    public Routine Start(IEnumerator steps, [CallerArgumentExpression(nameof(steps))] string name = "") =>
        RoutineRunner.Start(this, steps, name);

    public void StopRoutines() => RoutineRunner.StopAll(this);

    /// <summary>Stops the routines that were started from the method of this name.</summary>
    public void StopRoutines(string name) => RoutineRunner.StopAll(this, name);

    /// <summary>Removes this component alone; its object stays.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        Stage.DestroyLater(this);
    }

    /// <summary>Brings the component's state in line with its object's; safe to call at any moment.</summary>
    internal void Sync()
    {
        if (Object.IsActive && !IsDestroyed && !_isCreated)
        {
            _isCreated = true;
            Call(FrameHooks.Created);
        }
        bool shouldRun = Object.IsActive && !IsDestroyed && _enabled;
        if (shouldRun != IsRunning)
        {
            IsRunning = shouldRun;
            OnRunningChanged();
            Call(shouldRun ? FrameHooks.Enabled : FrameHooks.Disabled);
            if (IsRunning) FrameLists.Add(this);
        }
        if (!Object.IsActive || IsDestroyed) RoutineRunner.StopAll(this);
    }

    internal void TearDown()
    {
        IsDestroyed = true;
        Sync();
        if (!_isCreated) return;
        _isCreated = false;
        Call(FrameHooks.Destroyed);
    }

    internal void CallFirstFrame()
    {
        HadFirstFrame = true;
        Call(FrameHooks.FirstFrame);
    }

    internal void CallUpdate()
    {
        if (HadFirstFrame) Call(FrameHooks.Update);
    }

    internal void CallLateUpdate()
    {
        if (HadFirstFrame) Call(FrameHooks.LateUpdate);
    }

    internal void CallNotice(FrameHooks notice, bool value = false) => Call(notice, value);

    private void Call(FrameHooks hook, bool value = false)
    {
        try
        {
            switch (hook)
            {
                case FrameHooks.Created: OnCreated(); break;
                case FrameHooks.Enabled: OnEnabled(); break;
                case FrameHooks.FirstFrame: OnFirstFrame(); break;
                case FrameHooks.Update: OnUpdate(); break;
                case FrameHooks.LateUpdate: OnLateUpdate(); break;
                case FrameHooks.Disabled: OnDisabled(); break;
                case FrameHooks.Destroyed: OnDestroyed(); break;
                case FrameHooks.Quit: OnApplicationQuit(); break;
                case FrameHooks.Focus: OnFocusChanged(value); break;
                case FrameHooks.Pause: OnPauseChanged(value); break;
                case FrameHooks.SizeChanged: OnSizeChanged(); break;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
        }
    }

    public override string ToString() => $"{GetType().Name} of {Object?.Name ?? "nothing"}";
}
