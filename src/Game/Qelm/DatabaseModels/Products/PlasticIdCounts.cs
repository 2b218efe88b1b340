namespace Orvik.Qelm;

/// <summary>How many figures with a base of one colour lie in a box.</summary>
public record struct PlasticIdCounts
{
    public PlasticIds PlasticId;
    public int Count;
}
