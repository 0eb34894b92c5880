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

/// <summary>Finds the bird or box that belongs with this one: their ids end alike.</summary>
public class NesterRouting : InteractableObject
{
    private DynamicObject? m_RoutedObject;

    public string GetOwnExtension() =>
        Get<DynamicObject>() is { } own ? RegistratorNamesAndIds.GetExtension(own.GetId()) : "";

    /// <summary>Once something is found it is kept, whatever is asked for, until it is destroyed.</summary>
    public DynamicObject? GetRoutedObject(string name) =>
        m_RoutedObject =
            m_RoutedObject.OrNull()
            ?? RegisterManager.Find<DynamicObjectsRegistrator>()?.GetObjectByKey($"{name}%{GetOwnExtension()}");
}

/// <summary>A bird's side of its tie to a nest box.</summary>
public class NesterSlave : NesterRouting
{
    private static readonly string[] BoxNames = [.. Enumerable.Range(1, 10).Select(number => $"NestingBox{number}")];

    public NesterMaster? GetMaster()
    {
        foreach (var name in BoxNames)
        {
            if (GetRoutedObject(name) is { } found)
            {
                return found.Get<NesterMaster>() is { } box && box.HasBird() ? box : null;
            }
        }
        return null;
    }

    /// <summary>The box that the bird sits in has been touched.</summary>
    public void OnDrag()
    {
        // A bird that is still sliding in cannot leave, and must keep its seat.
        if (Get<BehaviourModelBase>() is { } bird && bird.GetLockSession() == "")
        {
            this.LeaveHolder();
            bird.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }
}

/// <summary>The part of a nest box that goes onto a tree.</summary>
public class NesterBoxSnapper : Snapper;

/// <summary>The seat of a nest box, where a bird settles down to lay.</summary>
public class NesterSlaveSnapperHolder : SnapperHolder
{
    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        snapper.Run<FlipObjectDragger>(dragger => dragger.SetFlip(false));
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Run<BeeAnimator>(animator => animator.Play(FlierSteps.LayClip));
    }
}
