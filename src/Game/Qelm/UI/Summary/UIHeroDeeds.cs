/*
 * Fills one hero's panel with the portrait, the localized name and a comma-separated list of the
 * completed feats that PartyFeats assigns to that hero; UIQuestSummary calls it after the last
 * quest.
 */
namespace Orvik.Qelm;

/// <summary>The feats that a hero has done in the whole campaign.</summary>
public sealed class UIHeroDeeds : Component
{
    [Saved] private Panel _face = null!;
    [Saved] private Label _hero = null!;
    [Saved] private Label _feats = null!;

    public void SyncTo(HeroModel hero)
    {
        _face.Detail = hero.Id;
        _hero.Text = OrvikLocalization.Get(hero.KeyName);
        _feats.Text = string.Join(", ", GameData.Game.RealCompletedFeats.Where(id => PartyFeats.IsFeatOf(id, hero))
            .Select(id => UserCollectionManager.GetFeat(id, true)!.GetLocalizedFeatName()));
    }
}
