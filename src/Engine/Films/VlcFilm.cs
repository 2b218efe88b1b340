using System.Diagnostics;
using System.Runtime.InteropServices;
using LibVLCSharp.Shared;

namespace Rendmark.Engine.Films;

/// <summary>A film that LibVLC decodes into our memory, on threads of its own. It begins at once.</summary>
internal sealed unsafe class VlcFilm : IDisposable
{
    /// <summary>Decoders write a little beyond the picture.</summary>
    private const int Padding = 32 * FilmTexture.Columns * 4;

    /// <summary>A film that shows nothing for so long has failed, whatever LibVLC believes.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private readonly long _start = Stopwatch.GetTimestamp();
    private readonly byte* _decoded = (byte*)NativeMemory.AlignedAlloc(FilmTexture.Bytes + Padding, 64);
    private readonly byte[] _newest = new byte[FilmTexture.Bytes];
    private readonly Lock _gate = new();
    private readonly StreamMediaInput _input;
    private readonly Media _media;
    private readonly MediaPlayer _player;
    private volatile bool _isNew, _hasPicture, _hasEnded, _isBroken;

    public VlcFilm(LibVLC library, byte[] file)
    {
        _input = new StreamMediaInput(new MemoryStream(file));
        _media = new Media(library, _input);
        _player = new MediaPlayer(library);
        _player.SetVideoFormat("RGBA", FilmTexture.Columns, FilmTexture.Rows, FilmTexture.Columns * 4);
        _player.SetVideoCallbacks(LendMemory, null, KeepPicture);
        // Events come on a thread of LibVLC, which must not be called from there.
        _player.EndReached += (_, _) => _hasEnded = true;
        _player.EncounteredError += (_, _) => _isBroken = true;
        if (!_player.Play(_media)) _isBroken = true;
    }

    public bool HasFailed => _isBroken || (!_hasPicture && (_hasEnded || Stopwatch.GetElapsedTime(_start) > Patience));

    public void SetPause(bool isPaused) => _player.SetPause(isPaused);

    /// <summary>False when no picture has come since the last call.</summary>
    public bool TryWriteTo(FilmTexture texture)
    {
        if (!_isNew) return false;
        lock (_gate)
        {
            texture.Write(_newest);
            _isNew = false;
        }
        return true;
    }

    /// <summary>Only once: stopping a player that is gone ends the process.</summary>
    public void Dispose()
    {
        _player.Stop();
        _player.Dispose();
        _media.Dispose();
        _input.Dispose();
        NativeMemory.AlignedFree(_decoded);
    }

    private nint LendMemory(nint opaque, nint planes)
    {
        *(byte**)planes = _decoded;
        return 0;
    }

    private void KeepPicture(nint opaque, nint picture)
    {
        lock (_gate)
        {
            new ReadOnlySpan<byte>(_decoded, FilmTexture.Bytes).CopyTo(_newest);
            _isNew = _hasPicture = true;
        }
    }
}
