/*
 * Checks the thing before lighting it or putting it out; SetFireList inherits SetOnFire and calls
 * it for each entry of its list.
 */
namespace Orvik.Core.Tasks;

/// <summary>Lights or puts out a thing on the board.</summary>
public class SetFire : ActionTask
{
    [Saved] private Parameter<GameVisibility> _gameVisiblity = new();
    public Parameter<bool> onFire = true;

    protected override void OnExecute()
    {
        SetOnFire(_gameVisiblity.Value, $"{_gameVisiblity}");
        EndAction();
    }

    /// <summary>
    /// The name serves only the error, since a missing thing can't tell its own.
    /// </summary>
    protected void SetOnFire(GameVisibility? thing, string name)
    {
        if (!thing.Exists()) OrvikDebug.LogError($"Unable to find Game Visibility component on {name}.");
        else if (!thing.FX_Fire.Exists()) OrvikDebug.LogWarning($"{thing.Object.Name} is not flammable and cannot be lit on fire.");
        else thing.SetFire(onFire.Value);
    }
}
