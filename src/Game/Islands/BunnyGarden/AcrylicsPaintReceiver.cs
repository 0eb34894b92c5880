namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Lets a thing take the colour of a pot that is held to it for half a second.</summary>
public class AcrylicsPaintReceiver : InteractableObject
{
    private const float ContactSeconds = 0.5f;
    private const float CheerDelay = 0.5f;

    public float m_UsePerPaint = 0.2f;

    private PhysicsBody? m_CurrentCollBody;
    private Acrylics? m_CurrentCollAcrylics;
    private float m_DelayTime;

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.GetRoot().GetBelow<Acrylics>() is { } pot && Node.Has<SimpleMultiColoring>())
        {
            m_CurrentCollBody = p;
            m_CurrentCollAcrylics = pot;
            m_DelayTime = ContactSeconds;
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p == m_CurrentCollBody)
        {
            ForgetPot();
        }
    }

    public override void OnPhysicsStep()
    {
        if (m_CurrentCollAcrylics != null && m_DelayTime > 0 && (m_DelayTime -= Clock.PhysicsDelta) <= 0)
        {
            DoPainting();
        }
    }

    public void ChangeColor(Rgba c) => Run<SimpleMultiColoring>(coat => coat.ChangeColorOverTime(c));

    public void Refresh() => Run<SimpleMultiColoring>(coat => coat.Refresh());

    public void DoPainting()
    {
        if (
            m_CurrentCollAcrylics.OrNull() is { IsDry: false } pot
            && Get<SimpleMultiColoring>()?.GetColor().Matches(pot.GetColor()) == false
        )
        {
            ChangeColor(pot.GetColor());
            TakeDose(pot);
            Node.PlaySound(PickSounds.Spray);
            pot.RunParent<AcrylicsSprayer>(sprayer => sprayer.FireSprayFX());
            RunChildsObjectScope<AchievementMarker>(marker =>
                marker.StartAchievement(AchievementType.SimpleAchievement, CheerDelay)
            );
        }
        ForgetPot();
    }

    /// <summary>The dregs stay, so that the pot never vanishes from the sprayer.</summary>
    private void TakeDose(Acrylics pot)
    {
        if (pot.GetFillRate() - m_UsePerPaint <= Acrylics.Dregs)
        {
            pot.SetFillRate(Acrylics.Dregs);
        }
        else
        {
            pot.ChangeFillRate(-m_UsePerPaint);
        }
    }

    private void ForgetPot()
    {
        m_CurrentCollBody = null;
        m_CurrentCollAcrylics = null;
    }
}
