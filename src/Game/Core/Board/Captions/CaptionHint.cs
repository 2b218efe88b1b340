namespace Orvik.Core;

/// <summary>Explains a name on the board that belongs to nothing heroes can use: players press it all the same.</summary>
public sealed class CaptionHint : Component, IClickable
{
    [LocalizedPreview] public string Key = "";

    /// <summary>Who drops a hero here means what lies behind the name.</summary>
    public bool Click()
    {
        bool hasHeroDropped = GameSceneController.Instance.TargetingArc is { Object.IsActive: true };
        if (hasHeroDropped || BoardPress.IsBusy || !BoardPress.Reaches(GameView.Normal)) return false;
        AudioController.Post(AudioConstants.UI_CLICK);
        PersistentGameObject.Instance.Messages.DisplayQuickMessage(Key, startRunning: true);
        return true;
    }
}
