namespace Orvik.Core;

// Sound.
public sealed partial class PersistentGameObject
{
    /// <summary>Tells the sound engine where its packages are and which voices to use.</summary>
    public void InitializeSoundEngine()
    {
        SoundResult result = SoundPackages.AddFolder(AudioController.GetSoundbankPath());
        if (result != SoundResult.Success) OrvikDebug.LogError($"The folder of the sound packages can't be used: {result}", TAG_LOG);
        Sounds.Language = OrvikLocalization.GetCurrentLanguage();
    }
}
