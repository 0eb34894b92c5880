/*
 * Rings a house's bell and, if the house has room, picks one dragon to fly there. DirectCall goes
 * through the candidate lists in turn, lets Remove strike out those that may not come, and sends a
 * random one of the rest in the state named by GetPlacementModelName. FlyerStart then gives the
 * flight its target, and ResolveCall puts the dragon into the holder.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The bell of a dragon house, which calls a dragon home.</summary>
public class ColorDragonSnapperHolderCall : DirectCall
{
    public const string RingClip = "DShop_BellRing";

    private const float SecondsToFrown = 1;
    private static readonly Vec2 Doorway = new(0.3f, 0.3f);

    public SnapperHolder m_SnapperHolder = null!;
    public Node m_Graphics = null!;
    public ClipPlayer m_Animation = null!;
    public SoundType m_SoundType = CastleSounds.Null;

    /// <summary>
    /// A negative index means that the holder has no free spot.
    /// </summary>
    private bool IsFull => m_SnapperHolder.GetFreeSpotIndex(null) < 0;

    public override void OnCreate()
    {
        base.OnCreate();
        Enable(false);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        Enable(true);
    }

    public void Enable(bool on)
    {
        m_Graphics.SetActive(on);
        this.EnableBodiesBelow(Node, on);
    }

    public override void Call()
    {
        if (IsFull)
        {
            m_SnapperHolder
                .GetAnySnappedSnapper()
                ?.Run<CharacterEmotions>(face => face.PlayExpressionDelayed(ExpressionType.Mad, SecondsToFrown));
        }
        else
        {
            base.Call();
        }

        Node.PlaySound(m_SoundType);
        m_Animation.Play(RingClip);
    }

    public override void FlyerStart(CallBaseParameters parameters)
    {
        parameters.ResolveDistance = Doorway;
        parameters.Center = parameters.Position = m_SnapperHolder.GetSnapTransform(0).Position;
    }

    public override void ResolveCall(BehaviourModelBase model)
    {
        // Room is checked again on arrival, because Call saw the holder only as it was when the
        // bell rang. With one free spot, two rings before the first dragon lands can send two
        // dragons: the first takes the spot, and the second goes into PostDrag instead.
        if (IsFull)
        {
            Log.Info("post drag for house conflict");
            model.CreatePlacementModel(PlacementStates.PostDrag);
            return;
        }

        model.CreatePlacementModel("");
        model.Run<Snapper>(m_SnapperHolder.Snap);
    }

    public override void Remove(List<BehaviourModelBase> list)
    {
        CallSteps.RemoveNonDragons(list);
        // Dragons already flying to a house share this state, so another ring does not divert
        // them.
        CallSteps.RemoveCalledBy(list, GetPlacementModelName());
        RemoveThisCall(list);
    }

    /// <summary>A house with a dragon in it calls no other.</summary>
    public override void RemoveThisCall(List<BehaviourModelBase> list)
    {
        if (m_SnapperHolder.GetAnySnappedSnapper() is { } lodger)
        {
            list.RemoveAll(model => model.GetParentObject() != lodger.GetParentObject());
        }
    }

    public override string GetPlacementModelName() => ColorDragonBehaviourModel.DirectHouses;
}

/// <summary>A call that summons one dragon: a flying one if it can, else a standing one, else one from a holder.</summary>
public class DirectCall : ColorDragonCallBase
{
    public override void Call()
    {
        foreach (var list in CallSteps.Candidates())
        {
            if (Direct(list))
            {
                return;
            }
        }
    }

    public override void Call(BehaviourModelBase model) => this.Send(model, GetPlacementModelName());

    public virtual string GetPlacementModelName() => "";

    private bool Direct(List<BehaviourModelBase> list)
    {
        // The list is a copy, so striking models from it leaves the registry as it was.
        Remove(list);
        if (list.Count == 0)
        {
            return false;
        }

        Call(list[Rng.Range(0, 100_000) % list.Count]);
        return true;
    }
}
