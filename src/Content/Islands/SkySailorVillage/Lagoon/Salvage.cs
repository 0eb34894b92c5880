/*
 * Sets up a gantry whose lever hoists a cradle out of the water and lowers it again, with a chest
 * already hanging in it. One switch holds the two-way clips of the lever and the hoist, and the
 * effects component refers to that switch and to the cradle's holder. Both must therefore exist
 * before the effects are added, and the chest goes in last, when its holder is there.
 */
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The gantry whose chains bring a treasure chest up from the lagoon.</summary>
internal static class Salvage
{
    public static void AddChains(Floor wing)
    {
        var gantry = wing.Place("Chains", at: "ChainsSpot");
        var hoist = gantry.Part("Hoist");
        var cradle = gantry.Part("Cradle");
        var lever = gantry.Part("Lever");
        Spots.MakeRoom(gantry, [cradle["Spot"]], 4 * Spots.Room);
        // The one name listed is that of the chest put in below, so a change of toy must be made
        // in both places.
        var holder = cradle.AddHolder<LeftChainSnapperHolder>(
            data: new() { m_SnapNames = [Toys.NameOf(LagoonToys.SunkenChest)] }
        );
        var chainSwitch = lever
            .Touchable()
            .Add(() =>
                new LeftChainsSwitch
                {
                    m_Animation1 = lever.TwoWay(LagoonWing.LeverPull()),
                    m_PhysicsTransform = cradle,
                    m_Animation2 = hoist.TwoWay(
                        new MotionClip("Hoist", 1.8f)
                            .MoveY("Cradle", 0, 2.46)
                            .ScaleY("Links", 1, 0.468)
                            .Event(0.45, nameof(LeftChainAnimFX.PlayWaterFX))
                    ),
                }
            );
        // The effects live on the hoist because its clip calls PlayWaterFX there, at 0.45 of 1.8
        // seconds, or 0.81 s. Splashes stay at the water's node, while drips hang on the cradle's
        // root and travel up with it.
        hoist.Add(() =>
            new LeftChainAnimFX
            {
                m_ChestSH = holder,
                m_Switch = chainSwitch,
                m_SoundPos = hoist["Water"],
                m_DownChainParticles = hoist["Water"].Then("ChainSplash").Splash(Hues.Water).Burst(6).Waiting(),
                m_DownChestParticles = hoist["Water"].Then("ChestSplash").Splash(Hues.Water).Burst(24).Waiting(),
                m_DripChainParticles = cradle
                    .Root.Then("ChainDrips")
                    .Drops()
                    .Stream(8, 1.5)
                    .Within(0.7)
                    .Coloured(Hues.Water)
                    .Waiting(),
                m_DripChestParticles = cradle
                    .Root.Then("ChestDrips")
                    .Drops()
                    .Stream(24, 2)
                    .Within(0.6)
                    .Coloured(Hues.Water)
                    .Waiting(),
            }
        );
        gantry.Shakes(VikingSounds.ChainsRattle, part: "Hoist", by: 7).Touchable("LeftChain").Touchable("RightChain");
        wing.Put(LagoonToys.SunkenChest, at: cradle["Spot"])
            .Held()
            .With<BathroomChestState>(new BoolMicroSaveData())
            .Holding(Diamonds.CutDiamond, "Spot");
    }
}
