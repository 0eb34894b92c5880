namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A nest on a hill. An egg gives it up if the child fills it first.</summary>
public class SuperEggHillHome : SuperEggHolderHome
{
    private const string BodyKey = "egg";

    public override void OnHomeTrackStart() => SetInTrack(true);

    public override void OnHomeIn()
    {
        base.OnHomeIn();
        var egg = m_RegisteredModel!.Get<Snapper>()!;
        foreach (var holder in Holders.Where(holder => holder.GetAnySnappedSnapper() == null))
        {
            egg.Node.SetParent(null);
            holder.FastSnap(egg);
        }
        SetInTrack(false);
    }

    public override void OnPhysicsStep()
    {
        if (!IsEggComing)
        {
            SetInTrack(false);
        }
        else if (!m_InTrack && IsSnapped())
        {
            m_RegisteredModel!.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }

    /// <summary>The nest takes nothing else while an egg hops in.</summary>
    private void SetInTrack(bool inTrack)
    {
        if (inTrack != m_InTrack)
        {
            m_InTrack = inTrack;
            m_SnapperPhysicsBody.EnableBy(!inTrack, BodyKey);
        }
    }
}
