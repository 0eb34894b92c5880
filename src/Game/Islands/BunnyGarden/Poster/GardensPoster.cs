/*
 * Runs the poster's scenes and the egg that plays in them. AddObject takes an egg in, and SetScene
 * mounts the current scene in the middle root and moves the egg into it. Switch brings in the next
 * scene with a clip, and Change_End_Method finishes the change a second later. Meanwhile the egg
 * is parked under m_ObjectDestination, as it is for a save, and PostLoad looks for it there. These
 * steps share m_Object, m_CurScene and m_Busy; ForgetObject must run while m_CurScene is still the
 * egg's scene, since that is the one it stops.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The big poster: a ring of scenes to shoot paint at, in which a super egg can play the lead.</summary>
public partial class GardensPoster : InteractableObject
{
    public const string BackwardClip = "Scene-1";
    public const string ForwardClip = "Scene+1";
    public const string RestClip = "Scene0";

    private const float ChangeSeconds = 1;
    private const int StepsPerRefresh = 5;

    /// <summary>The corner from which the places of splats are measured.</summary>
    public Node m_EdgePoint = null!;

    /// <summary>The same corner before the camera that draws the picture.</summary>
    public Node m_GraphicsEdgePoint = null!;
    public Template[] m_Templates = [];

    /// <summary>The colour of the picture without paint.</summary>
    public Rgba m_Color;
    public MeshView m_Renderer = null!;
    public ClipPlayer m_SceneChangeAnimation = null!;

    /// <summary>For the scene that comes in backwards, the current one, and the one that comes in forwards.</summary>
    public Node[] m_SceneRoots = [];
    public GardensPosterSceneBase[] m_Scenes = [];

    /// <summary>Where the egg waits during a change of scene or a save.</summary>
    public Node m_ObjectDestination = null!;
    public StaticObject m_StaticObject = null!;
    public PhysicsBody m_DropCollider = null!;
    public SoundType m_SwitchSound;
    public GardensPosterProgress m_PosterProgress = null!;
    public ParticleEmitter m_ConfettiParticles = null!;
    public SuperEggManager m_EggManager = null!;
    public GardensPosterGun m_Gun = null!;
    public GardensPosterBalloonsManager m_BalloonsManager = null!;

    /// <summary>
    /// Set while Change_End_Method waits: Switch then does nothing, and AddObject only parks the
    /// egg.
    /// </summary>
    private bool m_Busy;
    private int m_CurScene;
    private DynamicObject? m_Object;
    private float m_EmotionTime = 5;

    public override void Init()
    {
        base.Init();
        StartRoutine(Clear_Method());
        Array.ForEach(m_Scenes, scene => scene.Node.SetActive(false));
    }

    public override void OnActivate()
    {
        // A ride to another floor may have cut the change of scene short.
        if (m_Busy)
        {
            StartRoutine(Change_End_Method());
        }
    }

    public override void OnTearDown() => Picture?.Release();

    public override void OnFrame()
    {
        // A parent that belongs to another static object, or no parent at all, means the egg has
        // left the poster.
        if (m_Object == null || (m_Object.Node.Parent is { } parent && StaticGetParentObject(parent) == m_StaticObject))
        {
            return;
        }
        m_EggManager.EggShootOut(m_Object.Name);
        ForgetObject();
    }

    public override void OnPhysicsStep()
    {
        if (m_Object == null)
        {
            return;
        }
        // The countdown stands still while the gun is pressed, because the second test is then
        // skipped.
        if (!m_Gun.IsPressed() && (m_EmotionTime -= Clock.PhysicsDelta) <= 0)
        {
            m_Object.Run<SuperEggEmotions>(face => face.PlayRandom(1, 0, 0));
            m_EmotionTime = Rng.Range(2.5f, 3.5f);
        }
        if (AdvancedTime.Instance.m_FixedFrame % StepsPerRefresh == 0)
        {
            m_Object.RunChilds<PhysicsBody>(body => body.Refresh());
        }
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_CurScene };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            // Keeps an index from a save within the table: with four scenes, a saved 9 becomes 3.
            m_CurScene = Maths.Clamp(saved.ValueI, 0, m_Scenes.Length - 1);
            SetScene(m_CurScene, true);
        }
    }

    public override void PreSave()
    {
        // An egg that arrived after this would be saved inside a scene, where no load finds it.
        Array.ForEach(Stage.FindAll<SuperEggBehaviourModel>(), egg => egg.InstantFinalization());
        ForgetObjectIfGone();
        if (m_Object != null)
        {
            // Parked with no offset of its own, so that PostLoad finds it beneath
            // m_ObjectDestination.
            DestinateObject();
            SceneObjectHelper.Identity(m_Object.Node);
        }
    }

    public override void PostSave()
    {
        // Brings the egg from its parking place back into the scene; during a change,
        // Change_End_Method does that.
        if (HasObject() && !m_Busy)
        {
            SetScene(m_CurScene, true);
        }
    }

    public override void PostLoad()
    {
        // SetScene can only bring in an egg that m_Object already holds, so the search comes
        // first.
        m_Object = m_ObjectDestination.GetAllBelow<DynamicObject>().LastOrDefault();
        SetScene(m_CurScene, true);
    }

    public bool IsBusy() => m_Busy;

    public bool HasObject() => m_Object != null;

    public DynamicObject? GetObject() => m_Object.OrNull();

    public void Switch(int dir)
    {
        if (m_Busy)
        {
            return;
        }
        Node.PlaySound(m_SwitchSound);
        ForgetObjectIfNeeded();
        m_SceneChangeAnimation.Stop();
        // A 0 still makes the sound and stops the clip, but keeps the scene.
        if (dir == 0)
        {
            return;
        }

        var step = Math.Sign(dir);
        // Adding the length keeps the sum from going below zero: of five scenes, a step of -1 from
        // 0 gives 4, and +1 from 4 gives 0. Only the sign of dir counts.
        var next = (m_CurScene + m_Scenes.Length + step) % m_Scenes.Length;
        m_SceneChangeAnimation.Play(step < 0 ? BackwardClip : ForwardClip);
        // Root 0 is for a step back and root 2 for a step on. The scene stays stopped until
        // SetScene plays it.
        Mount(m_Scenes[next], m_SceneRoots[1 + step]).Stop();
        // Going on starts the scene with cleared parts; going back keeps their paint.
        if (step > 0)
        {
            m_Scenes[next].RunChilds<GardensSceneColorObject>(part => part.Clear());
        }
        Log.Info($"Garden poster switch scene {m_CurScene} -> {next}");
        // Set before the wait, so that a save during the change already holds the new scene.
        m_CurScene = next;
        DestinateObject();
        StartRoutine(Change_End_Method());
    }

    public void SetScene(int i, bool silent)
    {
        var scene = Mount(m_Scenes[i], m_SceneRoots[1]);
        // Without an egg the scene is mounted but does not play.
        if (m_Object == null)
        {
            return;
        }
        scene.Play();
        if (silent)
        {
            scene.MoveInObjectInstant(m_Object);
        }
        else
        {
            scene.MoveInObject(m_Object);
        }
    }

    public void AddObject(DynamicObject obj)
    {
        // The egg stops falling at once, even if it has to wait for its scene, and inherits no hits.
        obj.Run<BehaviourModelBase>(behaviour => behaviour.Force(PlacementStates.IdleAfterSnap));
        m_Object = obj;
        m_HitTimes = 0;
        DestinateObject();
        // During a change the egg stays parked until Change_End_Method calls SetScene.
        if (!m_Busy)
        {
            SetScene(m_CurScene, false);
        }
    }

    private static GardensPosterSceneBase Mount(GardensPosterSceneBase scene, Node root)
    {
        scene.Node.SetActive(true);
        scene.Node.SetParent(root, keepWorldPose: false);
        SceneObjectHelper.Identity(scene.Node);
        return scene;
    }

    private IEnumerator Change_End_Method()
    {
        m_Busy = true;
        yield return Wait.Seconds(ChangeSeconds);

        // The old paint stays in the picture until the second of the clip is over.
        Clear();
        m_SceneChangeAnimation.Stop();
        m_SceneChangeAnimation.Play(RestClip);
        m_SceneChangeAnimation.Sample();
        // Two scenes were active during the clip; now only the current one is, and SetScene moves
        // it to the middle root.
        foreach (var (index, scene) in m_Scenes.Index())
        {
            scene.Node.SetActive(index == m_CurScene);
        }
        SetScene(m_CurScene, false);
        m_Busy = false;
    }

    private void DestinateObject()
    {
        if (m_Object?.Node.OrNull() is not { } egg)
        {
            return;
        }
        egg.SetParent(m_ObjectDestination);
        // A tween still running would go on moving the egg after it is parked. Its x and y are
        // kept.
        egg.Get<TweenAdaptive>()?.Stop();
        egg.LocalPosition = egg.LocalPosition.WithZ(0);
        egg.LocalAngles = Vec3.Zero;
    }

    private void ForgetObjectIfNeeded()
    {
        // The idle clip goes first, because the next call may clear m_Object.
        m_Object.OrNull()?.RunChilds<BeeAnimator>(body => body.Play(AnimalSteps.IdleClip));
        ForgetObjectIfGone();
    }

    private void ForgetObjectIfGone()
    {
        // Unlike OnFrame, this asks whether the egg is anywhere beneath the poster's node, and
        // does not tell the egg manager.
        if (m_Object != null && !m_Object.Node.IsWithin(Node))
        {
            ForgetObject();
        }
    }

    private void ForgetObject()
    {
        m_Object = null;
        m_HitTimes = 0;
        m_Scenes[m_CurScene].Stop();
    }
}

/// <summary>An arrow that turns the poster to its next or its previous scene.</summary>
public class GardensPosterButton : PushUpInsideDoubleImageButton
{
    /// <summary>
    /// Only the sign counts: below 0 turns back, above 0 turns on.
    /// </summary>
    public int m_Direction;
    public GardensPoster m_Poster = null!;

    public override void Do()
    {
        Node.PlaySound(PickSounds.Plastic);
        m_Poster.Switch(m_Direction);
    }
}
