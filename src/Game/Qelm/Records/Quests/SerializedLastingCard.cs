namespace Orvik.Qelm;

/// <summary>What an enemy's card has left for the heroes' next turn. The enemy itself may be gone by then.</summary>
public record struct SerializedLastingCard
{
    /// <summary>The term of what the card said.</summary>
    public string TextKey;

    /// <summary>The colour of the figure's base.</summary>
    public PlasticIds PlasticId;

    public SerializedLastingCard(string textKey, PlasticIds plasticId) => (TextKey, PlasticId) = (textKey, plasticId);
}
