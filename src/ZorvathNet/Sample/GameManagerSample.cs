/*
 * Moves one zip between the data folder and the cloud, and shows what is in it. A finished
 * download goes to UnzipSaveFile, which unpacks it and hands each file to sampleSave.m_Data by its
 * extension. That raises an event, and the handlers joined in OnCreated put the cover, song or
 * lyrics before the player. Cloud calls are started and not awaited, so their results arrive only
 * through the callbacks.
 */
using System.IO.Compression;

namespace ZorvathNet.Sample;

/// <summary>Shows how a game uses the cloud's files: a zipped save goes up and comes down, and what is in it is shown.</summary>
public sealed class GameManagerSample : Component
{
    private const string Module = "Game Manager Sample";

    /// <summary>Both below the data folder.</summary>
    public string pathToSaveFile = "_TestData/save.zip";

    public string savesFolder = "_TestData/saves";
    public Image albumCover = null!;
    public Label songLyrics = null!;

    public GameSaveSample sampleSave { get; } = new();

    /// <summary>Null while nobody is signed in; the buttons do nothing then.</summary>
    private static AWSConfiguration? Cloud => CoreApplication.Instance.AWSConfiguration;

    /// <summary>
    /// The cloud knows the file by its bare name: "_TestData/save.zip" is "save.zip" there.
    /// </summary>
    private string NameInCloud => Path.GetFileName(pathToSaveFile);

    protected override void OnCreated()
    {
        sampleSave.m_PathToSaveFile = Path.Combine(Folders.Data, pathToSaveFile);
        sampleSave.m_Data.onAlbumCoverUpdated += UpdateAlbumCover;
        sampleSave.m_Data.onSongUpdated += UpdateSong;
        sampleSave.m_Data.onLyricsUpdated += UpdateLyrics;
    }

    public void WriteSaveFile() => _ = Cloud?.UploadObjectToS3Async(sampleSave.m_PathToSaveFile, NameInCloud,
        () => ZorvLogger.Debug(Module, "File has been uploaded on S3 server"), [new("x-amz-meta-title", sampleSave.m_Game)]);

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
        // The folder takes the archive's whole name, so "save.zip" unpacks into a folder
        // "save.zip" below savesFolder.
        string folder = Path.Combine(Folders.Data, savesFolder, Path.GetFileName(path));
        try
        {
            // Without overwriting, unpacking the same archive a second time would throw at the
            // first file that is there already.
            ZipFile.ExtractToDirectory(path, folder, overwriteFiles: true);
            // GetFiles doesn't look into subfolders, so only files at the top of the folder are
            // shown.
            foreach (string file in Directory.GetFiles(folder)) Show(file);
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            // A damaged song lands here too, as LoadSong throws InvalidDataException for it; that
            // ends the loop, so the files after it aren't shown.
            Log.Error(error is FileNotFoundException ? "Can't find downloaded file" : error.Message);
        }
        // Reached after a logged failure as well, so a bad download doesn't stay behind.
        if (deleteAfter) File.Delete(path);
    }

    private void Show(string file)
    {
        switch (Path.GetExtension(file))
        {
            case ".jpg": sampleSave.m_Data.LoadCover(file); break;
            case ".txt": sampleSave.m_Data.LoadLyrics(file); break;
            case ".ogg": sampleSave.m_Data.LoadSong(file); break;
        }
    }

    /// <summary>
    /// Without a picture the image is switched off, so no empty frame is drawn.
    /// </summary>
    private void UpdateAlbumCover(Picture? cover) => (albumCover.Sprite, albumCover.Enabled) = (cover, cover != null);

    private static void UpdateSong(SoundClip song) => Sounds.Output.Play(song, volume: 1);

    private void UpdateLyrics(string lyrics) => songLyrics.Text = lyrics;
}
