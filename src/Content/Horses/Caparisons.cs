using System.Runtime.CompilerServices;

namespace Marrowvale.Content.Horses;

/// <summary>Clothes for horses.</summary>
[ToyBox]
internal static class Caparisons
{
    private const float OverTheCoat = -0.03f;

    public static Toy RoyalHorseClothes() => Set();

    public static Toy KnightHorseClothes() => Set();

    public static Toy FlowerHorseClothes() => Set();

    private static Toy Set([CallerMemberName] string name = "")
    {
        var toy = new Toy(Art.Sheet("Horses/HorseClothes")[name])
            .Tagged(HorseClothes.Tag)
            .Sounds(PickSounds.Clothes, DropSounds.Clothes);
        Bodies.Capsule(toy["Body"], new(0.05f, 0.05f), new(0.35f, 0.05f), 0.48f, PhysicsBodyType.Click, toy);
        // The headgear hangs above the finger, so the child may hold that over the horse.
        Bodies.Capsule(toy, new(0, 0.5f), new(-0.4f, 1.6f), 0.5f, PhysicsBodyType.Snapper, toy);
        var headgear = Bodies.Circle(toy["Head"], new(-0.08f, 1.2f), Bodies.SmallestRadius, PhysicsBodyType.Click, toy);
        toy.Add<HorseClothes>(clothes =>
        {
            clothes.m_UnpackedColliedersTransform = headgear.Node;
            clothes.SetParameters(
                new DataHorseClothes { m_ClothesData = [FitFor(Ponies.Horse), FitFor(Ponies.WhiteHorse)] }
            );
        });
        toy.Bottom.m_DrawnHeight = toy.Art["Body"].Bounds.Height;
        return toy;
    }

    /// <summary>The parts are drawn on the horse's bones, and need only come in front of them.</summary>
    private static HorseClothesParameters FitFor(Func<Toy> horse)
    {
        var inFront = new TransformStruct { m_Position = new(0, 0, OverTheCoat) };
        return new()
        {
            m_HorseName = Toys.NameOf(horse),
            m_HeadTransform = inFront,
            m_NeckTransform = inFront,
            m_BodyTransform = inFront,
        };
    }
}
