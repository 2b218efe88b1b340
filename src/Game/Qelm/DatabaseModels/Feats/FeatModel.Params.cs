namespace Orvik.Qelm;

// The kinds of filter.
public sealed partial class FeatModel
{
    /// <summary>A filter that takes part only while it is switched on.</summary>
    public abstract class FeatParam(bool enable)
    {
        public bool Enable = enable;

        public void Reset() => Enable = false;
    }

    /// <summary>A rule that applies or doesn't.</summary>
    public sealed class BoolParam(bool enable) : FeatParam(enable)
    {
        public BoolParam() : this(false) { }
    }

    /// <summary>The state that a fact must have.</summary>
    public sealed class SwitchParam(bool enable, bool value) : FeatParam(enable)
    {
        public bool Value = value;

        public SwitchParam() : this(false, false) { }
    }

    /// <summary>A count or a threshold.</summary>
    public sealed class IntParam(bool enable, int value) : FeatParam(enable)
    {
        public int Value = value;

        public IntParam() : this(false, 0) { }
    }

    /// <summary>The weapon classes that count.</summary>
    public sealed class WeaponParam(bool enable, WeaponClasses[] value) : FeatParam(enable)
    {
        public WeaponClasses[] Value = value;

        public WeaponParam() : this(false, []) { }
    }

    /// <summary>The enemy types that count.</summary>
    public sealed class EnemyParam(bool enable, EnemyTypes[] value) : FeatParam(enable)
    {
        public EnemyTypes[] Value = value;

        public EnemyParam() : this(false, []) { }
    }

    /// <summary>The kinds of item that count.</summary>
    public sealed class ItemParam(bool enable, ItemType[] value) : FeatParam(enable)
    {
        public ItemType[] Value = value;

        public ItemParam() : this(false, []) { }
    }

    /// <summary>How badly the hero must be hurt, at least or exactly.</summary>
    public sealed class HeroInjuryParam(bool enable, HeroHealth value, bool invertCondition) : FeatParam(enable)
    {
        public HeroHealth Value = value;

        /// <summary>Exactly this health counts.</summary>
        public bool InvertCondition = invertCondition;

        public HeroInjuryParam() : this(false, HeroHealth.Normal, false) { }
    }

    /// <summary>The kind of thing on the board that counts.</summary>
    public sealed class InteractableParam(bool enable, InteractableType value) : FeatParam(enable)
    {
        public InteractableType Value = value;

        public InteractableParam() : this(false, default) { }
    }

    /// <summary>The conditions of an enemy of which one is enough.</summary>
    public sealed class StatusParam(bool enable, EnemyConditions value) : FeatParam(enable)
    {
        public EnemyConditions Value = value;

        public StatusParam() : this(false, default) { }
    }
}
