namespace Orvik.Qelm.UI;

/// <summary>Lets the players say with which of the hero's two weapons they attack.</summary>
public sealed class UIWeaponChoiceDialog : UIDialogAlpha
{
    public UIDuel Duel = null!;

    /// <summary>One for each hand.</summary>
    public UIWeaponCard[] Weapons = [];

    /// <summary>Which of the hero's actions this is, and what it costs: said while the players can still step back.</summary>
    public RichLabel TextPrice = null!;

    /// <summary>What speaks for one of the weapons.</summary>
    public UIVulnerabilities Vulnerabilities = null!;

    private SerializedPlayer? _player;

    public void SyncTo(SerializedPlayer player, SerializedEnemy? enemy)
    {
        _player = player;
        for (int i = 0; i < Weapons.Length; i++) SetWeapon(player.EquippedWeapons.ElementAtOrDefault(i), i, enemy);
        if (enemy == null) OrvikDebug.LogWarning("WeaponChoiceDialog: null enemy value, hiding enemy minitab as a fallback");
        Duel.SyncTo(player.Model, enemy);
        Vulnerabilities.Object.IsSwitchedOn = enemy != null;
        if (enemy != null) Vulnerabilities.SyncTo(enemy, []);
        TextPrice.Text = ActionPrice.Announce(player.HeroId, ActionIconType.Combat);
    }

    private void SetWeapon(SerializedWeapon? weapon, int weaponNum, SerializedEnemy? enemy)
    {
        Weapons[weaponNum].Object.IsSwitchedOn = weapon != null;
        if (weapon == null) OrvikDebug.LogErrorFormat("Weapon {0} was null when setting up weapon dialog", weaponNum);
        else Weapons[weaponNum].SyncTo(weapon, _player?.DamageBonus ?? 0, enemy);
    }

    public void OnButtonWeapon0Clicked() => Choose(0);

    public void OnButtonWeapon1Clicked() => Choose(1);

    public void OnCancelButtonClicked()
    {
        if (_player == null) return;
        Hide();
        foreach (string name in (string[])[AudioConstants.UI_CANCEL, "Music_Phase_Return", "Hero_Music_Return"]) AudioController.Post(name);
        Answer(confirm: false, 0);
        UIGame.Instance.HeroMenu.CloseHeroView();
    }

    protected override void OnTweenHideFinished()
    {
        base.OnTweenHideFinished();
        foreach (UIWeaponCard card in Weapons) card.RemoveArt();
    }

    private void Choose(int weaponIndex)
    {
        if (_player == null) return;
        Hide();
        AudioController.Post("Weapon_Select");
        Answer(confirm: true, weaponIndex);
    }

    /// <summary>Answers once: a second press while the dialog fades would answer the next question.</summary>
    private void Answer(bool confirm, int weaponIndex)
    {
        SerializedPlayer player = _player!;
        _player = null;
        GameController.Instance.FinishHeroWeaponSelect(confirm, player, weaponIndex);
    }
}
