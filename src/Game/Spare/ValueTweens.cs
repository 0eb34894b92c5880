/*
 * Changes colours, volumes, fills, material values, animator parameters and shown numbers over
 * time. The colour classes only supply a Colour property, through which their base reads and
 * writes, and start by way of Towards. The others take two end values from Between and write the
 * blend in OnUpdate. Most targets are looked up on the node at each write, and a missing one is
 * skipped without an error. Names and callbacks are set before a tween is passed to AtOnce.
 */
using System.Globalization;

namespace Marrowvale.Game.Foundation;

// Movements, fades and switches that motion clips make here.

/// <summary>Changes the colour of the object's vector picture.</summary>
public class TweenSVGColor : TweenColour
{
    /// <summary>
    /// Works on the view's own material, so other objects drawn with the same shared material keep
    /// their colour. Without a MeshView it reads as white and writes nothing.
    /// </summary>
    public override Rgba Colour
    {
        get => Get<MeshView>()?.OwnMaterial.Colour ?? Rgba.White;
        set => Get<MeshView>()?.OwnMaterial.Colour = value;
    }

    public static TweenSVGColor Begin(Node go, float duration, Rgba color, float? delay = null) =>
        Towards<TweenSVGColor>(go, duration, color, delay: delay);
}

/// <summary>Changes the tint of the object's sprite.</summary>
public class TweenSpriteColor : TweenColour
{
    public override Rgba Colour
    {
        get => Get<SpriteView>()?.Tint ?? Rgba.White;
        set => Get<SpriteView>()?.Tint = value;
    }

    public static TweenSpriteColor Begin(Node go, float duration, Rgba color) =>
        Towards<TweenSpriteColor>(go, duration, color);
}

/// <summary>Changes the colour of the object's GUI text and GUI image.</summary>
public class TweenTextColor : TweenColour
{
    /// <summary>
    /// Reading prefers the image, then the text, then white, but writing sets both. An image and a
    /// text that start in different colours therefore share one from the first write.
    /// </summary>
    public override Rgba Colour
    {
        get => Get<UiImage>()?.Colour ?? Get<UiLabel>()?.Colour ?? Rgba.White;
        set
        {
            Get<UiLabel>()?.Colour = value;
            Get<UiImage>()?.Colour = value;
        }
    }

    public static TweenTextColor Begin(Node go, float duration, Rgba colorTo, OnFinished? action = null) =>
        Towards<TweenTextColor>(go, duration, colorTo, finished: action);

    /// <summary>
    /// Callers give the start colour first, while Towards wants the goal first, so the two change
    /// places here.
    /// </summary>
    public static TweenTextColor Begin(Node go, float duration, Rgba colorFrom, Rgba colorTo, OnFinished? action) =>
        Towards<TweenTextColor>(go, duration, colorTo, colorFrom, finished: action);
}

/// <summary>Changes the colour of several GUI images together.</summary>
public class TweenUIArrayColor : TweenColour
{
    public UiImage?[] mImage = [null];

    public override Rgba Colour
    {
        // The first entry speaks for the whole group. If it is null or the array is empty the
        // answer is black, even when later entries hold images; the setter skips null entries and
        // still colours the rest.
        get => mImage.FirstOrDefault()?.Colour ?? Rgba.Black;
        set
        {
            foreach (var image in mImage)
            {
                image?.Colour = value;
            }
        }
    }

    public static TweenUIArrayColor Begin(Node go, float duration, Rgba color) =>
        Towards<TweenUIArrayColor>(go, duration, color);
}

/// <summary>Glides a float parameter of an animator.</summary>
public class TweenAnimatorFloat : TweenBetween<float>
{
    public StateAnimator m_Animator = null!;
    public string m_FieldName = "";

    /// <summary>
    /// The delay comes before the duration, and both are floats, so a swapped call compiles. The
    /// glide starts from the value the animator holds when this is called, not when the delay is
    /// over.
    /// </summary>
    public static TweenAnimatorFloat Begin(
        StateAnimator animator,
        float delay,
        float duration,
        float pos,
        string fieldName
    )
    {
        var tween = Between<TweenAnimatorFloat>(animator.Node, duration, animator.GetFloat(fieldName), pos);
        tween.m_Animator = animator;
        tween.m_FieldName = fieldName;
        tween.delay = delay;
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) =>
        m_Animator.SetFloat(m_FieldName, Mix(from, to, factor));
}

/// <summary>Fades the object's sound.</summary>
public class TweenAudioVolume : TweenBetween<float>
{
    public static TweenAudioVolume Begin(Node go, float duration, float start, float target, OnFinished? del = null)
    {
        var tween = Between<TweenAudioVolume>(go, duration, start, target);
        tween.onFinished = del;
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) =>
        Get<SoundSource>()?.Volume = Maths.Lerp(from, to, factor);
}

/// <summary>Moves and resizes the part of the screen that a camera draws.</summary>
public class TweenCameraRect : TweenBetween<Rect>
{
    /// <summary>
    /// Takes the goal before the start, the opposite of Between, so the arguments are turned round
    /// here.
    /// </summary>
    public static TweenCameraRect Begin(Node go, float duration, Rect to, Rect from) =>
        AtOnce(Between<TweenCameraRect>(go, duration, from, to), duration);

    /// <summary>
    /// Blends the two corners separately, so position and size change together. Going from the full
    /// screen to its right half, the lower corner moves from (0, 0) to (0.5, 0) while the upper
    /// stays at (1, 1); at factor 0.5 the view is 0.75 wide. A factor beyond 1 overshoots, as
    /// nothing clamps it.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) =>
        Get<Camera>()?.Viewport = Rect.FromCorners(
            Vec2.LerpUnclamped(from.Min, to.Min, factor),
            Vec2.LerpUnclamped(from.Max, to.Max, factor)
        );
}

/// <summary>Fills or empties a GUI image, such as a progress bar.</summary>
public class TweenFillAmount : TweenBetween<float>
{
    /// <summary>
    /// A tween added without Begin fills the image completely.
    /// </summary>
    public TweenFillAmount() => to = 1;

    /// <summary>
    /// Starts from the image's present fill, or from 0 if there is no image. Unlike the overload it
    /// calls, it also passes the tween through AtOnce.
    /// </summary>
    public static TweenFillAmount Begin(Node go, float duration, float fill, float? delay = null) =>
        AtOnce(Begin(go, duration, go.Get<UiImage>()?.FillAmount ?? 0, fill, delay), duration);

    public static TweenFillAmount Begin(Node go, float duration, float start, float fill, float? delay)
    {
        var tween = Between<TweenFillAmount>(go, duration, start, fill);
        // Null keeps the delay the tween already has, while 0 clears it.
        tween.delay = delay ?? tween.delay;
        return tween;
    }

    protected override void OnUpdate(float factor, bool isFinished) =>
        Get<UiImage>()?.FillAmount = Maths.Lerp(from, to, factor);
}

/// <summary>Glides a named number of the object's own material.</summary>
public class TweenFloatProperty : TweenBetween<float>
{
    public string m_PropertyName = "";

    public static TweenFloatProperty Begin(
        Node go,
        string propertyName,
        float duration,
        float from,
        float to,
        float? delay = null
    )
    {
        var tween = Between<TweenFloatProperty>(go, duration, from, to);
        // OnUpdate needs this name to know which material value to write, so it is set before the
        // tween is handed on.
        tween.m_PropertyName = propertyName;
        tween.delay = delay ?? tween.delay;
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) =>
        Get<Drawable>()?.OwnMaterial.Set(m_PropertyName, Maths.Lerp(from, to, factor));
}

/// <summary>Glides the alpha of the object's own material, then removes itself.</summary>
public class TweenSpriteFill : TweenBetween<float>
{
    public static TweenSpriteFill Begin(Node go, float duration, float from, float to, OnFinished? finished)
    {
        var tween = Between<TweenSpriteFill>(go, duration, from, to);
        // The caller's callback runs first, while the tween still exists; if it throws, the tween
        // is not removed. Destroy is called on the tween, not on its node, so the object itself
        // stays.
        tween.onFinished = () =>
        {
            finished?.Invoke();
            tween.Destroy();
        };
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) =>
        Get<Drawable>()?.OwnMaterial.Set(MaterialKeys.Alpha, Mix(from, to, factor));
}

/// <summary>Counts a shown number up or down.</summary>
public class TweenTextNumber : TweenBetween<float>
{
    public float currentNumber;
    public string m_Postfix = "";

    /// <summary>
    /// The goal comes before the start here too; swapped floats would compile and count the wrong
    /// way.
    /// </summary>
    public static TweenTextNumber Begin(Node go, float duration, float to, float from) =>
        AtOnce(Between<TweenTextNumber>(go, duration, from, to), duration);

    protected override void OnUpdate(float factor, bool isFinished)
    {
        // Keeps the exact value in the field and rounds only the text: from 0 to 10 at factor 0.26
        // gives 2.6, shown as 3 followed by the postfix. The invariant culture keeps the text the
        // same in every region.
        currentNumber = Maths.Lerp(from, to, factor);
        PlayChangeText.Write(Node, currentNumber.ToString("0", CultureInfo.InvariantCulture) + m_Postfix);
    }
}

/// <summary>Slides the texture of the object's material.</summary>
public class TweenUVOffset : TweenBetween<Vec2>
{
    /// <summary>
    /// When true, the shared material is changed, so everything drawn with it slides along; when
    /// false, only this object's own material moves.
    /// </summary>
    public bool m_UseShared;

    protected override void OnUpdate(float factor, bool isFinished)
    {
        var material = m_UseShared ? Get<Drawable>()?.Material : Get<Drawable>()?.OwnMaterial;
        material?.TextureOffset = Vec2.Lerp(from, to, factor);
    }
}
