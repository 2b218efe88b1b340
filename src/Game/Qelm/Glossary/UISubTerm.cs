namespace Orvik.Qelm.Glossary;

/// <summary>A term on the glossary's lowest level.</summary>
public sealed class UISubTerm : UITerm;
