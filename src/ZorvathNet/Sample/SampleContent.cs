/*
 * Makes the samples a tab of the hub, and picks its icons and templates from the skin that is
 * passed in.
 */
namespace ZorvathNet.Sample;

/// <summary>The hub's tab with the samples.</summary>
public sealed class SampleContent : CommunityHubContent
{
    public override Layout DisplayedLayout => Layout.Tab;

    protected internal override TabIcons ChooseTabIcons(CommunityHubSkin skin) => skin.sampleContentIcons;

    protected override PerDisplayModeGameObject ChooseTemplates(CommunityHubSkin skin) => skin.sampleContentPrefabs;
}
