/*
 * Adds the factions' names and reputations to an ordinary message and hides the map's faction
 * button meanwhile. Finishing and undoing both bring the button back, so a new way to end the
 * message must do so too.
 */
namespace Orvik.Qelm;

/// <summary>A message of the world map that shows what the factions think of the party.</summary>
public sealed class FactionReputationMessage : MessageNode
{
    [Saved] private Parameter<List<string>>? _factionNames;
    [Saved] private Parameter<List<int>>? _factionRep;

    protected override void Display()
    {
        // If either list is missing, the message still appears, only without the faction views.
        if (_factionNames?.Value is { } names && _factionRep?.Value is { } reputations)
        {
            ShowFactionButton(false);
            UIGame.Instance.MessageDialog.SetFactionMiniViews([.. names], [.. reputations]);
        }
        else OrvikDebug.LogError("Unable to show faction reputation visuals, names or reputation not set properly.");
        base.Display();
    }

    protected override void OnMessageFinished()
    {
        ShowFactionButton(true);
        base.OnMessageFinished();
    }

    protected override void OnMessageUndo()
    {
        ShowFactionButton(true);
        base.OnMessageUndo();
    }

    /// <summary>
    /// Does nothing where no world map controller is found for this node.
    /// </summary>
    private void ShowFactionButton(bool isShown) => WorldMapSceneController.FindFor(this)?.ShowFactionButton(isShown);
}
