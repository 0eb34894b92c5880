namespace Marrowvale.Game.Characters;

/// <summary>What soap and sponge share: a reach, and a pace at which they change one patch of a body after another.</summary>
public abstract class BathTool : LoopSoundWhileDraggingWithInteractionTargets
{
    /// <summary>The least time between two changes.</summary>
    public float m_AddTime = 0.1f;
    public Node? m_Center;
    public float m_Radius = 1;

    private float m_NextTimeToAdd;

    public override void OnCreate() => SetType(typeof(BubblesEffect));

    /// <summary>Whether its turn has come. Asking uses the turn up.</summary>
    public bool UpdateAddTest()
    {
        if (Clock.Time <= m_NextTimeToAdd)
        {
            return false;
        }

        m_NextTimeToAdd = Clock.Time + m_AddTime;
        return true;
    }

    public Vec3 GetCenterPosition() => (m_Center.OrNull() ?? Node).Position;

    public void SetCenter(Node? center) => m_Center = center;

    public void SetRadius(float radius) => m_Radius = radius;

    public void SetAddTime(float time) => m_AddTime = time;

    public float GetRadius() => m_Radius;
}

/// <summary>Soap, or anything else that leaves patches on whoever it is rubbed on.</summary>
public class SoapingObject : BathTool
{
    public PutosSpriteType m_SoapingType;

    public PutosSpriteType GetSoapingType() => m_SoapingType;
}

/// <summary>A sponge: wipes off patches of any kind.</summary>
public class SpongingObject : BathTool;
