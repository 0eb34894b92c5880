/*
 * Checks how loud sounds placed in the world are, given the camera, the ambience table, the
 * in-game level and the music switch. The constructor supplies a camera controller on an inactive
 * node, and zones are added at the origin, in the middle of the starting view. Tests then move the
 * camera or change a manager, let time run and read the levels from world.Sounds.
 */
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Game.Tests.Scene.Sound;

public sealed class WorldSoundTests : IDisposable
{
    private const float HalfView = 5 * 16 / 9f;

    /// <summary>
    /// Field initializers run in this order, so the world exists before the managers and the camera
    /// are added to it.
    /// </summary>
    private readonly TestWorld world = new();
    private readonly SoundManager sounds = SoundFixture.Add();
    private readonly Camera camera = new Node("Camera").Add<Camera>();

    // Never switched on: the sounds only ask the controller for its camera.
    public WorldSoundTests() => CameraControll.Instance = Idle<CameraControll>();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The levels fit (1 - d/12)² sideways times (1 - d)² vertically, with d the distance past the
    /// edge of the view. So 2 past the side gives (10/12)² = 0.694, and 6 and 0.5 past a corner
    /// give 0.25 × 0.25 = 0.0625. The narrow method puts the side edge at 0.6 of the half width.
    /// </summary>
    [Theory]
    [InlineData(HalfView - 0.1f, 4.9f, false, 1)]
    [InlineData(HalfView + 2, 0, false, 0.694)]
    [InlineData(-HalfView - 6, -5.5f, false, 0.0625)]
    [InlineData(0, 6.1f, false, 0)]
    [InlineData(HalfView * 0.6f + 6, 0, true, 0.25)]
    public void A_sound_fades_with_its_distance_from_the_view(float x, float y, bool narrow, double level)
    {
        var fire = new Node("Fire") { Position = new Vec3(x, y, 0) };
        var method = narrow ? new AudioDistanceMethod(AudioController.StandardGameNarrowAudioDistanceMethod) : null;
        fire.PlaySound(CastleSounds.FireLoop, 0, method);
        world.Step(2);
        Assert.Equal(level, world.Sounds.LevelOf(CastleSounds.FireLoop), 0.002);
    }

    [Fact]
    public void A_zone_follows_the_ambience_table_the_camera_and_the_in_game_level()
    {
        // The first of two entries with the same name counts, giving 0.5 × 0.8 = 0.4. A zone
        // missing from the table stays at 1, without the multiplier.
        AmbienceManager.Instance.m_Volumes = [new("river", 0.5f), new("river", 0.1f)];
        AmbienceManager.Instance.m_AmbienceVolumeMul = 0.8f;
        AddZone("river");
        AddZone("unlisted");
        world.Run(5);
        Assert.Equal((0.4f, 1), (world.Sounds.LevelOf("river"), world.Sounds.LevelOf("unlisted")));

        IngameAudio.Instance.ConstructVolume();
        IngameAudio.Instance.StartVolume();
        world.Run(0.75f);
        Assert.Equal(0.2, world.Sounds.LevelOf("river"), 0.01);
        IngameAudio.Instance.StopVolume();
        world.Run(0.27f);
        Assert.False(world.Sounds.IsAudible("river"));

        // The in-game level is started again so that the later silence can come only from the
        // camera being 40 units away. That fade takes between 0.75 and 1.55 s.
        IngameAudio.Instance.StartVolume();
        camera.Node.Position = new Vec3(40, 0, 0);
        world.Run(0.75f);
        Assert.True(world.Sounds.IsAudible("river"));
        world.Run(0.8f);
        Assert.False(world.Sounds.IsAudible("river"));
    }

    [Fact]
    public void With_the_music_off_only_the_maps_loops_are_heard()
    {
        sounds.EnableMusic(false);
        MapCameraControll.Instance = Idle<MapCameraControll>();
        camera.Node.Position = new Vec3(0, 0, -6);
        AddZone("river");
        AddZone("sea", onMap: true);
        AddBirds();
        world.Run(5);
        Assert.Equal((0, 0.25f), (world.Sounds.LevelOf("river"), world.Sounds.LevelOf("sea")));
        // The river loop is started too, but at level 0, whereas the bird calls are not started at
        // all.
        Assert.Equal(["river", "sea"], world.Sounds.Played);
    }

    [Fact]
    public void A_zone_of_calls_plays_one_of_them_after_each_wait()
    {
        AddBirds();
        world.Run(1.9f);
        Assert.Empty(world.Sounds.Played);
        world.Run(39);
        // Calls at 2, 4 and so on up to 40 s make 20 within 40.9 s. The wait runs from the start
        // of a call: counted from the end of a 2-second clip, there would be half as many.
        Assert.Equal(20, world.Sounds.Played.Count);
        Assert.Equal(["lark", "wren"], world.Sounds.Played.Distinct().Order());
    }

    private static void AddZone(string name, bool onMap = false) =>
        new Node(name).Add(() => new AudioZone { m_SoundSource = SoundFixture.Clip(name), m_MapAudio = onMap });

    private static void AddBirds() =>
        new Node("Birds").Add(() =>
            new MultiAudioZone
            {
                m_SoundSource = [SoundFixture.Clip("lark"), SoundFixture.Clip("wren")],
                m_MinTime = 2,
                m_MaxTime = 2,
            }
        );

    private T Idle<T>()
        where T : CameraControllBase, new()
    {
        var rig = new Node("Rig");
        // The node is switched off before the controller is added, so the controller does not wake
        // up on being added.
        rig.SetActive(false);
        return rig.Add(() => new T { m_Camera = camera });
    }
}
