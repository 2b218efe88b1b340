namespace Orvik.Qelm;

/// <summary>Reminds above the heroes' cards, as long as it is their turn, of what the enemies' cards have left for it.</summary>
public sealed class UIHeroReminder : Component
{
    public SceneObject Note = null!;
    public RichLabel TextNote = null!;

    private (List<SerializedLastingCard>? Cards, int Count, string Language) _shown;

    /// <summary>A message beside the board would lie across it.</summary>
    protected override void OnLateUpdate()
    {
        bool isWanted = GameData.Current is { CurrentGamePhase: GamePhase.Hero, LastingCards.Count: > 0 }
            && UIGame.Instance.MessageDialog.CoveredArea == null;
        if (isWanted) Write();
        // A saved game may know only cards that leave nothing any more.
        Note.IsSwitchedOn = isWanted && TextNote.Text != "";
    }

    private void Write()
    {
        List<SerializedLastingCard> cards = GameData.Game.LastingCards;
        if (_shown == (cards, cards.Count, TermTables.CurrentCode)) return;
        _shown = (cards, cards.Count, TermTables.CurrentCode);
        TextNote.Text = LastingCards.Remind();
    }
}
