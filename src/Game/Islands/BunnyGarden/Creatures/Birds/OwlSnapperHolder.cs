namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A nest or perch. The bird that the child puts in it makes it the home of its own chicks.</summary>
public class OwlSnapperHolder : SnapperHolder
{
    public ComplexBirdHome m_Home = null!;

    /// <summary>It lies on the ground, and is not raised.</summary>
    public bool m_Ground;

    public VikingsChickenType GetHomeType() => m_Home.GetChickenType();

    public void SetHomeType(VikingsChickenType type) => m_Home.SetChickenType(type);

    /// <summary>Swaps kinds with the holder whose home was that bird's.</summary>
    public void ExchangeIfNeeded(VikingsChickenType t)
    {
        foreach (var other in Stage.FindAll<OwlSnapperHolder>(includeInactive: true))
        {
            if (other != this && other.GetHomeType() == t)
            {
                other.SetHomeType(GetHomeType());
                SetHomeType(t);
            }
        }
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Run<BeeAnimator>(animator => animator.Play(FlierSteps.LayClip));
        NoteHen(snapper, seated: true);
        snapper.GetParentObject()?.Run<ComplexBirdBehaviourModel>(bird => ExchangeIfNeeded(bird.GetChickenType()));
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        NoteHen(snapper, seated: false);
        snapper.Run<BeeAnimator>(animator => animator.Play(AnimalSteps.IdleClip));
    }

    /// <summary>Chicks cannot walk up to a raised nest, so they wait below as they do for a hen that is carried.</summary>
    private void NoteHen(Snapper snapper, bool seated) =>
        snapper
            .GetParentObject()
            ?.Run<VikingsChickenBehaaviourModel>(hen =>
            {
                if (!m_Ground)
                {
                    GroundPath
                        .Instance.OrNull()
                        ?.SetDragPosition(seated, hen.GetChickenType(), seated ? snapper.Node.Position.XY : Vec2.Zero);
                }
                ExchangeIfNeeded(hen.GetChickenType());
            });
}
