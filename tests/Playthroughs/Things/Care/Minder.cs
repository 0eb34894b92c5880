namespace Marrowvale.Playthroughs.Things.Care;

/// <summary>The gestures with which a child looks after somebody.</summary>
internal static class Minder
{
    public const float Ground = -3.6f;

    /// <summary>The practice island with toys standing in a row.</summary>
    public static Playtest With(params Func<Toy>[] toys) => With(_ => { }, toys);

    public static Playtest With(Action<Floor> furnish, params Func<Toy>[] toys) =>
        Playtest.OnPractice(floor =>
        {
            furnish(floor);
            foreach (var (index, toy) in toys.Index())
            {
                floor.Put(toy, at: floor.Mark(index == 0 ? 5 : 7 + 1.5f * index, Ground));
            }
        });

    extension(Playtest play)
    {
        public Node MouthOf(string who) => play.Find(who).GetBelow<MouthEater>()!.Node;

        public string LipsOf(string who) =>
            play.Find($"{who}/Shapes").Children.Single(shape => shape.IsActiveSelf).Name;

        public int PatchesOn(string who, PutosSpriteType kind) =>
            play.Find(who).GetAllBelow<Putos>().Count(patch => patch.GetSpriteType() == kind);

        /// <summary>Holds a vessel at a mouth until it is empty, and puts it aside.</summary>
        public void GiveToDrink(string who, string vessel)
        {
            var liquid = play.Find(vessel).Get<LiquidContainer>()!;
            play.Carry(vessel, to: play.MouthOf(who).Position.XY + new Vec2(0.5f, -0.1f));
            play.RunUntil(() => liquid.m_LiquidValue == 0);
            play.MoveTo((Rng.Range(11f, 14f), Ground - 0.8f));
            play.Drop();
        }

        /// <summary>Moves the tool that is in the hand up and down a body.</summary>
        public void Rub(string who, Func<bool> until)
        {
            for (var stroke = 0; stroke < 80 && !until(); stroke++)
            {
                play.MoveTo(play.Find(who).Position.XY + new Vec2(stroke % 2 - 0.5f, 0.3f + stroke % 5 * 0.5f));
            }

            Assert.True(until());
        }
    }
}
