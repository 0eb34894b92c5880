using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The barn, where everybody finds a place in the straw.</summary>
internal static class Barns
{
    private const float RowDepth = 0.12f;

    public static void Barn(this Floor yard, string at)
    {
        var barn = yard.Prop(CastleYard.Props["Barn"], at);
        var rows = Spots.MakeRoom(barn, barn.All("Spot"), RowDepth);
        barn.AddHolder(
            () =>
                new FarmHouseSH
                {
                    m_VisibleCount = rows.Length,
                    m_Width = 3.4f,
                    m_LocalScaleForClonesZ = 0.2f,
                    m_ScaleOutParent = barn["Exit"],
                    m_StackTranform = barn["Stack"],
                    m_SnapTransformName = Rig.SeatMark,
                },
            spots: rows
        );
        barn.SnapsWith(DropSounds.Hay);
        barn.Moves(new MotionClip("Breeze", 7).Looping().ScaleX("Vane", 1, 0.7, 1, -0.8, -1, 1));
        barn.Answers(new MotionClip("Rock", 0.5f).Squash("Front", 1, 0.97, 1.02, 1), PickSounds.Hay).LetsScroll();

        yard.Put(FarmAnimals.Lamb, rows[0]).Held().Shifted(-1);
        yard.Put(FarmAnimals.Piglet, rows[1]).Held().Shifted(0.9f);
    }
}
