/*
 * Covers helpers around scene objects: turning objects into tables for the log, delayed input,
 * bouncing, removal of children and loading of pictures. Each test builds its own objects and
 * steps the headless engine where a result needs frames.
 */
using System.Text.Json;
using SkiaSharp;
using ZorvathNet.Utils.Extensions;

namespace ZorvathNet.Tests;

public sealed class SceneHelperTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Objects_become_tables_for_the_log()
    {
        var thing = new
        {
            Numbers = new List<int> { 1 },
            Errors = new[] { new WebError("e", 3) },
            Deep = new { Deeper = new { A = 1 } },
            Broken = new Lazy<int>(() => throw new IOException())
        };
        // Depth 3 is used up by one level per step: Deep, Deeper, then A, which becomes null.
        // Names are left out by partial match, since "IsValue" also removes IsValueCreated of
        // Lazy. A getter that throws yields a text instead of ending the whole conversion.
        string table = JsonSerializer.Serialize(Reflection.HashtableFromObject(thing, new HashSet<string> { "status", "IsValue" }, 3));
        Assert.Equal(
            """{"Numbers":[1],"Errors":{"0":{"error":null}},"Deep":{"Deeper":{"A":null}},"Broken":{"Value":"failed to parse"}}""", table);
        Assert.Equal("text", Reflection.HashtableFromObject("text")!["array"]);
    }

    [Fact]
    public void Typing_is_passed_on_once_it_pauses()
    {
        var heard = new List<string>();
        DelayedInputFieldEvent delay = Stage.Create("Field").Add<DelayedInputFieldEvent>();
        delay.OnValueChanged.Add(heard.Add);
        // The 12 frames between inputs are shorter than the delay, and each input restarts it.
        // Only 24 frames after the last one is "abc" passed on, and the earlier texts are dropped.
        foreach (string text in new[] { "a", "ab", "abc" })
        {
            delay.NewInput(text);
            _engine.Step(12);
        }
        Assert.Empty(heard);
        _engine.Step(12);
        Assert.Equal(["abc"], heard);
    }

    [Fact]
    public void A_bounce_ends_at_rest_and_children_go_at_once()
    {
        SceneObject thing = Stage.Create("Thing"), child = Stage.Create("Child", thing);
        bool hasEnded = false;
        thing.Add<AutoRotate>();
        thing.Add<CoroutineHelp>().Init(thing.Transform.Bounce(2), () => hasEnded = true);
        // Init runs the routine up to its first wait, so the scale is 2 before any frame has
        // passed.
        Assert.Equal(new Vector3(2), thing.Transform.LocalScale);
        _engine.Step(60);
        Assert.Equal((true, Vector3.One), (hasEnded, thing.Transform.LocalScale));
        Assert.Equal(50, thing.Transform.LocalAngles.Z, tolerance: 1);

        thing.Transform.RemoveAllChildren();
        Assert.True(thing.Children.Count == 0 && child.IsDestroyed);
    }

    [Fact]
    public void What_is_hidden_in_the_middle_of_a_bounce_keeps_its_size()
    {
        SceneObject thing = Stage.Create("Thing");
        thing.Add<AutoRotate>().Start(thing.Transform.Bounce());
        // The routine was started on a component of this object, and the bounce is nowhere near
        // its end. The size must be back at one all the same.
        thing.IsSwitchedOn = false;
        _engine.Step();
        Assert.Equal(Vector3.One, thing.Transform.LocalScale);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_picture_is_shown(bool isPicture)
    {
        using SKImage pixel = SKImage.Create(new SKImageInfo(1, 1));
        // The file has no extension, so only its bytes tell a picture from a page. Encode writes
        // PNG by default, which the header check needs.
        byte[] bytes = isPicture ? pixel.Encode().ToArray() : "<html>"u8.ToArray();
        File.WriteAllBytes(_engine.PathOf("avatar"), bytes);
        var view = new SceneObject("Avatar", new LayoutRect()) { IsSwitchedOn = false };
        bool? isShown = null;
        RoutineRunner.Start(TextureLoader.LoadTexture(_engine.PathOf("avatar"), view.Add<Image>(), (success, _) => isShown = success));
        _engine.StepUntil(() => isShown != null);
        Assert.All([isShown!.Value, view.IsSwitchedOn, TextureLoader.StartWithPNGHeader(bytes)], fact => Assert.Equal(isPicture, fact));
    }
}
