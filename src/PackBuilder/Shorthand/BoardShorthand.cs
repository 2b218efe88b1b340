using Orvik.Core;
using Orvik.Qelm;
using Rendmark.Workshop;

namespace Rendmark.PackBuilder.Shorthand;

/// <summary>Writes out the board of a quest: the pieces that are laid one by one, and the things that heroes can use.</summary>
/// <param name="code">What the quest's GUIDs and terms begin with.</param>
internal sealed class BoardShorthand(string code, StepShorthand steps, Complaints complaints)
{
    public const string Afterwards = "Afterwards";

    private const string BeatenOut = "BeatenOut";

    /// <summary>From the middle of the outermost cells to their names.</summary>
    private const float RulerDistance = 0.95f;

    /// <summary>The id of what stays when a thing is used up.</summary>
    public static string AfterwardsOf(Markup thing) => $"{thing["id"]}_afterwards";

    public List<Markup> Expand(Markup quest, Cell size, IEnumerable<Markup> parts) =>
        quest.Write($"<Object name='Rulers'><Slot/></Object><Slot/>", Rulers(quest, size), parts.SelectMany(Expand));

    private List<Markup> Expand(Markup part) => part.Name switch
    {
        "Piece" => Piece(part, complaints.Require(part, "id"), part.Children),
        "Thing" => [.. Thing(part), .. part.Named(Afterwards).SelectMany(after =>
            Piece(after.With([]).Default("at", part["at"]), AfterwardsOf(part), after.Children))],
        // What can't be used has quieter letters than what can, and says so when it is pressed.
        "Caption" => part.Write($"""
            <Object at="{complaints.Require(part, "at")}">
              <Copy of="Caption" at="0 0.5 0" style="Hint" key="{complaints.Require(part, "key")}" covers="{part["size"] ?? "1 1"}">
                <Copy of="CaptionPress"/>
                <CaptionHint key="{part["hint"] ?? "UI_NAME_ONLY"}" toldToHeroes="{part["toldToHeroes"] ?? "false"}"/>
              </Copy>
            </Object>
            """),
        nameof(Staircase) => [part, .. part.Write($"""
            <Object at="{part["at"] ?? "0 0 0"}" turn="{part["turn"] ?? "0 0 0"}">
              <StairSlope width="{part["width"] ?? "1"}" run="{part["run"] ?? "1"}" rise="{part["rise"] ?? "1"}"/>
            </Object>
            """)],
        _ => [part],
    };

    /// <summary>Letters in front and numbers on both sides, so that a table with squared paper can name every cell.</summary>
    private IEnumerable<Markup> Rulers(Markup quest, Cell size)
    {
        for (int x = 0; x < size.X; x++) yield return Ruler(CellNames.Column(x), x, 0, -RulerDistance - 0.2f);
        for (int z = 0; z < size.Y; z++)
        {
            yield return Ruler(CellNames.Row(z), -RulerDistance, EdgeLevel(0, z), z);
            yield return Ruler(CellNames.Row(z), size.X - 1 + RulerDistance, EdgeLevel(size.X - 1, z), z);
        }

        // A wall between two upper rooms has no floor of its own.
        float EdgeLevel(int x, int z) =>
            MathF.Max(LevelAt(quest, new(x, 0, z)), MathF.Min(LevelAt(quest, new(x, 0, z - 1)), LevelAt(quest, new(x, 0, z + 1))));

        Markup Ruler(string name, float x, float level, float z) =>
            quest.Write($"<Copy of='Ruler' text='{name}' at='{x} {level - 0.1f} {z}'/>")[0];
    }

    /// <summary>The highest floor of a cell. Seen from the front, a number at the foot of a ledge stands beside the wrong row.</summary>
    private float LevelAt(Markup part, Vector3 cell)
    {
        Vector3 at = complaints.Read(part, "at", Vector3.Zero), inside = cell - at;
        if (part.Name is not (nameof(Tile) or nameof(Platform)))
            return part.Children.Where(child => child.Name is "Piece" or nameof(Tile) or nameof(Platform))
                .Select(child => LevelAt(child, inside)).DefaultIfEmpty().Max();
        Cell size = complaints.Read(part, "size", new Cell(1, 1));
        return inside.X >= 0 && inside.X < size.X && inside.Z >= 0 && inside.Z < size.Y ? -inside.Y : 0;
    }

    private List<Markup> Piece(Markup piece, string id, IEnumerable<Markup> parts)
    {
        List<Markup> visibility = parts.All(HasNoWeight)
            ? piece.Write($"<GameVisibility animShow='AlphaMesh' animHide='AlphaMesh'/>")
            : piece.Write($"<GameVisibility/>");
        return
        [
            piece.Write($"<Object id='{id}'><Slot/><GameEntity guid='{GuidOf(id)}'/><Slot/></Object>", visibility,
                parts.SelectMany(Expand))[0].Inherit(piece, "id"),
        ];
    }

    /// <summary>Tiles and furniture are put down onto the table. Light, fire, water and mist are there, or aren't.</summary>
    private static bool HasNoWeight(Markup part) =>
        part.Name is nameof(CellMark) or nameof(Fire) or nameof(Flood) or nameof(Spate) or nameof(Mist) or nameof(FogFront)
            or nameof(Vapour) or nameof(BoxCollider) or "Caption";

    /// <summary>All of its golden ground takes drops, and so does its name tag.</summary>
    private List<Markup> Thing(Markup thing)
    {
        complaints.Allow(
            thing, "id", "type", "at", "name", "size", "height", "blocks", "sound", "hidden", "tag", "burns", "count", "of", "rim");
        string id = complaints.Require(thing, "id"), guid = GuidOf(id);
        InteractableType type = complaints.Read(thing, "type", InteractableType.None);
        Cell size = complaints.Read(thing, "size", new Cell(1, 1));
        float height = complaints.Read(thing, "height", 0.9f), x = (size.X - 1) / 2f, z = (size.Y - 1) / 2f;
        ILookup<bool, Markup> parts = thing.Children.Where(child => child.Name is not (Afterwards or BeatenOut)).ToLookup(IsScenery);
        Markup[] outlines = [.. parts[true].Where(IsModel).Select((model, index) => Outline(model, $"{id} outline {index + 1}"))];
        bool burns = complaints.Read(thing, "burns", false);
        float rim = 2 * complaints.Read(thing, "rim", 0f);
        (float width, float depth) = (size.X + rim, size.Y + rim);
        return thing.Write($"""
            <Object id="{id}" at="{complaints.Require(thing, "at")}">
              <GameVisibility blockingPositions="{(complaints.Read(thing, "blocks", false) ? "#" + id : "")}"
                              fx_Fire="{(burns ? $"#{id}_fire" : "")}"/>
              <GameEntity guid="{guid}"/>
              <BoxCollider size="{width} {height} {depth}" center="{x} {height / 2} {z}"/>
              <GameInteractable interactableType="{type}" dTController="#{id}" defaultPreview="false" previewKey="{guid}_HINT"/>
              <AudioEvents eventOnInteract="{thing["sound"] ?? SoundOf(type)}"/>
              <GameObjectOutline outlineGameObjects="{string.Join(", ", outlines.Select(outline => "#" + outline["id"]))}"/>
              <CellMark at="{x} 0.014 {z}" scale="{width} 1 {depth}" material="Usable"/>
              <Object name="Middle" at="{x} 0 {z}">
                <Copy of="Caption" at="{thing["tag"] ?? $"0 0 {-z - 0.4f}"}" key="{thing["name"] ?? $"{guid}_NAME"}"
                      covers="{size.X} {size.Y}" count="{thing["count"] ?? "0"}" total="{thing["of"] ?? "0"}">
                  <Copy of="CaptionPress"/>
                </Copy>
              </Object>
              <Slot/>
            </Object>
            """, [.. parts[true], .. outlines, .. burns ? Flames(thing, id) : [],
            .. steps.Controller(thing, [.. burns ? BeatOut(thing, id) : [], .. parts[false]])]);
    }

    private static List<Markup> Flames(Markup thing, string id) =>
        thing.Write($"<Object id='{id}_fire' active='false'><Fire at='0 0.1 -0.2' scale='1.3 2.8 1.3' isFixed='false'/></Object>");

    /// <summary>While a thing burns, all that a hero can do with it is to put it out.</summary>
    private static List<Markup> BeatOut(Markup thing, string id) => thing.Write($"""
        <ConditionNode>
          <Branch>
            <CheckOnFire gameVisibility="#{id}"/>
            <PerformOnFireInteractionLogic visibility="#{id}"/>
            <ConditionNode><Branch><CheckOnFire gameVisibility="#{id}"/><EndNode/></Branch></ConditionNode>
            <Slot/>
            <EndNode/>
          </Branch>
        </ConditionNode>
        """, thing.Named(BeatenOut).SelectMany(after => after.Children));

    private string GuidOf(string id) => $"{code}_{id.ToUpperInvariant()}";

    private static bool IsModel(Markup part) => ContentTypes.Find(part.Name, typeof(Model)) != null;

    private static bool IsScenery(Markup part) => part.Name is "Object" or "Copy" || IsModel(part);

    private static Markup Outline(Markup model, string id) => model.With([], "id", "name", "material", "isAlive")
        .Default("id", id).Default("material", "UsableOutline").Default("isFixed", "false").Default("active", "false");

    private static string SoundOf(InteractableType type) => type switch
    {
        InteractableType.Chest or InteractableType.Vault or InteractableType.Wagon => "Interact_Chest",
        InteractableType.Door or InteractableType.Platform or InteractableType.Ladder => "Interact_Door",
        InteractableType.Shelf or InteractableType.Lectern or InteractableType.SightToken => "Interact_Book",
        InteractableType.Well or InteractableType.Cauldron => "Interact_Water",
        InteractableType.Fire => "Interact_Fire",
        _ => "Interact_Shrine",
    };
}
