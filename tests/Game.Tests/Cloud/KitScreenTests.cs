/*
 * Drives what the online kit offers beside the account: links in labels, alerts, its sample scene
 * and the tester's language keys. Each test has its own `CloudStage`, since xUnit makes a new
 * instance of the class per test and disposes of it afterwards. The stage starts signed out, so
 * the two tests of the sample sign in first and wait until the cloud is synced. Steps go by
 * visible text or object name, and each waits for what it brings about before the next one.
 */
using Rendmark.StandIn;
using ZorvathNet.Foundation;
using ZorvathNet.Foundation.Localization;
using ZorvathNet.Sample;
using ZorvathNet.UserInterface;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>What the online kit offers beside the account: alerts, links, languages and its samples.</summary>
public sealed class KitScreenTests : IDisposable
{
    private readonly CloudStage _stage = new(signsIn: false);

    private TestPlayer Player => _stage.Title.Player;

    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void A_label_tells_of_a_click_on_its_link_and_of_none_beside_it()
    {
        _stage.Click("AccountEntry", "Do you have an account?");
        Label title = Stage.Find<SSOManager>()!.Object.FindAllBelow<Label>().First(each => each.Text == "Do you have an account?");
        // A child that fills the title's own rectangle, so the link is tried in a place where the
        // screen already shows text.
        LayoutRect place = LayoutRect.Create("Link");
        place.Object.SetParent(title.Object, keepWorldPlace: false);
        place.Fill(top: 0, right: 0);
        RichLabel label = place.Object.Add<RichLabel>();
        var clicked = new List<string>();
        (label.TakesPointer, label.Align) = (true, Alignment.MiddleCenter);
        label.Object.Add<TMPHyperlink>().OnHyperlinkClicked.Add(clicked.Add);
        // The text is centred and the click lands in its middle. In the first text the link covers
        // only "Rules" at the left end, so the click falls beside it; in the second it covers the
        // whole line. Hence only "under" may arrive.
        string[] texts = ["<link=aside>Rules</link> of the ferry and of its crew", "<link=under>Rules of the ferry and of its crew</link>"];
        foreach (string text in texts)
        {
            label.Text = text;
            // Without these steps the click could meet the layout of the text before.
            _stage.Engine.Step(2);
            Player.Click(label.Object);
        }
        Assert.Equal(["under"], clicked);
    }

    [LinuxFact]
    public void A_second_alert_takes_the_place_of_the_first()
    {
        var chosen = new List<string>();
        // Both alerts are asked for with no wait between them. Each pass of the loop has its own
        // `name`, so each action reports its own alert.
        foreach (string name in new[] { "One", "Two" })
            AlertController.InstantiateAlertController(name, "").AddAction($"Take {name}", action: () => chosen.Add(name));
        _stage.Await("Take Two");
        Assert.False(Player.Sees("Take One"));
        Player.Click("Take Two");
        // Waiting until the alert is gone lets a stray second call of an action show up in the
        // list.
        _stage.Await(() => Stage.Find<AlertController>() == null);
        Assert.Equal(["Two"], chosen);
    }

    [LinuxFact]
    public void The_sample_sends_a_file_and_takes_it_back()
    {
        _stage.SignInAnew();
        _stage.Await(() => _stage.Cloud.IsSynced);
        GameManagerSample sample = BuiltIn.Load<SceneObject>("KitSample")!.Copy().FindAllBelow<GameManagerSample>().Single();
        string zip = _stage.Engine.PathOf(sample.pathToSaveFile);
        Files.Write(_stage.Engine.PathOf("song/lyrics.txt"), "Row, row");
        // `CreateFromDirectory` doesn't make the folder that the archive goes into, so it has to
        // exist first.
        Directory.CreateDirectory(Path.GetDirectoryName(zip)!);
        System.IO.Compression.ZipFile.CreateFromDirectory(_stage.Engine.PathOf("song"), zip);
        _stage.Await("Upload");
        Player.Click("Upload");
        _stage.Await(() => SwiftStore.Shared.List(_stage.Account).Count == 1);
        // "Row, row" stands only in the zipped lyrics, so seeing it proves that the content came
        // back and not merely a file name.
        _stage.Click("Download", "Row, row");
        Player.Click("Delete");
        _stage.Await(() => SwiftStore.Shared.List(_stage.Account).Count == 0);
        _stage.Title.AssertNoErrors();
    }

    [LinuxFact]
    public void The_sample_chooses_newsletters_and_gives_and_takes_a_feature()
    {
        _stage.SignInAnew();
        _stage.Await(() => _stage.Cloud.IsSynced);
        Account account = _stage.Account;
        // One subscription is there beforehand, so that reading has something to find. Writing
        // after "New boxes" must then give 1 and 2, whatever their order.
        account.Subscriptions = [1];
        OnlineFeatures features = BuiltIn.Load<SceneObject>("KitSample")!.Copy().Get<OnlineFeatures>()!;
        _stage.Await("Read letters");
        Player.Click("Read letters");
        _stage.Await(() => Stage.Find<NewsletterList>()!.SelectedList is [1]);
        Player.Click("New boxes");
        Player.Click("Write letters");
        _stage.Await(() => account.Subscriptions.SetEquals([1, 2]) && account.GetsNewsletter);
        Player.Click("No letters");
        _stage.Await(() => account.Subscriptions.Count == 0);

        _stage.Fill("Tag", "lantern");
        Player.Click("Give feature");
        _stage.Await(() => features.m_OnlineFeaturesDropdownList.Lines.Contains("lantern"));
        // "Take feature" works on the chosen line. The wait above has to come first, as `IndexOf`
        // would give -1 for a line that isn't there yet.
        features.m_OnlineFeaturesDropdownList.Index = features.m_OnlineFeaturesDropdownList.Lines.ToList().IndexOf("lantern");
        Player.Click("Take feature");
        _stage.Await(() => !account.Features.Contains("lantern"));
        _stage.Title.AssertNoErrors();
    }

    [LinuxFact]
    public void A_tester_switches_the_language_of_the_screens_with_control_and_alt()
    {
        Stage.Create("Switcher").Add<InterfaceSwitcher>();
        _stage.Click("AccountEntry", "Do you have an account?");
        // Control alone must change nothing. With Alt as well, F9 brings Russian and F1 brings
        // back the language in which the text was first seen.
        Player.Press(Key.F2, Key.Control);
        Assert.True(Player.Sees("Do you have an account?"));
        Player.Press(Key.F9, Key.Control, Key.Alt);
        Assert.Equal(LocalizationManager.Language.ru_RU, CoreApplication.Instance.LocalizationManager.CurrentLanguage);
        Assert.False(Player.Sees("Do you have an account?"));
        Player.Press(Key.F1, Key.Control, Key.Alt);
        Assert.True(Player.Sees("Do you have an account?"));
    }
}
