/*
 * Turns the raw details of a refused link change into records, with both public methods going
 * through Read.
 */
using static ZorvathNet.Network.RestApi.ApiResponseLinkUnlinkMultipleError;

namespace ZorvathNet.Network.RestApi;

/// <summary>Why one partner could not be linked or unlinked.</summary>
public sealed record PartnerError(
    UserPartnerPartnerData Partner, string? ApiErrorCode, string? ApiErrorDescription, PartnerError.ExtraDetails? ExtraDetailsForAdd)
{
    /// <summary>
    /// Null stays null, while an empty array gives an empty list.
    /// </summary>
    public static List<PartnerError>? ExtractRemovePartnerError(RemoveDetails[]? details) => details?.Select(Read).ToList();

    public static List<PartnerError>? ExtractAddPartnerError(AddDetails[]? details) => details?.Select(Read).ToList();

    /// <summary>
    /// Tells the kinds apart at run time: a removal, or an addition without error_details, gets
    /// null for ExtraDetailsForAdd.
    /// </summary>
    private static PartnerError Read(RemoveDetails details) => new(
        new UserPartnerPartnerData(details.partner, details.partner_user), details.error_code, details.error_description,
        details is AddDetails { error_details: { } conflict } ? new ExtraDetails(conflict.conflict_id, conflict.conflict_login) : null);

    /// <summary>The account that has the partner already.</summary>
    public sealed record ExtraDetails(int ConflictId, string? ConflictLogin);
}
