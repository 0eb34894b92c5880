namespace Marrowvale.Content.Building;

/// <summary>A tap that also fills the vessels that stand under it, which feel its stream only while they are held.</summary>
internal sealed class OpenTap : WaterStream
{
    public override IEnumerator FillLiquidContainerMethod()
    {
        while (true)
        {
            yield return null;
            foreach (var vessel in m_Containers.Union(StandingBelow()).Where(WantsMore).ToArray())
            {
                vessel.ChangeLiquidLevel(AmountThisFrame, null, m_LiquidParameters, m_Flow.StartColour, false);
            }
        }
    }

    private IEnumerable<LiquidContainer> StandingBelow() =>
        GetAllBelow<PhysicsBody>()
            .Where(body => body.m_BodyType == PhysicsBodyType.DynamicInteraction && body.GetRoot() == Node)
            .SelectMany(stream =>
                PhysicsBroadphase.Instance.GetCollisionsList(stream, PhysicsBodyType.DynamicInteraction)
            )
            .Select(body => body.GetRoot().Get<LiquidContainerVisual>())
            .OfType<LiquidContainer>();
}
