/*
 * Holds references to templates and no logic; they start out null despite their types, so the
 * asset must fill them before use.
 */
namespace ZorvathNet.UserInterface;

/// <summary>The templates of the online services' pop-ups.</summary>
public sealed class InterfaceSkin : DataAsset
{
    public Template alertControllerPrefab = null!;
    public Template toasterPrefab = null!;
    public Template ssoPrefab = null!;
    public Template updateEmailPopUpPrefab = null!;
    public Template validatedAccountPopUpPrefab = null!;
}
