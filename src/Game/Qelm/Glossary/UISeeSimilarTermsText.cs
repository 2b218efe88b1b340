namespace Orvik.Qelm.Glossary;

/// <summary>A line of links at the foot of a glossary entry.</summary>
public sealed class UISeeSimilarTermsText : Component
{
    public Label SimilarTerms = null!;
}
