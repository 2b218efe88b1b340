namespace Orvik.Core;

/// <summary>What the bases of one colour are made of.</summary>
public sealed class PlasticIdMaterials
{
    public PlasticIds PlasticId;
    public Material? PlasticIdColor;
}
