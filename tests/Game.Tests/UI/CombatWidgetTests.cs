/*
 * Tests two widgets of the combat dialogs on a bare canvas: the button that repeats while held,
 * and the drawer that explains an attack's damage. Helpers build each widget with just the parts
 * it needs. Time passes only when a test steps the engine, so the moments at which the held button
 * counts can be checked against the clock.
 */
namespace Rendmark.Game.Tests.UI;

public sealed class CombatWidgetTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom and before the constructor, so the engine is there
    /// before the first scene object is made.
    /// </summary>
    private readonly Headless _engine = new();
    private readonly SceneObject _canvas = LayoutRect.Create("Canvas").Object;

    public CombatWidgetTests()
    {
        GameRoot.Create();
        _canvas.Add<Canvas>();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_held_button_counts_faster_and_faster_and_then_to_the_limit()
    {
        (UIHoldButton hold, Button button, List<(float Time, int Step)> steps) = AddHoldButton();
        // A press counts at once. It is released here before the first repeat is due, so neither
        // the wait before nor the one after adds a step.
        hold.OnBtnDown();
        Assert.Equal([1], steps.Select(step => step.Step));
        _engine.Step(20);
        hold.OnBtnUp();
        _engine.Step(60);
        Assert.Single(steps);

        steps.Clear();
        float start = Clock.Now;
        hold.OnBtnDown();
        _engine.Step(400);
        float[] times = [.. steps.Select(step => step.Time - start)];
        // The times count from the press, and index 0 is the press itself. The gaps shrink from
        // 0.5 to 0.25 and then to 0.1 seconds, with a tolerance for the length of a frame.
        foreach ((int step, float time) in (ReadOnlySpan<(int, float)>)[(1, 0.5f), (2, 0.75f), (3, 1), (4, 1.1f)])
            Assert.Equal(time, times[step], 0.08f);
        // After about five seconds one step of 999 goes straight to the limit and ends the
        // counting. Each step before it is 1.
        Assert.Equal(999, steps[^1].Step);
        Assert.Equal(5, times[^1], 0.1f);
        Assert.All(steps.SkipLast(1), step => Assert.Equal(1, step.Step));

        steps.Clear();
        hold.OnBtnUp();
        hold.OnBtnDown();
        // A button that is disabled while held stops counting, and a new press does nothing, so
        // only the press before remains.
        button.Interactable = false;
        _engine.Step(120);
        hold.OnBtnDown();
        Assert.Single(steps);
    }

    [Fact]
    public void The_drawer_lists_where_damage_came_from_and_opens_with_its_arrow()
    {
        ShippedHub.ImportTerms();
        UIAttackSummaryDrawer drawer = AddDrawer();
        var part = new WeaponPartsModel { KeyName = "PART_B", Slot = WeaponPartSlots.B };
        var attacker = new SerializedPlayer(new HeroModel(), 0) { EquippedWeapons = [new(new WeaponModel(), null, part, null)] };
        var attack = new HeroAttackData
        {
            HitCount = 3,
            HitDamage = 6,
            TotalDamageFromWeakness = 3,
            DamageFromWeaponAbilityPartB = 2,
            TotalDefenseFromResistance = 1,
            TotalDefense = 4,
        };

        drawer.SyncTo(attacker, attack);
        Assert.False(drawer.IsOpen || drawer.Object.IsActive);
        drawer.OnArrowButtonClicked();
        // Only amounts above zero get a line. Pooled lines stay children of the pool when unused,
        // hence the filter for active ones.
        Assert.Equal(
            [
                "6 damage (3 hits)", "<color=green>+3</color> Weakness (3 hits)", "<color=green>+2</color> PART_B",
                "<color=red>-1</color> Resistance (3 hits)", "<color=red>-4</color> stopped by defence, which rolls up to its number",
            ],
            drawer.PoolDamageDetails.Object.Children.Where(line => line.IsActive).Select(line => line.Get<Label>()!.Text));
        Assert.Equal((300, -1), (drawer.ButtonSummaryArrow.LocalPosition.X, drawer.ImageArrow.LocalScale.X));

        // There are no hits this time, so the damage of 9 gets no line and only the defence is
        // listed. Filling the drawer again closes it and takes back the old lines, but the arrow
        // button keeps its place.
        drawer.SyncTo(attacker, new HeroAttackData { TotalDefense = 2, HitDamage = 9 });
        Assert.False(drawer.IsOpen);
        Assert.Equal(300, drawer.ButtonSummaryArrow.LocalPosition.X);
        drawer.OnArrowButtonClicked();
        Assert.StartsWith("<color=red>-2</color> stopped", Assert.Single(drawer.PoolDamageDetails).Get<Label>()!.Text);
    }

    private (UIHoldButton, Button, List<(float, int)>) AddHoldButton()
    {
        Button button = LayoutRect.Create("Plus", _canvas).Object.Add<Button>();
        UIHoldButton hold = button.Object.Add<UIHoldButton>();
        List<(float, int)> steps = [];
        // The callback writes to the list that is returned, so the caller sees new steps as they
        // come and can clear them between presses.
        hold.SetupHoldButton(step => steps.Add((Clock.Now, step)));
        return (hold, button, steps);
    }

    private UIAttackSummaryDrawer AddDrawer()
    {
        // The template is switched off, so it is never seen itself. The pool makes the visible
        // lines from it.
        var line = new SceneObject("Line", new LayoutRect()) { IsSwitchedOn = false };
        line.Add<RichLabel>();
        SceneObject ground = LayoutRect.Create("Drawer", _canvas).Object;
        PrefabPool pool = LayoutRect.Create("Lines", ground).Object.Add(new PrefabPool { Prefab = line, Size = 8 });
        return ground.Add(new UIAttackSummaryDrawer
        {
            PoolDamageDetails = pool,
            ImageArrow = LayoutRect.Create("Arrow", _canvas),
            ButtonSummaryArrow = LayoutRect.Create("Arrow button", _canvas),
        });
    }
}
