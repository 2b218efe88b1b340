/*
 * Holds a weapon and its three parts twice: as ids, and as the catalogue models they stand for.
 * The constructors and SetWeaponPart set both together, and after reading the models are looked up
 * again from the ids. Code that changes one side alone would break that match.
 */
namespace Orvik.Qelm;

/// <summary>One weapon of a hero, as it is built at present.</summary>
public sealed class SerializedWeapon : IAfterReading
{
    public string Id = "";
    public string PartAId = "";
    public string PartBId = "";
    public string PartCId = "";

    /// <summary>
    /// Leaves the ids empty and the models null until the fields are filled and AfterReading runs.
    /// </summary>
    private SerializedWeapon() { }

    public SerializedWeapon(WeaponModel model)
        : this(model, model.GetStartingPart(WeaponPartSlots.A)) { }

    /// <summary>The weapon with another first part than it comes with.</summary>
    public SerializedWeapon(WeaponModel model, WeaponPartsModel? partA)
        : this(model, partA, model.GetStartingPart(WeaponPartSlots.B), model.GetStartingPart(WeaponPartSlots.C)) { }

    /// <summary>
    /// The other public constructors end here, after filling in starting parts. A missing part is
    /// stored as an empty id, which FindPart turns back into null.
    /// </summary>
    public SerializedWeapon(WeaponModel model, WeaponPartsModel? partA, WeaponPartsModel? partB, WeaponPartsModel? partC)
    {
        Model = model;
        Id = model.Id;
        (PartA, PartB, PartC) = (partA, partB, partC);
        (PartAId, PartBId, PartCId) = (partA?.Id ?? "", partB?.Id ?? "", partC?.Id ?? "");
    }

    public WeaponModel? Model { get; private set; }

    public WeaponPartsModel? PartA { get; private set; }

    public WeaponPartsModel? PartB { get; private set; }

    public WeaponPartsModel? PartC { get; private set; }

    /// <summary>
    /// Null means either an empty slot or a slot other than these three.
    /// </summary>
    public WeaponPartsModel? GetPart(WeaponPartSlots slot) => slot switch
    {
        WeaponPartSlots.A => PartA,
        WeaponPartSlots.B => PartB,
        WeaponPartSlots.C => PartC,
        _ => null,
    };

    /// <summary>Puts a part into the slot that it is made for.</summary>
    public void SetWeaponPart(WeaponPartsModel part)
    {
        // The part's own slot decides, so a part replaces what was there; one for any other slot
        // is ignored.
        switch (part.Slot)
        {
            case WeaponPartSlots.A: (PartA, PartAId) = (part, part.Id); break;
            case WeaponPartSlots.B: (PartB, PartBId) = (part, part.Id); break;
            case WeaponPartSlots.C: (PartC, PartCId) = (part, part.Id); break;
        }
    }

    void IAfterReading.AfterReading()
    {
        Model = Id == "" ? null : UserCollectionManager.GetWeapon(Id, true);
        PartA = FindPart(PartAId);
        PartB = FindPart(PartBId);
        PartC = FindPart(PartCId);
    }

    private static WeaponPartsModel? FindPart(string id) => id == "" ? null : UserCollectionManager.GetWeaponPart(id, true);
}
