/*
 * Makes variants that need no outline of their own: a table gives each id a sign, a place and a
 * colour, and Make puts that sign after the plates of the variant's base part. The base is fetched
 * through Smithy.Make under an id that ends in _0, so a change to a base part shows in its fitted
 * variants as well. An id outside the table gives null.
 */
using SkiaSharp;
using static Rendmark.Look.Smithy;

namespace Rendmark.Look;

/// <summary>Parts that are the one a hero begins with, and something fixed to it.</summary>
internal static class FittedParts
{
    /// <summary>
    /// Shared by all signs in the table. A part that needs another size, such as
    /// WEAPON_PART_C_CROSSBOW_1 with 150, calls Fitting itself in its weapon's class.
    /// </summary>
    private const float Size = 170;

    /// <summary>
    /// X and Y are in the space of the base part: 760, 200 for the crossbow's B parts lies on the
    /// brass rod that spans x 744 to 796. Variants with the same base share one place, so if the
    /// base moves, all of its entries have to follow. No key may end in _0, because Make would then
    /// ask Smithy for the very id it is making. A key written twice raises no error; the later
    /// entry replaces the earlier one.
    /// </summary>
    private static readonly Dictionary<string, (string Sign, float X, float Y, SKColor Color)> Fittings = new()
    {
        ["WEAPON_PART_B_BOW_1"] = ("tooth", 170, 234, Linen),
        ["WEAPON_PART_B_BOW_5"] = ("feather", 170, 234, Blue),
        ["WEAPON_PART_C_BOW_1"] = ("oak-leaf", 800, 310, Verdigris),
        ["WEAPON_PART_C_BOW_4"] = ("wool", 800, 310, Linen),
        ["WEAPON_PART_B_CROSSBOW_1"] = ("spring", 760, 200, Silver),
        ["WEAPON_PART_B_CROSSBOW_2"] = ("nails", 760, 200, Steel),
        ["WEAPON_PART_B_CROSSBOW_4"] = ("bellows", 760, 200, Leather),
        ["WEAPON_PART_C_CROSSBOW_5"] = ("magnet", 400, 300, Red),
        ["WEAPON_PART_A_DUAL_BLADES_2"] = ("chestnut-leaf", 640, 185, Red),
        ["WEAPON_PART_B_DUAL_BLADES_2"] = ("raspberry", 310, 185, Red),
        ["WEAPON_PART_B_DUAL_BLADES_5"] = ("sickle", 310, 185, Steel),
        ["WEAPON_PART_C_DUAL_BLADES_1"] = ("thorny-vine", 96, 190, Verdigris),
        ["WEAPON_PART_C_DUAL_BLADES_2"] = ("acorn", 96, 190, PaleWood),
        ["WEAPON_PART_A_GAUNTLET_2"] = ("door-ring-handle", 380, 204, Brass),
        ["WEAPON_PART_B_GAUNTLET_1"] = ("horseshoe", 650, 210, Steel),
        ["WEAPON_PART_B_GAUNTLET_4"] = ("ticket", 650, 210, Linen),
        ["WEAPON_PART_C_GAUNTLET_1"] = ("knot", 170, 204, Linen),
        ["WEAPON_PART_C_GAUNTLET_2"] = ("keyring", 170, 204, Brass),
        ["WEAPON_PART_A_HAMMER_2"] = ("pocket-watch", 820, 160, Brass),
        ["WEAPON_PART_B_HAMMER_1"] = ("lever", 540, 200, Steel),
        ["WEAPON_PART_B_HAMMER_2"] = ("pencil-ruler", 540, 200, Linen),
        ["WEAPON_PART_C_HAMMER_2"] = ("pendulum-swing", 130, 200, Brass),
        ["WEAPON_PART_C_HAMMER_4"] = ("cog", 130, 200, Brass),
        ["WEAPON_PART_B_KNIVES_2"] = ("spoon", 880, 90, Silver),
        ["WEAPON_PART_B_KNIVES_4"] = ("corkscrew", 880, 90, Silver),
        ["WEAPON_PART_C_KNIVES_1"] = ("salt-shaker", 270, 200, Silver),
        ["WEAPON_PART_C_KNIVES_4"] = ("candle-light", 270, 200, Brass),
        ["WEAPON_PART_A_SPEAR_2"] = ("buoy", 710, 200, Blue),
        ["WEAPON_PART_B_SPEAR_1"] = ("ringing-bell", 560, 200, Brass),
        ["WEAPON_PART_B_SPEAR_4"] = ("spiral-shell", 560, 200, Linen),
        ["WEAPON_PART_C_SPEAR_1"] = ("fishing-hook", 140, 300, Silver),
        ["WEAPON_PART_C_SPEAR_5"] = ("bread", 140, 300, PaleWood),
        ["WEAPON_PART_B_STAFF_1"] = ("stamper", 110, 200, Red),
        ["WEAPON_PART_B_STAFF_2"] = ("wooden-clogs", 110, 200, PaleWood),
        ["WEAPON_PART_B_STAFF_4"] = ("scales", 110, 200, Brass),
        ["WEAPON_PART_C_STAFF_4"] = ("matchbox", 600, 290, Red),
        ["WEAPON_PART_B_SWORD_2"] = ("compass", 196, 200, Brass),
        ["WEAPON_PART_B_SWORD_5"] = ("life-buoy", 196, 200, Red),
        ["WEAPON_PART_C_SWORD_1"] = ("two-coins", 84, 200, Brass),
        ["WEAPON_PART_C_SWORD_2"] = ("anchor", 84, 200, Brass),
        ["WEAPON_PART_A_WAND_2"] = ("quill-ink", 480, 200, Plum),
        ["WEAPON_PART_B_WAND_1"] = ("magnifying-glass", 880, 200, Brass),
        ["WEAPON_PART_B_WAND_2"] = ("wax-seal", 880, 200, Red),
        ["WEAPON_PART_C_WAND_1"] = ("tied-scroll", 130, 200, Linen),
        ["WEAPON_PART_C_WAND_4"] = ("teapot", 130, 200, Blue),
        ["WEAPON_PART_B_WARBELL_2"] = ("whistle", 180, 200, Silver),
        ["WEAPON_PART_B_WARBELL_4"] = ("drum", 180, 200, Leather),
        ["WEAPON_PART_C_WARBELL_1"] = ("ribbon", 734, 200, Blue),
        ["WEAPON_PART_C_WARBELL_2"] = ("old-lantern", 734, 200, Brass),
        ["WEAPON_PART_A_WARHAMMER_2"] = ("snowflake-1", 835, 200, Silver),
        ["WEAPON_PART_B_WARHAMMER_1"] = ("hourglass", 520, 200, Verdigris),
        ["WEAPON_PART_B_WARHAMMER_4"] = ("stone-block", 520, 200, Iron),
        ["WEAPON_PART_C_WARHAMMER_2"] = ("fishing-net", 120, 200, Linen),
        ["WEAPON_PART_C_WARHAMMER_4"] = ("ship-wheel", 120, 200, Brass),
    };

    /// <summary>
    /// WEAPON_PART_C_SWORD_2, for example, is cut at its last underscore and becomes
    /// WEAPON_PART_C_SWORD_0, the brass disc centred on x 84, and the anchor is added at that same
    /// x. Cutting at the last underscore keeps names that contain one, such as DUAL_BLADES, whole,
    /// and would also work for a number of two digits.
    /// </summary>
    public static Plate[]? Make(string id) => Fittings.TryGetValue(id, out var fixedOn)
        ? [.. Smithy.Make(id[..id.LastIndexOf('_')] + "_0"), Fitting(fixedOn.Sign, fixedOn.X, fixedOn.Y, Size, fixedOn.Color)]
        : null;
}
