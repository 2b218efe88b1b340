namespace ZorvathNet.UserInterface;

/// <summary>Moves and sizes its object with the shape of the window, evenly between the shapes that it has values for.</summary>
public sealed class RectTransformModifier : AspectModifier<RectTransformModifier.RectTransformSpecification>
{
    [Flags]
    public enum Parameters
    {
        FrameAndAnchors = 1,
        Pivot = 2,
        Rotation = 4,
        Scale = 8,
    }

    /// <summary>Which of the values count.</summary>
    public Parameters parameters;

    protected override void Apply(RectTransformSpecification lower, RectTransformSpecification upper, float part)
    {
        if (parameters.HasFlag(Parameters.FrameAndAnchors))
        {
            Rect.AnchorMin = Vector2.Lerp(lower.anchorMin, upper.anchorMin, part);
            Rect.AnchorMax = Vector2.Lerp(lower.anchorMax, upper.anchorMax, part);
            Rect.SizeDelta = Vector2.Lerp(lower.sizeDelta, upper.sizeDelta, part);
            Rect.AnchoredPosition = Vector2.Lerp(lower.anchoredPosition, upper.anchoredPosition, part);
        }
        if (parameters.HasFlag(Parameters.Pivot)) Rect.Pivot = Vector2.Lerp(lower.pivot, upper.pivot, part);
        if (parameters.HasFlag(Parameters.Rotation)) Rect.LocalAngles = Vector3.Lerp(lower.rotation, upper.rotation, part);
        if (parameters.HasFlag(Parameters.Scale)) Rect.LocalScale = Vector3.Lerp(lower.localScale, upper.localScale, part);
    }

    public sealed class RectTransformSpecification : DisplayValues
    {
        public Vector2 anchoredPosition;
        public Vector2 sizeDelta;
        public Vector2 anchorMin;
        public Vector2 anchorMax;
        public Vector2 pivot;
        public Vector3 rotation;
        public Vector3 localScale;
    }
}
