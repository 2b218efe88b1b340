namespace Orvik.Qelm;

/// <summary>Marks what a completed feat can unlock: experience cards and recipes.</summary>
public interface IFeatReward;
