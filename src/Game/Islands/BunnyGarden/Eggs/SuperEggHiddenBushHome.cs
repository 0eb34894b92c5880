namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bush that parts for a super egg and closes behind it.</summary>
public class SuperEggHiddenBushHome : SuperEggHolderHome
{
    private const float OpensWithin = 2;

    public HiddenCharacterBush m_Bush = null!;

    public override void OnHomeTrackStart() => m_InTrack = true;

    public override void OnHomeIn()
    {
        base.OnHomeIn();
        m_InTrack = false;
        var egg = m_RegisteredModel!.Get<Snapper>()!;
        foreach (var holder in Holders.Where(holder => holder.CanSnap(egg)))
        {
            holder.Snap(egg);
        }
        m_Bush.SetOn(false);
    }

    public override void OnPhysicsStep()
    {
        if (!IsEggComing)
        {
            m_InTrack = false;
            return;
        }

        // Each opening sets the eggs in the bush chattering, so it is asked for only once.
        if (!m_Bush.IsOn() && Vec2.Distance(m_RegisteredModel!.Node.Position.XY, m_Holder.Position.XY) < OpensWithin)
        {
            m_Bush.SetOn(true);
        }
        if (IsSnapped())
        {
            m_RegisteredModel!.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }

    public void OnHomeOutStart() => m_Bush.SetOn(true);

    public void OnHomeOutEnd() => m_Bush.SetOn(false);
}
