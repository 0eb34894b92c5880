namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The volcano, which rumbles at a touch and throws out a sweet.</summary>
public class Vulcano : InteractableObject
{
    /// <summary>The key frame at which the sweet comes out.</summary>
    public const string Create = "Create";
    private const float SoundDelay = 0.5f;
    private const float LowestArc = 1.5f;

    public ObjectInstanceCreatorNoClick m_Creator = null!;

    /// <summary>Where the sweets come down.</summary>
    public PhysicsBody m_FallPlace = null!;
    public ParticleEmitter[] m_Particles = [];
    public ClipPlayer m_Animation = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (CanCreate())
        {
            PlayAnimation();
            Node.PlaySound(ForestSounds.Floor2.Vulcano, SoundDelay);
        }
    }

    public override void AnimationKeyFrame(string key)
    {
        base.AnimationKeyFrame(key);
        if (key == Create)
        {
            Array.ForEach(m_Particles, effect => effect.Play());
            CreateSweet();
        }
    }

    public bool CanCreate() => !m_Animation.IsAnyPlaying && !Array.Exists(m_Particles, effect => effect.IsPlaying);

    public void CreateSweet()
    {
        var sweet = m_Creator.CreateObject();
        var arc = new ObjectDropPlacementModelParams(m_FallPlace.GetRandomPoint(), LowestArc + Rng.Range(0f, 1f));
        StaticRun<BehaviourModelBase>(sweet, model => model.CreatePlacementModel(PlacementStates.Drop, "", arc));
    }

    public void PlayAnimation() => m_Animation.Play();
}

/// <summary>The states of a sweet from the volcano.</summary>
public class SweetsBehaviourModel : StandardDynamicBehaviourModel;
