namespace Marrowvale.Game.Props;

/// <summary>Which part of an animal is brushed.</summary>
public enum DynamicBrushType
{
    Head = 0,
    Body = 1,
}

/// <summary>A part of an animal that sheds hair under a brush, and likes it.</summary>
public class HorseBrushEffect : InteractableObject
{
    private const float LaughDelay = 1;

    public DynamicBrushType m_Type;

    protected bool m_Enabled;

    private Node Animal => GetParentObject()?.Node ?? Node;

    public override void Init()
    {
        base.Init();
        FinalizeEffect(silent: true);
    }

    public override void ResetState()
    {
        base.ResetState();
        FinalizeEffect(silent: true);
    }

    public override void PostLoad() => FinalizeEffect(silent: true);

    public void DoEffect(Vec3 position, bool firstTime)
    {
        foreach (var hair in Hair().Where(hair => hair.m_Type == m_Type))
        {
            if (!m_Enabled)
            {
                hair.Enable(true, silent: false);
            }

            hair.Node.Position = position;
        }

        m_Enabled = true;
        if (firstTime)
        {
            StaticRun<CharacterEmotions>(Animal, face => face.PlayExpressionDelayed(ExpressionType.Laugh, LaughDelay));
        }
    }

    public void FinalizeEffect(bool silent)
    {
        Hair().ForEach(hair => hair.Enable(false, silent));
        m_Enabled = false;
    }

    /// <summary>The colours of the animal's hair, by name.</summary>
    public Dictionary<string, Rgba> GetColors()
    {
        var colours = new Dictionary<string, Rgba>();
        foreach (var (name, colour) in Hair().SelectMany(hair => hair.GetColors()))
        {
            colours[name] = colour;
        }

        return colours;
    }

    public DynamicBrushType GetBrushType() => m_Type;

    private List<HorseHairController> Hair() =>
        SceneObjectHelper.FindComponentsWithTreeException<HorseHairController, ObjectBase>(Animal);
}

/// <summary>The hair that flies from one part of an animal while it is brushed.</summary>
public class HorseHairController : ParticlesController
{
    public DynamicBrushType m_Type;
    public bool m_Colorificable;

    public void SetColors(Rgba c, Rgba ca)
    {
        if (m_Colorificable)
        {
            Run<ParticleEmitter>(hair =>
            {
                hair.StartColourMin = c;
                hair.StartColourMax = ca;
            });
        }
    }

    public DynamicBrushType GetBrushType() => m_Type;
}

/// <summary>A tool that is rubbed on an animal's coat.</summary>
public class DynamicBrush : LoopSoundWhileDraggingWithInteractionTargets
{
    public override void OnCreate() => SetType(typeof(HorseBrushEffect));
}
