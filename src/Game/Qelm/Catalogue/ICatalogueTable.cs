namespace Orvik.Qelm;

/// <summary>A table of the catalogue, whatever it holds.</summary>
internal interface ICatalogueTable
{
    void Clear();

    void ClearOwned();
}
