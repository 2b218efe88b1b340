/*
 * Turns an entity's GUID into the text that ResolveArgument returns for it: NameEntity serves any
 * entity, NameEnemyWithArticle only enemies. Both give null for an empty GUID. When a key is
 * wanted, NameEntity lets KeyOf build an enemy's text from keys.
 */
namespace Orvik.Core;

// The names of enemies and of things on the board.
public sealed partial class MessageArgument
{
    private static string? NameEntity(string? guid, bool returnAsKey)
    {
        if (string.IsNullOrEmpty(guid)) return null;
        if (!GameEntity.Exists(guid) || GameEntity.GetEntity(guid) is not { } entity) return "<EntityName>";
        // Entities other than enemies give their localized name even when a key is asked for.
        return returnAsKey && entity is SerializedEnemy enemy ? KeyOf(enemy) : entity.GetNameLocalized(false);
    }

    /// <summary>The colour of the figure's base and the key of its name, in the order that the language wants.</summary>
    private static string KeyOf(SerializedEnemy enemy)
    {
        string tag = string.Format(CultureInfo.InvariantCulture, "<sprite={0}>", (int)enemy.PlasticId);
        // A named enemy gives two keys: its type's, then its own in brackets.
        string name = enemy.IsNamed ? $"{enemy.Model?.GetBasicNameKeyFromType()} ({enemy.KeyName})" : enemy.KeyName;
        bool isColorFirst = PersistentGameObject.Instance.CurrentLanguageSettings is { ShowColorBeforeEnemyName: true };
        return isColorFirst ? tag + name : name + tag;
    }

    /// <summary>
    /// An unknown GUID gives null here, not the placeholder that NameEntity returns.
    /// </summary>
    private static string? NameEnemyWithArticle(string? guid, bool beginningOfSentence)
    {
        if (string.IsNullOrEmpty(guid) || !GameEntity.Exists(guid) || GameEntity.GetEntity(guid) is not { } entity) return null;
        if (entity is not SerializedEnemy enemy)
        {
            OrvikDebug.LogWarningFormat(
                "EnemyNameWithArticle should only be used on Enemy Entities, Entity {0} is not.", entity.GetNameKey());
            return null;
        }
        string name = enemy.GetNameLocalized(false);
        bool isEnglish = PersistentGameObject.Instance.CurrentLanguageSettings is null or { IsEnglish: true };
        // Only unnamed enemies in English get an article, and missing language settings count as
        // English. So "goblin" becomes "the goblin", or "The goblin" at the start of a sentence.
        if (enemy.IsNamed || !isEnglish) return name;
        return beginningOfSentence ? OrvikTools.FirstCharToUpper("the " + name) : "the " + name;
    }
}
