namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A little egg with a face and legs, which is white until somebody paints it.</summary>
public class SuperEgg : CharacterBase
{
    private const float HitRadius = 0.4f;
    private const float FadeSpeed = 3;

    public SpriteView[] m_FillSprites = [];

    /// <summary>Paint that lands near one of these has hit the egg.</summary>
    public Node[] m_TestTransforms = [];

    private Rgba m_Color = Rgba.White;
    private Rgba? _fadingTo;

    public override void Init()
    {
        base.Init();
        Colorify(Rgba.White);
    }

    public override void OnDeactivate() => Colorify(_fadingTo ?? m_Color);

    public override StateMicroSaveData? GetState() =>
        new SuperEggMicroSaveData { ValueUI = ColorConverter.Convert(_fadingTo ?? m_Color) };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is SuperEggMicroSaveData saved)
        {
            Colorify(ColorConverter.Convert(saved.ValueUI));
        }
    }

    public bool IsColored() => !m_Color.Matches(Rgba.White);

    public void Refresh() => m_FillSprites.TintSprites(m_Color);

    public bool TryDrop(Vec3 position, Rgba color)
    {
        var hit = m_TestTransforms.Any(point => Vec2.Distance(point.Position.XY, position.XY) < HitRadius);
        if (hit)
        {
            Colorify(color);
        }
        return hit;
    }

    public void Colorify(Rgba color)
    {
        StopAllRoutines();
        m_Color = color;
        _fadingTo = null;
        Refresh();
    }

    public void ColorifyOverTime(Rgba color)
    {
        // Two fades would pull against each other for ever.
        StopAllRoutines();
        _fadingTo = color;
        StartRoutine(ChangeColorOverTimeProcess(color));
    }

    private IEnumerator ChangeColorOverTimeProcess(Rgba target)
    {
        while (!m_Color.Matches(target))
        {
            m_Color = Rgba.Lerp(m_Color, target, FadeSpeed * Clock.Delta);
            Refresh();
            yield return null;
        }
        Colorify(target);
    }
}

/// <summary>A super egg's colour, as 0xAARRGGBB.</summary>
public class SuperEggMicroSaveData : UIntMicroSaveData;
