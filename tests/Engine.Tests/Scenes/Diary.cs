/*
 * Records lifecycle callbacks as lines of text for other tests to compare. Each hook goes through
 * Note, which first adds the line and then runs the action stored for that hook, if there is one.
 */
using Rendmark.Engine.Scenes;

namespace Rendmark.Engine.Tests.Scenes;

/// <summary>Writes down what the engine calls, and can do something at each call.</summary>
public sealed class Diary : Component
{
    /// <summary>
    /// May be replaced by a list shared among several diaries, to compare their order; Word then
    /// tells them apart.
    /// </summary>
    public List<string> Lines = [];
    public string Word = "";
    [NotSaved] public Dictionary<string, Action> Deeds = [];

    protected override void OnCreated() => Note("created");
    protected override void OnEnabled() => Note("enabled");
    protected override void OnFirstFrame() => Note("first");
    protected override void OnUpdate() => Note("update");
    protected override void OnLateUpdate() => Note("late");
    protected override void OnDisabled() => Note("disabled");
    protected override void OnDestroyed() => Note("destroyed");

    private void Note(string what)
    {
        // The line is written first, so it stays even if the deed throws. Deeds are looked up
        // without Word.
        Lines.Add(Word + what);
        if (Deeds.TryGetValue(what, out Action? deed)) deed();
    }
}
