/*
 * Feeds hand-made sound packages and banks to the extractor and the command line, then checks exit
 * codes, error texts and the files in a temporary folder. Section, Thing and Numbers build the
 * bytes of a bank, Package puts banks behind a table, and WithLie spoils four bytes at an offset.
 * The offsets in the tests are counted from these layouts, so a change to a builder or a sample
 * bank moves them. Input files have names that begin with "in", because Written leaves such paths
 * out.
 */
using System.Text;
using System.Text.Json.Nodes;
using Orvik.Core.SoundTools;

namespace Rendmark.Game.Tests.Sound;

public sealed class SoundToolTests : IDisposable
{
    private static readonly byte[] Header = Section("BKHD", Numbers(120, 7, 0, 0));

    /// <summary>
    /// Starts at offset 24 of PlainBank, after the header's 4 + 4 + 16 bytes. The count of objects
    /// is thus at 32, the first object at 36 with its length at 37, and the event at 69 with its
    /// count of actions at 78.
    /// </summary>
    private static readonly byte[] Hierarchy = Section("HIRC",
    [
        .. Numbers(4), .. Thing(2, 255, [0, 0, 0, 0, 0, .. Numbers(10)]), .. Thing(3, 2, [3, 4, .. Numbers(255)]),
        .. Thing(4, 3, Numbers(2, 2, 0xABCDEF)), .. Thing(19, 4, []),
    ]);

    private static readonly byte[] PlainBank = [.. Header, .. Hierarchy];

    /// <summary>
    /// A sound in DIDX has an id, an offset into DATA and a size: sound 10 is the bytes 7 and 8,
    /// sound 11 the byte 9.
    /// </summary>
    private static readonly byte[] BankWithSounds =
        [.. Header, .. Section("DIDX", Numbers(10, 0, 2, 11, 2, 1)), .. Section("DATA", [7, 8, 9]), .. Hierarchy];

    private readonly string _folder = Directory.CreateTempSubdirectory("rendmark").FullName;
    private readonly StringWriter _errors = new();

    private IEnumerable<string> Written => Directory.GetFiles(_folder, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(_folder, file).Replace('\\', '/'))
        .Where(file => !file.StartsWith("in", StringComparison.Ordinal))
        .Order(StringComparer.Ordinal);

    public void Dispose()
    {
        _errors.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Each_bank_is_written_below_its_language_without_its_sounds()
    {
        byte[] package = Package("sfx", (1, PlainBank), (5, BankWithSounds));
        var extractor = new SoundPackageExtractor(Save("in.pck", package), PathOf("out"));

        Assert.True(extractor.ExtractPack());
        // Language 1 is the package's folder sfx. No folder has the id 5, so bank 101 goes
        // straight below out.
        Assert.Equal(["out/in/SoundBank (101)/101.bnk", "out/sfx/in/SoundBank (100)/100.bnk"], Written);
        Assert.All(Written, file => Assert.Equal(PlainBank, File.ReadAllBytes(PathOf(file))));
        Assert.Equal([(10u, 7), (11u, 9)], extractor.SoundFileList.Select(sound => (sound.Id, (int)package[sound.FileOffset])));
    }

    [Theory]
    [InlineData("..")]
    [InlineData("../up")]
    [InlineData(@"a\b")]
    public void A_name_that_leads_out_of_the_folder_is_an_error_and_the_other_banks_are_written(string name)
    {
        // Bank 100 belongs to the folder with the bad name and is refused; bank 101 has no folder
        // and is still written.
        Assert.Equal(1, Run("--extract-sounds", Save("in.pck", Package(name, (1, PlainBank), (5, PlainBank))), PathOf("out")));
        Assert.Contains(name, _errors.ToString());
        Assert.Equal(["out/in/SoundBank (101)/101.bnk"], Written);
    }

    [Theory]
    [InlineData(0, "no sound package")]
    [InlineData(8, "big-endian")]
    [InlineData(12, "list of folders")]     // its size
    [InlineData(28, "list of folders")]     // its count
    [InlineData(32, "name of a folder")]
    [InlineData(48, "table of banks")]
    [InlineData(64, "bank 100")]            // its first block
    [InlineData(76, "bank 100")]            // the length of its header
    [InlineData(112, "lies outside")]       // the size of a sound
    public void A_number_that_lies_is_named_and_nothing_is_written(int offset, string error)
    {
        // With the name sfx the list of folders runs from 28 to 48, the count of banks is at 48,
        // the one entry at 52 and the bank at 72. Offset 112 is thus byte 40 of the bank: 24 for
        // the header, 8 for the start of DIDX, then 8 for the first sound's id and offset.
        Assert.Equal(1, Run("--extract-sounds", Save("in.pck", WithLie(Package("sfx", (1, BankWithSounds)), offset)), PathOf("out")));
        Assert.Contains(error, _errors.ToString());
        Assert.Empty(Written);
    }

    [Fact]
    public void The_caller_hears_when_the_worker_cannot_write()
    {
        // The output path is an existing file, so no folder can be made there.
        Assert.Equal(1, Run("--extract-sounds", Save("in.pck", Package("sfx", (1, PlainBank))), Save("in the way", [])));
        Assert.NotEmpty(_errors.ToString());
    }

    [Fact]
    public void A_bank_is_dumped_beside_itself()
    {
        Assert.Equal(0, Run("--dump-bank", Save("in.bnk", PlainBank)));
        // Both sides are parsed and written again, so white space doesn't matter but the order of
        // the properties does.
        Assert.Equal(JsonNode.Parse("""
            {"Objects": [
              {"Type": "Sound", "Length": 13, "ID": "0x000000FF", "soundFileID": "0x0000000A", "otherBytes": "00-00-00-00-00-0A-00-00-00"},
              {"Type": "EventAction", "Length": 10, "ID": "0x00000002", "eventActionScope": 3, "eventActionType": 4,
               "soundObjectID": "0x000000FF", "otherBytes": "03-04-FF-00-00-00"},
              {"Type": "Event", "Length": 16, "ID": "0x00000003", "eventActions": ["0x00000002", "0x00ABCDEF"],
               "otherBytes": "02-00-00-00-02-00-00-00-EF-CD-AB-00"},
              {"Type": "19", "Length": 4, "ID": "0x00000004", "otherBytes": ""}]}
            """)!.ToJsonString(), JsonNode.Parse(File.ReadAllText(PathOf("in.json")))!.ToJsonString());
    }

    [Theory]
    [InlineData(0, "no sound bank")]
    [InlineData(4, "the header")]
    [InlineData(32, "the hierarchy")]       // its count
    [InlineData(37, "object 0x000000FF")]   // its length
    [InlineData(78, "object 0x00000003")]   // its count of actions
    public void A_bank_that_lies_is_not_dumped(int offset, string error)
    {
        Assert.Equal(1, Run("--dump-bank", Save("in.bnk", WithLie(PlainBank, offset))));
        Assert.Contains(error, _errors.ToString());
        Assert.False(File.Exists(PathOf("in.json")));
    }

    [Fact]
    public void A_dump_never_replaces_its_bank()
    {
        Assert.Equal(1, Run("--dump-bank", Save("in.bank", PlainBank)));
        Assert.Equal(PlainBank, File.ReadAllBytes(PathOf("in.bank")));
    }

    [Fact]
    public void Missing_words_get_the_usage()
    {
        Assert.Equal(2, Run("--extract-sounds", "only.pck"));
        Assert.StartsWith("Usage", _errors.ToString());
    }

    private int Run(params string[] words) => new SoundCommands(TextWriter.Null, _errors).Run(["--developer", .. words]);

    private string PathOf(string name) => Path.Combine(_folder, name);

    private string Save(string name, byte[] bytes)
    {
        File.WriteAllBytes(PathOf(name), bytes);
        return PathOf(name);
    }

    /// <summary>Has one folder, with the id 1. The banks' ids count from 100.</summary>
    private static byte[] Package(string folder, params (int Language, byte[] Bytes)[] banks)
    {
        byte[] folders = [.. Numbers(1, 12, 1), .. Encoding.Unicode.GetBytes(folder + '\0')];
        List<byte> package = [.. "AKPK"u8, .. Numbers(0, 1, folders.Length, 0, 0, 0), .. folders, .. Numbers(banks.Length)];
        // The first bank begins after the table, which has 20 bytes for each entry; a further one
        // begins where the last ended.
        int start = package.Count + 20 * banks.Length;
        foreach ((int index, (int language, byte[] bytes)) in banks.Index())
        {
            package.AddRange(Numbers(100 + index, 1, bytes.Length, start, language));
            start += bytes.Length;
        }
        return [.. package, .. banks.SelectMany(bank => bank.Bytes)];
    }

    /// <summary>
    /// Overwrites four bytes and keeps the file's length, so everything behind the lie stays in its
    /// place.
    /// </summary>
    private static byte[] WithLie(byte[] file, int offset) => [.. file[..offset], .. Numbers(-16), .. file[(offset + 4)..]];

    private static byte[] Section(string tag, byte[] payload) => [.. Encoding.ASCII.GetBytes(tag), .. Numbers(payload.Length), .. payload];

    /// <summary>
    /// The length counts the id and the body but not the type or itself: a body of 9 bytes gives
    /// 13.
    /// </summary>
    private static byte[] Thing(byte type, int id, byte[] body) => [type, .. Numbers(4 + body.Length, id), .. body];

    private static byte[] Numbers(params int[] numbers) => [.. numbers.SelectMany(BitConverter.GetBytes)];
}
