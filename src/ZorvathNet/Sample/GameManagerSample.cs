using System.Buffers.Binary;
using System.IO.Compression;

namespace ZorvathNet;

/// <summary>Shows how a game uses the cloud's files: a zipped save goes up and comes down, and what is in it is shown.</summary>
public sealed class GameManagerSample : Component
{
    private const string Module = "Game Manager Sample";
    private const string Game = "Ferry Songs";

    /// <summary>Both below the data folder.</summary>
    public string pathToSaveFile = "_TestData/save.zip";

    public string savesFolder = "_TestData/saves";
    public Image albumCover = null!;
    public Label songLyrics = null!;

    /// <summary>Null while nobody is signed in; the buttons do nothing then.</summary>
    private static AWSConfiguration? Cloud => CoreApplication.Instance.AWSConfiguration;

    private string NameInCloud => Path.GetFileName(pathToSaveFile);

    public void WriteSaveFile() => _ = Cloud?.UploadObjectToS3Async(Path.Combine(Folders.Data, pathToSaveFile), NameInCloud,
        () => ZorvLogger.Debug(Module, "File has been uploaded on S3 server"), [new("x-amz-meta-title", Game)]);

    public void ReadSaveFile() => _ = Cloud?.DownloadObjectFromS3Async(NameInCloud, file => UnzipSaveFile(file, deleteAfter: true));

    public void DeleteSaveFile() =>
        _ = Cloud?.DeleteObjectFromS3Async(NameInCloud, () => ZorvLogger.Debug(Module, "File has been deleted from S3 server"));

    public void ListSaveFiles() => _ = Cloud?.ListObjectsFromS3Async(files =>
    {
        ZorvLogger.Debug(Module, $"{files.Count} file(s) found on S3 bucket '{Cloud.S3BucketName}'");
        foreach (CloudObject file in files) ZorvLogger.Debug(Module, $"> {Cloud.S3BucketName}.{file.Key} : {file.Size} bytes");
    });

    /// <summary>An archive that is damaged, or has an entry that leads out of its folder, is logged and shows nothing.</summary>
    public void UnzipSaveFile(string path, bool deleteAfter)
    {
        string folder = Path.Combine(Folders.Data, savesFolder, Path.GetFileName(path));
        try
        {
            ZipFile.ExtractToDirectory(path, folder, overwriteFiles: true);
            foreach (string file in Directory.GetFiles(folder)) Show(file);
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error(error is FileNotFoundException ? "Can't find downloaded file" : error.Message);
        }
        if (deleteAfter) File.Delete(path);
    }

    private void Show(string file)
    {
        switch (Path.GetExtension(file))
        {
            case ".jpg": Start(TextureLoader.LoadTexture(file, albumCover)); break;
            case ".txt": songLyrics.Text = File.ReadAllText(file); break;
            case ".ogg": UpdateSong(File.ReadAllBytes(file)); break;
        }
    }

    /// <summary>The first page of an Ogg Vorbis file tells its samples a second, and the last one how many there are.</summary>
    private static void UpdateSong(byte[] song)
    {
        const int rateAt = 40, samplesAt = 6;
        int lastPage = song.AsSpan().LastIndexOf("OggS"u8);
        if (lastPage < rateAt || lastPage + samplesAt + sizeof(long) > song.Length) throw new InvalidDataException("The song is damaged.");
        float seconds = (float)BinaryPrimitives.ReadInt64LittleEndian(song.AsSpan(lastPage + samplesAt))
            / BinaryPrimitives.ReadInt32LittleEndian(song.AsSpan(rateAt));
        Sounds.Output.Play(new SoundClip(Game, seconds, loops: false, () => song), volume: 1);
    }
}
