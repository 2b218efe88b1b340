namespace Orvik.Qelm;

/// <summary>How far a hero has come with the feat under way. The portrait above says which hero it is.</summary>
public sealed class UIHeroFeat : Component
{
    private const string Sign = "laurel-crown";

    public Panel Ring = null!;
    public Label LabelCount = null!;

    private (string Feat, int Count) _shown;
    private UIHeroMiniView? _hero;

    protected override void OnEnabled() => _hero = Object.FindAbove<UIHeroMiniView>();

    /// <summary>Feats are counted wherever they happen, so the portrait looks itself.</summary>
    protected override void OnLateUpdate()
    {
        SerializedFeatProgress? progress = FindProgress(_hero?.GetHeroId());
        (string Feat, int Count) now = (progress?.RealFeatId ?? "", progress?.Count ?? 0);
        if (now == _shown) return;
        _shown = now;
        Ring.Object.IsSwitchedOn = LabelCount.Object.IsSwitchedOn = progress != null;
        if (progress == null || UserCollectionManager.GetFeat(progress.RealFeatId, true) is not { } feat) return;
        Ring.Detail = $"{feat.HeroSource!.ColorLight.ToHex()[..6]} {Sign} {now.Count} {feat.Goal}";
        LabelCount.Text = $"{OrvikTools.GetNumeralString(now.Count)}/{OrvikTools.GetNumeralString(feat.Goal)}";
    }

    private static SerializedFeatProgress? FindProgress(string? heroId)
    {
        if (GameData.Current is not { } game) return null;
        foreach (SerializedFeatProgress progress in game.FeatProgresses)
            if (UserCollectionManager.GetFeat(progress.RealFeatId, true)?.HeroSource?.Id == heroId) return progress;
        return null;
    }
}
