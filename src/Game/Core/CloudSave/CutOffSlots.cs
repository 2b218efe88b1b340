namespace Orvik.Core;

/// <summary>
/// Slots that have a copy in the cloud while that keeps silent. Another computer may have played on meanwhile, which players hear once
/// before they open the slot, until the cloud answers.
/// </summary>
public sealed class CutOffSlots(CloudSaveController cloud)
{
    /// <summary>Players have opened them all the same.</summary>
    private readonly HashSet<string> _accepted = [];

    public bool Has(string folder) => CloudSaveController.IsSignedIn
        && (!CloudSaveController.HasInternetAndLoggedToZorvConnect || cloud.Problem == SyncProblem.NoAnswer)
        && LocalSlot.HasAgreed(folder);

    public bool NeedsWarning(string folder) => !_accepted.Contains(folder) && Has(folder);

    public void Accept(string folder) => _accepted.Add(folder);

    internal void ForgetAccepted() => _accepted.Clear();
}
