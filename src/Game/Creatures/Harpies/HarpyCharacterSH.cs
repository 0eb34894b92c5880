namespace Marrowvale.Game.Creatures;

/// <summary>The saddle on a harpy's or an eagle's back: she takes off with a rider, and lands without.</summary>
public class HarpyCharacterSH : HorseSHA
{
    protected override bool TakesOff => true;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        LetGo(new DragonPostDragPlacementModelParams());
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        LetGo(null);
    }

    /// <summary>Her state is loaded before her rider, so she would hover with folded wings.</summary>
    public override void PostLoad()
    {
        base.PostLoad();
        if (GetAnySnappedSnapper() != null)
        {
            m_Horse.Get<BehaviourModelBase>()?.GetCurModel()?.RefreshActionAnimation();
        }
    }

    /// <summary>She stays where she is if a holder, a wearer or the tray has her.</summary>
    private void LetGo(PlacementModelBaseParams? parameters) =>
        m_Horse.Run<BehaviourModelBase>(harpy =>
        {
            if (
                harpy.GetCurModelType()
                is not (PlacementStates.IdleAfterSnap or PlacementStates.IdleAfterMount or PlacementStates.Selector)
            )
            {
                harpy.CreatePlacementModel(PlacementStates.PostDrag, parameters: parameters);
            }
        });
}
