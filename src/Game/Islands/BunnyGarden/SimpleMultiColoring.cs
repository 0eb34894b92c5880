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
