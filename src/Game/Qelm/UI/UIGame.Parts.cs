/*
 * Gives the rest of the interface typed access to its parts. A read passes the type of the part to
 * Find, or goes through another property here, and this class keeps no reference of its own to the
 * result. The requests that the game makes of UIGame use these properties to reach the part that
 * does the work. Code that needs a part several times therefore repeats the lookup unless it holds
 * the result in a local.
 */
using Orvik.Qelm.Glossary;
using Orvik.Qelm.UI;

namespace Orvik.Qelm;

// Short names for the parts that many ask for, in the order of the alphabet.
public sealed partial class UIGame
{
    public UIEnemyActivationDisplay ActivationDisplay => Find<UIEnemyActivationDisplay>();

    public UICampaignLog CampaignLog => Find<UICampaignLog>();

    public UICutscene Cutscene => Find<UICutscene>();

    public DestinationDetails DestinationDetails => Find<DestinationDetails>();

    public UIQuestDifficultySelect DifficultySelectDialog => Find<UIQuestDifficultySelect>();

    public UIEnemyActivationDialog EnemyActivationDialog => Find<UIEnemyActivationDialog>();

    public UIEnemyInfoDialog EnemyInfoDialog => Find<UIEnemyInfoDialog>();

    public UIEnemyMenu EnemyMenu => Find<UIEnemyMenu>();

    public UIFeatsDialog FeatsDialog => Find<UIFeatsDialog>();

    /// <summary>
    /// Read through the party menu, which holds this group, so it needs that menu to be found
    /// first.
    /// </summary>
    public UIGlowGroup FeatsGlowGroup => PartyMenu.FeatsGlowGroup;

    public UIGenericActionTab GenericActionTab => Find<UIGenericActionTab>();

    public GlossaryController Glossary => Find<GlossaryController>();

    public UIHeroAttackDialog HeroAttackDialog => Find<UIHeroAttackDialog>();

    public UIHeroXPCardDialog HeroDialog => Find<UIHeroXPCardDialog>();

    public UIHeroStatusDialog HeroMenu => Find<UIHeroStatusDialog>();

    public UIWeaponChoiceDialog HeroWeaponSelectDialog => Find<UIWeaponChoiceDialog>();

    public UIIntroSequenceHeroSelect IntroSequenceHeroSelectDialog => Find<UIIntroSequenceHeroSelect>();

    public UIInventoryChangedCallout InventoryChangedCallout => Find<UIInventoryChangedCallout>();

    public UIInventoryDialog InventoryDialog => Find<UIInventoryDialog>();

    public UIInventoryProvidedDialog InventoryProvidedDialog => Find<UIInventoryProvidedDialog>();

    /// <summary>
    /// FadeUI hides its texts, but only when the fade reports a change.
    /// </summary>
    public UILoadingScreen LoadingScreen => Find<UILoadingScreen>();

    /// <summary>
    /// While it is visible it takes the answering keys before StoryMessageDialog does.
    /// </summary>
    public UIMessageViewer MessageDialog => Find<UIMessageViewer>();

    public UIObjective Objective => Find<UIObjective>();

    public UIOptionsMenu OptionsMenu => Find<UIOptionsMenu>();

    public UIPartyMenu PartyMenu => Find<UIPartyMenu>();

    public UIPhaseTransition PhaseTransition => Find<UIPhaseTransition>();

    /// <summary>Offers to fit a weapon part that the party got on its way.</summary>
    public CraftingFX PieceFound => Find<CraftingFX>();

    public UIQuestControls QuestControls => Find<UIQuestControls>();

    public UIQuestLog QuestLog => Find<UIQuestLog>();

    public UIQuestSummary QuestSummaryDialog => Find<UIQuestSummary>();

    public UIGameSettings SettingsDialog => Find<UIGameSettings>();

    public UIStoryMessageDialog StoryMessageDialog => Find<UIStoryMessageDialog>();

    /// <summary>
    /// Held by the quest controls. UpdateGamePhaseVisuals switches its object on for GamePhase.Hero
    /// and off for other phases.
    /// </summary>
    public Button ButtonEnd => QuestControls.ButtonEnd;

    /// <summary>Covers the screen while the scene changes. The loading screen lies in it.</summary>
    public SceneObject TransitionerParent => Find<UISceneFade>().Object;
}
