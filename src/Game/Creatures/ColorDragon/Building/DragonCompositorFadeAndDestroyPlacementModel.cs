/*
 * Moves a ghost under the game world's node, then hides its outlines and counts down in physics
 * steps until Finalization destroys it; InstantFinalization reaches the same end without the wait.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A ghost that has lost its slot: it fades where it is, and is gone half a second later.</summary>
public class DragonCompositorFadeAndDestroyPlacementModel : StandardDynamicPlacementModel
{
    private float m_Time = 0.5f;

    public override void Construct()
    {
        GetTransform().SetParent(DestinationManager.Instance.m_GameWorldTransform);
        StopOwnTween();
        SetProcessing(true);
    }

    public override void InstantFinalization() => Finalization();

    public override void FixedUpdate()
    {
        RunChilds<ColorDragonTemplatePartMaterial>(static outline => outline.SetVisible(false));
        m_Parent.LockBySession("Destroy_" + this.HashKey());
        m_Time -= Clock.PhysicsDelta;
        // The test is strict, so a countdown that lands exactly on zero runs for one more step.
        if (m_Time < 0)
        {
            AllTweensFinished();
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    public override void AllTweensFinished() => Finalization();

    public virtual void Finalization() => SceneObjectHelper.SafeDestroyObject(GetTransform());
}
