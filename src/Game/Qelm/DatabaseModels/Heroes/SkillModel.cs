namespace Orvik.Qelm;

/// <summary>A skill card.</summary>
public sealed class SkillModel : XPCardModel;
