namespace Orvik.Qelm.Tasks;

/// <summary>Builds one of the two buildings of a place, in a cloud of dust.</summary>
public sealed class SetBuildingVariantVisibility : MapPartTask
{
    private const float DustTime = 3;

    /// <summary>By variant. Two share a place.</summary>
    private static readonly string[] s_keys =
    [
        "UI_BUILDING_SLOT_1_A", "UI_BUILDING_SLOT_1_B", "UI_BUILDING_SLOT_3_A", "UI_BUILDING_SLOT_3_B",
        "UI_BUILDING_SLOT_2_A", "UI_BUILDING_SLOT_2_B"
    ];

    public Parameter<BuildingVariants> BuildingVariant = new();

    protected override Parameter Part => BuildingVariant;

    protected override SceneObject?[] GetParts(WorldMapSceneController map) => map.BuildingsVariants;

    protected override void Show(SceneObject part, int number)
    {
        WorldMapSceneController map = WorldMapSceneController.Instance;
        if (map.BuildingVisEffect.OrNone() is { } dust) RoutineRunner.Start(DustRoutine(dust, part));
        base.Show(part, number);
        AudioController.Post(AudioConstants.BUILDING_SELECT);
        if (Visible.Value && map.BuildingSlotText.ElementAtOrDefault(number / 2).OrNone() is { } label)
            label.Term = s_keys.ElementAtOrDefault(number) ?? "";
    }

    private static IEnumerator DustRoutine(SceneObject dust, SceneObject building)
    {
        dust.SetParent(building);
        dust.Transform.LocalPosition = Vector3.Zero;
        dust.IsSwitchedOn = true;
        yield return Wait.Seconds(DustTime);
        if (dust.Exists()) dust.IsSwitchedOn = false;
    }

    public enum BuildingVariants
    {
        MagistratesHall = 0,
        MerchantsHall = 1,
        DelversConclave = 2,
        EmbassyConclave = 3,
        AlchemyTower = 4,
        ArmoryTower = 5
    }
}
