namespace Rendmark.Engine.Tweens;

/// <summary>Moves any value for which there is a way to read, write and blend it.</summary>
internal sealed class Tween<T>(
    SceneObject owner, float seconds, Func<T> read, T end, Func<T, T, float, T> blend, Action<T> write)
    : Tween(owner, seconds)
{
    private T _start = default!;

    private protected override void Begin() => _start = read();

    // The end value is set as it is: code compares it later.
    private protected override void Show(float part) => write(part == 1 ? end : blend(_start, end, part));
}
