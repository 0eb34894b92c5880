/*
 * Builds the knitting machine and the clips that drive it. AddTo places the machine, gives it a
 * holder that snaps a WoolBall, and hands that holder its animation, the creator of garments and
 * the places it works with. Graph joins a short and a full run, both made by Running, and each run
 * calls back into the holder by method name near its end. The reset trigger leads back to rest
 * from any state.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.SkySailorVillage;
using Machine = Marrowvale.Game.Islands.SkySailorVillage.YarnMachineSnapperHolder;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The machine that takes a ball of wool in its bowl and knits a garment from the collar down.</summary>
internal static class YarnMachine
{
    /// <summary>
    /// The creator looks up each toy by the outfit's ToString(), so an outfit added here needs a
    /// toy template of that very name.
    /// </summary>
    private static readonly Outfit[] Knitwear =
    [
        Outfit.RedKnitDress,
        Outfit.GrandpasVest,
        Outfit.TealKnitDress,
        Outfit.GrannysShawl,
        Outfit.GoldKnitDress,
    ];

    public static void AddTo(Floor wing)
    {
        var machine = wing.Prop(TailorWing.Things[nameof(YarnMachine)], at: "MachineSpot").Touchable();
        // The cover is not drawn: its sprite moves to a mask on the same node. The full run then
        // scales the cover's height from 1 to 0 at an even rate, so half the mask is left after
        // 1.4 of the 2.8 seconds.
        var cover = machine["Cover"].Get<SpriteView>()!;
        cover.Enabled = false;
        cover.Node.Add<MaskView>().Sprite = cover.Sprite;

        var holder = machine.AddHolder<Machine>(data: new() { m_SnapNames = [nameof(WoolToys.WoolBall)] });
        holder.m_Animation = machine.Root.Follows(Graph());
        holder.m_Creator = machine["Needles"]
            .Add(() =>
                new ObjectInstanceCreatorNoClick
                {
                    m_PossibleObjectsToCreate = [.. Knitwear.Select(outfit => Toys.Template(outfit.ToString()))],
                    m_InitialScale = 1,
                }
            );
        holder.m_ClothesPosition = machine["Work"];
        holder.m_ClothesDropPosition = wing["KnitwearSpot"];
        holder.m_ParticlePositions = machine.All("Dust");
        machine.HintsOnTouch(Machine.HintKey, HandGesture.Tap, at: "Spot");
    }

    private static StateGraph Graph()
    {
        var brief = Running(Machine.ShortAnim, seconds: 1, turns: 1).Event(0.99, nameof(Machine.Wool_ShortAnimEnd));
        var full = Running(Machine.FullAnim, seconds: 2.8f, turns: 4)
            .ScaleY("Cover", 1, 0)
            .Eased(Ease.Linear)
            .Scale("Spot", 1, 0.8, 0.1)
            .Show("Thread", from: 0.03, to: 0.97)
            .Event(0.99, nameof(Machine.Wool_FullAnimEnd));
        return new StateGraph()
            .State(new MotionClip(Machine.ResetTrigger))
            .OnTrigger(brief.Name, brief)
            .OnTrigger(full.Name, full, fade: 0)
            .LinkAny(Machine.ResetTrigger, When.Trigger(Machine.ResetTrigger), fade: 0);
    }

    private static MotionClip Running(string name, float seconds, int turns)
    {
        // Keys alternate between 0 and the reach. Their number, 6 * turns + 1, is odd, so a needle
        // starts and ends at 0: one turn gives seven keys and three strokes, four turns give 25
        // keys and twelve strokes.
        ClipKey[] Strokes(double reach) =>
            [.. Enumerable.Range(0, 6 * turns + 1).Select(i => (ClipKey)(i % 2 * reach))];

        return new MotionClip(name, seconds)
            .Turn("Wheel", 0, -360 * turns)
            .Turn("Cog", 0, 720 * turns)
            .Turn("LeftNeedle", Strokes(14))
            .Turn("RightNeedle", Strokes(-14));
    }
}
