namespace Orvik.Qelm;

/// <summary>What the resolution of hero attacks remembers from one attack to the next.</summary>
public sealed class SerializedHeroAttackAlgorithm
{
    public int shadowBracerIndex;
    public int shadowBracerUseCount;

    public void SetShadowBracerData(int index, int count) => (shadowBracerIndex, shadowBracerUseCount) = (index, count);
}
