namespace Orvik.Qelm;

/// <summary>What the quest under way remembers, for the interface. Not every quest has every variable.</summary>
public static class QuestVariables
{
    public static T? Read<T>(string name) =>
        GameController.IsInitialized && GameController.Instance.QuestBB is { } quest && quest.Source.GetVariable(name) != null
            ? quest.GetValue<T>(name)
            : default;
}
