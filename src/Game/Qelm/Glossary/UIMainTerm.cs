namespace Orvik.Qelm.Glossary;

/// <summary>A term of a topic. Its sub terms unfold below it.</summary>
public sealed class UIMainTerm : UITerm
{
    public override void OnTermClicked(bool UIClick)
    {
        GlossaryParent.ClearSubTerms();
        base.OnTermClicked(UIClick);
        if (IsSelected) GlossaryParent.FillSubTerms(this);
    }
}
