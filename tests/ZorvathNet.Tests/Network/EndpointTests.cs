namespace ZorvathNet.Tests;

public sealed class EndpointTests : IDisposable
{
    private const string Me = "/main/v1/user/me";

    private readonly OnlineStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Each_endpoint_sends_what_the_service_understands()
    {
        _stage.SignIn();
        User profile = new User.Builder().Birthday(new DateTime(1990, 3, 2)).Language(LocalizationManager.Language.en_US).Email("never")
            .Build().Value!;
        Check(new UserUserUpdateDetailsEndpoint(profile), $"PUT {Me}", "{'birthday':'1990-03-02','language':'en'}");
        Check(new UserUserGetUserDetailsEndpoint(Extras.Boardgames | Extras.Partners), $"GET {Me}?extras=partners,boardgames");
        Check(new UserUserGetUserDetailsEndpoint(1001, Extras.None), "GET /main/v1/user/1001");
        Check(new UserUserSignUpEndpoint("", "pw", "b@example.org", false), "POST /main/v2/user",
            "{'password':'pw','email':'b@example.org','newsletter':false}");
        Check(new UserSearchByEmailEndpoint("a+b@example.org", Extras.Partners),
            "GET /main/v1/users?email=a%2Bb%40example.org&extras=avatar");
        Check(new UserSearchByIdEndpoint([3, 7], Extras.Features, 0, 100), "GET /main/v1/users?ids=3,7&extras=avatar,features&limit=100");
        Check(new SearchByLoginEndpoint(["a b c", "ferry"], offset: 2), "GET /main/v1/users?login=a%20b%20c,ferry&extras=avatar&offset=2");
        Check(new UserSearchByLoginNameEndpoint("fe"), "GET /main/v1/users?login=fe%25&extras=avatar");
        Check(new UserSearchByPartnerEndpoint(4, "a&b"), "GET /main/v1/users?partner=4&partner_user=a%26b&extras=avatar");
        Check(new UserGameDataGetEndpoint("game"), $"GET {Me}/data/game");
        Check(new UserGameDataSetEndpoint("game", new Dictionary<string, string> { ["k"] = "v" }), $"POST {Me}/data/game", "{'k':'v'}");
        Check(new UserGameDataRemoveEndpoint("game", ["k", "l"]), $"DELETE {Me}/data/game", "['k','l']");
        Check(new UserOnlineFeatureGiveEndpoint("tag", " "), "POST /main/v2/user/me/features", "{'tag':'tag'}");
        Check(new UserOnlineFeatureAddRemoveFeaturesEndpoint(1001, [], ["tag"]), "PATCH /main/v1/user/1001/features", "{'remove':['tag']}");
        Check(new UserPasswordResetPasswordEndpoint(1001), "DELETE /main/v1/user/1001/password", "{}");
        Check(new UserPasswordResetPasswordEndpoint(), $"DELETE {Me}/password", "{}");
        Check(new UserEmailNewsletterUpdateSubscriptionEndpoint(false), $"PUT {Me}/email", "{'newsletter':false}");
        Check(new UserEmailNewsletterUpdateEndpoint("c@example.org", true), $"PUT {Me}/email",
            "{'email':'c@example.org','newsletter':true}");
        Check(new SubscriptionsGetListEndpoint(" "), "GET /main/v1/subscriptions/en");
        Check(new UserSubscriptionsGetListEndpoint("fr"), $"GET {Me}/subscriptions/fr");
        Check(new UserSubscriptionsEditSubscriptionsEndpoint([2, 1]), $"PUT {Me}/subscriptions", "{'subscriptions':[2,1]}");
        Assert.Equal(_stage.Execute(new SubscriptionsGetListEndpoint()), _stage.Execute(new UserSubscriptionsGetListEndpoint()));
        Check(new UserSubscriptionsUnsubscribeEndpoint(), $"PUT {Me}/subscriptions", "{'subscriptions':[]}");
        Check(new UserPartnerLinkUnlinkPartnersEndpoint([new(4, "x")], null), $"PUT {Me}/link",
            "{'add':[{'partner':4,'partner_user':'x'}],'remove':[]}");
        Assert.Equal("application/prs.vuk-online-features-patch+json", _stage.Service.Calls.Last().Headers["Content-Type"]);
    }

    [Fact]
    public void Wrong_arguments_are_refused_before_anything_is_sent()
    {
        (Func<BaseEndpoint> Make, string Message)[] cases =
        [
            (() => new UserUserSignUpEndpoint("name", "", "a@example.org", false), "'password' must not"),
            (() => new UserSearchByEmailEndpoint("nobody"), "valid email format"),
            (() => new UserSearchByIdEndpoint([]), "'ids'"),
            (() => new SearchByLoginEndpoint("a:b"), "4 characters long"),
            (() => new SearchByLoginEndpoint(["ferry", "fe:ry"]), "cannot contain"),
            (() => new UserSearchByLoginNameEndpoint("!"), "cannot contain"),
            (() => new UserGameDataGetEndpoint(""), "'game'"),
            (() => new UserGameDataSetEndpoint("game", new Dictionary<string, string> { [new string('k', 33)] = "" }), "longer than 32"),
            (() => new UserOnlineFeatureGiveEndpoint(" "), "'tag'"),
            (() => new UserOnlineFeatureAddRemoveFeaturesEndpoint([], null), "both cannot be omitted"),
            (() => new UserEmailNewsletterUpdateEmailEndpoint(null!), "\"email\""),
        ];
        Assert.All(cases, each => Assert.Contains(each.Message, Assert.Throws<ArgumentException>(each.Make).Message));
    }

    [Fact]
    public void Every_failure_reaches_the_caller_as_an_error()
    {
        WebError? conflict = _stage.Execute(new UserUserSignUpEndpoint("", OnlineStage.Password, _stage.Account.Email, false)).Error;
        Assert.Equal(ApiErrorCodes.API_ERR_EMAIL_CONFLICT, conflict?.ToChildError<ApiResponseError>()?.error_code);
        Assert.Equal(OAuthGate.kNoPrivateTokenError, _stage.Execute(new UserPasswordResetPasswordEndpoint { SilentFailure = true })?.error);

        foreach ((int status, string body) in new[] { (500, ""), (502, "<html>"), (404, "{}"), (302, ""),
            (200, "<html>"), (200, """{"data": 3}""") })
        {
            _stage.Answer("/1001", status, body);
            (User? user, WebError? error) = _stage.Execute(new UserUserGetUserDetailsEndpoint(1001, Extras.None));
            Assert.Equal((null, $"[{status}] request_failure"), (user, error?.ToString()));
        }
    }

    [Fact]
    public void An_abort_silences_a_wait_for_the_token_but_fails_a_call_under_way()
    {
        var heard = new List<string>();
        var end = new TaskCompletionSource();
        _stage.Service.Faults = call => call.Path.EndsWith("/users") ? new Fault.Hang(end.Task) : null;
        UserSearchByIdEndpoint waiting = new([1]), sent = new([2]);
        waiting.Execute((_, _) => heard.Add("called"));
        waiting.Abort();
        sent.Execute((_, error) => heard.Add($"{error}"));
        _stage.Engine.StepUntil(() => _stage.Service.Calls.Any(call => call.Path.EndsWith("/users")));
        sent.Abort();
        _stage.Engine.StepUntil(() => sent.IsFinished && heard.Count > 0);
        end.SetResult();
        Assert.Equal(["[0] request_failure"], heard);
        Assert.Empty(_stage.Engine.Errors);
    }

    [Fact]
    public void Pages_lead_to_each_other_but_never_away_from_the_pinned_server()
    {
        _stage.Service.Accounts.Add("ferrywoman", "b@example.org", "pw");
        PaginatedResult<UserSearchResult> first = _stage.Execute(new UserSearchByLoginNameEndpoint("ferry", limit: 1)).Result!;
        PaginatedResult<UserSearchResult>? Follow(PaginatedResult<UserSearchResult>.Link link) =>
            _stage.Await<PaginatedResult<UserSearchResult>?>(answer => link((page, _) => answer(page)));
        PaginatedResult<UserSearchResult> second = Follow(first.Next!)!;
        Assert.Equal((2, "ferrywoman", null, null), (second.TotalElement, second.Elements.Single().LoginName, first.Prev, second.Next));

        _stage.Answer("/users", 200, $$"""{"data": {"_links": {"next": "{{_stage.Service.PlainAddress}}/generate"} } }""");
        Assert.Null(Follow(Follow(second.First!)!.Next!));
        Assert.All(_stage.Service.Calls, call => Assert.True(call.IsSecure));
    }

    [Fact]
    public void Answers_are_read_as_far_as_they_make_sense()
    {
        _stage.SignIn();
        _stage.Answer("/me", 200,
            """{"data": {"user": {"user_id": 5, "login_name": "", "gender": "7", "join_date": "soon", "boardgames": [{}]}}}""");
        User user = _stage.Execute(new UserUserGetUserDetailsEndpoint(Extras.None)).Result!;
        Assert.True(user is { UserId: 5, LoginName: null, Gender: null, JoinDate: null, Boardgames.Length: 1 });

        _stage.Answer("/game", 200, """{"data": {"game": {"text": "True", "number": 1}}}""");
        Assert.Equal(new() { ["text"] = "True", ["number"] = null }, _stage.Execute(new UserGameDataGetEndpoint("game")).Result);

        _stage.Answer("/link", 409, """
            {"error": "conflict", "error_details": {"add": [{"partner": 4, "partner_user": "x", "error_details": {"conflict_id": 9}}]}}
            """);
        var refusal = (ApiResponseLinkUnlinkMultipleError)_stage.Execute(new UserPartnerLinkUnlinkPartnersEndpoint([new(4, "x")], []))!;
        Assert.Equal([new PartnerError(new(4, "x"), null, null, new(9, null))],
            PartnerError.ExtractAddPartnerError(refusal.error_details!.add));

        var banner = Json.Read<ShowcaseProductGetBannerDataJson>(
            """{"data": {"product": {"tile": {"width": 3}, "awards": [{"name": "Gold"}]}}}""");
        Assert.True(banner.data?.product is { tile.width: 3, awards: [{ name: "Gold" }] });
        var games = Json.Read<ApiShowcaseInterstitialOrGamesResponse>("""{"data": {"products": [{"id": 1}, {"id": 2}]}}""");
        Assert.Equal([1, 2], games.data!.products!.Select(product => product.id));
        var kept = Json.Read<ApiResponseRemoveAwardError>("""{"error": "refused", "error_details": {"not_owned_awards": ["Gold"]}}""");
        Assert.Equal(("refused", "Gold"), (kept.error, kept.error_details?.not_owned_awards?.Single()));
    }

    [Theory]
    [InlineData("ferry", 0)]
    [InlineData("four", 1)]
    [InlineData("fe.ry", 1)]
    [InlineData("f.y", 2)]
    public void Login_names_are_checked_by_the_rules_of_the_service(string login, int errors)
    {
        var built = new User.Builder().LoginName(login).Password(OnlineStage.Password).Build();
        Assert.Equal((errors, errors == 0 ? login : null), (built.Error?.Length ?? 0, built.Value?.LoginName));
        Assert.All(new UserError(built.Error ?? []).BuildingErrors, error => Assert.Equal("LoginName", error.badField));
        Assert.DoesNotContain(OnlineStage.Password, $"{built.Value}");
    }

    private void Check(Endpoint endpoint, string request, string body) => Check(_stage.Execute(endpoint), request, body);

    private void Check<T>(Endpoint<T> endpoint, string request, string body = "") where T : class =>
        Check(_stage.Execute(endpoint).Error, request, body);

    private void Check(WebError? error, string request, string body)
    {
        Call call = _stage.Service.Calls.Last(call => call.IsSecure && !call.Path.EndsWith("/cognito"));
        Assert.Equal((null, request, body.Replace('\'', '"')), (error, call.ToString(), call.Text));
    }
}
