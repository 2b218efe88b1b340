/*
 * Turns the settings for one person into a portrait and a name, and tweens between states instead
 * of jumping. LoadCharacter hands the picture to SetPortrait, and each way through ends in
 * Animate, which drives scale, tint and the name's opacity together. A missing character or
 * texture fades the place out with the old picture still in it; Clear is what drops that picture.
 */
namespace Orvik.Qelm;

/// <summary>One of up to four people of a story. Who speaks stands larger and in the light, under a name.</summary>
public sealed class UIStoryMessageCharacter : Component
{
    private const float DefaultScale = 0.55f;
    private const float SpeakingScale = 0.58f;
    private const float AnimationSeconds = 0.5f;
    private const float NameSeconds = 0.25f;

    private static readonly Color COLOR_DARKEND = Color.FromBytes(138, 138, 138);

    public RawImage ImageCharacter = null!;
    public OpacityGroup NameParent = null!;
    public Label NameCharacter = null!;

    public void LoadCharacter(StoryMessageCharacterSettings settings)
    {
        if (settings.Character == null)
        {
            Animate(isSpeaking: false, alpha: 0);
            return;
        }
        Object.IsSwitchedOn = true;
        SetPortrait(settings.GetTexture(), settings.GetTextureSize(), settings.IsSpeaking);
        NameCharacter.Term = settings.GetNameKey() ?? "";
    }

    /// <summary>Leaves the place empty at once.</summary>
    public void Clear()
    {
        // Running tweens go first, or they would write over the values set below.
        CancelAnimation();
        ImageCharacter.Object.IsSwitchedOn = false;
        ImageCharacter.Texture = null;
        ImageCharacter.Rect.Size = Vector2.Zero;
        ImageCharacter.Transform.LocalScale = new Vector3(DefaultScale);
        ImageCharacter.Color = Color.White.WithAlpha(0);
        NameParent.Alpha = 0;
    }

    private void SetPortrait(Texture? texture, Vector2 size, bool isSpeaking)
    {
        if (texture == null)
        {
            Animate(isSpeaking: false, alpha: 0);
            return;
        }
        // A new face starts from Clear, transparent and at the smaller scale, so it fades in. The
        // same face goes on from its present state: when it begins to speak, it only grows from
        // 0.55 to 0.58 and turns from grey to white.
        if (ImageCharacter.Texture != texture) Clear();
        ImageCharacter.Object.IsSwitchedOn = true;
        ImageCharacter.Texture = texture;
        ImageCharacter.Rect.Size = size;
        NameParent.Object.IsSwitchedOn = true;
        if (isSpeaking) Object.MoveToLast();
        Animate(isSpeaking, alpha: 1);
    }

    private void Animate(bool isSpeaking, float alpha)
    {
        CancelAnimation();
        bool isQuick = Settings.SkipAnimations || Settings.AutoContinue;
        float seconds = isQuick ? 0 : AnimationSeconds;
        Tween.Scale(ImageCharacter.Transform, new Vector3(isSpeaking ? SpeakingScale : DefaultScale), seconds).Ease(Curve.InOutQuad);
        Tween.Color(ImageCharacter, (isSpeaking ? Color.White : COLOR_DARKEND).WithAlpha(alpha), seconds);
        Tween.Alpha(NameParent, isSpeaking ? 1 : 0, isQuick ? 0 : NameSeconds);
    }

    /// <summary>
    /// Scale and tint run on the picture's object, the opacity on the name's, so both need
    /// cancelling.
    /// </summary>
    private void CancelAnimation()
    {
        Tween.CancelAll(ImageCharacter.Object);
        Tween.CancelAll(NameParent.Object);
    }
}
