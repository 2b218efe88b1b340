namespace Orvik.Qelm.UI;

/// <summary>Answers players who press a weapon on a hero's page: nobody attacks from there.</summary>
public sealed class UIAttackHint : Component
{
    /// <summary>Only the last press has an answer on the screen.</summary>
    private int _presses;

    public void OnWeaponClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        int press = ++_presses;
        UIGame.Instance.Find<UINotifications>().Show(TellHow(), NewsTiming.AtOnce,
            isStillTrue: () => press == _presses && Object.IsActive);
    }

    /// <summary>With the price, if another attack has one.</summary>
    private static string TellHow()
    {
        string how = OrvikLocalization.Get("UI_HOW_TO_ATTACK");
        return UIGame.Instance.HeroMenu.Selected is { } hero && ActionPrice.Tell(hero.GetHeroId(), ActionIconType.Combat) is { } price
            ? $"{how}\n{price}"
            : how;
    }
}
