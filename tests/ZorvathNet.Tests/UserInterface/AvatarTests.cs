using SkiaSharp;

namespace ZorvathNet.Tests;

public sealed class AvatarTests : IDisposable
{
    private const int OwnWidth = 3, NeutralWidth = 2, DefaultWidth = 1;

    private readonly OnlineStage _stage = new();
    private readonly Image _view = LayoutRect.Create("Avatar").Object.Add<Image>();

    public AvatarTests()
    {
        Avatars.defaultAvatar = Picture.Read(PictureOf(DefaultWidth));
        _stage.Service.Faults = call => call.Path switch
        {
            "/own" => new Fault.Instead(new Answer(200, PictureOf(OwnWidth))),
            "/builtin/avatar-neutral.jpg" => new Fault.Instead(new Answer(200, PictureOf(NeutralWidth))),
            "/gone" => new Fault.Instead(new Answer(404, PictureOf(OwnWidth))),
            "/page" => new Fault.Instead(new Answer(200, "<html>")),
            _ => null,
        };
    }

    private static AvatarManager Avatars => Stage.Find<AvatarManager>()!;

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("/own", OwnWidth, 1)]
    [InlineData("/gone", DefaultWidth, 2)]
    [InlineData("/page", DefaultWidth, 2)]
    [InlineData(null, DefaultWidth, 0)]
    public void Only_a_picture_that_has_arrived_is_shown_and_kept(string? path, int width, int downloads)
    {
        _stage.Account.Avatar = path == null ? null : _stage.Service.PlainAddress + path;
        Assert.Equal([width, width], [Load(_stage.Account), Load(_stage.Account)]);
        Assert.Equal(downloads, _stage.Service.Calls.Count(call => !call.IsSecure));
    }

    [Fact]
    public void The_server_can_name_no_file_of_this_computer()
    {
        File.WriteAllBytes(_stage.Engine.PathOf("own.png"), PictureOf(OwnWidth));
        _stage.Account.Avatar = new Uri(_stage.Engine.PathOf("own.png")).AbsoluteUri;
        Assert.Equal(DefaultWidth, Load(_stage.Account));
    }

    [Fact]
    public void An_empty_address_stands_for_the_neutral_picture_of_the_service()
    {
        _stage.Core.NetworkParameters!.AvatarServerURL = _stage.Service.PlainAddress;
        Assert.True(_stage.Await<bool>(answer => Avatars.LoadPlayerAvatar(_stage.Account.Id, "", _view, answer)));
        Assert.Equal(NeutralWidth, _view.Sprite!.Width);
    }

    [Fact]
    public void The_picture_that_was_used_longest_ago_makes_room()
    {
        Avatars.cacheCapacity = 2;
        Account[] players = [.. "abc".Select(letter => _stage.Service.Accounts.Add(null, $"{letter}@example.org", OnlineStage.Password))];
        foreach (Account player in players) player.Avatar = $"{_stage.Service.PlainAddress}/own?{player.Email[0]}";
        foreach (char letter in "abacab") Load(players[letter - 'a']);
        Assert.Equal("abcb", string.Concat(_stage.Service.Calls.Where(call => !call.IsSecure).Select(call => call.Target[^1])));
    }

    private int Load(Account player)
    {
        bool isOwn = _stage.Await<bool>(answer => Avatars.LoadPlayerAvatar(player.Id, _view, answer));
        Assert.Equal(isOwn, _view.Sprite != Avatars.defaultAvatar);
        return _view.Sprite!.Width;
    }

    internal static byte[] PictureOf(int width)
    {
        using SKImage image = SKImage.Create(new SKImageInfo(width, 1));
        using SKData file = image.Encode();
        return file.ToArray();
    }
}
