using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The hilltop meadow where paint is milled, sprayed, stirred into a pool and shot at a poster, and where the super eggs live.</summary>
internal static class PaintworksWing
{
    public static ArtSheet Drawing => Sheet("Paintworks");

    public static ArtSheet Sheet(string name) => GardenIsland.Sheet($"Paintworks/{name}");

    public static void Furnish(Floor wing)
    {
        foreach (var part in wing.Art.Children)
        {
            Liveliness.SetMoving(wing.NodeOf(part), part);
        }
        wing.Sounds(Soundscape.Brook, at: "Foam", reach: 6);

        PaintMill.AddTo(wing);
        var poster = PosterGame.AddTo(wing);
        PaintPool.AddTo(wing, poster.m_PosterProgress);
        EggHomes.AddTo(wing, poster);

        wing.Put(People.Prince, at: "PainterSpot");
        wing.Put(PaintToys.PaintSprayer, at: "SprayerSpot")
            .Holding(nameof(PaintToys.PaintPot), "Spot", pot => pot.FullOf(Pigments.Pink));
        wing.Put(PaintToys.PaintPot, at: "PotSpot").FullOf(Pigments.Blue);
        wing.Put(PaintToys.PaintPot, at: "PoolPotSpot").FullOf(Pigments.Violet);
    }
}
