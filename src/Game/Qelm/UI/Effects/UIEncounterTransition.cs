namespace Orvik.Qelm;

/// <summary>Tells the players for a moment how many encounters of the quest are behind them.</summary>
public sealed class UIEncounterTransition : Component
{
    private const float ShowSeconds = 3;

    public SceneObject Dialog_EncounterComplete = null!;
    public Label LabelEncounterNum = null!;

    public void Show(int curEncounter, int totalEncounter)
    {
        LabelEncounterNum.Text = OrvikLocalization.Format("UI_X_OF_X_FORMATTED",
            curEncounter, totalEncounter);
        StopRoutines();
        Start(ShowRoutine());
    }

    private IEnumerator ShowRoutine()
    {
        Dialog_EncounterComplete.IsSwitchedOn = true;
        yield return Wait.Seconds(ShowSeconds);
        Dialog_EncounterComplete.IsSwitchedOn = false;
    }
}
