namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The machine that makes an ice cream at a touch, and keeps it until it is taken.</summary>
public class SweetsMachine : SnapperHolderNoSnap
{
    public const string CreateKey = "Create";
    public const string PourKey = "Pour";
    public const string FinishedKey = "Finished";

    public ClipPlayer m_Animation = null!;
    public ObjectInstanceCreator m_IceCreamCreator = null!;
    public string m_ProcessAnimation = "SweetsMachine_IceCreamProcess";
    public string m_ReleaseAnimation = "SweetsMachine_IceCreamEnd";

    public bool HasIceCream => GetAnySnappedSnapper() != null;

    /// <summary>A floor change stops the clip, which would leave a bare cone locked in for ever.</summary>
    public override void OnActivate()
    {
        GetAnySnappedSnapper()?.Run<IceCreamShape>(iceCream => iceCream.m_TopAnimation.Play(true, fast: true));
        HandOver();
        m_Animation.Sample(m_ProcessAnimation, HasIceCream ? 1 : 0);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(PickSounds.Plastic);
        if (!HasIceCream)
        {
            m_Animation.Play(m_ProcessAnimation);
            Node.PlaySound(MountainSounds.Floor2.IceMachinePlay);
        }
    }

    public override void AnimationKeyFrame(string key)
    {
        base.AnimationKeyFrame(key);
        switch (key)
        {
            case CreateKey:
                DropCone();
                break;
            case PourKey:
                GetAnySnappedSnapper()?.Run<IceCreamShape>(Pour);
                break;
            case FinishedKey:
                HandOver();
                break;
        }
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Animation.Play(m_ReleaseAnimation);
        Node.PlaySound(MountainSounds.Floor2.IceMachineTake);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        if (HasIceCream)
        {
            m_Animation.Sample(m_ProcessAnimation, 1);
        }
    }

    private static void Pour(IceCreamShape iceCream)
    {
        iceCream.SetRandomTopping();
        iceCream.ShowTopping();
    }

    private void DropCone()
    {
        var made = m_IceCreamCreator.CreateObject();
        this.EnableBodiesBelow(made, false);
        StaticRun<Snapper>(made, Snap);
        StaticRun<IceCreamShape>(
            made,
            iceCream =>
            {
                iceCream.SetRandomBottom();
                iceCream.SetRandomTopping();
            }
        );
    }

    private void HandOver()
    {
        if (GetAnySnappedSnapper() is { } iceCream)
        {
            this.EnableBodiesBelow(iceCream.Node, true);
        }
    }
}
