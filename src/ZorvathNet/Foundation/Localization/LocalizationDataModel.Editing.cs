/*
 * Lets authors' tools change, reorder, merge and export translations. A text lives in two places,
 * as a unit in the XML document and as an entry in the ordered _keyToTranslation, while
 * KeyNeedingTranslation holds the keys still to be done. Editing methods look the unit up in the
 * document, refuse what doesn't fit, then change both sides. Nothing reaches the disk until
 * SaveModification or ExportFile is called.
 */
using System.Xml;
using static ZorvathNet.Foundation.Localization.LocalizationManager;

namespace ZorvathNet.Foundation.Localization;

// For the tools of authors. Every change keeps the document and the list of texts in step; false means refused.
public sealed partial class LocalizationDataModel
{
    private const string OtherLanguage = "the chosen _targetLang does not match with the file target lang";

    /// <summary>
    /// The imported file, with the previous file's translations for the keys that it leaves untranslated. Null unless
    /// both are of one language.
    /// </summary>
    public static LocalizationDataModel? CreateModelByMerging2Files(string importedPath, string previousPath)
    {
        LocalizationDataModel? imported = CreateModelFromTextFile(importedPath), previous = CreateModelFromTextFile(previousPath);
        // A previous file that can't be read gives a null language here, which differs from the
        // imported one, so it ends in null as well.
        if (imported == null || imported.TargetLanguage != previous?.TargetLanguage) return null;
        foreach (TransUnit unit in TransUnit.AllOf(imported._xmlDocument).Where(unit => !imported.IsTranslated(unit)))
            if (previous._GetTransUnitFromKey(unit.Key) is { } known && previous.IsTranslated(known))
                unit.SetTarget(known.Target!.InnerText, imported.TargetLanguage);
        // The loop changed only the XML, so the model is built anew from it to bring its list of
        // texts up to date.
        return CreateModelFromString(imported._xmlDocument.OuterXml);
    }

    /// <summary>
    /// A key may already have a unit without a target; that unit is then filled in. Only an
    /// existing target is refused, and an unknown key gets a new unit.
    /// </summary>
    public bool AddTranslation(Language language, string key, string text)
    {
        TransUnit? unit = _GetTransUnitFromKey(key);
        if (language != TargetLanguage) return Refuse($"Unable to create the translation for the keyword: \"{key}\": {OtherLanguage}");
        if (unit?.Target != null)
            return Refuse($"Unable to create the translation for the keyword : \"{key}\" : this keyword already exists");
        Translate(unit ?? TransUnit.Append(_xmlDocument, key), text);
        return true;
    }

    public bool UpdateTargetLangTranslation(Language language, string key, string text)
    {
        string refusal = $"Unable to update the translation for the keyword : \"{key}\" : ";
        if (language != TargetLanguage) return Refuse(refusal + OtherLanguage);
        if (_GetTransUnitFromKey(key) is not { } unit) return Refuse(refusal + "this keyword does not exist yet");
        if (unit.Target == null) return Refuse(refusal + "this keyword has no target field and you try to update it");
        Translate(unit, text);
        return true;
    }

    public bool RemoveTranslation(string key)
    {
        if (_GetTransUnitFromKey(key) is not { } unit)
            return Refuse($"Unable to remove the translation associated with the keyword : \"{key}\" : this keyword does not exist");
        unit.Element.ParentNode!.RemoveChild(unit.Element);
        _keyToTranslation.Remove(key);
        KeyNeedingTranslation.Remove(key);
        return true;
    }

    public bool UpdateKey(string oldKey, string newKey)
    {
        string refusal = $"Unable to update the translation associated with the keyword : \"{oldKey}\" : ";
        if (_GetTransUnitFromKey(oldKey) is not { } unit) return Refuse(refusal + "this keyword does not exist");
        // Renaming a key to itself passes. Any other name in use is refused, since keys must stay
        // unique for the lookup.
        if (newKey != oldKey && _GetTransUnitFromKey(newKey) != null) return Refuse(refusal + "the new keyword already exists");
        unit.Key = newKey;
        // A unit may have no entry in the list, and then there is nothing to rename. SetAt keeps
        // the entry's place, where removing and adding would send it to the end.
        if (_keyToTranslation.IndexOf(oldKey) is >= 0 and var index) _keyToTranslation.SetAt(index, newKey, _keyToTranslation[oldKey]);
        KeyNeedingTranslation.Remove(newKey);
        return true;
    }

    /// <summary>
    /// A missing key has index -1, so the move is out of bounds and ends in a warning, as does
    /// moving the first key up.
    /// </summary>
    public void MoveKeyUp(string key) => _MoveKey(_keyToTranslation.IndexOf(key), _keyToTranslation.IndexOf(key) - 1);

    public void MoveKeyDown(string key) => _MoveKey(_keyToTranslation.IndexOf(key), _keyToTranslation.IndexOf(key) + 1);

    public void SortKeys()
    {
        // Copied to an array first, because the moves below change the list.
        string[] sorted = [.. _keyToTranslation.Keys.Order(StringComparer.CurrentCultureIgnoreCase)];
        // After step i the first i + 1 keys are in place, so keys only move up. From c, a, b: a
        // goes from 1 to 0, giving a, c, b; then b goes from 2 to 1, giving a, b, c.
        for (int i = 0; i < sorted.Length; i++) _MoveKey(_keyToTranslation.IndexOf(sorted[i]), i);
    }

    /// <param name="path">Null for the file that the model came from.</param>
    public void SaveModification(string? path = null)
    {
        // A model of unknown language is silently not written.
        if (TargetLanguage != Language.unknown) Save(_xmlDocument, path ?? _location);
    }

    /// <summary>Writes a copy for translators into another language. What isn't translated yet keeps its text, and is marked.</summary>
    public void ExportFile(string path, Language language, IReadOnlyDictionary<string, string> translated)
    {
        // The changes go into a copy, so the model keeps its own language and texts.
        var copy = (XmlDocument)_xmlDocument.CloneNode(deep: true);
        FindFileElement(copy)!.SetAttribute("target-language", LanguageHelper.ToXsdLanguage(language));
        foreach (TransUnit unit in TransUnit.AllOf(copy))
        {
            // Has to come before the marking, because a unit may have no target until this creates
            // one. A key that is translated as an empty text counts as translated and isn't
            // marked.
            unit.SetTarget(translated.GetValueOrDefault(unit.Key) ?? unit.Target?.InnerText ?? "", language);
            if (!translated.ContainsKey(unit.Key)) unit.Target!.SetAttribute(TransUnit.StateAttribute, TransUnit.NeedsTranslation);
        }
        Save(copy, path);
    }

    private static void Save(XmlDocument document, string path)
    {
        // The document is written to memory first, so an error while it is serialized leaves the
        // file at the path untouched.
        using var bytes = new MemoryStream();
        document.Save(bytes);
        Files.Write(path, bytes.ToArray());
    }

    /// <summary>
    /// Searches the whole document on each call and gives the first match, or null.
    /// </summary>
    private TransUnit? _GetTransUnitFromKey(string key) => TransUnit.AllOf(_xmlDocument).Find(unit => unit.Key == key);

    /// <summary>
    /// A target marked with another language doesn't count, even if it has text.
    /// </summary>
    private bool IsTranslated(TransUnit unit) =>
        !unit.IsWaitingForTranslation
            && unit.Target?.GetAttribute(TransUnit.LanguageAttribute) == LanguageHelper.ToXsdLanguage(TargetLanguage);

    private void Translate(TransUnit unit, string text)
    {
        unit.SetTarget(text, TargetLanguage);
        _keyToTranslation[unit.Key] = text;
        KeyNeedingTranslation.Remove(unit.Key);
    }

    /// <summary>
    /// The target index is the key's final place, in both directions. With a, b, c, moving 0 to 2
    /// gives b, c, a, and moving 2 to 0 gives c, a, b.
    /// </summary>
    private void _MoveKey(int from, int to)
    {
        if (from == to) return;
        if (Math.Min(from, to) < 0 || Math.Max(from, to) >= _keyToTranslation.Count)
        {
            Warn($"Index out of bounds sourceIdx: {from} destinationIdx: {to} [0..{_keyToTranslation.Count - 1}]");
            return;
        }
        (string key, string text) = _keyToTranslation.GetAt(from);
        // Read before the removal, which shifts the indexes.
        string otherKey = _keyToTranslation.GetAt(to).Key;
        Warn($"{from} {key} - {to} {otherKey}");
        _keyToTranslation.RemoveAt(from);
        _keyToTranslation.Insert(to, key, text);
        XmlElement moved = _GetTransUnitFromKey(key)!.Element, other = _GetTransUnitFromKey(otherKey)!.Element;
        // Inserting an element that is already in the document moves it. Going up it lands before
        // the key that held the place, going down after it, which matches the list.
        if (to < from) other.ParentNode!.InsertBefore(moved, other);
        else other.ParentNode!.InsertAfter(moved, other);
    }
}
