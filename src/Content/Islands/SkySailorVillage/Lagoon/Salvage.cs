using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The gantry whose chains bring a treasure chest up from the lagoon.</summary>
internal static class Salvage
{
    public static void AddChains(Floor wing)
    {
        var gantry = wing.Place("Chains", at: "ChainsSpot");
        var (hoist, cradle, lever) = (gantry.Part("Hoist"), gantry.Part("Cradle"), gantry.Part("Lever"));
        Spots.MakeRoom(gantry, [cradle["Spot"]], 4 * Spots.Room);
        var holder = cradle.AddHolder<LeftChainSnapperHolder>(
            data: new() { m_SnapNames = [Toys.NameOf(LagoonToys.SunkenChest)] }
        );
        var chainSwitch = lever
            .Touchable()
            .Add<LeftChainsSwitch>(it =>
            {
                (it.m_Animation1, it.m_PhysicsTransform) = (lever.TwoWay(LagoonWing.LeverPull()), cradle);
                it.m_Animation2 = hoist.TwoWay(
                    new MotionClip("Hoist", 1.8f)
                        .MoveY("Cradle", 0, 2.46)
                        .ScaleY("Links", 1, 0.468)
                        .Event(0.45, nameof(LeftChainAnimFX.PlayWaterFX))
                );
            });
        hoist.Add<LeftChainAnimFX>(it =>
        {
            (it.m_ChestSH, it.m_Switch, it.m_SoundPos) = (holder, chainSwitch, hoist["Water"]);
            it.m_DownChainParticles = hoist["Water"].Then("ChainSplash").Splash(Hues.Water).Burst(6).Waiting();
            it.m_DownChestParticles = hoist["Water"].Then("ChestSplash").Splash(Hues.Water).Burst(24).Waiting();
            it.m_DripChainParticles = cradle
                .Root.Then("ChainDrips")
                .Drops()
                .Stream(8, 1.5)
                .Within(0.7)
                .Coloured(Hues.Water)
                .Waiting();
            it.m_DripChestParticles = cradle
                .Root.Then("ChestDrips")
                .Drops()
                .Stream(24, 2)
                .Within(0.6)
                .Coloured(Hues.Water)
                .Waiting();
        });
        gantry.Shakes(VikingSounds.ChainsRattle, part: "Hoist", by: 7).Touchable("LeftChain").Touchable("RightChain");
        wing.Put(LagoonToys.SunkenChest, at: cradle["Spot"])
            .Held()
            .With<BathroomChestState>(new BoolMicroSaveData())
            .Holding(Diamonds.CutDiamond, "Spot");
    }
}
