namespace ZorvathNet.UserInterface;

/// <summary>Gives a group of labels one size: the largest at which each of their texts fits its room.</summary>
public sealed class FontSizeHomogenizer : DisplayFollower
{
    public Label[] labels = [];

    private float[]? _ownSizes;
    private LocalizationManager? _texts;

    protected override void OnEnabled()
    {
        _texts = CoreApplication.Instance.LocalizationManager;
        _texts.OnLanguageChanged += _OnLanguageChanged;
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        _texts?.OnLanguageChanged -= _OnLanguageChanged;
        base.OnDisabled();
    }

    protected override void OnSizeChanged() => SetNeedsFontSizeUpdate();

    public void SetNeedsFontSizeUpdate()
    {
        StopRoutines();
        if (IsRunning && !IsDestroyed) Start(UpdateRoutine());
    }

    protected override void Follow() => SetNeedsFontSizeUpdate();

    private void _OnLanguageChanged(LocalizationManager texts) => SetNeedsFontSizeUpdate();

    private IEnumerator UpdateRoutine()
    {
        yield return Wait.EndOfFrame;
        _ownSizes ??= [.. labels.Select(label => label.Size)];
        (Label Label, float Size)[] shown = [.. labels.Zip(_ownSizes).Where(each => each.First.IsRunning && each.First.Text != "")];
        foreach ((Label label, float size) in shown) (label.Size, label.FitsRoom) = (size, true);
        float smallest = shown.Select(each => each.Label.Size).DefaultIfEmpty().Min();
        foreach ((Label label, _) in shown) (label.Size, label.FitsRoom) = (smallest, false);
    }
}
