namespace Orvik.Qelm;

/// <summary>A further line or picture of a glossary entry.</summary>
public sealed class GlossaryInfo
{
    public string TermKeyOrImagePath = "";
    public bool IsTermKey;
    public bool IsBulleted;
    public bool IsSubBullet;
}
