/*
 * Reads forward to the first file element and maps its target-language attribute to a Language,
 * passing null if there is no such element; XML that is malformed before that point throws
 * XmlException.
 */
using System.Xml;
using static ZorvathNet.Foundation.Localization.LocalizationManager;

namespace ZorvathNet.Foundation.Localization;

/// <summary>Tells the language of an XLIFF file without reading the rest.</summary>
public static class XliffUtility
{
    public static Language GetXliffTargetLangFromXml(string xml)
    {
        using var reader = XmlReader.Create(new StringReader(xml.TrimStart('\uFEFF')));
        return LanguageHelper.LanguageFromXsdLanguage(reader.ReadToFollowing("file") ? reader.GetAttribute("target-language") : null);
    }

    public static Language GetXliffTargetLang(string path) => GetXliffTargetLangFromXml(File.ReadAllText(path));
}
