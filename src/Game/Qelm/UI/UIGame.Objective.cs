namespace Orvik.Qelm;

// What there is to do.
public sealed partial class UIGame
{
    /// <summary>The slate behind title and text.</summary>
    public SceneObject ObjectiveParent = null!;

    public Label LabelCurrentObjectiveTitle = null!;
    public RichLabel LabelCurrentObjective = null!;

    private bool _isFinalObjective;
    private string _lastObjectiveKey = "";
    private List<MessageArgument> _lastObjectiveArguments = [];

    /// <summary>Shows what the players are to do; an empty text shows nothing.</summary>
    /// <param name="text">The task, in the present language.</param>
    /// <param name="isFinalObjective">Whether the quest ends with it.</param>
    /// <param name="key">The term of the text; null keeps the one before.</param>
    /// <param name="arguments">What fills the term; null keeps what did before.</param>
    public void SetObjectiveText(string text, bool isFinalObjective, string? key, List<MessageArgument>? arguments)
    {
        _lastObjectiveKey = key ?? _lastObjectiveKey;
        _lastObjectiveArguments = arguments ?? _lastObjectiveArguments;
        bool isVisible = text != "";
        ObjectiveParent.IsSwitchedOn = isVisible;
        if (isVisible)
            LabelCurrentObjectiveTitle.Text = OrvikLocalization.Get(isFinalObjective ? "UI_FINAL_OBJECTIVE" : "UI_CURRENT_OBJECTIVE");
        LabelCurrentObjective.Text = text;
        _isFinalObjective = isVisible && isFinalObjective;
    }

    /// <summary>Says the same in a new language.</summary>
    public void LocalizeObjectiveText()
    {
        if (_lastObjectiveKey != "")
            LabelCurrentObjective.Text = MessageRequestUtils.ResolveTerm(_lastObjectiveKey, _lastObjectiveArguments, chooseRandomKeys: true)
                ?? "";
    }

    /// <summary>Names the enemies on the board in a new language.</summary>
    public void LocalizeEnemyPreviewText()
    {
        if (GameSceneController.IsInitialized && GameSceneController.Instance.View == GameView.Enemy) EnemyView.Instance.SyncTo(null);
    }
}
