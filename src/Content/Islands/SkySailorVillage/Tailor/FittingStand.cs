/*
 * Sets up the mannequin's stand, the station where its clothes are chosen and the clip that packs
 * the result. AddTo makes a holder for the mannequin and a ClothesComposition, and links them both
 * ways. The same composition then goes to AddStation, which points the compositor and the compose
 * button at it, and serves as the key for the island's first state, so it must be made before
 * either step.
 */
using Marrowvale.Game.Kits;
using Kind = Marrowvale.Game.Characters.ClothesViewType;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The mannequin in the tailor's tent, with the station that dresses it and the rig that packs the result.</summary>
[ToyBox]
internal static class FittingStand
{
    private const float Zoom = 2.7f;

    /// <summary>From the mannequin's feet to the foot of the box.</summary>
    private const float ToBox = 1.75f;

    /// <summary>The unseen frame that carries the slots. It stays on its stand.</summary>
    public static Toy TailorsMannequin() => new Toy(Garments.Frames["Mannequin"]).Untouchable().WithSlots().Snaps();

    public static void AddTo(Floor wing)
    {
        var stand = wing.Prop(Garments.Frames[nameof(FittingStand)], at: "StandSpot");
        // The snap name and the template in m_Source both come from the method TailorsMannequin,
        // so renaming that method keeps the two in step.
        var holder = stand
            .Part("Base")
            .AddHolder<ClothesCompositorSH>(data: new() { m_SnapNames = [nameof(TailorsMannequin)] });
        holder.m_Source = Toys.Template(TailorsMannequin);
        holder.m_Composition = stand.Add(() =>
            new ClothesComposition
            {
                m_Holder = holder,
                m_BoxPosition = wing["GiftSpot"],
                m_PackTransform = stand["Rig"],
            }
        );
        // Times in the clip are fractions of PackingSeconds. B shrinks to 0.01 by 0.7, just before
        // C is back down at 0.72; if those two crossed, the lid would shut on clothes still in the
        // air. The clip holds its last frame, so B stays tiny afterwards.
        stand["Rig"].CanPlay(Packing());
        stand.Answers(new MotionClip("Sway", 0.9f).Wobble("Dummy", 11).Wobble("Base", 11), PickSounds.Wood);
        AddStation(wing, holder.m_Composition);
        // The two arrays pair up by position and must stay equally long: type 1 goes with index 5,
        // type 2 with index 1 and type 7 with index 4.
        wing.Island.FirstState.Set(
            holder.m_Composition,
            new ColorCompositionMicroSaaveData { Type = [0, 1, 2, 3, 4, 5, 6, 7], Index = [0, 5, 1, 2, 3, 6, 7, 4] }
        );
    }

    private static void AddStation(Floor wing, ClothesComposition composition)
    {
        var station = new Station<ClothesCompositor>(wing.Island, ClothesCompositor.GuiKey, Zoom);
        station.Compositor.m_CompositionDestination = composition.Node;
        station.Compositor.m_Stars = station.AddTop().AddStars(ClothesComposition.AllStars);
        station.AddSwatches<ClothesCompositorColor>(Garments.ColourCount);
        // Each value of the enum gets a tab, so a new value also needs a drawing in
        // Garments.Frames named after it with "Icon" at the end.
        foreach (var kind in Enum.GetValues<Kind>())
        {
            var row = station.AddTab(Garments.Frames[$"{kind}Icon"], () => new ClothesViewButton { m_Type = kind });
            Garments.Offer(row, kind);
        }

        // The button's drawing comes from the station's sheet, but the button itself stands in the
        // wing, beside the camera point that is passed with it.
        var button = wing.Prop(Station.Drawing["ComposeButton"], at: "ClothesButtonSpot", name: "ClothesButton");
        station.AddButton<ClothesCompositorButton>(button, composition, wing["ClothesCameraPoint"]);
    }

    /// <summary>The lid lifts, the clothes twirl and dive in, the lid shuts and the box jumps for joy.</summary>
    private static MotionClip Packing() =>
        new MotionClip("Pack", ClothesComposition.PackingSeconds)
            .Ending(ClipEnd.Hold)
            .MoveY("C", 0, (0.15, 1), (0.62, 1), (0.72, 0), (0.78, 0), (0.86, 0.5), (0.94, 0), 0)
            .MoveX("C", 0, (0.15, 0.7), (0.62, 0.7), (0.72, 0), 0)
            .Turn("CC", 0, (0.15, -35), (0.62, -35), (0.72, 0), 0)
            .MoveX("B", 0, (0.3, 0), (0.5, ToBox), ToBox)
            .MoveY("B", 0, (0.15, 0), (0.45, 1.4), (0.62, 0.2), 0.2)
            .Turn("B", 0, (0.1, 6), (0.2, -6), (0.3, 6), (0.5, 0), 0)
            .Scale("B", 1, (0.25, 1), (0.5, 0.45), (0.62, 0.2), (0.7, 0.01), 0.01)
            .MoveY("A", 0, (0.78, 0), (0.86, 0.5), (0.94, 0), 0);
}
