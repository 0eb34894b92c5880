namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A flail in the hand, whose ball swings on its chain only while somebody holds it.</summary>
public class ChainWeaponMount : ArmsUpMount
{
    public CatBall m_Chain = null!;

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        m_Chain.Run(true);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        m_Chain.Run(false);
    }
}

/// <summary>Sends away the flies that buzz about a thing.</summary>
public class MaceFlySelctificator : SelificatorBase
{
    public Node m_Flies = null!;

    public override void SetGui() => m_Flies.SetActive(false);

    public override void SetGame() => m_Flies.SetActive(true);
}

/// <summary>A floppy blade, which swings when the sword is moved but keeps its shape through a fast turn.</summary>
public class VerletSwordDynamicSystem : DynamicVerletSystem
{
    private const float FastDegreesPerFrame = 3.5f;

    private float m_RotZ;

    public override void OnActivate()
    {
        base.OnActivate();
        OwnReset();
    }

    public override void OnFrame()
    {
        var turned = MathF.Abs(Node.Angles.Z - m_RotZ);
        m_RotZ = Node.Angles.Z;
        if (MathF.Min(turned, 360 - turned) < FastDegreesPerFrame)
        {
            base.OnFrame();
        }
        else
        {
            OwnReset();
        }
    }

    public void OwnReset()
    {
        Array.ForEach(m_Atoms, atom => atom.ResetMotionWithTransform());
        m_Position = Node.Position.XY;
    }
}
