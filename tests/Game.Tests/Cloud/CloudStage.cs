using System.Runtime.CompilerServices;
using System.Text;
using Rendmark.Game.Tests.Titlescene;
using Rendmark.StandIn;
using ZorvathNet.Foundation;
using ZorvathNet.Network;
using ZorvathNet.UserInterface;
using ZorvathNet.Utils;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>
/// The title with the online services as they ship, signed in at a stand-in with the real store behind it. A campaign is
/// a letter, and a save the minute in which it was made: "A2" is a save with its quest log.
/// </summary>
public sealed class CloudStage : IDisposable
{
    public const string Email = "odo@example.org";
    public const string Password = "over the river";

    /// <summary>Frames without a window outrun any server, and the watchdog would bite.</summary>
    private const float Slowness = 0.01f;

    private static readonly DateTime Day = new(2026, 3, 14, 19, 0, 0);

    private string _device = "first";

    /// <param name="signsIn">Otherwise that is left to the player, on the real screens.</param>
    public CloudStage(bool signsIn = true, bool isPainted = false)
    {
        // Nothing that a developer can switch on may tell a secret.
        ZorvLogger.GlobalLogLevel = ZorvLogger.Severity.Trace;
        Title = new TitleStage(isPainted);
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_ZORVATH_NET_REMINDER, false);
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_ZORVATH_NET_LOGIN_REMINDER, false);
        PersistentGameObject.Instance.Object.Add<RendmarkCloudSaveController>();
        BuiltIn.Load<SceneObject>("OnlineServices")!.Copy();
        Json.ReadOver(CoreApplication.Instance.NetworkParameters!, Service.Settings.ToJsonString());
        CoreApplication.Instance.NetworkParameters!.StorageRetries = 0;
        Title.Open();
        Settings.SkipAnimations = true;
        if (!signsIn) return;
        Clock.Scale = Slowness;
        SignInAnew();
    }

    public TitleStage Title { get; }

    public Service Service { get; } = new(SwiftStore.Shared);

    public Account Account { get; set; } = null!;

    public Headless Engine => Title.Engine;

    public CloudSaveController Cloud => CloudSaveController.Instance;

    /// <summary>What the player presses when two copies differ; null when no question is expected.</summary>
    public Func<UICloudSaveConflict, Button>? Answer { get; set; }

    public static Button TakeLocal(UICloudSaveConflict question) => question.LocalConflictInfo.SelectFileButton;

    public static Button TakeCloud(UICloudSaveConflict question) => question.CloudConflictInfo.SelectFileButton;

    public static Button PutOff(UICloudSaveConflict question) =>
        question.Object.FindAllBelow<Button>(includeInactive: false).Single(button => button.AnswersEscape);

    /// <summary>While it holds, time flies, so that the watchdog bites.</summary>
    public Func<bool>? IsStalled { get; set; }

    /// <summary>What the player says of a campaign that was begun here without an account; null when no question is expected.</summary>
    public string? AnswerAtHome { get; set; }

    /// <summary>What happens elsewhere while the player thinks about the next question.</summary>
    public Action? Meanwhile { get; set; }

    public int Questions { get; private set; }

    /// <summary>
    /// The saves in the cloud, such as "A1 A2 B1", with a plus for a campaign that was a copy of another. A save without its log
    /// has a question mark.
    /// </summary>
    public string InCloud => Describe(SwiftStore.Shared.List(Account).Keys);

    /// <summary>The same for the slots.</summary>
    public string OnDisk => Describe(SaveLoadController.GetExistingIndexes(ignoreDebug: true).SelectMany(slot =>
        Directory.GetFiles(SaveLoadController.GetSaveDirectory(slot))
            .Select(file => $"{SaveLoadController.GetSaveSlotGUID(slot)}/{Path.GetFileName(file)}")));

    public (string OnDisk, string InCloud) BothSides => (OnDisk, InCloud);

    public static string NameOf(string save, string ending = DataConstants.SAVE_FILE_EXT) =>
        SaveLoadController.GetFormattedTimestamp(TimeOf(save).Ticks) + ending;

    public static int SlotOf(string campaign) =>
        SaveLoadController.GetExistingIndexes(ignoreDebug: true).Find(slot => SaveLoadController.GetSaveSlotGUID(slot) == campaign[..1]);

    /// <summary>The parties in the order of the slots.</summary>
    public static string Parties => string.Join(", ",
        SaveLoadController.GetAllMostRecentSlotInfos(ignoreDebug: true).OrderBy(slot => slot.Key).Select(slot => slot.Value.PartyName));

    /// <summary>What a text says after the names that it holds.</summary>
    public static string EndOf(string term) => OrvikLocalization.Get(term).Split('}')[^1];

    /// <summary>
    /// Writes saves, and like the game leaves a slot only its newest ones: here two. A campaign that begins while somebody is
    /// signed in is theirs.
    /// </summary>
    public static void Save(string saves, int padding = 0)
    {
        foreach (string save in saves.Split(' '))
        {
            string folder = SaveLoadController.GetSaveDirectory(SlotOf(save) is > 0 and var slot ? slot
                : SaveLoadController.GetFirstFreeIndex());
            if (!Directory.Exists(folder) && CloudSaveController.CanSyncFiles)
                new SlotOwner(CloudSaveController.Instance.AWSIdentityId, "").Write(folder);
            Files.Write(Path.Combine(folder, NameOf(save, DataConstants.QLOG_FILE_EXT)), $"The log of {save}");
            Files.Write(Path.Combine(folder, NameOf(save)), TextOf(save) + new string(' ', padding));
            foreach (string old in Directory.GetFiles(folder, "2*").OrderDescending().Skip(4)) File.Delete(old);
        }
    }

    /// <summary>One campaign in two slots, as after a folder was copied.</summary>
    public void SaveInTwoSlots(string first, string second)
    {
        Save(second);
        Directory.Move(SaveLoadController.GetSaveDirectory(1), Engine.PathOf("copy"));
        Save(first);
        Directory.Move(Engine.PathOf("copy"), SaveLoadController.GetSaveDirectory(2));
    }

    /// <summary>Lets a save ask for a box that the players don't have, which shows that it is the one that opens.</summary>
    public static void AskForMissingBox(int slot, string save)
    {
        string path = Path.Combine(SaveLoadController.GetSaveDirectory(slot), NameOf(save));
        SerializedSaveData content = Json.Read<SerializedSaveData>(File.ReadAllBytes(path))!;
        content.ProductIDs = [UserCollectionManager.GetProducts(ownedOnly: false).First(box => !UserCollectionManager.GetIsOwned(box)).Id];
        Files.Write(path, Json.ToText(content));
    }

    /// <summary>As if another computer had sent these saves.</summary>
    public void PutInCloud(string saves)
    {
        foreach (string save in saves.Split(' '))
        {
            SwiftStore.Shared.Write(Account, $"{save[0]}/{NameOf(save, DataConstants.QLOG_FILE_EXT)}", $"The log of {save}");
            SwiftStore.Shared.Write(Account, $"{save[0]}/{NameOf(save)}", TextOf(save));
        }
    }

    /// <summary>As if the service had lost a campaign.</summary>
    public void LoseInCloud(string campaign)
    {
        foreach (string path in SwiftStore.Shared.List(Account).Keys.Where(path => path.StartsWith($"{campaign}/")))
            SwiftStore.Shared.Delete(Account, path);
    }

    /// <summary>Begins again with a new account and no slots.</summary>
    public void SignInAnew()
    {
        CoreApplication.Instance.OAuthGate.LogOut();
        CoreApplication.Instance.DisposeAWS();
        UseDevice($"of account {Service.Accounts.All.Count}");
        Account = Service.Accounts.Add(null, "player@example.org", Password);
        SignIn();
    }

    public void SignInAs(Account account)
    {
        Account = account;
        SignIn();
    }

    public void SignIn()
    {
        OAuthGate gate = CoreApplication.Instance.OAuthGate;
        gate.SetSSOHandler((authenticate, succeed, _, _) => authenticate(Account.Login, Password, _ => succeed()));
        gate.GetPrivateAccessToken(silentFailure: false, null);
        Engine.StepUntil(() => CloudSaveController.CanSyncFiles);
    }

    /// <summary>Goes to the slots of another computer, on which the program has just started. Returns the one that is left.</summary>
    public string UseDevice(string name)
    {
        string slots = SaveLoadController.GetSaveDirectoryParent(), left = _device;
        if (Directory.Exists(slots)) Directory.Move(slots, Engine.PathOf(left));
        if (Directory.Exists(Engine.PathOf(name))) Directory.Move(Engine.PathOf(name), slots);
        Cloud.Reset();
        _device = name;
        return left;
    }

    public void Sync() => Run(Cloud.SyncLocalAndCloud);

    public void SyncSlot(string campaign) => Run(() => Cloud.Start(Cloud.CoroutineSyncCloudSlot(SlotOf(campaign), campaign)));

    public void Delete(string campaign) => Run(() => Cloud.ManuallyDeleteCloudSlot(SlotOf(campaign)));

    /// <summary>In the order of the account's screen: the token is gone before the game hears of it.</summary>
    public void SignOut() => Run(() =>
    {
        CoreApplication.Instance.OAuthGate.LogOut();
        TitlesceneController.Instance.Titlescreen.OnZorvConnectLogout();
    });

    /// <summary>Waits until something shows, and then for its fade.</summary>
    public void Await(string what) => Await(() => Title.Player.Sees(what), what);

    /// <summary>The same for any condition. Time crawls while the service is at work.</summary>
    public void Await(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string expected = "")
    {
        int calmFrames = 0;
        Engine.StepUntil(() =>
        {
            bool isBusy = !Service.IsIdle || UITitlescreen.Instance.PanelZorvConnectSyncing.IsVisible && !Cloud.IsSynced;
            Clock.Scale = isBusy ? Slowness : 1;
            calmFrames = !isBusy && condition() ? calmFrames + 1 : 0;
            return calmFrames > 30;
        }, expected);
    }

    /// <summary>Presses something, and waits for what that brings.</summary>
    public void Click(string what, string then)
    {
        Title.Player.Click(what);
        Await(then);
    }

    public void Fill(string field, string text)
    {
        Title.Player.Click(field);
        Title.Player.Press(Key.A, Key.Control);
        Title.Player.Type(text);
    }

    public void PressOnGamepad(params GamepadButton[] buttons)
    {
        foreach (GamepadButton button in buttons)
        {
            Gamepads.Press(button);
            Engine.Step();
            Gamepads.Release(button);
            Engine.Step(2);
        }
    }

    /// <summary>From the title's menu to the point where the password has been sent.</summary>
    public void EnterLogin(string login, string password)
    {
        Click("AccountEntry", "Do you have an account?");
        Title.Player.Press(Key.Return);
        Await("Welcome back");
        Fill("Address", login);
        Fill("PasswordField", password);
        Title.Player.Press(Key.Return);
    }

    /// <summary>Lets so many seconds of the game pass at once.</summary>
    public static void Pass(float seconds) => Application.Step(seconds / Slowness);

    public void Dispose()
    {
        string written = string.Concat(Engine.Entries.Select(entry => entry.Text).Concat(
            Directory.GetFiles(Engine.PathOf(""), "*", SearchOption.AllDirectories).Select(File.ReadAllText)));
        (Clock.Scale, Settings.SkipAnimations, ZorvLogger.GlobalLogLevel) = (1, false, null);
        Title.Dispose();
        Service.Dispose();
        Assert.All([Password, SwiftStore.Secret, .. Service.Tokens.Secrets], secret =>
        {
            Assert.DoesNotContain(secret, written);
            Assert.DoesNotContain(Convert.ToBase64String(Encoding.UTF8.GetBytes(secret)).TrimEnd('='), written);
        });
    }

    /// <summary>Begins a run and waits for its end.</summary>
    public void Run(Action begin)
    {
        UITitlescreen.Instance.PanelZorvConnectSyncFailed.Hide();
        UITitlescreen.Instance.PanelCloudNews.OnCloseClicked();
        begin();
        Engine.StepUntil(() =>
        {
            AnswerQuestion();
            if (IsStalled?.Invoke() == true) Pass(1);
            return Cloud.IsSynced;
        });
        Engine.Step(2);
    }

    private void AnswerQuestion()
    {
        if (Stage.FindAll<AlertController>().Find(alert => !alert.Get<ResponsivePopUp>()!.IsClosing) is { } question)
        {
            Assert.True(AnswerAtHome != null, $"The player is asked: {question.TitleLabel.Text}");
            Think();
            Title.Player.Click(AnswerAtHome);
            Pass(1);
        }
        UICloudSaveConflict dialog = TitlesceneController.Instance.CloudSaveConflictPopup;
        if (!dialog.IsVisible || !dialog.LocalConflictInfo.SelectFileButton.Interactable) return;
        Assert.True(Answer != null, $"The player is asked about {dialog.TextPartyName.Text}.");
        Think();
        Title.Player.Click(Answer(dialog).Object);
    }

    /// <summary>The player may do so for as long as they like.</summary>
    private void Think()
    {
        Questions++;
        Pass(600);
        Meanwhile?.Invoke();
        Meanwhile = null;
    }

    private static DateTime TimeOf(string save) => Day.AddMinutes(int.Parse(save[1..]));

    private static string TextOf(string save) =>
        Json.ToText(new SerializedSaveData { SlotGUID = save[..1], Timestamp = TimeOf(save).Ticks, PartyName = $"Party {save[0]}" });

    private static string Describe(IEnumerable<string> paths)
    {
        HashSet<string> all = [.. paths];
        return string.Join(' ', all.Where(path => path.EndsWith(DataConstants.SAVE_FILE_EXT)).Select(path =>
            $"{(path.IndexOf('/') > 1 ? '+' : path[0])}{CloudSaveTools.GetDateTimeFromFileName(path).Minute}{(all.Contains(Path.ChangeExtension(path, DataConstants.QLOG_FILE_EXT)) ? "" : "?")}")
            .Order(StringComparer.Ordinal));
    }
}
