namespace ZorvathNet.UserInterface;

/// <summary>Applies one of several sets of values, by the display mode alone or by the aspect too.</summary>
public abstract class AspectModifier<T> : DisplayFollower where T : DisplayValues
{
    public enum Strategy
    {
        PerAspect = 0,
        PerDisplayMode = 1,
    }

    public Strategy strategy = Strategy.PerDisplayMode;

    /// <summary>Its aspect counts in place of the window's.</summary>
    public LayoutRect? reference;

    public List<T> specifications = [];

    private float _referenceAspect;

    protected override void OnUpdate()
    {
        if (reference is not { Size: { Y: > 0 } size } || size.X / size.Y == _referenceAspect) return;
        _referenceAspect = size.X / size.Y;
        Follow();
    }

    protected override void Follow()
    {
        if (strategy == Strategy.PerDisplayMode)
        {
            Apply(Choose(specifications), Choose(specifications), 0);
            return;
        }
        float aspect = reference != null ? _referenceAspect : CoreApplication.Instance.Preferences.Aspect;
        List<T> steps = [.. specifications.GroupBy(entry => entry.aspect).OrderBy(step => step.Key).Select(Choose)];
        T lower = steps.FindLast(step => step.aspect < aspect) ?? steps[0], upper = steps.Find(step => step.aspect >= aspect) ?? steps[^1];
        Apply(lower, upper, lower == upper ? 0 : (aspect - lower.aspect) / (upper.aspect - lower.aspect));
    }

    /// <param name="part">How far the aspect lies on the way from the lower to the upper values, from 0 to 1.</param>
    protected abstract void Apply(T lower, T upper, float part);
}
