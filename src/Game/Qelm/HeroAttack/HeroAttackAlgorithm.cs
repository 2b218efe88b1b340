namespace Orvik.Qelm;

/// <summary>Turns the hits that the players rolled into damage.</summary>
public static partial class HeroAttackAlgorithm
{
    /// <summary>To be called when an encounter begins, or goes on from a save.</summary>
    public static void ResetAttackAlgorithm(bool isResuming) { }
}
