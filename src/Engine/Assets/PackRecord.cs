namespace Rendmark.Engine.Assets;

/// <summary>What a manifest knows of one pack.</summary>
/// <param name="Name">Such as "qelm/data".</param>
/// <param name="FileName">Where the pack's file lies, seen from the manifest.</param>
/// <param name="FileSize">In bytes.</param>
/// <param name="Hash">32 hexadecimal digits, worked out from the file: its version.</param>
/// <param name="Assets">The asset paths in the pack, in its order.</param>
/// <param name="Dependencies">The packs that its assets refer to.</param>
public sealed record PackRecord(
    string Name, string FileName, long FileSize, string Hash, string[] Assets, string[] Dependencies);
