namespace Orvik.Qelm.UI.Titlescene;

/// <summary>Offers another try when the program could not start without the network.</summary>
public sealed class UIPopupNoInternet : Component
{
    public Button BtnQuit = null!;

    /// <summary>Starts over from the beginning.</summary>
    public void OnClickTryAgain()
    {
        BuiltIn.Pack.LoadScene("Start");
        PersistentGameObject.Instance.Object.Destroy();
    }

    public void OnClickExit() => Application.Quit();
}
