namespace Orvik.Qelm;

/// <summary>A hero of the campaign, whether or not in the party at present.</summary>
public sealed partial class SerializedPlayer : IBeforeWriting, IAfterReading
{
    public string HeroId = "";

    /// <summary>The place in the party; -1 for a hero who stays behind.</summary>
    public int Index = -1;

    /// <summary>Which of the carried weapons is in hand.</summary>
    public int EquippedWeaponIndex;

    public int DamageBonus;
    public int VirtueOneValue;
    public int VirtueTwoValue;
    public string EquippedTrinketId = "";
    public HeroHealth HealthState;
    public List<SerializedWeapon> EquippedWeapons = [];

    /// <summary>What each weapon returns to after it was changed for a while.</summary>
    public List<SerializedWeapon> DefaultWeaponsBuild = [];

    private SerializedPlayer() { }

    public SerializedPlayer(HeroModel model, int index) => (HeroId, Model, Index) = (model.Id, model, index);

    public HeroModel? Model { get; private set; }

    /// <summary>Back from a quest; weapons, virtues and trinket stay.</summary>
    public void Reset()
    {
        HealthState = HeroHealth.Normal;
        Index = -1;
        DamageBonus = 0;
    }

    void IBeforeWriting.BeforeWriting() => SavedRecords.WarnIfAbsent(this, EquippedWeapons, nameof(EquippedWeapons));

    void IAfterReading.AfterReading() => Model = HeroId == "" ? null : UserCollectionManager.GetHero(HeroId, true);
}
