namespace Orvik.Qelm;

/// <summary>What a faction thinks of the party: its name, a word for it, and a row of pips.</summary>
public sealed class UIFactionStatusMiniView : Component
{
    private const string FACTION_STATUS_KEY = "FACTION_STATUS_{0}";
    private const string FACTION_STATUS_DISPLAY = "({0})";
    private const float FACTION_BANNER_COLOR_ALPHA = 0.6f;

    public Label TextFactionName = null!;
    public Label TextFactionStatus = null!;

    /// <summary>The first is the banner itself, the others lie around it and are fainter.</summary>
    public Graphic[] FactionBackgroundImages = [];
    public Graphic[] FactionRepPipImages = [];

    public void Reset()
    {
        TextFactionName.Text = TextFactionStatus.Text = "";
        foreach (Graphic pip in FactionRepPipImages) pip.Object.IsSwitchedOn = false;
    }

    public void SyncTo(string factionNameKey, int factionStatus)
    {
        string status = OrvikLocalization.Get(string.Format(CultureInfo.InvariantCulture, FACTION_STATUS_KEY, factionStatus));
        TextFactionName.Text = OrvikLocalization.Get(factionNameKey);
        TextFactionStatus.Text = string.Format(CultureInfo.InvariantCulture, FACTION_STATUS_DISPLAY, status);
        for (int i = 0; i < FactionRepPipImages.Length; i++) FactionRepPipImages[i].Object.IsSwitchedOn = i <= factionStatus;

        Color color = DataConstants.COLOR_FACTION_REPUTATION_STATUS[factionStatus];
        for (int i = 0; i < FactionBackgroundImages.Length; i++)
            FactionBackgroundImages[i].Color = i == 0 ? color : color.WithAlpha(FACTION_BANNER_COLOR_ALPHA);
    }
}
