namespace Orvik.Qelm;

/// <summary>A companion card.</summary>
public sealed class CompanionModel : XPCardModel
{
    /// <summary>Its hero rolls so many more dice in a challenge.</summary>
    public int ChallengeDice;
}
