namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A flower loses its lower leaves for good when it is cut or picked.</summary>
public class GardensFlowerStateComponent : InteractableObject
{
    /// <summary>What a cut flower lacks.</summary>
    public Node[] m_SimplifiedTransforms = [];
    public bool m_Simplified;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        CutDown();
    }

    public void CutDown()
    {
        RunChilds<GardenFlowerSwingAnim>(swing => swing.StopPlay(GardenFlowerSwingAnim.IdleClip));
        m_Simplified = true;
        Refresh();
    }

    public void Refresh() => Array.ForEach(m_SimplifiedTransforms, part => part.SetActive(!m_Simplified));

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_Simplified ? 1 : 0 };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_Simplified = saved.ValueI == 1;
            Refresh();
        }
    }
}

/// <summary>Sways a flower in the breeze, or under a bee.</summary>
public class GardenFlowerSwingAnim : Component
{
    public const string IdleClip = "GardenFlowerIdle";
    public const string SwingClip = "GardenFlowerSwing";

    private const float FadeSeconds = 0.4f;

    public ClipPlayer m_Animation = null!;
    public string m_InitialAnimation = IdleClip;

    private string m_AnimationName = "";

    /// <summary>Fades to a clip, unless that was the last one asked for.</summary>
    /// <returns>The clip's length.</returns>
    public float Play(string clip)
    {
        if (clip != m_AnimationName)
        {
            m_Animation.CrossFade(m_AnimationName = clip, FadeSeconds);
        }

        return m_Animation.LengthOf(clip);
    }

    /// <summary>Plays a clip from its start.</summary>
    /// <returns>The clip's length.</returns>
    public float StopPlay(string clip)
    {
        m_Animation.Stop();
        m_Animation.Play(m_AnimationName = clip);
        return m_Animation.LengthOf(clip);
    }

    public string GetLastAnimation() => m_AnimationName;
}
