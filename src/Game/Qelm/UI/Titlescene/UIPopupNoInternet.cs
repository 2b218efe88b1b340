namespace Orvik.Qelm.UI.Titlescene;

/// <summary>What players can do when the program could not start: the network was away, or the disk was full.</summary>
public sealed class UIPopupNoInternet : Component
{
    public Button BtnQuit = null!;

    /// <summary>Starts over, as if the program had been closed and opened again.</summary>
    public void OnClickTryAgain()
    {
        PersistentGameObject.Instance.Object.Destroy();
        BuiltIn.LoadScene("Start");
    }

    public void OnClickExit() => Application.Quit();
}
