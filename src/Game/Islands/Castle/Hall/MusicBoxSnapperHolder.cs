namespace Marrowvale.Game.Islands.Castle;

/// <summary>A box of instruments that offers one at a time: the last one rises, and the others lie out of sight.</summary>
public class MusicBoxSnapperHolder : SnapperHolder
{
    public const string Mark = "SHTransMusicBox";

    private const int NoIndex = int.MinValue;
    private const float MoveSeconds = 0.5f;

    public ChestState? m_ChestState;

    /// <summary>Whether an instrument may show.</summary>
    public virtual bool CheckObjectState() => m_ChestState!.m_IsOpen;

    /// <summary>The local height of a sunk spot.</summary>
    public virtual float GetOffset() => -0.3f;

    /// <summary>The local height of a risen spot.</summary>
    public virtual float GetNextPositionY() => 0.3f;

    public override string GetSnapperHolderTransformName() => Mark;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        ReShowInstrument();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        ReShowInstrument();
    }

    public override void ApplyState(StateMicroSaveData data)
    {
        base.ApplyState(data);
        ReShowInstrument();
    }

    /// <returns>The highest filled spot; the smallest integer for an empty box.</returns>
    public int GetLastSnappedIndex() =>
        GetSnappedSnappers().FindLastIndex(snapper => snapper != null) is >= 0 and var index ? index : NoIndex;

    public void ReShowInstrument()
    {
        var snappers = GetSnappedSnappers();
        var shown = CheckObjectState() ? GetLastSnappedIndex() : NoIndex;
        for (var i = snappers.Count - 1; i >= 0; i--)
        {
            if (snappers[i] == null)
            {
                MakeReady(m_SnapTransforms[i]);
            }
            else if (i != shown)
            {
                Slide(m_SnapTransforms[i], risen: false);
            }
        }

        if (shown != NoIndex)
        {
            Slide(m_SnapTransforms[shown], risen: true);
        }
    }

    /// <summary>An empty spot waits at the top, so that the next instrument shows at once.</summary>
    private void MakeReady(Node spot)
    {
        spot.LocalPosition = spot.LocalPosition.WithY(GetNextPositionY());
        spot.LocalScale = Vec3.One;
    }

    private void Slide(Node spot, bool risen)
    {
        var from = spot.LocalPosition;
        TweenLocalScale.Begin(spot, MoveSeconds, risen ? Vec3.One : Vec3.Zero);
        TweenPosition.Begin(
            spot,
            MoveSeconds,
            from.WithY(risen ? GetNextPositionY() : GetOffset()),
            from,
            risen ? () => StaticRunChilds<PhysicsBody>(spot, body => body.Refresh()) : null,
            UITweener.Method.EaseIn,
            TweenPositionType.Local
        );
        this.EnableBodiesBelow(spot, risen);
    }
}

/// <summary>The inside of the jewellery chest ("brangenybių skrynia"), whose treasures grow and shrink with its lid.</summary>
public class BrangenybiuSkryniaSH : SnapperHolder
{
    private const float GrowSeconds = 0.3f;
    private const float ShrinkSeconds = 1;

    public ChestState m_ChestState = null!;

    public void RefreshObjects()
    {
        var (seconds, scale) = m_ChestState.IsOpen() ? (GrowSeconds, Vec3.One) : (ShrinkSeconds, Vec3.Zero);
        m_SnapTransforms.ForEach(spot => TweenLocalScale.Begin(spot, seconds, scale));
    }
}

/// <summary>The music box's lid, with which its top instrument rises and sinks.</summary>
public class MusicBoxChestState : ChestState
{
    public MusicBoxSnapperHolder m_Holder = null!;

    public override void ToggleChestSilent(bool open, bool silent)
    {
        base.ToggleChestSilent(open, silent);
        m_Holder.ReShowInstrument();
    }
}
