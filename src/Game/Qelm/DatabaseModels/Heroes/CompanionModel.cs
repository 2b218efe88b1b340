namespace Orvik.Qelm;

/// <summary>A companion card.</summary>
public sealed class CompanionModel : XPCardModel;
