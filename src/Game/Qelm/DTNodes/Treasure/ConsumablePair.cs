namespace Orvik.Qelm;

/// <summary>So many of a consumable.</summary>
public sealed class ConsumablePair
{
    public bool IsRandom = true;
    public int Qty = 1;
    public ConsumableModel? Model;
}
