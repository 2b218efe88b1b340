namespace ZorvathNet.Network.RestApi;

/// <summary>The player's account at another service, linked to this one.</summary>
public sealed record UserPartnerPartnerData(int PartnerId, string? PartnerUser, DateTime? CreatedAt = null)
{
    public bool Equals(UserPartnerPartnerData? other) => other?.PartnerId == PartnerId && other.PartnerUser == PartnerUser;

    public override int GetHashCode() => PartnerId ^ (PartnerUser?.GetHashCode() ?? 0);

    public override string ToString() => $"Partner({PartnerId}, {PartnerUser})";
}
