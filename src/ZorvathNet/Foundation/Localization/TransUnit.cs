/*
 * Wraps a trans-unit element so that keys, targets and states are read from and written to the XML
 * itself. Nothing is cached, so changes made through a wrapper are at once in the document and
 * seen by other wrappers of the same element. AllOf wraps existing entries and Append makes new
 * ones; both ensure the source element that Key needs.
 */
using System.Globalization;
using System.Xml;
using static ZorvathNet.Foundation.Localization.LocalizationManager;

namespace ZorvathNet.Foundation.Localization;

/// <summary>One entry of an XLIFF document: a key as its source, and a text as its target.</summary>
internal sealed class TransUnit(XmlElement element)
{
    public const string LanguageAttribute = "xml:lang";
    public const string StateAttribute = "state";
    public const string NeedsTranslation = "needs-translation";

    public XmlElement Element => element;

    public XmlElement? Target => element["target"];

    public string Key
    {
        get => element["source"]!.InnerText;
        set
        {
            element["source"]!.InnerText = value;
            // The id is derived from the key and has to follow it: "ab" gives 97 * 31 + 98 = 3105.
            // A unit without an id doesn't get one.
            if (element.HasAttribute("id")) element.SetAttribute("id", IdOf(value));
        }
    }

    public bool IsWaitingForTranslation => Target?.GetAttribute(StateAttribute) is NeedsTranslation or "needs-review-translation";

    /// <summary>In the order of the document; those without a key are left out.</summary>
    public static List<TransUnit> AllOf(XmlDocument document) =>
        [.. document.GetElementsByTagName("trans-unit").OfType<XmlElement>().Where(unit => unit["source"] != null)
            .Select(unit => new TransUnit(unit))];

    public static TransUnit Append(XmlDocument document, string key)
    {
        // The document must already have a body element. The new unit has no target until
        // SetTarget is called.
        XmlElement unit = AddElement(document.GetElementsByTagName("body")[0]!, "trans-unit");
        unit.SetAttribute("id", IdOf(key));
        AddElement(unit, "source").InnerText = key;
        return new TransUnit(unit);
    }

    public void SetTarget(string text, Language language)
    {
        // Removing the whole element also drops its state, so the unit no longer counts as
        // waiting.
        if (Target is { } old) element.RemoveChild(old);
        XmlElement target = AddElement(element, "target");
        target.InnerText = text;
        target.SetAttribute(LanguageAttribute, LanguageHelper.ToXsdLanguage(language));
    }

    private static XmlElement AddElement(XmlNode parent, string name)
    {
        XmlDocument document = parent.OwnerDocument!;
        // Without the root's namespace, the new element would be saved with an empty xmlns and
        // fall outside the XLIFF vocabulary.
        return (XmlElement)parent.AppendChild(document.CreateElement(name, document.DocumentElement!.NamespaceURI))!;
    }

    /// <summary>The same in every run, unlike the runtime's hash of a text.</summary>
    private static string IdOf(string key) =>
        key.Aggregate(0, (hash, letter) => unchecked(hash * 31 + letter)).ToString(CultureInfo.InvariantCulture);
}
