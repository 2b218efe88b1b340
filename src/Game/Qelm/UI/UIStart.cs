using System.Globalization;

namespace Orvik.Qelm;

/// <summary>The start screen: how far loading is, and what the player has to decide before it can go on.</summary>
public sealed class UIStart : SingletonBehaviour<UIStart>
{
    public Label? TextLoadingInfo;
    public Label? TextDownloadProgress;

    private bool _proceedDownload;

    public void UpdateInfoText(string text)
    {
        if (TextLoadingInfo != null) TextLoadingInfo.Text = text;
    }

    public void UpdateDownloadProgress(float completedSize, float totalSize)
    {
        if (TextDownloadProgress == null) return;
        TextDownloadProgress.Text = string.Format(
            CultureInfo.InvariantCulture, "{0} MB/{1} MB ({2}%)",
            MathF.Round(completedSize), MathF.Round(totalSize), MathF.Round(completedSize / totalSize * 100));
    }

    /// <summary>Waits until the player agrees to the download.</summary>
    public IEnumerator ShowAdditionalDownloadPopup(string size)
    {
        yield return Wait.Until(() => _proceedDownload);
    }

    public void OnProceedDownloadClicked() => _proceedDownload = true;
}
