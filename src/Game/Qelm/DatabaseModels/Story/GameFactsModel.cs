namespace Orvik.Qelm;

/// <summary>A fact to read while a scene loads.</summary>
public sealed class GameFactsModel : ModelBase
{
    public string KeyName = "";
}
