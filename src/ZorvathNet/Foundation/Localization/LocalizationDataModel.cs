/*
 * Turns XLIFF XML into a table of translations for one target language. CreateModelFromString and
 * its siblings end in Create, which loads the XML, takes the language from the first file element
 * and runs Parse, so a model that callers receive is already filled. Parse walks the trans-units
 * in document order, and IsUsable decides which of them count, noting untranslated keys on the
 * way. A document that can't be used is logged and gives null, while a unit that can't be used is
 * logged and skipped.
 */
using System.Xml;
using static ZorvathNet.Foundation.Localization.LocalizationManager;

namespace ZorvathNet.Foundation.Localization;

/// <summary>One XLIFF file: the texts of one language by their keys.</summary>
public sealed partial class LocalizationDataModel
{
    private const string _kModuleName = "LocalizationDataModel";
    private const string Ignored = "Key will be ignored at runtime";

    private readonly XmlDocument _xmlDocument;
    private readonly string _location;
    private readonly OrderedDictionary<string, string> _keyToTranslation = [];

    private LocalizationDataModel(XmlDocument document, string location) => (_xmlDocument, _location) = (document, location);

    /// <summary>Tools for authors set this: they also want the texts that still wait for their translation.</summary>
    public static bool IsAuthoring { get; set; }

    /// <summary>
    /// A new value takes effect at the next Parse, which checks the targets against it; the texts
    /// already held stay as they are.
    /// </summary>
    public Language TargetLanguage { get; set; }

    /// <summary>A copy, in the order of the file.</summary>
    public Dictionary<string, string> KeyToTranslation => new(_keyToTranslation);

    /// <summary>
    /// Refilled by Parse, and only while IsAuthoring is set. A waiting key that occurs twice in the
    /// file is listed twice.
    /// </summary>
    public List<string> KeyNeedingTranslation { get; set; } = [];

    /// <summary>Null for a language that isn't known, and for a text that is broken or can't be read, as with the next two.</summary>
    public static LocalizationDataModel? CreateModelFromString(string xml) => Create(xml, "");

    public static LocalizationDataModel? CreateModelFromTextAsset(BytesAsset asset) => Create(asset.Text, "");

    public static LocalizationDataModel? CreateModelFromTextFile(string path)
    {
        try
        {
            return Create(File.ReadAllText(path), Path.GetFullPath(path));
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            return Reject(path, error.Message);
        }
    }

    /// <summary>Empty for a document that came from no file.</summary>
    public string GetUri() => _location;

    public string GetFileName() => Path.GetFileName(_location);

    public Dictionary<string, string>? Parse()
    {
        if (TargetLanguage == Language.unknown) return null;
        // Both collections start afresh, so parsing again after a change of IsAuthoring or
        // TargetLanguage doesn't mix old results with new ones.
        KeyNeedingTranslation.Clear();
        _keyToTranslation.Clear();
        foreach (TransUnit unit in TransUnit.AllOf(_xmlDocument).Where(IsUsable))
        {
            if (_keyToTranslation.ContainsKey(unit.Key))
                Warn($"The key: {unit.Key} is present more than one time in the file. The previous translation will be overridden.");
            // Overriding keeps the key's first position: units A=1, B=2, A=3 give A=3, B=2. Target
            // can't be null here, since IsUsable refuses a unit without one.
            _keyToTranslation[unit.Key] = unit.Target!.InnerText;
        }
        return KeyToTranslation;
    }

    private static LocalizationDataModel? Create(string xml, string location)
    {
        var document = new XmlDocument();
        try
        {
            // LoadXml takes a byte order mark at the start of a string for content outside the
            // root element and throws, so the mark is cut off first.
            document.LoadXml(xml.TrimStart('\uFEFF'));
        }
        catch (XmlException error)
        {
            return Reject(location, error.Message);
        }
        string? language = FindFileElement(document)?.GetAttribute("target-language");
        var model = new LocalizationDataModel(document, location) { TargetLanguage = LanguageHelper.LanguageFromXsdLanguage(language) };
        // Parse doubles as the test of the language: it returns null just for Language.unknown. A
        // file without usable units still gives a model, with an empty table.
        if (model.Parse() != null) return model;
        ZorvLogger.Error(_kModuleName, $"target-language {language} is not supported. Unable to use this file: {location}");
        return null;
    }

    private static LocalizationDataModel? Reject(string location, string why)
    {
        ZorvLogger.Error(_kModuleName, $"Unable to use this file: {location}. {why}");
        return null;
    }

    private static XmlElement? FindFileElement(XmlDocument document) => document.GetElementsByTagName("file")[0] as XmlElement;

    private bool IsUsable(TransUnit unit)
    {
        string key = unit.Key, file = $"\nFile: {_location}";
        if (unit.Target is not { } target)
            return Refuse($"No traduction have been found for the key: '{key}' for the language: '{TargetLanguage}'. {Ignored}.{file}");
        if (!target.HasAttribute(TransUnit.LanguageAttribute))
            return Refuse($"The key: '{key}' has a translation but not a target language associated. {Ignored}{file}");
        string language = target.GetAttribute(TransUnit.LanguageAttribute);
        // A matching language is enough, even if the state says that the text still waits. In a
        // French file a target marked as English is refused, unless it is waiting: then authoring
        // tools get the text and its key is listed, and otherwise it is skipped.
        if (language == LanguageHelper.ToXsdLanguage(TargetLanguage)) return true;
        if (!unit.IsWaitingForTranslation)
            return Refuse($"The key: '{key}' is defined for the following language: '{language}' which does not match the target "
                + $"language of the file : '{TargetLanguage}'. {Ignored}{file}");
        Warn($"The key: '{key}' is still waiting for being translated. {Ignored}{file}");
        if (IsAuthoring) KeyNeedingTranslation.Add(key);
        return IsAuthoring;
    }

    private static void Warn(string message) => ZorvLogger.Warning(_kModuleName, message);

    private static bool Refuse(string why)
    {
        Warn(why);
        return false;
    }
}
