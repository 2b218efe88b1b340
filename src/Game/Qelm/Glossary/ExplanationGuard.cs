namespace Orvik.Qelm.Glossary;

/// <summary>Sits on a button that fills the empty space of a screen, where players also press to close an explanation.</summary>
public sealed class ExplanationGuard : Component, IPointerPress
{
    /// <summary>The press found an explanation open, so it was meant to close that and nothing else.</summary>
    public bool HasClosedTip { get; private set; }

    public void OnPointerDown(PointerEvent pointer) => HasClosedTip = UIGame.Instance.Find<UIGlossaryTip>().Object.IsActive;

    public void OnPointerUp(PointerEvent pointer) { }
}
