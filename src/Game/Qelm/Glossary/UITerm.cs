using Orvik.Qelm.UI;

namespace Orvik.Qelm.Glossary;

/// <summary>A row in the glossary's list. By itself it is a result of a search.</summary>
public class UITerm : Component
{
    public Label TextTerm = null!;
    public Graphic ImageIsSelected = null!;

    /// <summary>The term's picture, in rows that have room for it.</summary>
    public Image? ImageTerm;

    /// <summary>Shows that there are terms below this one.</summary>
    public SceneObject? ImageHasSubTerms;

    public GlossaryTermModel? TermModel { get; private set; }

    public bool IsSelected { get => ImageIsSelected.Object.IsSwitchedOn; set => ImageIsSelected.Object.IsSwitchedOn = value; }

    protected GlossaryController GlossaryParent { get; private set; } = null!;

    public void SyncTo(GlossaryController glossary, GlossaryTermModel term)
    {
        (GlossaryParent, TermModel, IsSelected) = (glossary, term, false);
        TextTerm.Term = term.TitleKey;
        ImageTerm?.Show(Pictures.Load(term.TextureAssetPath));
        ImageHasSubTerms?.IsSwitchedOn = term.SubTerms.Length > 0;
    }

    /// <summary>A key on the open row leads into its page. Who reads with the keys would lose the page if that closed it.</summary>
    public void OnPressed()
    {
        if (IsSelected && EventSystem.Current is { HasPressedByKey: true } keys) GlossaryParent.Page.TakeKeys(keys);
        else OnTermClicked(UIClick: true);
    }

    /// <param name="UIClick">True for the players' click, which also closes an open row. The glossary itself only ever opens one.</param>
    public virtual void OnTermClicked(bool UIClick)
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        if (UIClick) GlossaryParent.ClearHistory();
        if (UIClick && IsSelected)
        {
            GlossaryParent.FillRightSectionWithHigherTerm(this);
            return;
        }
        GlossaryParent.UITermSelected(this);
        if (UIClick) GlossaryParent.Page.FillRightSection(TermModel!);
    }
}
