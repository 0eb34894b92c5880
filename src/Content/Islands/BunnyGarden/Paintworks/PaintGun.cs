/*
 * Builds the gun from a prop and a rail, then fits its pot, hose and tap. AddTo hands the gun
 * model nodes from three places: the easel for the aiming area and the shot, the rail for the rest
 * position, and the cannon itself for what is dragged. The tap comes last because its mode button
 * and signs keep a reference to the finished gun. They share the gun's m_AutoMode, which the signs
 * read back each frame.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The paint gun on its rail, and the tap with its two buttons.</summary>
internal static class PaintGun
{
    private const float Reach = 3.5f;

    /// <summary>The scale and the shift with which the gun reaches the whole poster while it stays below it.</summary>
    private static Vec2 AimHeight => new(1.4f, -0.2f);

    public static GardensPosterGun AddTo(Floor wing, Prop easel, GardensPoster poster)
    {
        var rail = Thing.Over(wing, wing.Art["GunRail"]);
        var cannon = wing.Prop("PaintGun").Touchable();
        // The tether belongs to the rail and the grip to the cannon, so the limit of 3.5 is given
        // against a point that does not travel with the gun.
        cannon.Add(() =>
            new GardensGunBehaviourModel
            {
                m_Origin = rail["Tether"],
                m_Distance = Reach,
                m_DragCenter = cannon["Grip"],
            }
        );
        var muzzle = cannon["Muzzle"];
        var gun = cannon.Add<GardensPosterGun>(it =>
        {
            it.m_Poster = poster;
            it.m_PosterMinEdge = easel["LowerLeft"];
            it.m_PosterMaxEdge = easel["UpperRight"];
            it.m_Trigger = easel["Aim"];
            it.m_Partiscles = easel["Shot"];
            it.m_BulletPosition = muzzle;
            it.m_CenterPosition = rail["Rest"];
            it.m_DragPosition = cannon;
            it.m_YMulFix = AimHeight;
            it.m_ShootSound = GardensSounds.LoudPop;
            it.m_DropSound = [GardensSounds.Blob0, GardensSounds.Blob1, GardensSounds.Blob2, GardensSounds.Blob3];
            // Both barrel clips start and end at scale 1, so the gun can go from one to the other
            // without a jump. The clip names come from GardensPosterGun, which holds this player.
            it.m_Anim = cannon.Root.CanPlay(
                new MotionClip(GardensPosterGun.LoadClip, 0.5f).Squash("Barrel", 1, 0.86, 1.04, 1),
                new MotionClip(GardensPosterGun.FireClip, 0.45f).Squash("Barrel", 1, (0.15, 1.2), 0.8, 1.05, 1)
            );
            it.m_FuzeParticles = cannon["Fuse"].Sparks().Waiting();
            it.m_SmokeParticles = muzzle.Then("Smoke").Poof(Hues.Cream, 0.6).Waiting();
            it.m_EndParticles1 = muzzle.Then("Cough").Poof(Hues.Cream).Waiting();
            it.m_EndParticles2 = muzzle.Then("LastDrops").Splash(Hues.Cream).Waiting();
            // Reads m_SmokeParticles, so it must follow that assignment. Only the smoke is handed
            // to the socket and takes the pot's colour; the two end emitters are not passed and
            // keep their cream.
            it.m_SnapperHolder = cannon.AddSocket(it.m_SmokeParticles);
        });
        wing.Put(PaintToys.PaintPot, at: cannon["Spot"]).Held().FullOf(Pigments.Orange);
        AddHose(rail["HoseEnd"], rail["HoseSag"], cannon["Fuse"]);
        AddTap(wing.Prop("PaintTap"), gun);
        return gun;
    }

    private static void AddHose(Node from, Node through, Node to)
    {
        // The line is drawn through three nodes given as five entries. A Hermite curve needs a
        // direction at each point, commonly taken from the neighbours, and the repeated first and
        // last nodes give the two ends a neighbour as well.
        var view = from.Add(() => new LineView { Colour = Hues.Violet, Width = 0.13f });
        from.Add(() =>
            new LineOnTransforms
            {
                m_LineRenderer = view,
                m_Transforms = [from, from, through, to, to],
                m_HermitePointsCount = 12,
                m_KeepZetZero = true,
            }
        );
    }

    private static void AddTap(Prop tap, GardensPosterGun gun)
    {
        // Made before the button below, which keeps it as its m_Creator. New pots come from the
        // same PaintPot factory as the pot on the gun.
        var pots = tap["Outlet"]
            .Add(() =>
                new PosterAcrylicsGather
                {
                    m_PossibleObjectsToCreate = [Toys.Template(PaintToys.PaintPot)],
                    m_ColorTable = Pigments.All,
                    m_GatherPosition = tap["Outlet"],
                    m_Distance = 0.2f,
                }
            );
        tap.Part("MorePaint")
            .SoundsOnTouch(GardensSounds.Blob2)
            .AddButton(() => new GardensPosterButtonMoreAcrylics { m_Creator = pots });
        tap.Part("FireMode")
            .SoundsOnTouch(PickSounds.Plastic)
            .AddButton(() => new GardensPosterModeButton { m_Gun = gun });
        var single = tap["Single"];
        var rapid = tap["Rapid"];
        // Both signs are set from one flag, once negated, so exactly one is showing. As the flag
        // is read every frame, whatever changes the mode need not notify the tap.
        tap.Root.EachFrame(() =>
        {
            single.SetActive(!gun.m_AutoMode);
            rapid.SetActive(gun.m_AutoMode);
        });

        var panel = tap.Part("Panel").SoundsOnTouch(PickSounds.Plastic);
        // The touch is caught by the panel, but the clip is played from the tap's root.
        panel.Add(() => new ShiverOnTouch { Shiver = tap.Root.CanPlay(new MotionClip("Rock", 0.9f).Wobble("", 3)) });
        panel.Add<StandardStaticByPassBehaviourModel>();
    }
}
