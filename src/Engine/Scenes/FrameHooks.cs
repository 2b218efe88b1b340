namespace Rendmark.Engine.Scenes;

/// <summary>The moments in a component's life at which the engine calls it.</summary>
[Flags]
internal enum FrameHooks
{
    None = 0,
    Created = 1,
    Enabled = 2,
    FirstFrame = 4,
    Update = 8,
    LateUpdate = 16,
    Disabled = 32,
    Destroyed = 64,
    Quit = 128,
    Focus = 256,
    Pause = 512,
    SizeChanged = 1024,
}
