using Rendmark.Look;

namespace Orvik.Qelm;

// The health of an enemy, and beforehand what it will lose or gain.
public sealed partial class UIEnemyMiniTab
{
    private const float PulseSeconds = 1.25f;

    public Slider SliderHealth = null!;
    public Label? LabelHealth;
    public Panel? HealthSteps;
    public Graphic? ImageHealthBarBG;

    /// <summary>Covers from the right what will be gone.</summary>
    public Image ImageDamageForecast = null!;

    /// <summary>Shows from the left how far the bar will reach.</summary>
    public Image ImageHealForecast = null!;

    /// <summary>Conditions and defence.</summary>
    public UIEnemyTabNotes? Notes;

    public void SetHealth(int health)
    {
        SliderHealth.Value = health;
        if (LabelHealth != null) LabelHealth.Text = OrvikTools.GetNumeralString(Math.Max(0, health));
    }

    public void SetMaxHealth(int health)
    {
        SliderHealth.Max = health;
        if (HealthSteps != null) HealthSteps.Detail = OrvikTools.GetNumeralString(health);
    }

    /// <summary>Shows beforehand how much health the enemy will lose or gain.</summary>
    public void SetHealthChangeForecast(int delta)
    {
        if (LabelHealth != null) LabelHealth.Text = OrvikTools.GetNumeralString(Math.Max(0, (int)SliderHealth.Value + delta));
        if (delta > 0) SetHealForecast(delta);
        else if (delta < 0) SetDamageForecast(delta);
        else OrvikDebug.LogWarning("No need to forecast '0' damage to Minitab healthbar.");
    }

    public void SetHealForecast(int delta) => Forecast(ImageHealForecast, PartAfter(delta));

    public void SetDamageForecast(int delta) => Forecast(ImageDamageForecast, 1 - PartAfter(delta));

    private float PartAfter(int delta) => SliderHealth.Max > 0 ? (SliderHealth.Value + delta) / SliderHealth.Max : 0;

    private static void Forecast(Image image, float part)
    {
        image.FillAmount = part;
        image.Object.IsSwitchedOn = true;
        Tween.Alpha(image, 0, PulseSeconds).Ease(Curve.InOutSine).BackAndForth(endless: true);
    }

    private void ResetForecasts()
    {
        foreach (Image image in (Image[])[ImageDamageForecast, ImageHealForecast])
        {
            Tween.CancelAll(image.Object);
            image.Object.IsSwitchedOn = false;
        }
        // The bar is painted dark, and its colour only tints that.
        if (ImageHealthBarBG != null) ImageDamageForecast.Color = ImageHealthBarBG.Color * Palette.Night.ToColor();
        ImageHealForecast.Color = new Color(0, 1, 0);
    }
}
