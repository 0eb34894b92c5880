namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A way up to the poster: the egg that reaches its top goes into the picture.</summary>
public class SuperEggPosterHome : SuperEggsHome
{
    public Node m_SnapInTransform = null!;
    public SnapperHolder m_Holder = null!;

    public override void OnHomeTrackStart() => m_RegisteredModel.OrNull()?.SetGrabbable(false);

    public override void OnHomeIn()
    {
        base.OnHomeIn();
        var egg = m_RegisteredModel!;
        egg.Node.SetParent(m_SnapInTransform);
        SceneObjectHelper.Identity(egg.Node);
        egg.SetGrabbable(true);
        m_Holder.ReleaseForced();
        m_Holder.Snap(egg.Get<Snapper>()!);
    }
}
