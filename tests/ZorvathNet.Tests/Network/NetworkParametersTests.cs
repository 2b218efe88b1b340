namespace ZorvathNet.Tests;

public sealed class NetworkParametersTests
{
    [Theory]
    [InlineData("accounts.example.org", "https://accounts.example.org")]
    [InlineData("https://localhost:8443", "https://localhost:8443")]
    public void A_host_alone_is_asked_over_https(string host, string address) =>
        Assert.Equal(address, new NetworkParameters { RestAPIHostName = host }.RestAPIBaseUrl);

    [Fact]
    public void Each_system_can_have_credentials_of_its_own()
    {
        string Read(string system)
        {
            var settings = Json.Read<NetworkParameters>($$"""
                {"_restAPIClientId": "any", "_restAPIClientSecret": "1", "_restAPIClientCredentials": [
                    {"runtimePlatform": "Abacus", "ClientId": "abacus"},
                    {"runtimePlatform": "{{system}}", "ClientId": "own", "ClientSecret": "2"}]}
                """);
            return settings.RestAPIClientId + settings.RestAPIClientSecret;
        }

        Assert.Equal(("own2", "any1"), (Read(ProgramFacts.SystemName), Read("Orrery")));
    }
}
