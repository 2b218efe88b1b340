namespace Orvik.Qelm.Tasks;

/// <summary>Shows or hides one of the numbered parts of the map.</summary>
public abstract class MapPartTask : ActionTask
{
    public Parameter<bool> Visible = true;

    /// <summary>The part, for authors.</summary>
    protected abstract Parameter Part { get; }

    // The words are those that authors know.
    public override string Info => $"Setting visiblity of <b>{Part}</b> to <b>{Visible}</b>";

    protected sealed override void OnExecute()
    {
        if (WorldMapSceneController.FindFor(this) is { } map)
        {
            int number = Part.As<int>();
            if (GetParts(map).ElementAtOrDefault(number).OrNone() is { } part) Show(part, number);
            else OrvikDebug.LogWarning($"{GetType().Name}: the map has no part {number}.");
        }
        EndAction();
    }

    protected abstract SceneObject?[] GetParts(WorldMapSceneController map);

    protected virtual void Show(SceneObject part, int number) => part.IsSwitchedOn = Visible.Value;
}
