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

    /// <summary>The picture is the one that the window shows, not an older one.</summary>
    private bool _isKept;

    public void Show(DrawList list)
    {
        SKRectI changed = list.DifferenceTo(_drawn);
        // Nothing of a new scene was there before, nor of a picture that moves as a whole: keeping it would be work for nothing.
        if (_drawn.Runs.IsEmpty || changed == PixelBoxes.WholeScreen)
        {
            _isKept = false;
            Draw(list, PixelBoxes.WholeScreen);
        }
        else
        {
            if (!Fit() || !_isKept) changed = PixelBoxes.WholeScreen;
            _isKept = true;
            if (!changed.IsEmpty)
            {
                _picture!.Begin();
                Draw(list, changed);
            }
            WindowPresenter.Show(_picture!);
        }
        _drawn.CopyFrom(list);
    }

    public void Dispose()
    {
        _picture?.Dispose();
        _picture = null;
        _drawn.Clear();
    }

    private static void Draw(DrawList list, SKRectI part)
    {
        WindowPresenter.Clear(part);
        WindowPresenter.Draw(list, part);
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
