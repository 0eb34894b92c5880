/*
 * Lets a player tear a hanging cocoon by dragging it. ActionDown restarts m_Time, and ActionStay
 * adds to it while the cocoon is farther than m_DistanceToDrag from m_Center. Past TearSeconds it
 * marks the cocoon used, hides it and calls CreateObject, which hands the butterfly over to its
 * PostDrag state. Only m_Used is saved, so loading a torn cocoon hides it again without making
 * another butterfly.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A cocoon that tears open when it is pulled for a moment, and lets out one butterfly in its colours.</summary>
public class ButterflyCocoonCreator : ObjectInstanceCreatorNoClick
{
    private const float TearSeconds = 0.3f;
    private const float PuffSeconds = 2;

    public Rgba m_Color1;
    public Rgba m_Color2;
    public Rgba m_Color3;
    public SpriteView m_Body = null!;
    public SpriteView m_Light = null!;

    /// <summary>Where the cocoon hangs at rest.</summary>
    public Node m_Center = null!;

    public float m_DistanceToDrag;

    /// <summary>Where the butterfly comes out.</summary>
    public Node m_Destination = null!;

    private bool m_Used;
    private float m_Time;

    public override void OnCreate()
    {
        base.OnCreate();
        Colorify();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        m_Destination.PlaySound(ForestSounds.Floor2.FatSelect, 0, new AudioPitch(2));
        m_Time = 0;
        base.ActionDown(mousePosition, index);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        // Slipping back within the distance drops the count to zero, so the pull must be unbroken.
        // With frames of 0.125 s the count goes 0.125, 0.25, 0.375, and the third call tears it.
        var pulled = !m_Used && Vec2.Distance(m_Center.Position.XY, Node.Position.XY) > m_DistanceToDrag;
        m_Time = pulled ? m_Time + Clock.Delta : 0;
        if (m_Time > TearSeconds)
        {
            // Set before anything else, since it makes pulled false from the next call on and so
            // keeps a held cocoon from tearing twice.
            m_Used = true;
            SetUsed();
            CreateObject();
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        if (!m_Used)
        {
            m_Destination.PlaySound(ForestSounds.Floor2.FatRelease, 0, new AudioPitch(1.5f));
        }
        base.ActionUp(mousePosition);
    }

    public override Node CreateObject()
    {
        m_Index = 0;
        var made = base.CreateObject();
        made.SetParent(m_Destination);
        made.LocalPosition = Vec3.Zero;
        foreach (var (part, colour) in made.GetAllBelow<SimpleMultiColoring>().Zip([m_Color1, m_Color2, m_Color3]))
        {
            part.ChangeColorOverTime(colour);
        }
        // The home must be known before PostDrag starts below, because that state can pass
        // straight on to fluttering about it.
        made.Get<ButterflyBehaviourModel>()?.SetHomePosition(m_Destination.Position);
        ParticleManager.CreateEffect(ParticleType.ClothesWear, m_Destination.Position, PuffSeconds);
        m_Destination.PlaySound(ForestSounds.Floor2.SproutAp4);
        made.Get<BehaviourModelBase>()?.CreatePlacementModel(PlacementStates.PostDrag);
        return made;
    }

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_Used };

    public override void ApplyState(StateMicroSaveData data)
    {
        m_Used = data is BoolMicroSaveData { ValueB: true };
        if (m_Used)
        {
            SetUsed();
        }
    }

    public void SetUsed()
    {
        var cocoon = GetParentObject();
        StaticRunChildsObjectScope<Drawable>(cocoon, picture => picture.Enabled = false);
        StaticRunChildsObjectScope<PhysicsBody>(cocoon, body => body.EnableBy(false, this.HashKey()));
    }

    private void Colorify()
    {
        m_Body.Tint = m_Color1;
        m_Light.Tint = m_Color3;
    }
}
