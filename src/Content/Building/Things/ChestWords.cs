using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Building;

/// <summary>Makes a chest of a drawing with a lid "Raised", a hidden lid "Shut", and spots in a group "Contents".</summary>
internal static class ChestWords
{
    public static ArtSheet Sheet => Art.Sheet("Building/Things/Chests");

    /// <summary>Adds the lid and the holder inside, whose reach is switched off with the contents.</summary>
    public static TLid AddChest<TLid, THolder>(this Thing chest, out THolder inside)
        where TLid : ChestState, new()
        where THolder : SnapperHolder, new()
    {
        var spots = Spots.MakeRoom(chest, chest.All("Spot"), Spots.Room);
        // Spots are drawn from the back row to the front one, but filled by their numbers.
        inside = chest
            .Part("Contents")
            .AddHolder(
                () => new THolder { m_SnapTransformName = BottomSnapperHolder.BottomMark },
                spots: [.. spots.OrderBy(spot => spot.Name, StringComparer.Ordinal)]
            );

        var closing = new MotionClip("Close", 0.4f)
            .ScaleY("Raised", 1, (0.55, 0), 0)
            .Show("Shut", from: 0.45)
            .ScaleY("Shut", 0, (0.45, 0), (0.8, 1.15), 1);
        chest.Add<PlayAction>();
        return chest
            .Touchable()
            .Touchable("Raised")
            .Add(() => new TLid { m_ObjectsSH = chest["Contents"], m_Animator = chest.TwoWay(closing.Announced()) });
    }

    /// <summary>A two-way clip raises its node's <see cref="PlayAction"/> as it leaves or reaches either end.</summary>
    public static MotionClip Announced(this MotionClip clip) =>
        clip.Event(0.02, nameof(PlayAction.PlayEvent)).Event(0.98, nameof(PlayAction.PlayEvent));
}
