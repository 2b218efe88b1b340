namespace Orvik.Core;

/// <summary>A piece of content that saved games and other content name by its id: a hero, an item, a quest.</summary>
public abstract class ModelBase : DataAsset
{
    [Saved, Id] private string _id = "";
    [Saved] private Act _act;

    public string Id => _id;

    public Act Act => _act;

    public bool IsEqualTo(ModelBase? model) => model != null && model._id == _id;
}
