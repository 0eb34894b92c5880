/*
 * Keeps a paint pot's colour and fill level in step with its sprites and its level animation.
 * SetColor and SetFillRate each store a value and update the view together; a load writes the
 * fields first and then has Refresh push them through the same two methods. Using up the paint
 * through ChangeFillRate ends in DestroyAcrylic.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A pot of paint: one colour, and how much of it is left.</summary>
public class Acrylics : InteractableObject
{
    /// <summary>A pot with no more than this sprays nothing.</summary>
    public const float Dregs = 0.01f;

    private const float Lightening = 0.35f;
    private const float HighlightHue = 0.02f;
    private const float GoneScale = 0.05f;

    public SpriteView m_NormalSprite = null!;
    public SpriteView m_LightSprite = null!;
    public OptiMomentFactorAnimation m_FactorAnimation = null!;
    public Rgba m_Color = Rgba.Red;
    public float m_FillRate;

    public bool IsDry => m_FillRate <= Dregs;

    public override StateMicroSaveData? GetState() =>
        new AcrylicsMicroSaveData { Color = ColorConverter.Convert(m_Color), FillRate = m_FillRate };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is AcrylicsMicroSaveData saved)
        {
            m_FillRate = saved.FillRate;
            m_Color = ColorConverter.Convert(saved.Color);
            Refresh();
        }
    }

    public Rgba GetColor() => m_Color;

    public float GetFillRate() => m_FillRate;

    public void SetColor(Rgba c)
    {
        m_NormalSprite.Tint = m_Color = c;
        var light = CompositorObjectColorContainer.ColorAdd(c, Lightening);
        // The light sprite's tint is derived from c each time, so the save needs only m_Color. Its
        // alpha is set to 1 whatever alpha c has.
        m_LightSprite.Tint = CompositorObjectColorContainer.ChangeHue(light, HighlightHue).WithAlpha(1);
    }

    public void SetFillRate(float f)
    {
        m_FillRate = f;
        // The animation runs on emptiness, not fullness: a rate of 0.75 sets it to 0.25, and a
        // full pot to 0.
        m_FactorAnimation.SetF(1 - f);
    }

    public void FillWith(Rgba colour)
    {
        SetFillRate(1);
        SetColor(colour);
    }

    /// <summary>A pot that this empties shrinks away.</summary>
    public void ChangeFillRate(float delta)
    {
        // A negative delta takes paint out. Only the top is capped: 0.9 plus 0.3 gives 1, while a
        // result of 0 or less removes the pot.
        SetFillRate(MathF.Min(m_FillRate + delta, 1));
        if (m_FillRate <= 0)
        {
            DestroyAcrylic();
        }
    }

    public void DestroyAcrylic()
    {
        SceneObjectHelper.ReleaseSM(this);
        var inPlace = new StandardMoveShrinkDestroyPlacementModelParams(null, Node.Position, Vec3.Zero, GoneScale);
        Run<BehaviourModelBase>(behaviour => behaviour.Force(PlacementStates.ShrinkDestroy, inPlace));
    }

    public void Refresh()
    {
        SetColor(m_Color);
        SetFillRate(m_FillRate);
    }
}

/// <summary>A paint pot's colour, as 0xAARRGGBB, and how full it is.</summary>
public class AcrylicsMicroSaveData : StateMicroSaveData
{
    public uint Color;
    public float FillRate;
}
