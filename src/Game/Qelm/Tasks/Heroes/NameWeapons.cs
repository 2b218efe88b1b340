namespace Orvik.Qelm.Tasks;

/// <summary>Names the party's weapons that do a kind of damage, as their own cards name them. Such a name can hold a comma.</summary>
public sealed class NameWeapons : ActionTask
{
    [Saved] private DamageTraits _trait;
    [Saved, Output] private Parameter<string> _storeResult = new();

    public override string Info => $"Store the names of weapons that do {_trait} in {_storeResult}";

    protected override void OnExecute()
    {
        string names = string.Join(" · ", GameData.Game.ActivePlayers
            .SelectMany(hero => hero.EquippedWeapons)
            .Select(weapon => weapon.PartA)
            .OfType<WeaponPartsModel>()
            .Where(part => part.Traits.Contains(_trait))
            .Select(part => OrvikLocalization.Get(part.GetNameKey() ?? "")));
        _storeResult.Value = names == "" ? "UI_NONE" : names;
        EndAction();
    }
}
