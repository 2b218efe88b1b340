using System.Runtime.CompilerServices;

namespace Rendmark.Support;

/// <summary>An engine that runs while its player waits, and the mouse that plays it.</summary>
public interface IRunningEngine
{
    /// <summary>Lets so many frames of <see cref="Headless.Frame"/> pass.</summary>
    void Step(int frames = 1);

    /// <summary>Lets frames pass until the condition holds.</summary>
    void StepUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string expected = "");

    void MovePointer(Vector2 place);

    void PressButton();

    void ReleaseButton();
}
