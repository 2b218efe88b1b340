namespace Orvik.Core;

/// <summary>What an argument of a text stands for.</summary>
public enum MessageArgumentTypes
{
    LocalizationKey = 0,
    VariableBoolean = 100,
    VariableInt = 101,
    VariableString = 102,

    /// <summary>The name of whatever a variable's GUID belongs to.</summary>
    EntityName = 200,
    EnemyNameWithArticle = 201,
    RawText = 300,

    /// <summary>One of several texts, drawn each time the message shows.</summary>
    ListOfKeys = 400,
}
