/*
 * Holds an enemy's state as ids and keys; model and localized name are looked up on each call, so
 * a changed ModelId or KeyName takes effect at once.
 */
namespace Orvik.Qelm;

/// <summary>An enemy in play.</summary>
public sealed partial class SerializedEnemy : IEntity
{
    public string ModelId = "";
    public string KeyName = "";
    public bool IsNamed;
    public PlasticIds PlasticId;

    [Saved] private string _guid = "";

    public string GUID
    {
        get => _guid;
        set => _guid = value;
    }

    public EnemyModel? Model => UserCollectionManager.GetEnemy(ModelId, true);

    public string GetNameKey() => KeyName;

    public string GetNameLocalized(bool ignoreIsNamedSyntax) => OrvikLocalization.Get(KeyName);
}
