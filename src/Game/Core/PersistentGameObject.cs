using Rendmark.Look;

namespace Orvik.Core;

/// <summary>
/// The root of everything that outlives a scene. It owns the game's services, moves them on each frame and clears
/// them between scenes.
/// </summary>
public sealed partial class PersistentGameObject : SingletonBehaviour<PersistentGameObject>
{
    public const string TAG_LOG = "PersistentGameObject";

    /// <summary>The font of all texts but headings.</summary>
    public FontAsset MainFont = Fonts.Body;

    /// <summary>The font of headings.</summary>
    public FontAsset MainFont2 = Fonts.Heading;

    private MessageController _messageController = null!;
    private ProcessingStack _processingStack = null!;
    private AssetBundleLoader _abLoader = null!;
    private StoryMessageController _storyMessageController = null!;
    private FeatsController _featController = null!;
    private DialogueTreeControllerTimingManager _dtcTimingManager = null!;
    private AudioController _audioController = null!;

    public MessageController Messages => _messageController;
    public ProcessingStack ProcessStack => _processingStack;
    public AssetBundleLoader ABLoader => _abLoader;
    public StoryMessageController StoryMessages => _storyMessageController;
    public FeatsController FeatController => _featController;
    public DialogueTreeControllerTimingManager DtcTimingManager => _dtcTimingManager;
    public AudioController Audio => _audioController;

    public bool IsPlayingCutscene { get; set; }

    /// <summary>True once the program ends. Whoever tears shared state down when it is destroyed leaves it alone then.</summary>
    public static bool IsQuitting => Application.IsQuitting;

    protected override void Initialize()
    {
        Object.Persist();
        OrvikDebug.Log($"Application Version: {ProgramFacts.Version}", TAG_LOG);
        _messageController = new MessageController();
        _processingStack = new ProcessingStack();
        _abLoader = new AssetBundleLoader();
        _storyMessageController = new StoryMessageController();
        _featController = new FeatsController();
        _dtcTimingManager = new DialogueTreeControllerTimingManager();
        _audioController = Get<AudioController>()!;
        LanguageSwitched += _messageController.Translate;
        LanguageSwitched += _storyMessageController.Translate;
        // Players look at the table for minutes without touching the mouse.
        Display.StaysAwake = true;
    }

    protected override void OnUpdate()
    {
        float seconds = Clock.FrameTime;
        _processingStack.Update(seconds);
        if (_messageController.IsShowingMessage) _messageController.Update(seconds);
        if (_storyMessageController.IsShowingMessage) _storyMessageController.Update(seconds);
    }

    /// <summary>Tells the sound engine where its packages are and which voices to use.</summary>
    public void InitializeSoundEngine()
    {
        SoundResult result = SoundPackages.AddFolder(AudioController.GetSoundbankPath());
        if (result != SoundResult.Success) OrvikDebug.LogError($"The folder of the sound packages can't be used: {result}", TAG_LOG);
        Sounds.Language = OrvikLocalization.GetCurrentLanguage();
    }

    /// <summary>Leaves nothing running, shown or to be undone from the scene that ends. The services stay.</summary>
    public void ResetSubsystems()
    {
        _processingStack.Clear();
        _messageController.Reset();
        _storyMessageController.Reset();
        _dtcTimingManager.Reset();
    }
}
