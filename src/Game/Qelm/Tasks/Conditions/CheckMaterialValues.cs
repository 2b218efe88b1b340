/*
 * Compares the amount of a material that the current game holds with a number fixed in the task.
 */
namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>Asks how much of a crafting material the party has.</summary>
public sealed class CheckMaterialValues : ConditionTask
{
    [Saved] private int value;
    [Saved] private Comparison checkType = Comparison.Equal;
    [Saved] private Parameter<CraftingMaterialModel> _material = new();

    public override string Info => $"{_material.Value?.Id ?? "Crafting Material"}{checkType.Symbol()}{value}";

    protected override bool OnCheck()
    {
        // No material counts as 0 held and the comparison still runs, so Equal with a value of 0
        // holds.
        int held = _material.Value is { } material ? GameData.Game.GetCraftingMaterialAmount(material) : 0;
        return checkType.Holds(held, value);
    }
}
