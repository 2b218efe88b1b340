namespace Orvik.Qelm;

/// <summary>A legend card, which has two sides.</summary>
public sealed class LegendModel : XPCardModel
{
    /// <summary>The card's other side.</summary>
    [DatabaseModelRef(typeof(LegendModel))] public string FlipId = "";
}
