using Orvik.Qelm.UI;

namespace Orvik.Qelm.Glossary;

/// <summary>The right side of the glossary: one term with its lines and pictures, and the links that lead on.</summary>
public sealed class GlossaryPage : Component
{
    public ScrollView RightScrollView = null!;

    /// <summary>The column that takes the lines and pictures.</summary>
    public SceneObject RightSectionLayoutGroup = null!;

    public Label TextTitle = null!;
    public Label TextTopic = null!;
    public Label TextDescription = null!;
    public Image ImageOptional = null!;

    /// <summary>Shows in place of <see cref="Entry"/> while no term is selected.</summary>
    public SceneObject ImageRulesReference = null!;

    public SceneObject Entry = null!;
    public PrefabPool OptionalTextsPool = null!;
    public PrefabPool OptionalImagesPool = null!;
    public PrefabPool SimilarTermsPool = null!;

    /// <summary>Pictures are painted larger than they are shown, to be sharp on large screens.</summary>
    [Saved] private float _pictureScale = 0.75f;

    public static string FormatTermToTermLink(GlossaryTermModel term) =>
        $"<style=Term><link={term.TitleKey}>{GlossaryController.TitleOf(term)}</link></style>";

    public static string FormatSimilarTermText(GlossaryTermModel[] terms)
    {
        string[] links = [.. terms.OfType<GlossaryTermModel>().Select(FormatTermToTermLink)];
        // The word brings its own blanks. Not every language has a comma before it.
        return links.Length <= 2 ? string.Join(OrvikLocalization.Get("TRINKET_HORN_OF_COURAGE_ABILITY_AND"), links)
            : OrvikLocalization.Format("UI_GLOSSARY_LAST_OF_MANY", string.Join(", ", links[..^1]), links[^1]);
    }

    public void FillRightSection(GlossaryTermModel term)
    {
        ClearOptionalContent();
        SetBackgroundImageVisibility(false);
        TextTitle.Text = GlossaryController.TitleOf(term);
        TextTopic.Term = term.ParentTerm?.TitleKey ?? "UI_GLOSSARY";
        TextDescription.Text = OrvikLocalization.Get(term.DescriptionKey);
        ImageOptional.Show(Pictures.Load(term.TextureAssetPath));
        foreach (GlossaryInfo info in term.OptionalInfos.OfType<GlossaryInfo>())
        {
            if (info.IsTermKey) Append<UIOptionalText>(OptionalTextsPool).SyncTo(info);
            else AppendPicture(Pictures.Load(info.TermKeyOrImagePath));
        }
        if (term.IsSubtermListEnabled) AppendLinks("SEE_MORE_SUBTOPICS", term.SubTerms);
        AppendLinks("SEE_MORE_RELATED_TOPICS", term.RelatedTerms);
        RightScrollView.Position = Vector2.UnitY;
    }

    public void ClearRightSection()
    {
        TextTitle.Text = TextDescription.Text = "";
        ClearOptionalContent();
        SetBackgroundImageVisibility(true);
    }

    /// <summary>To the first link of the entry, if it has any.</summary>
    public void TakeKeys(EventSystem keys)
    {
        GlossaryInnerTerm? text = Entry.FindAllBelow<GlossaryInnerTerm>().FirstOrDefault(each => each.HasLinks);
        if (text != null) keys.Focus(text.Object);
    }

    private void SetBackgroundImageVisibility(bool isVisible)
    {
        ImageRulesReference.IsSwitchedOn = isVisible;
        Entry.IsSwitchedOn = !isVisible;
    }

    private void ClearOptionalContent()
    {
        OptionalTextsPool.ReturnAll();
        OptionalImagesPool.ReturnAll();
        SimilarTermsPool.ReturnAll();
    }

    private T Append<T>(PrefabPool pool) where T : Component => pool.SpawnLast<T>(RightSectionLayoutGroup);

    private void AppendPicture(Picture? picture)
    {
        if (picture == null) return;
        Image image = Append<Image>(OptionalImagesPool);
        image.Sprite = picture;
        LayoutElement room = image.Get<LayoutElement>()!;
        room.PreferredSize = room.PreferredSize with { Y = picture.Size.Y * _pictureScale };
    }

    private void AppendLinks(string headingKey, GlossaryTermModel[] terms)
    {
        if (terms.Length == 0) return;
        Append<UISeeSimilarTermsText>(SimilarTermsPool).SimilarTerms.Text =
            $"{OrvikLocalization.Get(headingKey)} {FormatSimilarTermText(terms)}.";
    }
}
