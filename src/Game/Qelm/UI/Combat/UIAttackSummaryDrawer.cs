namespace Orvik.Qelm;

/// <summary>A drawer beside the attack that breaks its damage down line by line.</summary>
public sealed class UIAttackSummaryDrawer : Component
{
    private const float ArrowWhenOpen = 730;
    private const float ArrowWhenClosed = 300;

    public PrefabPool PoolDamageDetails = null!;
    public LayoutRect ImageArrow = null!;
    public LayoutRect ButtonSummaryArrow = null!;

    private readonly List<Label> _damageDetails = [];

    public bool IsOpen { get; private set; }

    public void SyncTo(SerializedPlayer attacker, HeroAttackData attack)
    {
        Reset();
        string trinket = Localize(attacker.EquippedTrinket);
        if (attack.HitCount > 0) AddHits(attacker, attack, trinket);
        if (attack.TrinketExtraDamageOnTotal > 0) AddDamageDetail($"{Plus(attack.TrinketExtraDamageOnTotal)} ({trinket})");
        if (attack.StormBoundPendantDamage > 0)
            AddDamageDetail($"{Plus(attack.StormBoundPendantDamage)} ({OrvikLocalization.Get("TRINKET9_ID")})");
        if (attack.TotalDefenseFromResistance > 0)
            AddDamageDetail($"{Minus(attack.TotalDefenseFromResistance)} {OrvikLocalization.Get("UI_RESISTANCE")} (*{attack.HitCount})");
        AddDamageDetail($"{Minus(attack.TotalDefense)} {OrvikLocalization.Get("UI_BLOCKED")}");
    }

    /// <summary>Closes the drawer and gives all lines back.</summary>
    public void Reset()
    {
        if (IsOpen) CloseDrawer();
        foreach (Label line in _damageDetails) PoolDamageDetails.Return(line.Object);
        _damageDetails.Clear();
        Object.IsSwitchedOn = false;
    }

    public void OpenDrawer() => Show(isOpen: true);

    public void CloseDrawer() => Show(isOpen: false);

    public void AddDamageDetail(string text)
    {
        if (PoolDamageDetails.Spawn<Label>(active: false) is not { } line) return;
        line.Text = text;
        line.Object.MoveToLast();
        _damageDetails.Add(line);
    }

    public void OnArrowButtonClicked()
    {
        PersistentGameObject.Instance.Audio.PostEvent(AudioConstants.UI_CLICK);
        Show(!IsOpen);
    }

    private void AddHits(SerializedPlayer attacker, HeroAttackData attack, string trinket)
    {
        int hits = attack.HitCount;
        if (attack.HitDamage > 0) AddDamageDetail($"{attack.HitDamage} {OrvikLocalization.Get("UI_BASE_DAMAGE")} (*{hits})");
        AddBonus(attack.TrinketExtraDamagePerHit * hits, $"{trinket} (*{hits})");
        AddBonus(attack.TotalDamageFromWeakness, $"{OrvikLocalization.Get("UI_WEAKNESS")} (*{hits})");
        AddBonus(attack.TotalDamageFromEffects, $"{OrvikLocalization.Get("UI_EXPOSED")} (*{hits})");
        AddBonus(attack.DamageFromWeaponAbilityPartB, Localize(attacker.EquippedWeapon?.PartB));
        AddBonus(attack.DamageFromWeaponAbilityPartC, Localize(attacker.EquippedWeapon?.PartC));
    }

    private void AddBonus(int damage, string source)
    {
        if (damage > 0) AddDamageDetail($"{Plus(damage)} {source}");
    }

    private void Show(bool isOpen)
    {
        IsOpen = isOpen;
        ImageArrow.LocalScale = ImageArrow.LocalScale with { X = isOpen ? -1 : 1 };
        ButtonSummaryArrow.LocalPosition = ButtonSummaryArrow.LocalPosition with { X = isOpen ? ArrowWhenOpen : ArrowWhenClosed };
        foreach (Label line in _damageDetails) line.Object.IsSwitchedOn = isOpen;
        Object.IsSwitchedOn = isOpen;
    }

    private static string Plus(int damage) => $"<color=green>+{damage}</color>";

    private static string Minus(int damage) => $"<color=red>-{damage}</color>";

    private static string Localize(ItemModel? item) => OrvikLocalization.Get(item?.GetNameKey() ?? "");
}
