namespace ZorvathNet.AWS;

/// <summary>Asks the account service who the player is in the cloud.</summary>
public sealed class AWSCognitoAuthEndpoint(OAuthGate? gate = null)
    : Endpoint<AWSCognitoAuthDataJson>(Route.Public("GET", "/main/v1/user/me/cognito", ".Amazon.Cognito.Auth"), gate)
{
    protected override AWSCognitoAuthDataJson? ProcessResponse(WebRequest response) =>
        response.ReadRecord<AWSCognitoAuthDataJson>() is { data: not null } answer ? answer : null;

    /// <summary>Without the token, which opens the player's files.</summary>
    protected override string DescribeResult(WebRequest response)
    {
        if (ProcessResponse(response) is not { } answer) return "";
        answer.data!.cognitoToken = null;
        return Json.ToText(answer);
    }
}
