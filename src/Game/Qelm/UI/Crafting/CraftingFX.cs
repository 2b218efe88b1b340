using Rendmark.Look;

namespace Orvik.Qelm;

/// <summary>Presents what was just made, bought or found, and offers to fit a weapon part at once.</summary>
public sealed class CraftingFX : Component
{
    private const float Slow = 0.5f;
    private const float Quick = 0.25f;
    private const float RevealDelay = 0.8f;
    private const float ButtonsDelay = 1.5f;
    private const float EquippedPause = 1;
    private const float BobHeight = 20;
    private const float BobSeconds = 1;
    private const float DropDepth = 50;
    private const float GlowAlpha = 0.75f;

    private static readonly Color EquippedColor = Palette.Patina.ToColor();

    public RawImage ItemIconImage = null!;
    public Graphic ItemIconBGImage = null!;
    public Graphic BGImage = null!;
    public OpacityGroup CanvasNameTitlebar = null!;
    public Label LabelItemName = null!;
    public Label LabelItemDescription = null!;
    public ParticleEffect CraftParticle = null!;
    public SceneObject InputBlocker = null!;
    public OpacityGroup CanvasButtons = null!;
    public Button ButtonDismiss = null!;
    public Button ButtonEquip = null!;

    /// <summary>What the weapon would lose, so that nobody gives up a better part unawares.</summary>
    public Label LabelReplaced = null!;

    /// <summary>How dark the workshop gets.</summary>
    public float BGAlpha = 0.5f;

    private ItemModel? _itemModel;
    private Action? _callback;

    /// <summary>What was gained, while it waits for the players' answer and has a weapon to go to.</summary>
    public WeaponPartsModel? PartToEquip =>
        IsWaiting && ItemTexts.ProductOf(_itemModel!) is WeaponPartsModel part && GameData.Game.FindWeaponFor(part) != null ? part : null;

    private bool IsWaiting => _itemModel != null && !InputBlocker.IsSwitchedOn;

    /// <param name="recipe">What was made.</param>
    /// <param name="callback">Called once, when the presentation has closed.</param>
    public void Play(RecipeModel recipe, Action<RecipeModel> callback) => Play(recipe, () => callback(recipe));

    /// <param name="item">What was gained; a recipe stands for what it makes.</param>
    /// <param name="callback">Called once, when the presentation has closed.</param>
    public void Play(ItemModel item, Action? callback)
    {
        (_itemModel, _callback) = (item, callback);
        PutInStartingPlaces();
        Object.IsSwitchedOn = true;
        ItemIconImage.ShowOrHide(ItemLooks.PictureOf(item));
        ItemIconBGImage.Color = ItemLooks.ColorOf(item).WithAlpha(0);
        LabelItemName.Text = ItemTexts.NameOf(item);
        LabelItemDescription.Text = ItemTexts.Describe(item);
        ButtonEquip.Object.IsSwitchedOn = PartToEquip != null;
        // A better form of a fitted piece has taken its place already.
        LabelReplaced.Text = PartToEquip is { } part && GameData.Game.FindWeaponFor(part)?.GetPart(part.Slot) is { } fitted
            && fitted != part
            ? OrvikLocalization.Format("UI_FIT_REPLACES", ItemTexts.NameOf(fitted), ItemTexts.DescribePart(fitted))
            : "";
        CraftParticle.Play();

        Tween.Alpha(BGImage, BGAlpha, Slow);
        Tween.Scale(ItemIconImage.Transform, Vector3.One, Slow).Delay(RevealDelay).Ease(Curve.OutBack);
        Tween.MoveAnchoredY(ItemIconImage.Rect, BobHeight, BobSeconds).Ease(Curve.InOutQuad).BackAndForth(endless: true);
        Tween.Alpha(ItemIconBGImage, GlowAlpha, Slow).Delay(RevealDelay);
        Tween.Scale(CanvasNameTitlebar.Transform, Vector3.One, Slow).Delay(RevealDelay).Ease(Curve.OutBack);
        Tween.Alpha(CanvasNameTitlebar, 1, Slow).Delay(RevealDelay);
        Tween.Alpha(CanvasButtons, 1, Slow).Delay(ButtonsDelay);
    }

    public void Dismiss() => OnComplete(equipped: false);

    /// <summary>Fits the part, and says on whose weapon.</summary>
    public void Equip()
    {
        if (PartToEquip is not { } part) return;
        GameData.Game.FindWeaponFor(part)?.SetWeaponPart(part);
        OnComplete(equipped: true);
        UIGame.Instance.ShowNotification(OrvikLocalization.Format("UI_FITTED_FOR",
            ItemTexts.NameOf(part), ItemTexts.OwnerOf(part), ItemTexts.WeaponFor(part)));
    }

    public void OnComplete(bool equipped)
    {
        if (!IsWaiting) return;
        InputBlocker.IsSwitchedOn = true;
        AudioController.Post(equipped ? AudioConstants.WEAPON_RUNE : AudioConstants.UI_CLICK);
        StopTweens();
        if (equipped)
        {
            (LabelItemName.Text, LabelItemName.Color) = (OrvikLocalization.Get("UI_EQUIPPED"), EquippedColor);
            // The question is answered, so neither it nor its buttons may stand below the answer.
            CanvasButtons.Alpha = 0;
        }
        float delay = equipped ? EquippedPause : 0;
        Tween.MoveAnchoredY(ItemIconImage.Rect, -DropDepth, Slow).Delay(delay).Ease(Curve.InBack);
        Tween.Alpha(ItemIconImage, 0, Slow).Delay(delay);
        Tween.Alpha(ItemIconBGImage, 0, Slow).Delay(delay);
        Tween.Scale(CanvasNameTitlebar.Transform, new Vector3(0, 1, 1), Quick).Delay(delay).Ease(Curve.InBack);
        Tween.Alpha(CanvasNameTitlebar, 0, Quick).Delay(delay);
        Tween.Alpha(CanvasButtons, 0, Quick).Delay(delay);
        Tween.Alpha(BGImage, BGAlpha, delay).Then(AnimationComplete);
    }

    public void AnimationComplete()
    {
        Action? callback = _callback;
        (_itemModel, _callback) = (null, null);
        // The buttons below can soon be seen again, so they must answer while the darkness lifts.
        InputBlocker.IsSwitchedOn = false;
        SetWithinReach(false);
        Tween.Alpha(BGImage, 0, Slow).Then(() => Object.IsSwitchedOn = false);
        callback?.Invoke();
    }

    /// <summary>A workshop that was closed meanwhile must not open on the presentation again.</summary>
    protected override void OnDisabled()
    {
        (_itemModel, _callback) = (null, null);
        Object.IsSwitchedOn = false;
    }

    private void PutInStartingPlaces()
    {
        StopTweens();
        InputBlocker.IsSwitchedOn = false;
        SetWithinReach(true);
        ItemIconImage.Color = LabelItemName.Color = Color.White;
        ItemIconImage.Rect.AnchoredPosition = Vector2.Zero;
        ItemIconImage.Transform.LocalScale = Vector3.Zero;
        CanvasNameTitlebar.Transform.LocalScale = new Vector3(0, 1, 1);
        BGImage.Alpha = ItemIconBGImage.Alpha = CanvasNameTitlebar.Alpha = CanvasButtons.Alpha = 0;
    }

    private void SetWithinReach(bool isWithinReach) =>
        ButtonDismiss.AnswersEscape = Get<OpacityGroup>()!.BlocksPointer = isWithinReach;

    private void StopTweens()
    {
        foreach (Component part in (Component[])[ItemIconImage, ItemIconBGImage, BGImage, CanvasNameTitlebar, CanvasButtons])
            Tween.CancelAll(part.Object);
    }
}
