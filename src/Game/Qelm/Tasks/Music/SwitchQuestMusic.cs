namespace Orvik.Qelm.Tasks;

/// <summary>Changes the mood of a quest's music.</summary>
public sealed class SwitchQuestMusic : ActionTask
{
    [Saved] private Parameter<QuestMusic> _questMusic = new();

    protected override void OnExecute()
    {
        QuestMusic music = _questMusic.Value;
        if (music == QuestMusic.None) OrvikDebug.LogWarning("Trying to set the music to None.");
        else if (LevelLoader.CurrentScene != Scene.Game) OrvikDebug.LogWarning("Trying to switch music outside of the quest scene");
        else
        {
            SoundBanks.Load(AudioHelper.GetQuestMusicKey(music));
            PersistentGameObject.Instance.Audio.SwitchMusic(music, forceSwitch: false);
        }
        EndAction();
    }
}
