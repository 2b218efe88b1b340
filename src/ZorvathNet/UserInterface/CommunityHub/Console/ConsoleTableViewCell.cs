/*
 * Fills a table row from one console entry. Setup sets both texts and the colour on each call, so
 * a reused cell keeps none of them from its former entry.
 */
namespace ZorvathNet.UserInterface;

/// <summary>One line of the log in the console.</summary>
public sealed class ConsoleTableViewCell : TableViewCell
{
    [Saved] private Label _messageLabel = null!;
    [Saved] private Label _stackLabel = null!;
    [Saved] private Color _warningColor;
    [Saved] private Color _errorColor;

    public float ComputePreferredHeight() => ((LayoutRect)Transform).SizeDelta.Y;

    public void Setup(Console.Item item)
    {
        // An entry without a logger message falls back to its whole log string, with no module in
        // front.
        string line = string.IsNullOrEmpty(item.ZorvLoggerMessage)
            ? item.CompleteLogString
            : $"[{item.ZorvLoggerModule}] {item.ZorvLoggerMessage}";
        // Just the first line is shown: "a\nb\nc" splits into "a" and "b\nc", and the second part
        // is dropped.
        string[] lines = line.Split('\n', 2);
        (_messageLabel.Text, _stackLabel.Text) = (lines[0], item.TopOfStackTrace?.Trim() ?? "");
        _messageLabel.Color = item.Severity switch
        {
            ZorvLogger.Severity.Warning => _warningColor,
            >= ZorvLogger.Severity.Error => _errorColor,
            _ => Color.White,
        };
    }
}
