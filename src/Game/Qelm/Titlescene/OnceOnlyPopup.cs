namespace Orvik.Qelm.Titlescene;

/// <summary>Something that players are told once, before they first see the menu. Closing it lets the title go on.</summary>
public abstract class OnceOnlyPopup : TitlesceneScreenTemplate
{
    public float CloseTweenTime = 0.5f;

    private bool _isClosing;

    public override void Show(bool tween)
    {
        _isClosing = false;
        base.Show(tween);
    }

    public void OnCloseBanner()
    {
        // Two clicks close one pop-up, and the next in line waits for its own.
        if (_isClosing) return;
        _isClosing = true;
        AudioController.Post(AudioConstants.UI_MENU_CLOSE);
        Title.MainCameraBlur.Enabled = false;
        FadeOut(CloseTweenTime).Then(() =>
        {
            Object.IsSwitchedOn = false;
            UITitleAnimationController.Instance.ExecuteNextAction();
        });
    }

    protected void ShowAsNews()
    {
        Show(tween: true);
        AudioController.Post(AudioConstants.SHOW_BANNER);
    }
}
