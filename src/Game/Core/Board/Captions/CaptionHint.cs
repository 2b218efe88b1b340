namespace Orvik.Core;

/// <summary>Explains a name on the board that belongs to nothing heroes can use: players press it all the same.</summary>
public sealed class CaptionHint : Component, IClickable
{
    [LocalizedPreview] public string Key = "";

    /// <summary>It belongs to something that heroes can't use for now, and whoever tries hears why.</summary>
    public bool ToldToHeroes;

    /// <summary>Who drops a hero on any other name means what lies behind it.</summary>
    public bool Click() => (ToldToHeroes || GameSceneController.Instance.TargetingArc is not { Object.IsActive: true }) && Tell();

    public bool Tell()
    {
        if (BoardPress.IsBusy || !BoardPress.Reaches(GameView.Normal)) return false;
        AudioController.Post(AudioConstants.UI_CLICK);
        PersistentGameObject.Instance.Messages.DisplayQuickMessage(Key, startRunning: true);
        return true;
    }
}
