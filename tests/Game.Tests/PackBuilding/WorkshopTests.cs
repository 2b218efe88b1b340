using Rendmark.Game.Tests.Packs;

namespace Rendmark.Game.Tests.PackBuilding;

public sealed class WorkshopTests : IDisposable
{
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
        Assert.Equal(["Tile", "Tile", "Platform", "Campfire", "Dice"], models.Select(model => model.Object.Name));
        Assert.Same(models[0].Mesh, models[1].Mesh);
        Assert.Equal(new Vector3(4, 0, 0), models[1].Transform.Position);
        Assert.NotEmpty(models[3].Object.FindAllBelow<Flame>());

        LightMap light = pack.Load<LightMap>("Mill.light")!;
        Assert.Equal(models.Where(model => model.IsFixed).Select(model => model.Mesh!.Vertices.Length),
            light.Parts.Select(part => part.Length));

        // The lamp reaches the open cell, not the one below the platform; the fire warms what is beside it.
        Vector4 below = light.At(new Vector3(0, 0, 1)), open = light.At(new Vector3(5, 0, 0)), far = light.At(new Vector3(0, 2, 0));
        Assert.True(below.Y < 0.6f && open.Y > 0.9f, $"below {below}, open {open}");
        Assert.True(open.Z + open.W > 2 * (far.Z + far.W), $"open {open}, far {far}");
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
