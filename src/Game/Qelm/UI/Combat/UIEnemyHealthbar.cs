/*
 * Draws health as a filling, a rounded number and a pulsing background while health is low. Each
 * change of health ends in SetSliderValue, called at once or by the number tween that
 * SetCurrentHealth starts. The maximum has to be set before the health, because the filling is a
 * share of it and SetMaxHealth doesn't redraw it. Defence, the preview of a change and the shaking
 * don't touch the stored health.
 */
namespace Orvik.Qelm;

/// <summary>An enemy's health as a bar and a number, with its defence and what is about to change.</summary>
public sealed class UIEnemyHealthbar : Component
{
    private const int MostHealth = 9999;
    private const float LowHealth = 0.2f;

    /// <summary>More cuts than these would hide the bar.</summary>
    private const int MostSteps = 24;

    private static readonly RandomGenerator Trembling = new(Environment.TickCount);

    /// <summary>Shows as much of the filling as there is health.</summary>
    public LayoutRect Fill = null!;
    public Graphic BG = null!;
    public Panel? Steps;
    public Label LabelEnemyCurrentHealth = null!;
    public Graphic IconHealth = null!;
    public Label LabelEnemyArmor = null!;

    /// <summary>Stands beside the defence after a blow. Figures on the board don't have it.</summary>
    public SceneObject? LabelStopped;
    public Color LowHealthPulseColor = new(1, 0, 0);
    public float LowHealthPulseTime = 0.6f;
    public SceneObject? LabelLifeChangedHolder;
    public Label? LabelLifeChanged;

    private float _maxHealth;
    /// <summary>
    /// The health last asked for, not the number seen halfway through an animation. The next
    /// animation counts from here.
    /// </summary>
    private int _currentHealth;
    /// <summary>
    /// -1 while nothing pulses. SetSliderValue runs at each step of an animation and would
    /// otherwise start another pulse each time.
    /// </summary>
    private int _pulseTweenId = -1;

    public void SyncTo()
    {
        Reset();
        SetCurrentHealth(_currentHealth, animated: false, UIConstants.DEFAULT_ANIM_TIME, Curve.Linear);
        UpdateAmountChanged(0);
    }

    public void Reset()
    {
        Tween.CancelAll(Object);
        SetLowHealthPulse(false);
    }

    public void SetMaxHealth(int maxHealth)
    {
        _maxHealth = maxHealth;
        // 24 health gets its cuts, 25 gets an empty detail.
        if (Steps != null) Steps.Detail = maxHealth <= MostSteps ? OrvikTools.GetNumeralString(maxHealth) : "";
    }

    public void SetCurrentHealth(int healthValue, bool animated, float animationTime, Curve easeType)
    {
        // An older animation still running would write its own numbers over the new health.
        Tween.CancelAll(Object);
        healthValue = Math.Clamp(healthValue, 0, MostHealth);
        if (animated) Tween.Number(this, _currentHealth, healthValue, animationTime, SetSliderValue).Ease(easeType);
        else SetSliderValue(healthValue);
        // Stored only now, since the animation above starts from the old value.
        _currentHealth = healthValue;
    }

    public void SetSliderValue(float value)
    {
        // Clamping lets NaN through, and it would end up in the label and the anchor.
        if (float.IsNaN(value)) return;
        value = Math.Clamp(value, 0, MostHealth);
        LabelEnemyCurrentHealth.Text = OrvikTools.GetNumeralString((int)MathF.Round(value));
        // With a maximum of 20, 4 health gives 0.2 and pulses, 5 gives 0.25 and doesn't. At 0 the
        // bar is empty and still. A maximum of 0 gives an empty bar instead of a division by zero.
        float part = _maxHealth > 0 ? MathF.Min(1, value / _maxHealth) : 0;
        SetLowHealthPulse(part is > 0 and <= LowHealth);
        Fill.AnchorMax = Fill.AnchorMax with { X = part };
    }

    /// <param name="changed">What is about to be lost; below 0 for what will be healed.</param>
    public void UpdateAmountChanged(int changed)
    {
        if (LabelLifeChangedHolder != null) LabelLifeChangedHolder.IsSwitchedOn = changed != 0;
        // The sign turns round for the players: a loss of 3 reads -3, a healing of 2 reads +2.
        if (LabelLifeChanged != null) LabelLifeChanged.Text = (-changed).ToString("+#;-#;0", CultureInfo.InvariantCulture);
    }

    public void SetArmor(int armorValue)
    {
        LabelEnemyArmor.Text = OrvikTools.GetNumeralString(armorValue);
        if (LabelStopped != null) LabelStopped.IsSwitchedOn = false;
    }

    /// <summary>Says so in a word, or players take it for what is left of the defence.</summary>
    public void SetStopped(int damage)
    {
        SetArmor(damage);
        if (LabelStopped != null) LabelStopped.IsSwitchedOn = true;
    }

    public void SetArmorColor(Color color) => LabelEnemyArmor.Color = color;

    public void PulseHealthIcon(float intensity, float time) => UIPulseGraphicEffect.Get(IconHealth).Pulse(intensity, 0.75f, time);

    public void Shake(float intensity, float time, float delay) => Start(DoShake(intensity, time, delay));

    private IEnumerator DoShake(float intensity, float time, float delay)
    {
        Vector3 place = Transform.LocalPosition;
        for (float elapsed = 0; elapsed < time; elapsed += Clock.FrameTime)
        {
            // Counted from the resting place each time, so the bar can't wander off.
            Transform.LocalPosition = place + new Vector3(Trembling.Float(-intensity, intensity),
                Trembling.Float(-intensity, intensity), 0);
            float start = elapsed;
            do
            {
                yield return Wait.Frame;
                // With no delay, each place lasts one frame and the outer loop alone counts the
                // time. Otherwise the frames spent waiting count here until the delay is over.
                elapsed += delay > 0 ? Clock.FrameTime : 0;
            }
            while (elapsed - start < delay);
        }
        Transform.LocalPosition = place;
    }

    private void SetLowHealthPulse(bool pulse)
    {
        if (!pulse)
        {
            Tween.CancelAll(BG.Object);
            _pulseTweenId = -1;
            BG.Color = Color.White;
        }
        else if (_pulseTweenId == -1)
            _pulseTweenId = Tween.Color(BG, LowHealthPulseColor, LowHealthPulseTime).Ease(Curve.InOutSine).BackAndForth(endless: true).Id;
    }
}
