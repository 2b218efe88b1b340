namespace Orvik.Qelm;

/// <summary>Counts the heroes' feats and rewards them. The lists that it changes are those of the current game.</summary>
public sealed partial class FeatsController
{
    private List<SerializedFeatProgress> _featProgresses = [];
    private List<string> _completedFeats = [];

    /// <summary>To be called whenever the game's lists are new: at its start, after a load and after a step back.</summary>
    public void Initialize(List<SerializedFeatProgress> featProgresses, List<string> completedFeats) =>
        (_featProgresses, _completedFeats) = (featProgresses, completedFeats);

    public bool CheckIfFeatIsComplete(string featId) => _completedFeats.Contains(featId);

    public void FinishCompletedFeat(string featId) => _completedFeats.Add(featId);
}
