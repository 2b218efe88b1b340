namespace Orvik.Qelm;

/// <summary>Repeats a picture of the film on its own object, where a tall window leaves room above and below the film.</summary>
public sealed class UIFilmEcho : Component
{
    [Saved] private RawImage _film = null!;
    [Saved] private RawImage _echo = null!;

    protected override void OnLateUpdate()
    {
        _echo.Texture = _film.Texture;
        _echo.Alpha = Screen.IsPortrait ? _film.Alpha : 0;
    }
}
