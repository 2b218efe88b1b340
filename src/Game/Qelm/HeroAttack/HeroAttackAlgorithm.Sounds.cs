/*
 * Plays the weapon's sound and at most one delayed voice, which depends on whether the damage is
 * enough to defeat the enemy.
 */
namespace Orvik.Qelm;

// What players hear of an attack.
public sealed partial class HeroAttackAlgorithm
{
    private const float DiscoveryDelay = 0.5f;
    private const float VoiceDelay = 0.8f;

    /// <summary>A villain that stands answers one attack in so many.</summary>
    private const int VillainAnswers = 5;

    private void PlaySounds()
    {
        AudioController.Post(_weapon.Model?.AttackSound.Name);
        EnemyModel? villain = _enemy.Model is { IsVillain: true } model ? model : null;
        // Needs NetDamage worked out and the enemy's health not yet reduced by it. If a villain
        // survives, the chance of an answer is drawn from the rules' generator, so it takes a
        // place among the other draws.
        if (_data.NetDamage >= _enemy.Health)
        {
            string? bark = _player.Model?.GenerateHeroBarkEventString(HeroModel.HeroVoiceBarkType.Attack);
            PostLater(villain is { DefeatSound.IsSet: true } ? villain.DefeatSound.Name : bark, VoiceDelay);
        }
        else if (villain is { DefendSound.IsSet: true } && RandomGenerator.Rules.Int(0, VillainAnswers) == 1)
            PostLater(villain.DefendSound.Name, VoiceDelay);
    }

    private static void PostLater(string? sound, float delay)
    {
        PersistentGameObject root = PersistentGameObject.Instance;
        root.Audio.PostEvent(sound, root.Object, delay);
    }
}
