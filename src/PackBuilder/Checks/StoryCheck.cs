/*
 * Looks for names in loaded parts that point to nothing. Run takes one file at a time: first the
 * GUIDs of its entities, then for each part the paths from FindPaths and the terms from FindTerms,
 * which it looks up in AssetNames and TermTables. Faults go to Origins, which finds the line. The
 * quests of all files are gathered beforehand, since the quest of a scene may lie in another file.
 */
using System.Reflection;
using Orvik.Core;
using Orvik.Qelm;
using ZorvathNet.Foundation.Localization;

namespace Rendmark.PackBuilder;

/// <summary>What the game looks up only while it runs must be there: entities, terms, backdrops and asset paths.</summary>
public sealed class StoryCheck(IReadOnlyList<ContentFile> files, AssetNames assets, TermTables terms, Origins origins)
{
    private const string PathFieldMark = "AssetPath";

    private readonly QuestModel[] _quests = [.. files.SelectMany(file => file.All<QuestModel>())];

    /// <summary>
    /// The table handed to TermTables is that of the quest for a scene with one, "" for a scene
    /// without, and null for other files.
    /// </summary>
    public void Run(ContentFile file)
    {
        CheckEntities(file);
        // Only a scene says which quest's table is open.
        string? table = file.IsScene ? FindQuest(file)?.LocalizationAssetPath ?? "" : null;
        foreach (ContentPart part in file.Parts)
        {
            foreach (string path in FindPaths(part))
                if (!Exists(path)) origins.Report(part, $"No pack has the asset \"{path}\".");
            foreach (string term in FindTerms(part))
                if (terms.FindFault(term, table) is { } fault) origins.Report(part, fault);
        }
    }

    /// <summary>
    /// The path in the quest is resolved through AssetNames first, to be comparable with the path
    /// of the loaded file. The first match wins.
    /// </summary>
    private QuestModel? FindQuest(ContentFile scene) => Array.Find(_quests, quest => assets.FindScene(quest.SceneAssetPath) == scene.Path);

    private void CheckEntities(ContentFile file)
    {
        // Made anew for each file, so the same GUID in two files passes. Within one file the
        // second holder is reported, and empty GUIDs are skipped.
        var taken = new HashSet<string>();
        foreach (ContentPart part in file.PartsOf<GameEntity>())
        {
            string guid = ((GameEntity)part.Thing).GUID;
            if (guid != "" && !taken.Add(guid)) origins.Report(part, $"The GUID \"{guid}\" stands twice in {file.Path}.");
        }
    }

    private bool Exists(string path) => (assets.Find(path, typeof(Asset)) ?? assets.FindScene(path)) != null;

    private static IEnumerable<string> FindPaths(ContentPart part)
    {
        // The path of a backdrop is worked out from its type, so the search through the fields
        // below would miss it.
        if (part.Thing is StoryMessageSettings { BackgroundType: not StoryMessageBackgroundType.None and var backdrop })
            yield return UIStoryMessageDialog.GetBackgroundPath(backdrop);
        // Case matters: SceneAssetPath is found, while a field called _assetPath would not be.
        foreach ((FieldInfo field, object? value) in part.Fields)
            if (value is string { Length: > 0 } path && field.Name.Contains(PathFieldMark, StringComparison.Ordinal)) yield return path;
    }

    /// <summary>
    /// The first arm that fits decides, so the special cases must stand before the last. A
    /// SetVariable for "Quest/KeyOfBar" is judged by "KeyOfBar", and gives keys only if its value
    /// is written out and not taken from a variable.
    /// </summary>
    private static IEnumerable<string> FindTerms(ContentPart part) => part.Thing switch
    {
        MessageArgument { ArgType: MessageArgumentTypes.LocalizationKey, Data: string { Length: > 0 } key } => [key],
        ArgumentListOfKeysData { Keys: { VariableName: null, Value: { } keys } } => keys,
        Variable variable when IsCalledTerm(variable.Name) => KeysIn(variable.Value),
        SetVariable when part["variable"] is Parameter { VariableName: { } name } && IsCalledTerm(name.Split('/')[^1]) =>
            part["value"] is Parameter { VariableName: null, AnyValue: var value } ? KeysIn(value) : [],
        // The online services have tables of their own.
        LocalizedText => [],
        _ => part.Fields.Where(entry => IsTerm(entry.Field)).SelectMany(entry => KeysIn(entry.Value)),
    };

    private static IEnumerable<string> KeysIn(object? value) => value switch
    {
        string key => key == "" ? [] : [key],
        string[] keys => keys,
        _ => [],
    };

    /// <summary>Such fields are marked, or called like one: KeyName, _keyTitle. So are variables: KeyOfBar.</summary>
    private static bool IsTerm(FieldInfo field) =>
        field.IsDefined(typeof(LocalizedPreviewAttribute))
        || field.DeclaringType == typeof(Label) && field.Name == "_term"
        || IsCalledTerm(field.Name.TrimStart('_'));

    /// <summary>
    /// Case is ignored so that "keyTitle", which is left of "_keyTitle", counts too. A new field or
    /// variable whose name begins like this is looked up as a term.
    /// </summary>
    private static bool IsCalledTerm(string name) => name.StartsWith("Key", StringComparison.OrdinalIgnoreCase);
}
