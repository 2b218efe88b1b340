/*
 * Builds scenes with model elements and checks the meshes and the baked light that the packs then
 * hold. A test writes its scenes, builds them and opens the pack act1 directly, without a loader.
 * Light is compared by vertex values or sampled at points in the scene, and the parts of a light
 * map follow the order of the fixed models. Two more tests check that unsuitable light and a wrong
 * attribute are reported.
 */
using Rendmark.Game.Tests.Packs;

namespace Rendmark.Game.Tests.PackBuilding;

public sealed class WorkshopTests : IDisposable
{
    /// <summary>
    /// Laid out for the samples of light: the platform lies at height 2 over the first tile, the
    /// second tile is open, and the campfire burns on that one. Moving a piece changes what the
    /// first test measures.
    /// </summary>
    private const string Board = """
        <Scene>
          <Object name="Light"><Surroundings at="0 9 -2" target="2 0 0" pool="4 9"/></Object>
          <Object name="Board">
            <BakedLight/>
            <Tile floor="Slate" size="2 2"/>
            <Tile floor="Slate" size="2 2" at="4 0 0"/>
            <Platform size="2 2" at="0 2 0"/>
            <Campfire at="4 0 1"/>
            <Die name="Dice" at="1 0 0" color="FF0000"/>
          </Object>
        </Scene>
        """;

    private readonly Headless _engine = new();
    private readonly ContentFolder _content = new();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_board_gets_its_models_their_fires_and_its_light()
    {
        _content.Write("qelm/act1.pack/Scenes/Mill.scene.xml", Board);
        _content.Build();
        var pack = new Pack("act1", new PackFile(_engine.PathOf("packs/qelm/act1.pack")));
        Stage.Replace("Mill", pack.ReadScene("Mill")!);
        List<MeshRenderer> models = Stage.FindAll<MeshRenderer>();
        // In the order of the scene, and named after the element unless it has a name of its own,
        // as the Die has.
        Assert.Equal(["Tile", "Tile", "Platform", "Campfire", "Dice"], models.Select(model => model.Object.Name));
        // Two tiles with the same attributes share one mesh and differ only in their place.
        Assert.Same(models[0].Mesh, models[1].Mesh);
        Assert.Equal(new Vector3(4, 0, 0), models[1].Transform.Position);
        Assert.NotEmpty(models[3].Object.FindAllBelow<Flame>());

        LightMap light = pack.Load<LightMap>("Mill.light")!;
        // The light map has one part for each fixed model, with one value for each vertex; models
        // that aren't fixed have none.
        Assert.Equal(models.Where(model => model.IsFixed).Select(model => model.Mesh!.Vertices.Length),
            light.Parts.Select(part => part.Length));

        // The lamp reaches the open cell, not the one below the platform; the fire warms what is beside it.
        Vector4 below = light.At(new Vector3(0, 0, 1)), open = light.At(new Vector3(5, 0, 0)), far = light.At(new Vector3(0, 2, 0));
        // The points are the floor under the platform, the open tile near the fire, and the
        // platform's top, away from the fire. Y is compared for the lamp, Z and W together for the
        // fire.
        Assert.True(below.Y < 0.6f && open.Y > 0.9f, $"below {below}, open {open}");
        Assert.True(open.Z + open.W > 2 * (far.Z + far.W), $"open {open}, far {far}");
    }

    [Fact]
    public void Scenery_of_a_template_is_baked_with_the_board_and_what_can_go_leaves_no_shadow()
    {
        _content.Write("qelm/shared.pack/Roof.prefab.xml", "<Platform size='2 2' at='0 2 0'/>");
        _content.Write("qelm/act1.pack/Mill.scene.xml", Roofed("<Copy of='Roof'/>"));
        _content.Write("qelm/act1.pack/Ruin.scene.xml", Roofed("<Copy of='Roof'><GameVisibility/></Copy>"));
        _content.Write("qelm/act1.pack/Yard.scene.xml", Roofed(""));
        _content.Build();
        var pack = new Pack("act1", new PackFile(_engine.PathOf("packs/qelm/act1.pack")));
        uint[][] mill = pack.Load<LightMap>("Mill.light")!.Parts, ruin = pack.Load<LightMap>("Ruin.light")!.Parts;
        uint[] openFloor = Assert.Single(pack.Load<LightMap>("Yard.light")!.Parts);
        // The roof comes before the tile, so part 0 is the roof and part 1 the floor. A roof with
        // GameVisibility still gets light of its own, but the floor under it must equal the floor
        // of Yard, which has no roof.
        Assert.Equal((2, 2), (mill.Length, ruin.Length));
        Assert.NotEqual(openFloor, mill[1]);
        Assert.Equal(openFloor, ruin[1]);

        static string Roofed(string roof) =>
            $"<Scene><Surroundings at='0 9 -2' pool='3 9'/><Object><BakedLight/>{roof}<Tile size='2 2'/></Object></Scene>";
    }

    [Fact]
    public void Light_that_was_baked_for_other_meshes_fails_the_build()
    {
        _content.Write("qelm/act1.pack/Mill.scene.xml", Board);
        // Mill.light was made for the many meshes of Board, while this scene has a single tile.
        _content.Write("qelm/act1.pack/Copy.scene.xml", "<Scene><Object><BakedLight map='Mill.light'/><Tile/></Object></Scene>");
        Assert.Contains("baked for other meshes", Assert.Single(_content.TryBuild().Problems).Message);
    }

    [Fact]
    public void A_wrong_attribute_of_a_model_is_reported_where_it_stands()
    {
        _content.Write("qelm/act1.pack/Scenes/Mill.scene.xml", "<Scene>\n  <Tile flor='Slate'/>\n</Scene>");
        string problem = Assert.Single(_content.TryBuild().Problems).ToString();
        Assert.Contains("Mill.scene.xml:2:", problem);
        Assert.Contains("flor", problem);
    }
}
