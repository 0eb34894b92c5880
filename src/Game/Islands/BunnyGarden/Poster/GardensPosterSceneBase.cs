namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>One of the poster's scenes, with a place named "Object" for the egg that acts in it.</summary>
public class GardensPosterSceneBase : AdvancedBehaviour_Old
{
    public string m_EggAnimName = AnimalSteps.IdleClip;

    private Node? m_ObjectTransform;

    public override void OnCreate() => Stop();

    public virtual void Play() { }

    public virtual void Stop() { }

    public Node GetObjectTransform() => m_ObjectTransform ??= InteractableObject.FindInObject(Node, "Object")!;

    public void MoveInObject(DynamicObject obj)
    {
        obj.Node.SetParent(GetObjectTransform());
        obj.Run<BehaviourModelBase>(behaviour => behaviour.Force(SuperEggBehaviourModel.SlightMoveIn));
        Act(obj);
    }

    public void MoveInObjectInstant(DynamicObject obj)
    {
        obj.Node.SetParent(GetObjectTransform());
        SceneObjectHelper.Identity(obj.Node);
        Act(obj);
    }

    private void Act(DynamicObject egg) => egg.RunChilds<BeeAnimator>(body => body.Play(m_EggAnimName));
}

/// <summary>Lets a scene's clip give the egg on the poster its cue.</summary>
public class GardensPosterCameraEggAnimCalls : Component
{
    public GardensPoster m_Poster = null!;

    public void CallAnim(string animName) => m_Poster.GetObject()?.RunChilds<BeeAnimator>(body => body.Play(animName));
}

/// <summary>Gives the poster a plainer picture on a device that cannot draw into the usual one.</summary>
public class GardensPosterCameraFormatCheck : Component
{
    public TargetTexture m_OriginalTexture = null!;
    public TargetTexture m_SecondaryTexture = null!;
    public Camera m_Camera = null!;
    public Node m_Particles = null!;
    public Material m_Material2 = null!;
    public MeshView m_Renderer2 = null!;

    public override void OnCreate()
    {
        if (m_OriginalTexture.IsSupported)
        {
            return;
        }
        m_Camera.Target = m_SecondaryTexture;
        m_Particles.SetActive(false);
        m_Renderer2.Material = m_Material2;
    }
}

/// <summary>A scene of the poster that one clip moves while an egg is in it.</summary>
public class GardensPosterSimpleAnimationScene : GardensPosterSceneBase
{
    public const string PlayClip = "Play";
    public const string StopClip = "Stop";

    private const float FadeSeconds = 0.5f;

    public float m_Speed = 1;
    public ClipPlayer m_Animation = null!;

    public override void OnActivate()
    {
        // Its clip ended when the child left the floor.
        if (GetBelow<SuperEgg>() != null)
        {
            Play();
        }
    }

    public override void Play()
    {
        m_Animation[PlayClip]?.Speed = m_Speed;
        m_Animation.CrossFade(PlayClip, FadeSeconds);
    }

    public override void Stop() => m_Animation.CrossFade(StopClip, FadeSeconds);
}

/// <summary>A part of a poster scene that is white until paint hits it.</summary>
public class GardensSceneColorObject : AdvancedBehaviour_Old
{
    private MeshView m_Renderer = null!;
    private Material m_Material = null!;

    public override void OnCreate()
    {
        m_Renderer = Get<MeshView>()!;
        m_Material = m_Renderer.OwnMaterial;
        Clear();
    }

    public void SetColor(Rgba c)
    {
        m_Material.Colour = c;
        m_Renderer.Enabled = true;
    }

    public void Clear() => SetColor(Rgba.White);
}
