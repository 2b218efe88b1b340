/*
 * Looks up the hero's model by the place in the party and passes it with the icon type to the hero
 * menu. A place without a hero or model gives a warning and ends with false.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Notes on a hero's portrait what the hero has done.</summary>
public sealed class TrackPlayerActionIcon : ActionTask
{
    [Saved] private Parameter<ActionIconType> _actionType = ActionIconType.Generic;
    [Saved] private Parameter<int> _heroIndex = 0;

    protected override void OnExecute()
    {
        HeroModel? hero = GameData.Game.ActivePlayers.ElementAtOrDefault(_heroIndex.Value)?.Model;
        if (hero != null) UIGame.Instance.HeroMenu.OnMiniViewActionIconChange(_actionType.Value, hero);
        else OrvikDebug.LogWarning($"No HeroModel available to track action icons, on: '{(Owner as IProcess)?.Name}'.");
        EndAction(hero != null);
    }
}
