/*
 * Supplies MapPartTask with the parameter that names a land and with the map's war-torn variants,
 * and has no execution step of its own.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Shows what the war has left of a land, or spares it.</summary>
public sealed class SetWarTornLandVariants : MapPartTask
{
    public Parameter<WarTornLands> WarTornLand = new();

    protected override Parameter Part => WarTornLand;

    public override string Info => $"Setting visiblity of War TOrn Map Variant of <b>{WarTornLand}</b> to <b>{Visible}</b>";

    protected override SceneObject?[] GetParts(WorldMapSceneController map) => map.WarTornLandVariants;

    public enum WarTornLands
    {
        /// <summary>
        /// Explicit values keep a land's number unchanged when members are inserted or reordered.
        /// </summary>
        ElderBridge = 0,
        Forge = 1,
        HangingWoods = 2,
        DravmirBreath = 3,
        BressikPlains = 4,
        Vellimor = 5,
        StarfallForest = 6,
        RedBridge = 7,
        TheHedge = 8
    }
}
