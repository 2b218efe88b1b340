using System.Runtime.ExceptionServices;
using System.Text;

namespace Orvik.Core.SoundTools;

/// <summary>Splits a package of sound banks ("AKPK") into a file for each bank, with its header and hierarchy but no sounds.</summary>
public sealed class SoundPackageExtractor(string packPath, string extractionPath)
{
    private const int SectionHead = 8;
    private const int FolderEntrySize = 8;
    private const int BankEntrySize = 20;
    private const int SoundEntrySize = 12;
    private const int LongestName = 255;

    private readonly string _baseName = Path.GetFileNameWithoutExtension(packPath);
    private readonly Dictionary<uint, string> _folderNames = [];
    private readonly List<SoundBank> _soundBankList = [];

    /// <summary>The sounds that lie in the banks. They are listed only.</summary>
    public List<SoundFile> SoundFileList { get; } = [];

    public List<string> WrittenFiles { get; } = [];

    /// <summary>Names that would lead out of the folder. Their banks are not written.</summary>
    public HashSet<string> RefusedNames { get; } = [];

    /// <summary>False when the file is no package. A damaged one is refused before anything is written.</summary>
    public bool ExtractPack()
    {
        using (var reader = new SoundFileReader(packPath))
        {
            if (ParseHeader(reader) is not { } folderListSize) return false;
            GetFolders(reader, folderListSize);
            GatherSoundBanks(reader);
        }
        ExceptionDispatchInfo? failure = null;
        var worker = new Thread(() => failure = AsyncExtractFiles()) { IsBackground = true };
        worker.Start();
        worker.Join();
        failure?.Throw();
        return true;
    }

    /// <summary>Returns the size of the folder list, before which the reader then stands.</summary>
    private static uint? ParseHeader(SoundFileReader reader)
    {
        if (reader.ReadTag() != "AKPK") return null;
        reader.ReadNumber("the header");
        if (reader.ReadNumber("the header") != 1) throw new InvalidDataException("The package is big-endian, which can't be read.");
        uint folderListSize = reader.ReadNumber("the header");
        reader.ReadBytes(3 * sizeof(uint), "the header");
        return folderListSize;
    }

    private void GetFolders(SoundFileReader reader, uint folderListSize)
    {
        const string what = "the list of folders";
        long start = reader.Position, count = reader.ReadNumber(what);
        reader.Expect(count * FolderEntrySize, what);
        for (long i = 0; i < count; i++)
        {
            reader.MoveTo(start + sizeof(uint) + i * FolderEntrySize, what);
            uint nameOffset = reader.ReadNumber(what), id = reader.ReadNumber(what);
            _folderNames[id] = ReadName(reader, start + nameOffset);
        }
        reader.MoveTo(start + folderListSize, what);
    }

    private static string ReadName(SoundFileReader reader, long position)
    {
        const string what = "the name of a folder";
        var name = new StringBuilder();
        reader.MoveTo(position, what);
        while (reader.ReadBytes(sizeof(char), what) is [not 0 and var letter, _])
            if (name.Append((char)letter).Length > LongestName) throw new InvalidDataException($"The file is damaged: {what} has no end.");
        return name.ToString();
    }

    private void GatherSoundBanks(SoundFileReader reader)
    {
        const string what = "the table of banks";
        long count = reader.ReadNumber(what), table = reader.Position, claimed = 0;
        reader.Expect(count * BankEntrySize, what);
        for (long i = 0; i < count; i++)
        {
            reader.MoveTo(table + i * BankEntrySize, what);
            uint id = reader.ReadNumber(what), blockSize = reader.ReadNumber(what);
            reader.ReadNumber(what);
            uint startBlock = reader.ReadNumber(what), language = reader.ReadNumber(what);
            long start = (long)Math.Min((ulong)blockSize * startBlock, long.MaxValue);
            _soundBankList.Add(LocateBank(reader, id, start, _folderNames.GetValueOrDefault(language, "")));
            // Entries that all name one large bank would fill the memory and the disk.
            claimed += reader.Position - start;
            if (claimed > reader.Length) throw new InvalidDataException("The file is damaged: its banks overlap.");
        }
    }

    /// <summary>The reader then stands behind the bank.</summary>
    private SoundBank LocateBank(SoundFileReader reader, uint id, long start, string folder)
    {
        string what = $"bank {id}";
        reader.MoveTo(start, what);
        Section header = PassSection(reader, what), next = PassSection(reader, what);
        if (next.Tag != "DIDX") return new SoundBank(id, folder, header, next);

        Section data = PassSection(reader, what);
        reader.MoveTo(next.Start + SectionHead, what);
        for (long i = 0; i < (next.Size - SectionHead) / SoundEntrySize; i++)
        {
            var sound = new SoundFile(reader.ReadNumber(what), data.Start + SectionHead + reader.ReadNumber(what), reader.ReadNumber(what));
            if (sound.FileOffset + sound.FileSize > data.Start + data.Size)
                throw new InvalidDataException($"The file is damaged: sound {SoundFileReader.Hex(sound.Id)} lies outside {what}.");
            SoundFileList.Add(sound);
        }
        reader.MoveTo(data.Start + data.Size, what);
        return new SoundBank(id, folder, header, PassSection(reader, what));
    }

    private static Section PassSection(SoundFileReader reader, string what)
    {
        var section = new Section(reader.Position, reader.ReadTag(), SectionHead + (long)reader.ReadNumber(what));
        reader.MoveTo(section.Start + section.Size, what);
        return section;
    }

    /// <summary>Returns what went wrong: an exception that left the worker would end the program.</summary>
    private ExceptionDispatchInfo? AsyncExtractFiles()
    {
        try
        {
            using var reader = new SoundFileReader(packPath);
            foreach (SoundBank bank in _soundBankList) Write(bank, reader);
            _soundBankList.Clear();
            return null;
        }
        catch (Exception error)
        {
            return ExceptionDispatchInfo.Capture(error);
        }
    }

    private void Write(SoundBank bank, SoundFileReader reader)
    {
        if (Array.Find([bank.Folder, _baseName], LeadsElsewhere) is { } name)
        {
            RefusedNames.Add(name);
            return;
        }
        string folder = Path.Combine(extractionPath, bank.Folder, _baseName, $"SoundBank ({bank.Id})");
        string path = Path.Combine(folder, $"{bank.Id}.bnk");
        Directory.CreateDirectory(folder);
        Files.Write(path, [.. Read(bank.Header, reader), .. Read(bank.Hierarchy, reader)]);
        WrittenFiles.Add(path);
    }

    /// <summary>On any system: a colon names a drive on Windows, which also drops blanks at the end of a name.</summary>
    private static bool LeadsElsewhere(string name) => name.AsSpan().ContainsAny(@"/\:") || (name != "" && name.Trim('.', ' ') == "");

    private static byte[] Read(Section section, SoundFileReader reader)
    {
        reader.MoveTo(section.Start, "a bank");
        return reader.ReadBytes(section.Size, "a bank");
    }

    /// <summary>Where a sound's bytes lie in the package.</summary>
    public readonly record struct SoundFile(uint Id, long FileOffset, uint FileSize);

    /// <summary>The size includes tag and length.</summary>
    private readonly record struct Section(long Start, string Tag, long Size);

    private sealed record SoundBank(uint Id, string Folder, Section Header, Section Hierarchy);
}
