using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>
/// The interface as the window showed it last. With no world below it, only the part that has changed is drawn again:
/// that spares computers without a graphics card nearly all of the work.
/// </summary>
internal sealed class KeptScreen : IDisposable
{
    private readonly DrawList _drawn = new();
    private CardTarget? _picture;

    public void Show(DrawList list)
    {
        SKRectI changed = Fit() ? list.DifferenceTo(_drawn) : PixelBoxes.WholeScreen;
        if (!changed.IsEmpty)
        {
            _picture!.Begin();
            WindowPresenter.Clear(changed);
            WindowPresenter.Draw(list, changed);
            _drawn.CopyFrom(list);
        }
        WindowPresenter.Show(_picture!);
    }

    public void Dispose()
    {
        _picture?.Dispose();
        _picture = null;
        _drawn.Clear();
    }

    /// <summary>False when the picture has to begin anew in the window's present size.</summary>
    private bool Fit()
    {
        if (_picture?.Width == Screen.Width && _picture.Height == Screen.Height) return true;
        _picture?.Dispose();
        _picture = new CardTarget(Screen.Width, Screen.Height);
        return false;
    }
}
