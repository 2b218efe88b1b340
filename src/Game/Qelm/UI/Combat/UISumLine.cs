namespace Orvik.Qelm;

/// <summary>One line of a sum: what counts, and how much.</summary>
public sealed class UISumLine : Component
{
    public Label Reason = null!;
    public Label Amount = null!;

    public void Show(string reason, string amount) => (Reason.Text, Amount.Text) = (reason, amount);
}
