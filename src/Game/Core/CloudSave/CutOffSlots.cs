namespace Orvik.Core;

/// <summary>
/// Slots that have a copy in the cloud while that keeps silent. Another computer may have played on meanwhile, which players hear once
/// before they open the slot, until the cloud answers.
/// </summary>
public sealed class CutOffSlots(CloudSaveController cloud)
{
    /// <summary>Players have opened them all the same.</summary>
    private readonly HashSet<int> _accepted = [];

    public bool Has(int slotIndex) => CloudSaveController.IsSignedIn
        && (!CloudSaveController.HasInternetAndLoggedToZorvConnect || cloud.Problem == SyncProblem.NoAnswer)
        && LocalSlot.HasAgreed(SaveLoadController.GetSaveDirectory(slotIndex));

    public bool NeedsWarning(int slotIndex) => !_accepted.Contains(slotIndex) && Has(slotIndex);

    public void Accept(int slotIndex) => _accepted.Add(slotIndex);

    internal void ForgetAccepted() => _accepted.Clear();
}
