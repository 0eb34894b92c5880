using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>It stops as soon as it can reach its flies, but not behind somebody who stands there.</summary>
internal sealed class HoppingFrog : FrogBehaviourModel
{
    public HoppingFrog() => Add(AnimalStates.Home, typeof(WayHome));

    private sealed class WayHome : FrogHomePlacementModel
    {
        /// <summary>From a bough it leaps to the ground, rather than hop down through the air.</summary>
        public override void BuildPath()
        {
            base.BuildPath();
            m_Path!.m_Position = m_Path.m_Lengths[0];
        }

        public override void Update()
        {
            base.Update();
            if (m_Parent.GetCurModelType() != AnimalStates.HomeIdle || !this.IsOnCurrentFloor())
            {
                return;
            }
            m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
            if (m_Parent.GetCurModel() is not StandardGravityPlacementModel fall)
            {
                return;
            }
            var (frog, home) = (GetTransform(), GetFinalPosition());
            var place = Crowd.PlaceNear(frog, fall, fall.Landing);
            // From further away it would only hop back.
            place = Vec2.Distance(place.XY, home.XY) < ActionRange ? place : Crowd.PlaceBelow(frog, fall, home);
            if (place == fall.Landing)
            {
                // No hand is to take it out of its fall.
                m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);
            }
            else
            {
                FeetHolder.Drop(fall.GetParent(), place);
            }
        }
    }
}
