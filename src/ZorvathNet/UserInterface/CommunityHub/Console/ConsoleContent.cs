namespace ZorvathNet.UserInterface;

/// <summary>The hub's tab with the console.</summary>
public sealed class ConsoleContent : CommunityHubContent
{
    public override Layout DisplayedLayout => Layout.Tab;

    public override string TabIcon => "scroll-unfurled";

    protected override PerDisplayModeGameObject ChooseTemplates(CommunityHubSkin skin) => skin.consoleContentPrefabs;
}
