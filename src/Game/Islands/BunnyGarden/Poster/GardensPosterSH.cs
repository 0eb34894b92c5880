namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Takes an egg onto the poster, in place of the one that is there.</summary>
public class GardensPosterSH : SnapperHolder
{
    public GardensPoster m_Poster = null!;

    public override int GetFreeSpotIndex(Snapper? snapper) => 0;

    public override void Snap(Snapper snapper)
    {
        UnSnapInsideEgg();
        m_Poster.AddObject(snapper.Get<DynamicObject>()!);
        snapper.Node.LocalAngles = Vec3.Zero;

        foreach (var egg in Stage.FindAll<SuperEggBehaviourModel>())
        {
            if (
                egg.Node != snapper.Node
                && egg.GetCurModel() is SuperEggPosterHomePlacementModel walk
                && !walk.IsHomeReached()
            )
            {
                egg.GoHomeOrStop();
            }
        }
    }

    public void UnSnapInsideEgg() =>
        RunChilds<SuperEggBehaviourModel>(egg =>
        {
            egg.Run<BeeAnimator>(body => body.Play(AnimalSteps.IdleClip));

            // The child may be on another floor during a save, and a fall would end there.
            if (egg.GetCurModel()?.IsOnCurrentFloor() == false)
            {
                egg.GoHomeOrStop()?.InstantFinalization();
                return;
            }
            egg.CreatePlacementModel(PlacementStates.PostDrag);
        });
}

/// <summary>A gate that sends the egg put into it running to the poster.</summary>
public class EggInSnapperHolder : SnapperHolder
{
    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect)
    {
        snapper.Run<BehaviourModelBase>(egg => egg.CreatePlacementModel(SuperEggBehaviourModel.PosterHomeNearest));
        return true;
    }
}
