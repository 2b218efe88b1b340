namespace Orvik.Qelm.Glossary;

/// <summary>A topic of the glossary. Its main terms unfold below it.</summary>
public sealed class UITitleTerm : UITerm
{
    public override void OnTermClicked(bool UIClick)
    {
        GlossaryParent.ClearMainTerms();
        base.OnTermClicked(UIClick);
        if (IsSelected) GlossaryParent.FillMainTerms(this);
    }
}
