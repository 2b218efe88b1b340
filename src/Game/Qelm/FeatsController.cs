namespace Orvik.Qelm;

/// <summary>Counts the heroes' feats and rewards them.</summary>
public sealed class FeatsController;
