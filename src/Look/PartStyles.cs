namespace Rendmark.Look;

/// <summary>The names of what screens are put together from, beside the widgets of <see cref="WidgetStyles"/>.</summary>
public static class PartStyles
{
    /// <summary>Dark stone behind a whole screen.</summary>
    public const string Ground = "Ground";

    /// <summary>The ground of a dialog: slate with an inlay of copper.</summary>
    public const string Slab = "Slab";

    /// <summary>The same for a small panel, whose corners are cut less.</summary>
    public const string SmallSlab = "SmallSlab";

    /// <summary>A page for the story. The detail is a number; each tears another edge.</summary>
    public const string Page = "Page";

    /// <summary>An answer in a story: a whole row with room for its number before the cut. Has states.</summary>
    public const string Answer = "Answer";

    /// <summary>A thing in a list that can be chosen. Has states, on and off.</summary>
    public const string Row = "Row";

    /// <summary>One of several views side by side. Has states, on and off; the detail names a sign.</summary>
    public const string Segment = "Segment";

    /// <summary>An entry of a menu that lies on a picture. Has states.</summary>
    public const string MenuItem = "MenuItem";

    /// <summary>A hollow for numbers and lists.</summary>
    public const string Well = "Well";

    /// <summary>A pale band behind every second line of a table.</summary>
    public const string Band = "Band";

    /// <summary>A short explanation, with a point at its upper left that shows what it belongs to.</summary>
    public const string Tooltip = "Tooltip";

    /// <summary>News that leaves by itself. The detail names a colour and a sign.</summary>
    public const string News = "News";

    /// <summary>The name of who speaks, on ember; on slate while it is off.</summary>
    public const string NamePlate = "NamePlate";

    /// <summary>A leaning plate in a colour: "A8CC70 MAT_HAZEL" gives colour and sign.</summary>
    public const string Plate = "Plate";

    /// <summary>A line of copper that runs out; with the detail "cut" a leaning tick parts it in the middle.</summary>
    public const string Rule = "Rule";

    /// <summary>A slit of ember from the upper right to the lower left corner; the detail names another colour.</summary>
    public const string Rend = "Rend";

    /// <summary>The dark over the screen behind a dialog.</summary>
    public const string Veil = "Veil";

    /// <summary>A person before a ground of their own, in a copper frame. The detail is the figure's id.</summary>
    public const string Portrait = "Portrait";

    /// <summary>The mask alone, for lists and the board.</summary>
    public const string Token = "Token";

    /// <summary>The card of a hero at the foot of a quest, the face for its head, and the light around whoever acts.</summary>
    public const string HeroCard = "HeroCard";
    public const string HeroFace = "HeroFace";
    public const string HeroLight = "HeroLight";

    /// <summary>The same for the tab of an enemy at the edge of a quest; the light is for the present target.</summary>
    public const string EnemyTab = "EnemyTab";
    public const string EnemyFace = "EnemyFace";
    public const string EnemyLight = "EnemyLight";

    /// <summary>A cut through a portrait, one for each injury.</summary>
    public const string Injury = "Injury";

    /// <summary>One of a hero's two places for injuries, in blood while it is on.</summary>
    public const string InjurySlot = "InjurySlot";

    /// <summary>What a hero did this round: the detail names the sign; without one the place is still free.</summary>
    public const string ActionSlot = "ActionSlot";

    /// <summary>A ring cut into as many parts as a feat's goal: "6C94F4 tally-mark-5 3 8" gives colour, sign, count and goal.</summary>
    public const string FeatRing = "FeatRing";

    /// <summary>
    /// The groove of a bar, its filling in the colour that the detail names, and the cuts that divide it into that many steps.
    /// </summary>
    public const string Bar = "Bar";
    public const string BarFill = "BarFill";
    public const string BarSteps = "BarSteps";

    /// <summary>The sign that the detail names, bare; a second word gives another colour.</summary>
    public const string Sign = "Sign";

    /// <summary>
    /// The sign on its plate: damage on a disc, conditions on a leaning plate, base colours as they are. Grey while disabled.
    /// </summary>
    public const string SignPlate = "SignPlate";

    /// <summary>What an enemy is weak to, and what it resists; "Unknown" while nobody found out.</summary>
    public const string Weakness = "Weakness";
    public const string Resistance = "Resistance";

    /// <summary>
    /// An item in a list: "WEAPON_PART_B_SWORD_1 2" gives its sign and its rarity from 0 to 2. On for what is worn;
    /// without a detail the place is empty.
    /// </summary>
    public const string ItemTile = "ItemTile";

    /// <summary>An item by itself, lit: sign and rarity as for a tile.</summary>
    public const string Item = "Item";

    /// <summary>An item beaten out of metal like the masks: "socks D8C090" gives its sign, and another colour than the sign's.</summary>
    public const string Ware = "Ware";

    /// <summary>
    /// The parts of a weapon that the detail names by id, each in its place on a rack of five by two. With "Fair" before them they are
    /// of gold and enamel.
    /// </summary>
    public const string WeaponOnRack = "WeaponOnRack";

    /// <summary>The same parts, leaning and as large as they fit.</summary>
    public const string Weapon = "Weapon";

    /// <summary>An item before rays of its own light, at the head of its details. A third word moves it: 50 is the middle.</summary>
    public const string ItemStage = "ItemStage";

    /// <summary>The patina light around the tile or row that is chosen.</summary>
    public const string Chosen = "Chosen";

    /// <summary>A warm room behind a list and its details; the detail names the sign whose shadow fills it.</summary>
    public const string Room = "Room";

    /// <summary>A die that shows the detail's number; lit for a hit.</summary>
    public const string Die = "Die";

    /// <summary>A roll in the rule book; the detail has a number for each die.</summary>
    public const string DiceExample = "DiceExample";

    /// <summary>Cells in the rule book, a word for each row: "." floor, "#" wall, "*" a step, "+" in reach, "H" hero, "E" enemy.</summary>
    public const string CellsExample = "CellsExample";

    /// <summary>The hole that a blow breaks into the slate, for the damage to stand in.</summary>
    public const string Blow = "Blow";

    /// <summary>The ground behind two who face each other; the detail names both figures.</summary>
    public const string Duel = "Duel";

    /// <summary>White light behind something small; the colour of the panel tints it.</summary>
    public const string Halo = "Halo";

    /// <summary>
    /// The layers of the picture behind the title, from the rearmost on. They cover any screen and may move a little
    /// against each other.
    /// </summary>
    public const string TitleSky = "TitleSky";
    public const string TitleHazel = "TitleHazel";
    public const string TitleHills = "TitleHills";
    public const string TitleFarCity = "TitleFarCity";
    public const string TitleNearCity = "TitleNearCity";
    public const string TitleCompany = "TitleCompany";

    /// <summary>The company apart: the stones that it stands on, and each hero; the detail is the hero's id.</summary>
    public const string TitleQuay = "TitleQuay";
    public const string TitlePerson = "TitlePerson";

    /// <summary>What moves in the picture: light that swells, fog that passes, and a splinter of light.</summary>
    public const string TitleGlow = "TitleGlow";
    public const string TitleMist = "TitleMist";
    public const string Spark = "Spark";

    /// <summary>Stands in the place of the company in the second act's picture.</summary>
    public const string TitleSupper = "TitleSupper";
    public const string TitleMorning = "TitleMorning";

    /// <summary>The dark under the menu, which stays where it is.</summary>
    public const string TitleShade = "TitleShade";

    /// <summary>The whole picture in one piece, with the dark under the menu.</summary>
    public const string TitleStill = "TitleStill";

    /// <summary>The whole sheet of the land that the detail names: "Valley" or "Uplands"; "Uplands clear" has no fog.</summary>
    public const string Map = "Map";

    /// <summary>"Fog", "Cloud" or "Burnt" over a part of a map; a number after it tears another edge.</summary>
    public const string MapPatch = "MapPatch";

    /// <summary>What lies on the map where the quarry was.</summary>
    public const string FallenQuarry = "FallenQuarry";

    /// <summary>One of the small things on a map, such as "Pin ember", "Ribbon" or "Stop Forest".</summary>
    public const string MapMark = "MapMark";

    /// <summary>The squares of the two cities, wide or tall as their rectangle is.</summary>
    public const string Ysketh = "Ysketh";
    public const string YskethFlooded = "YskethFlooded";
    public const string Citadel = "Citadel";
    public const string CitadelMorning = "CitadelMorning";

    /// <summary>A house on such a square: "Shop", "Crafting", "Armory", "Sheet", or the term of one of the Citadel's buildings.</summary>
    public const string CityHouse = "CityHouse";

    /// <summary>Nothing at rest, and a glow under the pointer. Has states.</summary>
    public const string DoorLight = "DoorLight";

    public const string Logo = "Logo";

    /// <summary>The mark of the game's makers, without their name.</summary>
    public const string MakerMark = "MakerMark";

    /// <summary>The box of a product. The detail names the painters of its lid, from the rearmost on.</summary>
    public const string ProductBox = "ProductBox";
}
