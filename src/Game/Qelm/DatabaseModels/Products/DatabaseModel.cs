namespace Orvik.Qelm;

/// <summary>All content of the game, by product.</summary>
public sealed class DatabaseModel : ModelBase
{
    /// <summary>The core product comes first.</summary>
    public ProductModel[] Products = [];

    public GlossaryTermModel[] TitleTerms = [];

    /// <summary>Enemy activations that belong to no one enemy.</summary>
    public EnemyActivationModel[] GenericActivations = [];
}
