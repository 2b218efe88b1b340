namespace Orvik.Qelm.Tasks;

/// <summary>Plays the music of a story moment over the quest's music, or ends it.</summary>
public sealed class PlayStoryMusic : ActionTask
{
    [Saved] private Parameter<EmotionalBeat> _emotionalBeat = new();

    protected override void OnExecute()
    {
        AudioController audio = PersistentGameObject.Instance.Audio;
        if (_emotionalBeat.Value == EmotionalBeat.None) audio.StopEmotionalBeat();
        else audio.PlayEmotionalBeat(_emotionalBeat.Value);
        EndAction();
    }
}
