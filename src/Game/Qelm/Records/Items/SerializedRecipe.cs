namespace Orvik.Qelm;

/// <summary>A recipe that the party owns. It can be used once.</summary>
public sealed partial class SerializedRecipe : IAfterReading
{
    public string Id = "";
    public bool Crafted;

    private SerializedRecipe() { }

    public SerializedRecipe(RecipeModel model) => (Id, Model) = (model.Id, model);

    public RecipeModel? Model { get; private set; }

    void IAfterReading.AfterReading() => Model = Id == "" ? null : UserCollectionManager.GetRecipe(Id, true);
}
