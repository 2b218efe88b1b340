using System.Buffers.Binary;

namespace ZorvathNet.Sample;

/// <summary>The save of the sample's game: a cover, a song and its lyrics.</summary>
public sealed class GameSaveSample
{
    public string m_Game = "Ferry Songs";
    public string m_PathToSaveFile = "";
    public string m_Description = "";
    public DateTime m_SaveDateTime = DateTime.Now;
    public GameDataSample m_Data = new();

    /// <summary>Reads the unpacked files, and tells of each. One that is missing changes nothing.</summary>
    public sealed class GameDataSample
    {
        public event Action<Picture?>? onAlbumCoverUpdated;

        public event Action<SoundClip>? onSongUpdated;

        public event Action<string>? onLyricsUpdated;

        public Picture? m_AlbumCover { get; private set; }
        public string? m_PathToAlbumCover { get; private set; }
        public SoundClip? m_Song { get; private set; }
        public string? m_PathToSong { get; private set; }
        public string? m_Lyrics { get; private set; }
        public string? m_PathToLyrics { get; private set; }

        public void LoadCover(string path)
        {
            if (!File.Exists(path)) return;
            (m_PathToAlbumCover, m_AlbumCover) = (path, Picture.Read(File.ReadAllBytes(path)));
            onAlbumCoverUpdated?.Invoke(m_AlbumCover);
        }

        public void LoadSong(string path)
        {
            if (!File.Exists(path)) return;
            byte[] song = File.ReadAllBytes(path);
            (m_PathToSong, m_Song) = (path, new SoundClip(Path.GetFileName(path), SecondsOf(song), loops: false, () => song));
            onSongUpdated?.Invoke(m_Song);
        }

        public void LoadLyrics(string path)
        {
            if (!File.Exists(path)) return;
            (m_PathToLyrics, m_Lyrics) = (path, File.ReadAllText(path));
            onLyricsUpdated?.Invoke(m_Lyrics);
        }

        /// <summary>The first page of an Ogg Vorbis file tells its samples a second, and the last one how many there are.</summary>
        private static float SecondsOf(ReadOnlySpan<byte> song)
        {
            const int rateAt = 40, samplesAt = 6;
            int lastPage = song.LastIndexOf("OggS"u8);
            if (lastPage < rateAt || lastPage + samplesAt + sizeof(long) > song.Length)
                throw new InvalidDataException("The song is damaged.");
            return (float)BinaryPrimitives.ReadInt64LittleEndian(song[(lastPage + samplesAt)..])
                / BinaryPrimitives.ReadInt32LittleEndian(song[rateAt..]);
        }
    }
}
