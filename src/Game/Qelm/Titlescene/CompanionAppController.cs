namespace Orvik.Qelm.Titlescene;

/// <summary>Tells newcomers that the program is one half of a game, and that the other half lies on the table.</summary>
public sealed class CompanionAppController : OnceOnlyPopup
{
    public RawImage LocalizedLogo = null!;

    protected override void OnCreated() => LocalizedLogo.Texture = PersistentGameObject.Instance.CurrentLanguageSettings?.LocalizedLogo;
}
