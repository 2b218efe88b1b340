using System.Reflection;
using static ZorvathNet.Foundation.Preferences;

namespace ZorvathNet.Tests;

public sealed class ResponsiveTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly LayoutRect _rect = LayoutRect.Create("Part");

    public ResponsiveTests()
    {
        Stage.Add(OnlineStage.MakeServices());
        Resize(1600, 900);
        _rect.Object.IsSwitchedOn = false;
        _rect.AnchorMin = _rect.AnchorMax = Vector2.Zero;
    }

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData(500, 100, false)]
    [InlineData(1250, 125, false)]
    [InlineData(1750, 175, true)]
    [InlineData(3000, 200, true)]
    public void Sizes_glide_and_objects_switch_between_the_shapes_that_have_values(int windowWidth, float size, bool isOn)
    {
        RectTransformModifier sizes = Add<RectTransformModifier>();
        (sizes.strategy, sizes.parameters) = (RectTransformModifier.Strategy.PerAspect, RectTransformModifier.Parameters.FrameAndAnchors);
        sizes.specifications =
        [
            new() { aspect = 2, sizeDelta = new(200) },
            new() { aspect = 1, sizeDelta = new(100) },
            new() { aspect = 1, sizeDelta = new(9), displayMode = DisplayMode.Small },
        ];
        GameObjectModifier switches = Add<GameObjectModifier>();
        switches.strategy = GameObjectModifier.Strategy.PerAspect;
        switches.specifications = [new() { aspect = 1, areOn = [false] }, new() { aspect = 2, areOn = [true] }];
        switches.gameObjects = [Stage.Create("Wide only")];
        _rect.Object.IsSwitchedOn = true;
        Resize(windowWidth, 1000);
        Assert.Equal((new Vector2(size), isOn), (_rect.SizeDelta, switches.gameObjects[0].IsSwitchedOn));
        Assert.Equal(Vector3.One, _rect.LocalScale);
    }

    [Theory]
    [InlineData(DisplayMode.Regular, 2)]
    [InlineData(DisplayMode.Small, 1)]
    public void The_entry_of_the_display_mode_wins_over_the_general_one(DisplayMode ofSecondEntry, int chosen)
    {
        (Image image, LayoutElement element) = (Add<Image>(), Add<LayoutElement>());
        Add<ImageModifier>().displayModeToSprite =
            [new() { sprite = PictureOf(1) }, new() { sprite = PictureOf(2), displayMode = ofSecondEntry }];
        Add<LayoutElementModifier>().displayModeToLayoutElementParameters =
            [new() { preferredSize = new(1) }, new() { preferredSize = new(2), displayMode = ofSecondEntry }];
        _rect.Object.IsSwitchedOn = true;
        Assert.Equal((chosen, new Vector2(chosen)), (image.Sprite!.Width, element.PreferredSize));
    }

    [Fact]
    public void Anchors_and_the_shape_follow_a_window_that_is_turned()
    {
        AspectFitter fitter = Add<AspectFitter>();
        Set(Add<AspectRatioAdjuster>(), ("_customAdjuster", 2f));
        fitter.Enabled = false;
        Set(Add<OrientationAdjuster>(), ("_portraitMinAnchor", new Vector2(0, 0.5f)), ("_landscapeMinAnchor", new Vector2(0.5f, 0)));
        _rect.Object.IsSwitchedOn = true;
        Resize(2000, 1000);
        Assert.Equal((4f, new Vector2(0.5f, 0)), (fitter.Ratio, _rect.AnchorMin));
        Resize(1000, 2000);
        Assert.Equal((0.25f, new Vector2(0, 0.5f)), (fitter.Ratio, _rect.AnchorMin));
    }

    [Fact]
    public void Two_columns_become_one_in_a_tall_frame()
    {
        SceneObject single = Stage.Create("Single"), left = Stage.Create("Left"), right = Stage.Create("Right");
        SceneObject first = Stage.Create("First"), second = Stage.Create("Second");
        ColumnsLayoutGroup columns = Add<ColumnsLayoutGroup>();
        Set(columns, ("_verticalSlotContainer", single), ("_verticalSlots", new[] { second, first }),
            ("_horizontalLeftSlotContainer", left), ("_horizontalLeftSlots", new[] { first }),
            ("_horizontalRightSlotContainer", right), ("_horizontalRightSlots", new[] { second }));
        ShowAt(new(200, 100));
        Assert.Equal((left, right, false), (first.Parent, second.Parent, single.IsSwitchedOn));
        ShowAt(new(100, 200));
        Assert.Equal([second, first], single.Children);
        Assert.False(left.IsSwitchedOn || right.IsSwitchedOn);
    }

    [Fact]
    public void A_frame_takes_the_shape_of_its_picture_and_scales_what_was_made_for_another_size()
    {
        Image image = Add<Image>();
        image.Sprite = PictureOf(2);
        Transform inside = Stage.Create("Inside").Transform;
        Set(Add<RectRatio>(), ("_target", image));
        Set(Add<ScalerHelper>(), ("_referenceSize", new Vector2(100)), ("_targets", new[] { inside }));
        ShowAt(new(300, 40));
        Assert.Equal((new Vector2(300, 150), new Vector3(1.5f)), (_rect.SizeDelta, inside.LocalScale));
    }

    [Fact]
    public void The_parts_for_phones_leave_their_object_alone()
    {
        DpiTester density = Add<DpiTester>();
        Add<EmulateIosPortraitBar>();
        Add<MatchScale>();
        ShowAt(new(300, 40));
        Resize(1000, 2000);
        Assert.Equal((new Vector2(300, 40), Vector3.One, density), (_rect.SizeDelta, _rect.LocalScale, DpiTester.Instance));
    }

    [Fact]
    public void Missing_skins_are_warned_of()
    {
        _ = (CoreApplication.Instance.InterfaceSkin, Stage.Create("Hub").Add<CommunityHubLauncher>().communityHubSkin);
        Assert.Equal(2, _engine.Entries.Count(entry => entry.Text.Contains("Skin not provided")));
    }

    private static Picture? PictureOf(int width) => Picture.Read(AvatarTests.PictureOf(width));

    /// <summary>Fills private fields, as a template does.</summary>
    private static void Set(Component part, params (string Field, object Value)[] values)
    {
        foreach ((string field, object value) in values)
            part.GetType().GetField(field, BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(part, value);
    }

    private T Add<T>() where T : Component, new() => _rect.Object.Add<T>();

    private void ShowAt(Vector2 size)
    {
        _rect.SizeDelta = size;
        _rect.Object.IsSwitchedOn = true;
        _engine.Step(2);
    }

    private void Resize(int width, int height)
    {
        Screen.Resize(width, height);
        _engine.Step(2);
    }
}
