/*
 * Plays the weapon's sound at once and then at most one voice, delayed so that it follows the
 * blow.
 */
namespace Orvik.Qelm;

/// <summary>What players hear of an attack.</summary>
internal static class AttackSounds
{
    private const float VoiceDelay = 0.8f;

    /// <summary>A villain that stands answers one attack in so many.</summary>
    private const int VillainAnswers = 5;

    public static void Play(AttackInProgress attack)
    {
        AudioController.Post(attack.Weapon.Model?.AttackSound.Name);
        EnemyModel? villain = attack.Enemy.Model is { IsVillain: true } model ? model : null;
        // NetDamage must be worked out by now, but not yet taken from the enemy's health, or the
        // fall is misjudged.
        if (attack.Data.NetDamage >= attack.Enemy.Health)
        {
            string? bark = attack.Player.Model?.GenerateHeroBarkEventString(HeroModel.HeroVoiceBarkType.Attack);
            // A villain's defeat sound takes the place of the hero's bark.
            PostLater(villain is { DefeatSound.IsSet: true } ? villain.DefeatSound.Name : bark, VoiceDelay);
        }
        else if (villain is { DefendSound.IsSet: true } && RandomGenerator.Rules.Int(0, VillainAnswers) == 1)
            PostLater(villain.DefendSound.Name, VoiceDelay);
    }

    public static void PostLater(string? sound, float delay)
    {
        PersistentGameObject root = PersistentGameObject.Instance;
        root.Audio.PostEvent(sound, root.Object, delay);
    }
}
