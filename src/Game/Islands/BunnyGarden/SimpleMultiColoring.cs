namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Fades an object to the colour that it is painted, and keeps that colour.</summary>
public class SimpleMultiColoring : InteractableObject
{
    private const float FadeSeconds = 0.7f;

    public float m_Hue;
    public float m_Grey;
    public float m_Brightness;

    /// <summary>The colour last asked for, before the shifts.</summary>
    protected Rgba m_SetColor;
    protected Rgba m_FinalColor;

    /// <summary>The colour that shows now.</summary>
    protected Rgba m_Color;

    public override void OnCreate() => m_Color = m_FinalColor = m_SetColor = Rgba.White;

    public override void OnDeactivate() => SetColor(m_FinalColor);

    public override StateMicroSaveData? GetState() => new ColorMicroSaveData { ValueC = m_FinalColor };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is ColorMicroSaveData saved)
        {
            SetColor(m_FinalColor = saved.ValueC);
        }
    }

    /// <summary>Shows a colour at once.</summary>
    public virtual void SetColor(Rgba c) { }

    public void ChangeColorOverTime(Rgba c)
    {
        m_SetColor = c;
        c = m_Hue > 0 ? CompositorObjectColorContainer.ChangeHue(c, m_Hue) : c;
        c = m_Grey > 0 ? CompositorObjectColorContainer.ChangeGrey(c, m_Grey) : c;
        m_FinalColor = m_Brightness > 0 ? CompositorObjectColorContainer.ChangeBrightness(c, m_Brightness) : c;
        StopAllRoutines();
        StartRoutine(ColorOverTime());
    }

    public void Refresh() => ChangeColorOverTime(m_SetColor);

    public Rgba GetColor() => m_FinalColor;

    public void ResetToWhite() => SetColor(m_FinalColor = Rgba.White);

    private IEnumerator ColorOverTime()
    {
        for (var time = 0f; time < FadeSeconds; )
        {
            time += Clock.Delta;
            SetColor(Rgba.Lerp(m_Color, m_FinalColor, time / FadeSeconds));
            yield return null;
        }
        SetColor(m_FinalColor);
    }
}

/// <summary>What all that is painted in the garden does with colours.</summary>
public static class PaintColours
{
    private const float SameWithin = 1e-10f;

    public static bool Matches(this Rgba colour, Rgba other)
    {
        var (r, g, b, a) = colour - other;
        return r * r + g * g + b * b + a * a < SameWithin;
    }

    /// <summary>Gives a start colour to every particle system on and below a node.</summary>
    public static void TintParticles(this Node node, Rgba colour) =>
        AdvancedBehaviour_Old.StaticRunChilds<ParticleEmitter>(node, emitter => Misc.SetStartColor(emitter, colour));

    public static void TintSprites(this SpriteView?[] views, Rgba colour)
    {
        foreach (var view in views)
        {
            view.OrNull()?.Tint = colour;
        }
    }
}

/// <summary>Shows an object's paint on its meshes.</summary>
public class SimpleMultiMeshColoring : SimpleMultiColoring
{
    public MeshView?[] m_MeshesToColor = [];

    public override void SetColor(Rgba c)
    {
        m_Color = c;
        foreach (var view in m_MeshesToColor)
        {
            view.OrNull()?.OwnMaterial.Colour = c;
        }
    }
}

/// <summary>Shows an object's paint on its sprites.</summary>
public class SimpleMultiSpriteColoring : SimpleMultiColoring
{
    public SpriteView?[] m_SpritesToColor = [];

    public override void SetColor(Rgba c) => m_SpritesToColor.TintSprites(m_Color = c);
}
