/*
 * Runs the dialog as a process that can be neither paused nor interrupted. SetEnemy has to come
 * before OnProcessBegin, which loads that enemy and fades the dialog in. Fading out forgets the
 * enemy at its start and ends the process at its finish.
 */
namespace Orvik.Qelm;

/// <summary>All about one enemy, to be corrected when the table says otherwise. Nothing else goes on while it is open.</summary>
public sealed partial class UIEnemyInfoDialog : UIDialogAlpha, IProcess
{
    private SerializedEnemy? _enemy;
    private bool _isRunning;

    public string Name => $"Enemy Info Dialog ({_enemy?.KeyName})";

    public object? Context { get; set; }

    public Component? Controller { get; set; }

    public IProcess? ParentProcess { get; set; }

    public OnFinishedDelegate? OnProcessFinishedCallback { get; set; }

    /// <summary>True from the first frame to the end of the fade, whatever the component does.</summary>
    public new bool IsRunning => _isRunning;

    public bool CanYield => false;

    public bool CanBeInterrupted => false;

    /// <summary>
    /// Attempts to set it are ignored, in keeping with CanYield.
    /// </summary>
    public bool ForceYield
    {
        get => false;
        set { }
    }

    public void SetEnemy(SerializedEnemy enemy) => _enemy = enemy;

    public void OnProcessBegin(bool resume)
    {
        _isRunning = true;
        LoadEnemy();
        Show(tween: true, blur: true);
    }

    public void OnProcessPaused() => throw new NotImplementedException("Enemy Info Dialog cannot be interrupted!");

    public void OnProcessFinished() { }

    public void OnKill() { }

    public void OnSubProcessFinished(IProcess subProcess) { }

    /// <summary>
    /// Only notes the change; closing the dialog writes it.
    /// </summary>
    protected override void OnCreated() => Conditions.Changed += () => _isDirty = true;

    protected override void OnTweenShowStart()
    {
        _isRunning = true;
        UIGame.Instance.EnemyMenu.FocusMiniTab(_enemy);
    }

    protected override void OnTweenHideStart()
    {
        // Presses on plus or minus find no enemy from here on and do nothing, unless
        // OnConfirmButtonClicked puts it back for a defeat.
        _enemy = null;
        Healthbar.Reset();
        if (UIGame.IsInitialized) UIGame.Instance.EnemyMenu.FocusMiniTab(null);
    }

    protected override void OnTweenHideFinished()
    {
        // Waits for the end of the fade, or the figure would vanish from a dialog still in sight.
        if (IsVisible) Figure.Hide();
        base.OnTweenHideFinished();
        _isRunning = false;
        Vulnerabilities.ClearActivated();
    }
}
