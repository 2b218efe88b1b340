/*
 * Holds the refused partners of a link change, in separate lists for adding and removing.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>Which links were refused, as the service sends it; <see cref="PartnerError"/> reads it.</summary>
public sealed class ApiResponseLinkUnlinkMultipleError : ApiResponseError
{
    public Details? error_details;

    public sealed class Details
    {
        public AddDetails[]? add;
        public RemoveDetails[]? remove;
    }

    public class RemoveDetails
    {
        public int partner;
        public string? partner_user;
        public string? error_code;
        public string? error_description;
    }

    /// <summary>
    /// Derives from RemoveDetails so that PartnerError can read both kinds with one method; only an
    /// addition can carry a conflict.
    /// </summary>
    public sealed class AddDetails : RemoveDetails
    {
        public ExtraDetails? error_details;
    }

    public sealed class ExtraDetails
    {
        public int conflict_id;
        public string? conflict_login;
    }
}
