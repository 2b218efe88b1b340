namespace Orvik.Qelm;

/// <summary>Sorts enemies by the initiative of their activation, the lowest first.</summary>
public sealed class ComparerEnemyInitiative : IComparer<SerializedEnemy>
{
    public int Compare(SerializedEnemy? a, SerializedEnemy? b) => GetInitiative(a!).CompareTo(GetInitiative(b!));

    private static int GetInitiative(SerializedEnemy enemy) => enemy.Activation?.Initiative ?? 0;
}
