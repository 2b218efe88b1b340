/*
 * Gives the undo system a snapshot of a thing through Capture and puts it back through Restore, at
 * once and without tweens.
 */
namespace Orvik.Core;

// Undo returns a thing to its place, without any show.
public sealed partial class GameVisibility : IHistoryKeeper
{
    private History<Snapshot>? _history;

    public string Name => Object.Name;

    public int Priority => 0;

    public IHistory History => _history ??= new History<Snapshot>(Capture, Restore);

    /// <summary>
    /// Takes targets, not the present state: halfway through a drop to Y = 0 it records 0.
    /// </summary>
    private Snapshot Capture() => new(TargetVisibility, TargetPosition, Transform.Rotation, IsOnFire);

    private void Restore(Snapshot snapshot)
    {
        // A tween still running would overwrite the restored place.
        Settle();
        bool isInPlace = OrvikTools.ApproximatelyEquals(snapshot.Position, Transform.Position)
            && OrvikTools.ApproximatelyEquals(snapshot.Rotation, Transform.Rotation);
        if (!isInPlace) (Transform.Position, Transform.Rotation) = (snapshot.Position, snapshot.Rotation);
        if (snapshot.IsVisible != IsVisible) Object.IsSwitchedOn = snapshot.IsVisible;
        // A finished fade leaves alpha at 0, so switching the object on would not be enough to see
        // it.
        if (Fades) SetAlpha(snapshot.IsVisible ? 1 : 0);
        IsOnFire = snapshot.IsOnFire;
        ShowFire();
    }

    private readonly record struct Snapshot(bool IsVisible, Vector3 Position, Quaternion Rotation, bool IsOnFire);
}
