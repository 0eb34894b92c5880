namespace Marrowvale.Game.Creatures;

/// <summary>Hangs a rider below the flying helmet, so that the helmet sits on its head.</summary>
public class MotorHelmetSnapperHolder : ScateboardSnapperHolder
{
    protected HatTrigger? m_HatTrigger;
    protected HatMount? m_Mount;

    private Node _rider = null!;
    private ControllPointResult? _fit;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        _rider = snapper.Node;
        snapper.RunChildsObjectScope<HatTrigger>(trigger => m_HatTrigger = trigger);
        m_Mount = Get<HatMount>();

        // This does not change, not even with a hat on top, and finding it allocates.
        _fit = m_Mount == null ? null : m_HatTrigger?.GetResult(m_Mount);
        OnLateFrame();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_HatTrigger = null;
        m_Mount = null;
        m_Model.LocalScale = Vec3.One;
    }

    /// <summary>The mount has dropped the helmet already.</summary>
    public override void SnapPlacement() { }

    public override void OnLateFrame()
    {
        if (m_HatTrigger == null || _fit == null)
        {
            return;
        }
        var pose = (m_Model.LocalPosition, m_Rot.LocalPosition, m_Rot.LocalRotation);
        m_Model.LocalPosition = Vec3.Zero;
        m_Rot.LocalPosition = Vec3.Zero;
        m_Rot.LocalRotation = Quat.Identity;
        m_Model.LocalScale = Vec3.One;

        var size = HangRider(m_HatTrigger.Node.Parent!, _fit);

        (m_Model.LocalPosition, m_Rot.LocalPosition, m_Rot.LocalRotation) = pose;
        m_Model.LocalScale = new(1 / size, 1 / size, 1);
    }

    /// <returns>The rider's size in the hat's terms.</returns>
    private float HangRider(Node head, ControllPointResult fit)
    {
        var size = Maths.DivideOrZero(_rider.WorldScale.X, head.WorldScale.X * fit.Scale.X);
        size = size == 0 ? 1 : size;
        var drop = _rider.Position - head.ToWorld(fit.Position);
        foreach (var spot in m_SnapTransforms)
        {
            // By the scale of the space that the spot lies in: its own would part head and helmet for any size but 1.
            drop.Y = Maths.DivideOrZero(drop.Y, spot.Parent!.WorldScale.Y);
            (spot.LocalPosition, spot.LocalScale) = (drop, new(size, size, spot.LocalScale.Z));
        }
        return size;
    }
}

/// <summary>A hat that is worn for one frame, and then takes off with its wearer hanging below.</summary>
public class MotorHelmetMount : HatMount
{
    protected CharacterTrigger? m_Trigger;

    public override void PlayEffects(CharacterTrigger trigger)
    {
        base.PlayEffects(trigger);
        m_Trigger = trigger;
    }

    // A save may catch the helmet in the one frame in which it is only a hat.
    public override void PostLoad()
    {
        base.PostLoad();
        m_Trigger = GetTrigger();
    }

    public override void OnFrame()
    {
        var trigger = m_Trigger;
        m_Trigger = null;
        if (trigger != null && trigger.GetMounted() == this)
        {
            TakeOffWith(trigger);
        }
    }

    private void TakeOffWith(CharacterTrigger trigger)
    {
        // A snowman or a statue only wears it.
        if (trigger.GetParentObject() is not { } wearer || !wearer.TryGet<CharacterSnapper>(out var rider))
        {
            return;
        }
        trigger.UnMountForcedAll();
        wearer.ForceInto(PlacementStates.PostDrag);
        wearer.LeaveSeat();
        RunChildsObjectScope<ScateboardSnapperHolder>(seat => seat.FastSnap(rider));
        this.ForceInto(PlacementStates.PostDrag);
    }
}
