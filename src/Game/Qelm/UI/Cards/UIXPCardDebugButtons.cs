/*
 * Gives the hero selected in the dialog a random card that is still locked. The three click
 * handlers pass the hero's cards of one kind and the matching list of unlocked ids to
 * DebugAddRandomXPCard, which adds an id and has the dialog redraw itself. The buttons show only
 * in developer mode.
 */
namespace Orvik.Qelm.UI;

/// <summary>Unlocks cards of the hero who is shown, for developers.</summary>
public sealed class UIXPCardDebugButtons : Component
{
    public UIHeroXPCardDialog Dialog = null!;
    public SceneObject DebugButtonsParent = null!;

    private static SerializedGame Game => GameData.Game;

    /// <summary>
    /// Needs a selected player with a model; the null-forgiving operators check nothing at run
    /// time.
    /// </summary>
    private HeroModel Hero => Dialog.SelectedPlayer!.Model!;

    public void OnDebugAddSkillsClicked() =>
        DebugAddRandomXPCard("skill", UserCollectionManager.GetSkills(Hero, true), Game.UnlockedSkills);

    public void OnDebugAddLegendsClicked() =>
        DebugAddRandomXPCard("legend", UserCollectionManager.GetLegends(Hero, true), Game.UnlockedLegends);

    public void OnDebugAddCompanionsClicked() =>
        DebugAddRandomXPCard("companion", UserCollectionManager.GetCompanions(Hero, true), Game.UnlockedCompanions);

    protected override void OnEnabled() => DebugButtonsParent.IsSwitchedOn = DeveloperMode.IsOn;

    private void DebugAddRandomXPCard(string kind, IEnumerable<XPCardModel> ofHero, List<string> unlocked)
    {
        OrvikDebug.Log($"Giving 1 random {kind} to {Hero.Id}!");
        List<XPCardModel> cards = [.. ofHero];
        if (cards.Count == 0)
        {
            OrvikDebug.LogWarning("No XP Cards to give.");
            return;
        }
        // Works on the copy made above. A legend also drops out when its flip side is unlocked, so
        // this never unlocks both sides of one.
        cards.RemoveAll(card => unlocked.Contains(card.Id) || (card is LegendModel legend && unlocked.Contains(legend.FlipId)));
        if (OrvikTools.GetRandomElement(cards) is { } given) unlocked.Add(given.Id);
        else OrvikDebug.LogWarning("All XP Cards are unlocked, nothing to add.");
        Dialog.SetSelectedHeroIndex();
    }
}
