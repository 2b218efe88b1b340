/*
 * Turns the words of the command line into one run of SoundPackageExtractor or SoundBankReader.
 * AreAskedFor tells whether the words concern these tools at all; Run then matches them as a whole
 * and picks one. Resulting paths go to output, while complaints go through Fail to errors and
 * bring the exit code with them.
 */
namespace Orvik.Core.SoundTools;

/// <summary>The two sound tools on the command line.</summary>
public sealed class SoundCommands(TextWriter output, TextWriter errors)
{
    public const string Usage = "Usage: play --developer --extract-sounds PACKAGE FOLDER | --developer --dump-bank BANK.bnk";

    private const string Extract = "--extract-sounds";
    private const string Dump = "--dump-bank";

    /// <summary>
    /// Looser than Run: a lone --dump-bank counts here, so that Run can answer it with the usage
    /// and 2.
    /// </summary>
    public static bool AreAskedFor(string[] words) => words.Contains(Extract) || words.Contains(Dump);

    /// <summary>Returns the exit code: 1 when a file was not written, 2 when the words make no sense.</summary>
    public int Run(string[] words)
    {
        try
        {
            // Number and order of the words must fit exactly, and an empty path falls through to
            // the usage.
            return words switch
            {
                ["--developer", Extract, not "" and var package, not "" and var folder] => ExtractSounds(package, folder),
                ["--developer", Dump, not "" and var bank] => DumpBank(bank),
                _ => Fail(Usage, 2),
            };
        }
        catch (Exception error) when (Files.IsDiskError(error) || error is InvalidDataException)
        {
            return Fail(error.Message);
        }
    }

    private int ExtractSounds(string package, string folder)
    {
        var extractor = new SoundPackageExtractor(package, folder);
        if (!extractor.ExtractPack()) return Fail($"{package} is no sound package.");
        foreach (string file in extractor.WrittenFiles) output.WriteLine(file);
        // The other banks are written and listed by now, but a single refused name still makes the
        // exit code 1.
        return extractor.RefusedNames.Count == 0
            ? 0
            : Fail($"These names lead out of the folder, so their banks were left out: {string.Join(", ", extractor.RefusedNames)}");
    }

    private int DumpBank(string bank)
    {
        var reader = new SoundBankReader(bank);
        if (!reader.ParseBank()) return Fail($"{bank} is no sound bank.");
        output.WriteLine(reader.JsonPath);
        return 0;
    }

    private int Fail(string message, int exitCode = 1)
    {
        errors.WriteLine(message);
        return exitCode;
    }
}
