namespace Orvik.Qelm.Glossary;

/// <summary>The ring that closes under the pointer while a link to the glossary is held.</summary>
public sealed class UIGlossaryRing : Component
{
    public Image ImageCircleLoad = null!;

    /// <param name="progress">From 0 to 1.</param>
    public void GlossaryLoadAnimation(float progress)
    {
        Object.IsSwitchedOn = true;
        ImageCircleLoad.FillAmount = progress;
        Transform.LocalPosition = new Vector3(ScreenSpace.ToLocalPoint((LayoutRect)Object.Parent!.Transform, Pointer.Position), 0);
    }

    public void ClearGlossaryLoad() => Object.IsSwitchedOn = false;
}
