namespace Orvik.Qelm;

/// <summary>The part of a save file that tells campaigns apart.</summary>
public sealed class SerializedSlotGUID
{
    /// <summary>None in saves of the first versions.</summary>
    public string? SlotGUID;
}
