namespace Orvik.Qelm;

/// <summary>An entry of the rules glossary, with the entries below it.</summary>
public sealed class GlossaryTermModel : ModelBase
{
    /// <summary>Links in rules texts name the entry by this key.</summary>
    [LocalizedPreview] public string TitleKey = "";

    [LocalizedPreview] public string DescriptionKey = "";

    /// <summary>For the authors' link maker, like the next two.</summary>
    public bool AddLinkTerm;

    public string LinkEnglishTermOverride = "";
    public string[] AdditionalEnglishTermsToLink = [];
    public string TextureAssetPath = "";

    /// <summary>For authors: the model whose picture the entry shares.</summary>
    [DatabaseModelRef(typeof(ModelBase))] public string SharedTextureDatabaseModelId = "";

    public GlossaryInfo[] OptionalInfos = [];
    public bool IsSubtermListEnabled = true;
    public GlossaryTermModel[] SubTerms = [];
    public GlossaryTermModel[] RelatedTerms = [];

    /// <summary>The entry one level up. The catalogue sets it.</summary>
    public GlossaryTermModel? ParentTerm;
}
