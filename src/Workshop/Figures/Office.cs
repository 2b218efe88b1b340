namespace Rendmark.Workshop;

/// <summary>The nine seats of Ysketh's council.</summary>
public enum Office
{
    Miller,
    Tenant,
    Squire,
    Judge,
    Notary,
    Carter,
    Bursar,
    Heir,
    Mayor,
}
