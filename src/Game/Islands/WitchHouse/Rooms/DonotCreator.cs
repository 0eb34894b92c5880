namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The donut maker, which conjures a fresh round as soon as all its plates are empty.</summary>
public class DonotCreator : AdvancedBehaviour_Old
{
    private const int StepsBetweenLooks = 100;
    private const float SpellSeconds = 0.5f;

    /// <summary>One for each plate; a donut is its child until it is taken.</summary>
    public List<ObjectInstanceCreator> m_Creators = [];
    public Node m_Particles = null!;
    public SoundType m_MagicSound;

    /// <summary>The seconds until the donuts appear; 0 when none are coming.</summary>
    public float m_Time;

    private bool HasDonuts => m_Creators.Exists(plate => plate.Node.Children.Count > 0);

    public override void OnPhysicsStep()
    {
        if (m_Time <= 0 && AdvancedTime.Instance.GetFixedFrame() % StepsBetweenLooks == 0 && !HasDonuts)
        {
            m_Particles.SetActive(false);
            m_Particles.SetActive(true);
            Node.PlaySound(m_MagicSound);
            m_Time = SpellSeconds;
        }

        if (m_Time > 0 && (m_Time -= Clock.PhysicsDelta) <= 0)
        {
            FinishSpell();
        }
    }

    public override void OnDeactivate()
    {
        if (m_Time > 0)
        {
            FinishSpell();
        }
        m_Particles.SetActive(false);
    }

    public void CreateDonut()
    {
        m_Creators.ForEach(plate => plate.CreateObject().SetParent(plate.Node));
        m_Time = 0;
    }

    /// <summary>A load may have filled the plates since the spell began.</summary>
    private void FinishSpell()
    {
        m_Time = 0;
        if (!HasDonuts)
        {
            CreateDonut();
        }
    }
}
