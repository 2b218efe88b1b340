namespace Orvik.Qelm.WorldMap;

/// <summary>A row of dots below a choice: one for each possibility, the present one lit. A choice of one has none.</summary>
public sealed class PipController : Component
{
    [Saved] private Image pipPrefab = null!;
    [Saved] private Color enableColor;
    [Saved] private Color disableColor;

    private readonly List<Image> _pipsList = [];
    private Image? _selectedPip;

    /// <param name="qtt">How many possibilities there are.</param>
    /// <param name="currentIndex">The present one; below zero when it is none of them.</param>
    public void OnInitializePips(int qtt, int currentIndex)
    {
        Object.IsSwitchedOn = qtt > 1;
        if (qtt < 2) return;
        OnRemovePip(_pipsList.Count - qtt);
        while (_pipsList.Count < qtt) AddPip();
        OnSelectPip(_pipsList.ElementAtOrDefault(currentIndex));
    }

    public void OnSelectPip(Image? pip)
    {
        if (_selectedPip.Exists()) OnDisablePip(_selectedPip);
        _selectedPip = pip;
        if (pip != null) pip.Color = enableColor;
    }

    public void OnDisablePip(Image pip) => pip.Color = disableColor;

    /// <summary>Takes so many dots away from the end.</summary>
    public void OnRemovePip(int qtt)
    {
        for (; qtt > 0; qtt--)
        {
            _pipsList[^1].Object.Destroy();
            _pipsList.RemoveAt(_pipsList.Count - 1);
        }
    }

    private void AddPip()
    {
        Image pip = pipPrefab.Object.Copy(Object).Get<Image>()!;
        pip.Object.IsSwitchedOn = true;
        OnDisablePip(pip);
        _pipsList.Add(pip);
    }
}
