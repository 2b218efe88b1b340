namespace Orvik.Qelm.UI;

/// <summary>
/// The options: language, sound, the way the camera turns, and how the game is shown. All but the turning applies at once.
/// </summary>
public sealed partial class UIGameSettings : UIDialogAlpha, IHubPart
{
    /// <summary>The page with the options themselves. The help on the camera takes its place for a while.</summary>
    public UIDialogAlpha BackgroundOptions = null!;

    public Toggle ToggleInvertX = null!;
    public Toggle ToggleInvertY = null!;
    public Slider MusicVolumeSlider = null!;
    public Slider SFXVolumeSlider = null!;
    public Slider VoiceVolumeSlider = null!;
    public UIDialogAlpha DialogCameraControls = null!;
    public SceneObject ButtonCloseCameraControls = null!;

    private bool _wasListOpen;

    /// <summary>Called by the hub, once.</summary>
    public void Initialize()
    {
        LoadLanguages();
        FillLanguages();
        FillFramerate();
        DialogFramerateSettings.IsSwitchedOn = true;
    }

    public void Open()
    {
        if (PersistentGameObject.Instance.IsPlayingCutscene) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Show(tween: true, blur: true);
        if (TitlesceneController.IsInitialized) TitlesceneController.Instance.MainCameraBlur.Enabled = true;
        // A text on the screen would keep half of its old language.
        Dd_Language.Interactable = !UIGame.Instance.IsTextOpen;
        UIGame.Instance.HeroMenu.SetContentVisibility(false);
    }

    /// <summary>Silences everything, or brings everything back to the middle.</summary>
    public void ToggleVolumeMute()
    {
        bool isLoud = Settings.MusicVolSlider > 0 || Settings.SFXVolSlider > 0 || Settings.VoiceVolSlider > 0;
        foreach (Slider slider in (Slider[])[MusicVolumeSlider, SFXVolumeSlider, VoiceVolumeSlider])
            slider.Value = isLoud ? 0 : Settings.DefaultVolume;
        TakeVolumes();
        Settings.Save();
    }

    public void OnOptionsClose()
    {
        if (PersistentGameObject.Instance.IsSwitchingLanguage) return;
        if (!BackgroundOptions.IsVisible) BackgroundOptions.Show(tween: false);
        Hide();
        UIGame.Instance.HeroMenu.SetContentVisibility(true);
        if (TitlesceneController.IsInitialized) TitlesceneController.Instance.MainCameraBlur.Enabled = false;
    }

    /// <summary>An open list has taken the key for itself.</summary>
    public void OnEscapePressed()
    {
        if (!_wasListOpen) OnOptionsClose();
    }

    public void OnCameraControlsClicked()
    {
        BackgroundOptions.Hide(tween: false);
        DialogCameraControls.Show();
        ButtonCloseCameraControls.IsSwitchedOn = true;
    }

    public void OnCloseCameraControlsClicked()
    {
        DialogCameraControls.Hide(tween: false);
        ButtonCloseCameraControls.IsSwitchedOn = false;
        BackgroundOptions.Show(tween: false);
    }

    protected override void OnTweenShowStart()
    {
        ToggleInvertX.IsOn = Settings.InvertX;
        ToggleInvertY.IsOn = Settings.InvertY;
        MusicVolumeSlider.Value = Settings.MusicVolSlider;
        SFXVolumeSlider.Value = Settings.SFXVolSlider;
        VoiceVolumeSlider.Value = Settings.VoiceVolSlider;
        DialogCameraControls.Hide(tween: false);
        ButtonCloseCameraControls.IsSwitchedOn = false;
        LanguageSwitchLoading.Hide(tween: false);
        FillResolutionsAndQuality();
    }

    protected override void OnTweenHideStart()
    {
        if (!IsVisible) return;
        Settings.InvertX = ToggleInvertX.IsOn;
        Settings.InvertY = ToggleInvertY.IsOn;
        TakeVolumes();
        Settings.Save();
    }

    /// <summary>On the title screen nobody else listens to the keyboard.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (TitlesceneController.IsInitialized && !IsTweening && Keyboard.WentDown(Key.Escape)) OnEscapePressed();
    }

    protected override void OnLateUpdate() =>
        _wasListOpen = Dd_Language.IsOpen || Dd_Resolution.IsOpen || Dd_Quality.IsOpen || Dd_Framerate.IsOpen;

    private void TakeVolumes()
    {
        Settings.MusicVolSlider = (int)MusicVolumeSlider.Value;
        Settings.SFXVolSlider = (int)SFXVolumeSlider.Value;
        Settings.VoiceVolSlider = (int)VoiceVolumeSlider.Value;
    }
}
