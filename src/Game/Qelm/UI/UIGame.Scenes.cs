namespace Orvik.Qelm;

// What changes with the scene, and with what goes on in it.
public sealed partial class UIGame
{
    /// <summary>Makes room for a process that can't wait. Screens that players opened themselves stay.</summary>
    public void HideAllDialogs()
    {
        foreach (UIDialogBase dialog in (UIDialogBase[])[HeroAttackDialog, EnemyInfoDialog, QuestSummaryDialog])
            if (dialog.Object.IsActive) dialog.Hide();
        CloseLOS();
    }

    /// <summary>
    /// On a screen wider than 16:9, what is fitted keeps its shape if it wants to; elsewhere it fills its parent.
    /// </summary>
    public void OnAdjustAspectRatioFitter(AspectFitter? fitter, bool isActive)
    {
        if (fitter != null) fitter.Enabled = isActive && Screen.IsWide;
    }
}
