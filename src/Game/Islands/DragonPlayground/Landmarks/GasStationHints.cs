namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Points at one of the fuel station's platforms.</summary>
public class GasStationHints : StaticHint
{
    /// <summary>A place for each platform; an empty one stands for the hint's own object.</summary>
    public Node?[] m_HintsPositions = [];
    public int m_CurrentCallID = -1;

    public void ShowHint(int id)
    {
        m_CurrentCallID = id;
        StartHint();
    }

    public override void StartHint()
    {
        if (m_Hint is not null || m_CurrentCallID < 0 || m_CurrentCallID >= m_HintsPositions.Length)
        {
            return;
        }

        m_Center = m_Destination = m_HintsPositions[m_CurrentCallID].OrNull() ?? GetParentObject()!.Node;
        base.StartHint();
    }
}

/// <summary>A pointer on the fuel station's sign, which shows where its platform is.</summary>
public class GasStationHintClick : InteractableObject
{
    public GasStationHints m_Hint = null!;
    public int m_PlatformID;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Hint.ShowHint(m_PlatformID);
    }
}

/// <summary>The tank of an oil station, which pours a little when it is touched.</summary>
public class OilMountainClick : InteractableObject
{
    public OilStationSnapperHolder m_Holder = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Holder.TestStream();
    }
}

/// <summary>The horn on the fuel station's sign, which calls the colour dragons to be filled.</summary>
public class Rovidav_GasSignHorn : ColorDragonCallCenterRadius
{
    public const string BlowClip = "HornBlow";

    public ClipPlayer m_Animation = null!;
    public SoundType m_SoundType;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        m_Pressed = true;
        if (!m_Animation.IsPlaying(BlowClip))
        {
            m_Animation.Play(BlowClip);
            Signal();
        }
    }

    public override void Signal()
    {
        Node.PlaySound(m_SoundType);
        base.Signal();
    }
}
