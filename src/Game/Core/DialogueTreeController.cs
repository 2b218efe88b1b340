namespace Orvik.Core;

/// <summary>Runs one dialogue tree of the content as a process.</summary>
public class DialogueTreeController : Component;
