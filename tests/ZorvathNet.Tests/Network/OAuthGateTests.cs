using System.Globalization;

namespace ZorvathNet.Tests;

public sealed class OAuthGateTests : IDisposable
{
    private readonly OnlineStage _stage = new();

    private OAuthGate Gate => _stage.Gate;

    private int TokenRequests => _stage.Service.Calls.Count(call => call.Path.EndsWith("/token"));

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_sign_in_outlives_the_program_until_the_player_signs_out()
    {
        Assert.Equal(OAuthGate.kNoPrivateTokenError, _stage.SignIn(silently: true)?.error);
        Assert.Empty(_stage.Service.Calls);
        _stage.Core.ApplicationBaseOnlineFeature.tag = "rendmark";
        Assert.Null(_stage.SignIn());
        _stage.Engine.StepUntil(() => _stage.Account.Features.Contains("rendmark"));

        _stage.Restart();
        Assert.Null(_stage.SignIn(silently: true));
        Assert.Equal(_stage.Account.Email, Gate.UserDetails?.Email);

        Gate.LogOut();
        Assert.Equal((null, "ferryman"), (Gate.UserDetails, Gate.LatestLoginName));
        _stage.Restart();
        Assert.NotNull(_stage.SignIn(silently: true));
    }

    [Fact]
    public void Waiters_share_one_request_and_may_fail_cancel_or_ask_again_from_their_callbacks()
    {
        var heard = new List<string>();
        int? cancelled = null;
        Gate.GetPublicAccessToken(_ => throw new InvalidOperationException("A broken screen"));
        Gate.GetPublicAccessToken(_ =>
        {
            Gate.CancelAccessTokenRequest(cancelled!.Value);
            Gate.GetPrivateAccessToken(silentFailure: true, first =>
                Gate.GetPrivateAccessToken(silentFailure: true, again => heard.Add(again!.error)));
        });
        cancelled = Gate.GetPublicAccessToken(_ => heard.Add("cancelled"));
        Gate.GetPublicAccessToken(_ => heard.Add("last"));
        _stage.Engine.StepUntil(() => heard.Contains("last"));

        Assert.Equal([OAuthGate.kNoPrivateTokenError, "last"], heard);
        Assert.Equal(1, TokenRequests);
        Assert.Null(_stage.SignIn());
    }

    [Fact]
    public void The_request_ends_with_its_last_waiter()
    {
        int id = Gate.GetPublicAccessToken(_ => Assert.Fail("Called back"))!.Value;
        Assert.True(Gate.IsRetrievingPublicToken && Gate.CancelAccessTokenRequest(id));
        Assert.False(Gate.IsRetrievingPublicToken || Gate.CancelAccessTokenRequest(id));
        Assert.Null(_stage.Await<OAuthError?>(answer => Gate.GetPublicAccessToken(error => answer(error))));
        Assert.Empty(_stage.Engine.Errors);
    }

    [Fact]
    public void Tokens_serve_their_scopes_until_they_expire()
    {
        Assert.True(new AuthenticationTokens("a", "r", 60, "public private") is { HasPublicToken: true, HasPrivateToken: true });
        Assert.True(new AuthenticationTokens("a", "r", 0, "public private") is { HasPublicToken: false, HasPrivateToken: false });
    }

    [Fact]
    public void Only_a_refusal_of_the_token_itself_forgets_the_sign_in()
    {
        _stage.SignIn();
        _stage.Restart();
        foreach ((int status, bool isKept) in new[] { (503, true), (429, true), (408, true), (307, true), (401, false) })
        {
            _stage.Answer("/token", status);
            Assert.NotNull(_stage.SignIn(silently: true));
            Assert.Equal((status, isKept), (status, Gate.RefreshToken != null));
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("<html>")]
    [InlineData("""{"error": "invalid_grant"}""")]
    [InlineData("""{"access_token": "t", "expires_in": 3600, "scope": "public"}""")]
    [InlineData("""{"access_token": "t", "expires_in": 0, "scope": "private"}""")]
    public void A_reply_without_a_usable_token_is_a_failed_sign_in(string reply)
    {
        _stage.Answer("/token", 200, reply);
        Assert.NotNull(_stage.SignIn());
        Assert.False(Gate.HasPrivateToken);
    }

    [Theory]
    [InlineData("")]
    [InlineData(""", "scope": null""")]
    public void A_public_token_serves_also_without_a_scope(string rest)
    {
        _stage.Answer("/token", 200, $$"""{"access_token": "t", "expires_in": 3600{{rest}}}""");
        Assert.Null(_stage.Await<OAuthError?>(answer => Gate.GetPublicAccessToken(error => answer(error))));
        Assert.Equal(("t", false), (Gate.AccessToken, Gate.HasPublicToken));
    }

    [Theory]
    [InlineData("another key")]
    [InlineData("short label")]
    [InlineData("plain http")]
    [InlineData("redirect")]
    public void No_secret_goes_to_a_server_that_is_not_pinned(string trick)
    {
        using var stranger = new Service();
        NetworkParameters settings = Gate.NetworkParameters;
        if (trick == "another key") settings.RestAPIHostName = stranger.SecureAddress;
        if (trick == "short label") settings.RestAPIPinPublicKeys = ["", $"0123456789{settings.RestAPIPinPublicKeys[0]}"];
        if (trick == "plain http") settings.RestAPIHostName = stranger.PlainAddress;
        _stage.Service.Faults = _ =>
            new Fault.Instead(new Answer(307) { Headers = { ["Location"] = $"{_stage.Service.SecureAddress}/moved" } });

        Assert.NotNull(_stage.SignIn());
        Assert.Empty(stranger.Calls);
        Assert.Equal(trick == "redirect" ? 1 : 0, _stage.Service.Calls.Count);
    }

    [Fact]
    public void A_pin_may_have_a_label_and_dates_are_read_alike_in_every_calendar()
    {
        Gate.NetworkParameters.RestAPIPinPublicKeys[0] = $"2026-03-14:{Gate.NetworkParameters.RestAPIPinPublicKeys[0]}";
        CultureInfo own = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("th-TH");
        _stage.Account.Joined = new DateTime(2024, 3, 1, 10, 0, 0);
        _stage.SignIn();
        CultureInfo.CurrentCulture = own;
        Assert.Equal(_stage.Account.Joined, Gate.UserDetails?.JoinDate);
    }

    [Fact]
    public void An_address_that_does_not_work_is_asked_about_once_a_week()
    {
        int reminders = 0;
        _stage.Account.IsEmailValid = false;
        Gate.UpdateEmailHandler = answer =>
        {
            _stage.Account.Email = $"new{++reminders}@example.org";
            answer(true);
        };
        _stage.SignIn();
        Assert.Equal("new1@example.org", Gate.UserDetails?.Email);
        Gate.LogOut();
        _stage.SignIn();
        Assert.Equal(1, reminders);
    }

    [Fact]
    public void A_sign_out_during_a_sign_in_holds()
    {
        var details = new TaskCompletionSource();
        _stage.Service.Faults = call => call.Path.EndsWith("/me") ? new Fault.Hang(details.Task) : null;
        OAuthError? outcome = null;
        Gate.GetPrivateAccessToken(silentFailure: false, error => outcome = error);
        _stage.Engine.StepUntil(() => Gate.HasPrivateToken);
        Gate.LogOut();
        details.SetResult();
        _stage.Engine.StepUntil(() => _stage.Engine.Entries.Exists(entry => entry.Text.Contains("Request Success")));
        Assert.True(outcome != null && Gate.UserDetails == null && _stage.Core.AWSConfiguration == null);
    }

    [Fact]
    public void Two_requests_for_a_level_of_service_each_get_their_own_answer()
    {
        var heard = new List<string>();
        foreach (string asker in new[] { "first", "second" })
            _stage.Core.CommunityHub!.RequireOnlineStatus(
                typeof(InternetConnectionWithPrivateScopeTokenRequiredStatus), () => heard.Add(asker), () => heard.Add("failed"));
        _stage.Engine.StepUntil(() => heard.Count == 2);
        Assert.Equal(["first", "second"], heard);
        Assert.Equal(1, TokenRequests);
    }
}
