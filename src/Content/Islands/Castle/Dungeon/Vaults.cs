/*
 * Adds two linked pieces to a floor: a vault that opens with a key, and a rock that can produce
 * that key. Vault builds the lock first, because each door needs its Spyna holder, and then adds
 * the doors, the hoard and the pedestal. The Spyna is given all that opening involves: both doors
 * and where they go, the barrel's turn, and the dust and crumbs. KeyRock hands its nest to
 * KeyCrumble, together with the key's template.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The locked treasure vault, and the rock that hides its key.</summary>
internal static class Vaults
{
    /// <summary>
    /// The doors part by this much each, in opposite directions, so the gap grows by 2.44.
    /// </summary>
    private const float DoorTravel = 1.22f;

    /// <summary>
    /// Each read makes a new object, so the lock and the nest don't share one set of data. Both
    /// accept only the vault key.
    /// </summary>
    private static DataSnapperHolder ForTheKey => new() { m_SnapNames = [nameof(DungeonToys.VaultKey)] };

    extension(Floor floor)
    {
        public void Vault(string at)
        {
            var vault = floor.Prop(DungeonWing.Props["Vault"], at);
            var padlock = AddLock(vault);
            foreach (var door in (Thing[])[vault.Part("DoorLeft"), vault.Part("DoorRight")])
            {
                AddDoor(door, padlock);
            }

            var hoard = vault.Part("Hoard").Gives(DungeonToys.GoldCoin, DungeonToys.Ruby, DungeonToys.Emerald);
            hoard["Twinkle"].Sparkles().Stream(4).Carried();
            vault.Part("Pedestal").HoldsAnything(widest: 1.3f);
            floor.Put(Hats.Tiara, at: vault["Pedestal/Spot"]).Held();
        }

        public void KeyRock(string at)
        {
            var rock = floor.Prop(DungeonWing.Props["KeyRock"], at).Touchable();
            // The nest accepts the key as well, and KeyCrumble keeps a reference to this very
            // holder.
            var nest = rock.Part("Nest").AddHolder<SnapperHolder>(data: ForTheKey);
            rock.Add(() => new AchievementMarker { m_Root = rock["Spot"] });
            rock.Add(() =>
                new KeyCrumble
                {
                    m_SnapperHolder = nest,
                    m_PossibleObjectsToCreate = [Toys.Template(DungeonToys.VaultKey)],

                    // The rock never picks the last sound, so that one is a spare.
                    m_KnockSounds =
                    [
                        CastleSounds.Floor1.Kirtiklis1,
                        CastleSounds.Floor1.Kirtiklis2,
                        CastleSounds.Floor1.Kirtiklis3,
                        DropSounds.Stone,
                    ],
                }
            );

            // An open rock cracks no further, but still answers a touch.
            rock.Jolts(PickSounds.Stone);
        }
    }

    private static Spyna AddLock(Prop vault)
    {
        var dust = vault["Smoke"].Steam().Stream(12).Within(1, 0.05).Living((0.7, 1)).Coloured(Hues.Dust).Waiting();
        // The tween starts disabled and the dust and crumbs start waiting, so all three need a
        // later signal to run. Once enabled, the radius of the dust swings between 0.3 and 1.4.
        dust.Node.Add(() =>
            new TweenParticleShapeRadius
            {
                from = 0.3f,
                to = 1.4f,
                style = UITweener.Style.PingPong,
                Enabled = false,
            }
        );
        vault["Crumbs"]
            .Debris(14, [Bits.Rock, Bits.Crumb], Hues.Stone, Hues.Dust)
            .Within(1.2, 0.05)
            .Upwards((0, 0.6))
            .Waiting();

        var padlock = vault.Part("Lock");
        // The barrel first turns 10 the wrong way, for a quarter of the clip, and then goes to
        // -90.
        var turn = padlock.TwoWay(new MotionClip("Turn", 0.7f).Turn("Barrel", 0, (0.25, 10), -90).Eased(Ease.OutBack));
        var holder = padlock.AddHolder(
            () =>
            {
                var it = new Spyna
                {
                    m_DoorLeft = vault["DoorLeft"],
                    m_DoorRight = vault["DoorRight"],
                    m_Animation = turn,
                    m_WorldDestination = vault["Treasure"],
                    m_Colliders = vault["Floor"],
                    m_GroundParticles = vault["Smoke"],
                    m_TopParticles = vault["Crumbs"],
                };
                // The open positions are counted from where the doors stand when this factory
                // runs, so the doors must be shut by then. A left door at x -0.5 would open to
                // -1.72.
                it.m_OpenDoorsPositionL = it.m_DoorLeft.LocalPosition + Vec3.Left * DoorTravel;
                it.m_OpenDoorsPositionR = it.m_DoorRight.LocalPosition + Vec3.Right * DoorTravel;
                return it;
            },
            ForTheKey
        );
        padlock.SnapsWith(CastleSounds.KeyLockSnap, ParticleType.MagicDust);
        padlock.Answers(new MotionClip("Rattle", 0.6f).Wobble("", 11), PickSounds.Metal);
        return holder;
    }

    /// <summary>
    /// The hint is made first because DoorHint needs it, along with the padlock whose state it can
    /// consult.
    /// </summary>
    private static void AddDoor(Thing door, Spyna padlock)
    {
        var hint = door.AddHint<StaticHint>("VaultDoors", HandGesture.Tap, at: "Hint");
        door.Touchable()
            .Blocks()
            .Add(() =>
                new DoorHint
                {
                    m_Hint = hint,
                    m_SnapperHolders = [padlock],
                    m_Sounds = [PickSounds.Chain, DropSounds.Chain],
                }
            );
        // The swings shrink and end at 0, so a rattled door comes back to where it stood.
        door.Stirs(new MotionClip("Rattle", 0.5f).Turn("", 0, 2.4, -2, 1, 0));
    }
}
