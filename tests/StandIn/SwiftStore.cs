using System.Diagnostics;
using Amazon.Runtime;
using Amazon.S3;
using Amazon.S3.Model;

namespace Rendmark.StandIn;

/// <summary>A real store that checks signatures, in a process that ends with this one. All players share its one key.</summary>
public sealed class SwiftStore : IDisposable
{
    public const string Key = "game:tester";
    public const string Secret = "sesame";
    public const string Region = "eu-west-3";
    public const string Bucket = "saves-prod";

    // The system's own, which has the system's packages.
    private const string Python = "/usr/bin/python3";

    private static readonly Lazy<SwiftStore> ForTests = new(StartForTests);

    private readonly Process _process;
    private readonly AmazonS3Client _client;

    public SwiftStore(string folder)
    {
        Directory.CreateDirectory(folder);
        using var script = new StreamReader(typeof(SwiftStore).Assembly.GetManifestResourceStream("store.py")!);
        _process = Process.Start(new ProcessStartInfo(Python, ["-c", script.ReadToEnd(), Path.GetFullPath(folder)])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        string? port = _process.StandardOutput.ReadLine();
        if (port == null) throw new InvalidOperationException($"The store needs python3-swift.\n{_process.StandardError.ReadToEnd()}");
        // Nobody reads what it logs, and a full pipe would stop it.
        _process.BeginErrorReadLine();
        _ = _process.StandardOutput.BaseStream.CopyToAsync(Stream.Null);
        Address = $"http://127.0.0.1:{port}";
        _client = new AmazonS3Client(
            new BasicAWSCredentials(Key, Secret),
            new AmazonS3Config { ServiceURL = Address, AuthenticationRegion = Region, ForcePathStyle = true });
        if (Await(() => _client.ListBucketsAsync()).Buckets is not { Count: > 0 }) Await(() => _client.PutBucketAsync(Bucket));
    }

    /// <summary>One store for all tests of a run; each has an account of its own.</summary>
    public static SwiftStore Shared => ForTests.Value;

    public string Address { get; }

    /// <summary>The MD5 of each file by its path in the account's folder.</summary>
    public Dictionary<string, string> List(Account account) =>
        (Await(() => _client.ListObjectsV2Async(new() { BucketName = Bucket, Prefix = $"{account.Identity}/" })).S3Objects ?? [])
        .ToDictionary(file => file.Key[(account.Identity.Length + 1)..], file => file.ETag.Trim('"'));

    public string Read(Account account, string path)
    {
        using GetObjectResponse file = Await(() => _client.GetObjectAsync(Bucket, $"{account.Identity}/{path}"));
        return new StreamReader(file.ResponseStream).ReadToEnd();
    }

    public void Write(Account account, string path, string text) => Await(() => _client.PutObjectAsync(
        new() { BucketName = Bucket, Key = $"{account.Identity}/{path}", ContentBody = text, UseChunkEncoding = false }));

    public void Delete(Account account, string path) =>
        Await(() => _client.DeleteObjectAsync(Bucket, $"{account.Identity}/{path}"));

    public void Dispose()
    {
        _client.Dispose();
        _process.StandardInput.Close();
        _process.WaitForExit();
        _process.Dispose();
    }

    /// <summary>On another thread: on the game's, the work would wait for a frame that never comes.</summary>
    private static T Await<T>(Func<Task<T>> work) => Task.Run(work).GetAwaiter().GetResult();

    private static SwiftStore StartForTests()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("rendmark-store");
        var store = new SwiftStore(folder.FullName);
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            store.Dispose();
            folder.Delete(recursive: true);
        };
        return store;
    }
}
