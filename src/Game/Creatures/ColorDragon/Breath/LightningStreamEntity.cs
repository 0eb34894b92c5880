namespace Marrowvale.Game.Creatures;

/// <summary>A bolt that joins nozzle and mouth, and charges the dragon for as long as it stands.</summary>
public class LightningStreamEntity : HermiteSpriteStreamEntity
{
    private const float FirstCharge = 1;
    private const int StepsBetweenCharges = 10;
    private const float EndGap = 0.005f;
    private const float FasterPerLine = 0.2f;

    /// <summary>The bolt's points, in order.</summary>
    public Node[] m_Transforms = [];
    public LineView[] m_Renderer = [];
    private float m_Offset;

    public override void OnFrame()
    {
        for (var i = 0; i < m_Transforms.Length; i++)
        {
            m_Transforms[i].Position = m_Parent.GetPosition(ShareAt(i));
        }

        DeliverOnce(FirstCharge);
        FadeIfStopping();
        m_Offset -= Clock.Delta;
        for (var i = 0; i < m_Renderer.Length; i++)
        {
            m_Renderer[i].OwnMaterial.TextureOffset = new((1 + FasterPerLine * i) * m_Offset, 0);
        }

        Pin(m_OutObject, Node.Parent, m_Parent.GetOutPosition());
        Pin(m_InObject, Node.Parent, m_Parent.GetPosition(1));
        if (m_Stoping)
        {
            DestroyWithEffects();
        }
        else if (AdvancedTime.Instance.m_FixedFrame % StepsBetweenCharges == 0)
        {
            m_Parent.EntityReached(FuelSeconds);
        }
    }

    /// <summary>The inner points are spread over all but a hair at either end.</summary>
    private float ShareAt(int point) =>
        (point, m_Transforms.Length - 1) switch
        {
            (0, _) => 0,
            var (index, last) when index == last => 1,
            (_, 2) => 0.5f,
            var (index, last) => (index - 1f) / (last - 2) * (1 - 2 * EndGap) + EndGap,
        };
}
