namespace Orvik.Qelm.UI.Titlescene;

/// <summary>Tells what has become of campaigns while their players were away.</summary>
public sealed class UICloudNews : UIDialogAlpha
{
    public Label Text = null!;

    private Action? _onRead;

    public void Show(string news, Action onRead)
    {
        (Text.Text, _onRead) = (news, onRead);
        Show(tween: true);
    }

    public void OnCloseClicked()
    {
        _onRead?.Invoke();
        _onRead = null;
        Hide(tween: true);
    }
}
