namespace ZorvathNet.Sample;

/// <summary>Adds the samples to the tools for developers.</summary>
public sealed class SampleApplicationDelegate : CoreApplicationDelegate
{
    protected override void AddCommunityHubDebugContents(List<CommunityHubContent> contents) => contents.Add(new SampleContent());
}
