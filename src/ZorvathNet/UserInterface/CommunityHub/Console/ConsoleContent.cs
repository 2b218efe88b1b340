/*
 * Has the hub lay the console out as a tab, and picks the console's icons and templates out of the
 * skin it is handed.
 */
namespace ZorvathNet.UserInterface;

/// <summary>The hub's tab with the console.</summary>
public sealed class ConsoleContent : CommunityHubContent
{
    public override Layout DisplayedLayout => Layout.Tab;

    protected internal override TabIcons ChooseTabIcons(CommunityHubSkin skin) => skin.consoleContentIcons;

    protected override PerDisplayModeGameObject ChooseTemplates(CommunityHubSkin skin) => skin.consoleContentPrefabs;
}
