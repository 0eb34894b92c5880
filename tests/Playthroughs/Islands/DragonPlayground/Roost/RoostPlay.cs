/*
 * Gives playthroughs on floor 1 of the dragon island three ready-named dragons and the gestures
 * made with them. A test opens a play with Start, picks a dragon by the ids of its look, and then
 * seats it by the belly or holds its head, using the points that the second extension block works
 * out from the dragon's parts. The dragons are looked up again at every access, so a property read
 * after a reload finds the present node.
 */
using Marrowvale.Content.Dragons;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Roost;

/// <summary>The roost's three dragons, and the steps that its tests share.</summary>
internal static class RoostPlay
{
    public static int GaugesShown => HintsManager.Instance.GetAllBelow<OptiMomentFactorAnimation>().Length;

    public static Playtest Start() => Playtest.OnIsland(Worlds.DragonPlayground, floor: 1);

    extension(Playtest play)
    {
        public Node Pickle => play.Dragon(DragonLook.Pickle);

        public Node Petal => play.Dragon(DragonLook.Petal);

        public Node Cinder => play.Dragon(DragonLook.Cinder);

        public Node[] Dragons => [play.Pickle, play.Petal, play.Cinder];

        // Single throws unless exactly one dragon on the floor carries the look's ids in the same
        // order.
        public Node Dragon(DragonLook look) =>
            play.FindAll("ColorDragon")
                .Single(dragon => dragon.Get<ColorDragonCharacter>()!.m_Data!.Ids.SequenceEqual(look.Record().Ids));

        /// <summary>Picks a dragon up by its belly and brings that to a point, without letting go.</summary>
        public void Bring(Node dragon, Vec2 belly)
        {
            play.ScrollTo(dragon.Belly);
            play.Press(dragon.Belly);
            play.MoveTo(belly);
            play.Run(0.3f);
        }

        // Bring leaves the finger down, so the dragon is dropped by the Lift here, one unit above
        // the holder's spot.
        public void Seat(Node dragon, string holder)
        {
            play.Bring(dragon, play.Find($"{holder}/Spot").Position.XY + Vec2.Up);
            play.Lift();
        }

        // The finger stays on the brow afterwards, so the caller has to lift it.
        public void HoldHead(Node dragon)
        {
            var brow = dragon.Part("LeftEye").Position.XY;
            play.ScrollTo(brow);
            play.Press(brow);
        }

        public void GoDownAndBack()
        {
            play.JumpToFloor(0);
            play.Run(0.3f);
            play.JumpToFloor(1);
        }
    }

    extension(Node dragon)
    {
        public ColorDragonFire Fire => dragon.GetBelow<ColorDragonFire>()!;

        public bool FacesRight => dragon.Get<FlipObjectDragger>()!.GetFlip();

        public Vec2 Belly => dragon.Part("Model").Position.XY + Vec2.Down * 0.2f;

        public Node Part(string name) => InteractableObject.FindInObjectScope(dragon, name)!;
    }
}
