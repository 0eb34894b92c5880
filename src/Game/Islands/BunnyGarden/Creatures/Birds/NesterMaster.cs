namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A nest box, whose birds fly off when it is touched.</summary>
public class NesterMaster : NesterRouting
{
    public const int TakesBird = 1;

    private const float FlightRadius = 3;
    private const float FlightDepth = -55;

    /// <summary>The kind of bird that belongs to it.</summary>
    public Template m_Template = null!;

    public Node m_HomeOutsideTransform = null!;
    public Node m_HomeInsideTransform = null!;
    public int m_Bird = -1;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        RunChilds<NesterSlave>(bird => bird.OnDrag());
    }

    public bool HasBird() => m_Bird == TakesBird;

    /// <summary>Whether a box takes a bird is settled when it is built, so this changes nothing.</summary>
    public void SetBird(int value) { }

    public NesterSlave? GetSlave() => GetRoutedObject(m_Template.Root.Name)?.Get<NesterSlave>();

    public Vec3 GetAutoFlyPosition() => Node.Position + (Vectors.RandomNormal() * FlightRadius).WithZ(FlightDepth);

    public Node GetHomeOutsideTransform() => m_HomeOutsideTransform;

    public Node GetHomeInsideTransform() => m_HomeInsideTransform;
}
