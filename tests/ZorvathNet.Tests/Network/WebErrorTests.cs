namespace ZorvathNet.Tests;

public sealed class WebErrorTests
{
    [Fact]
    public void Reads_what_a_server_sends_and_knows_its_kind()
    {
        WebError error = Json.Read<OAuthError>("""{"error":"invalid_grant","status":400,"error_description":"Expired"}""");

        Assert.Equal("[400] invalid_grant", error.ToString());
        Assert.Equal("Expired", error.GetOAuthError()?.error_description);
        Assert.Null(new WebError().GetOAuthError());
        Assert.Equal("[-1] ", new WebError().ToString());
    }
}
