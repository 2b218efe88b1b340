namespace Orvik.Qelm;

/// <summary>An action that a hero took in the quest.</summary>
public sealed class SerializedActionIcon
{
    public ActionIconType ActionType;
    public string HeroID = "";

    private SerializedActionIcon() { }

    public SerializedActionIcon(ActionIconType type, string heroId) => (ActionType, HeroID) = (type, heroId);
}
