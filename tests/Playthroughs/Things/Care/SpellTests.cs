/*
 * Exercises potions, animal building, clothes records and animators mostly by calling their
 * components directly, not through gestures. The first three tests need a playable island from
 * Minder, while the last two manage with a bare TestWorld. No state is shared between tests, and
 * each disposes of its own world.
 */
using Marrowvale.Content.Horses;
using Marrowvale.Content.Magic;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Playthroughs.Things.Care;

public class SpellTests
{
    [Fact]
    public void Each_sip_starts_the_wait_anew_and_a_slow_frame_converts_only_once()
    {
        using var play = Minder.With(People.Girl);
        var drinker = play.MouthOf("Girl").Get<MouthDrinker>()!;
        for (var sip = 0; sip < 2; sip++)
        {
            // The wait must outlast 2.3 seconds yet end within about 2.73 (2.3 + 0.33 + 0.1) of
            // the second sip. Had that sip not restarted it, 4.6 seconds would have passed by the
            // second check and the girl would be gone.
            drinker.ChangeLiquidLevel(20, null, new MagicLiquidParameters { Type = 5 }, Rgba.White, false);
            play.Run(2.3f);
            Assert.Equal(1, play.Count("Girl"));
        }

        // One step of 0.33 seconds plays the slow frame; a double conversion would show as two
        // lions.
        play.StepBy(0.33f);
        play.Run(0.1f);
        Assert.Equal((0, 1), (play.Count("Girl"), play.Count("Magic_Lion")));
    }

    [Fact]
    public void A_flask_keeps_its_sparkle_among_potions_and_swaps_it_for_the_antidote()
    {
        using var play = Minder.With(Potions.AntPotion);
        var flask = play.Find("AntPotion").Get<LiquidContainer>()!;
        var place = play.Find("AntPotion/ParticlePosition");
        var first = Assert.Single(place.Children);
        // Changes the contents, waits 1.1 seconds for the sparkle to follow, and returns what then
        // hangs at the particle position. Calls build on each other, since the flask keeps its
        // last contents.
        Node[] After(LiquidParameters? contents)
        {
            flask.SetLiquidParameters(contents);
            play.Run(1.1f);
            return place.ChildrenSnapshot();
        }

        Assert.Equal([first], After(new MagicLiquidParameters { Type = 2 }));
        Assert.NotSame(first, Assert.Single(After(new MagicLiquidParameters())));
        Assert.Empty(After(null));
    }

    [Fact]
    public void The_line_up_gives_every_animal_every_face_and_merges_its_torso_in_colour()
    {
        using var play = Minder.With();
        var lineUp = new Node("LineUp").Add<MagicAnimalBuild>();
        lineUp.m_Animals = [.. Enum.GetValues<Beast>().Select(beast => Toys.Template(Spells.TemplateOf(beast)))];
        lineUp.m_Heads = [Heads.Template("Witch"), Heads.Template("Smith")];
        lineUp.Build();

        // Results carry the name of their head, so with two heads there must be one "Smith" for
        // each animal template.
        var animals = play.FindAll("Smith");
        Assert.Equal(lineUp.m_Animals.Length, animals.Count);
        Assert.All(
            animals,
            animal =>
            {
                Assert.True(animal[Character.HeadPath + "/AnimalHead"].IsActive);
                var torso = Assert.Single(
                    animal[CharacterScelet.HipsPath + "/Spine1/AnimalTorso"].GetAllBelow<MeshView>()
                );
                Assert.Contains(
                    Spells.ColourOf(Coat.Red).ToHex(),
                    torso.Mesh!.Colours.Select(colour => colour.ToHex())
                );
            }
        );
    }

    /// <summary>
    /// Only the first row pairs the clothes type with readable JSON. The others must leave Clothes
    /// null without throwing.
    /// </summary>
    [Theory]
    [InlineData("CharacterClothesMicroSaveData", "{\"ClothesId\":4}", true)]
    [InlineData("CharacterClothesMicroSaveData", "{broken", false)]
    [InlineData("BoolMicroSaveData", "{}", false)]
    [InlineData("", "", false)]
    public void Only_a_sound_clothes_record_is_unpacked(string type, string json, bool dressed)
    {
        using var world = new TestWorld();
        var saved = RecordJson.Write(new MagicAnimalMicroSaveData { ClothesType = type, ClothesJson = json });
        var record = RecordJson.Read<MagicAnimalMicroSaveData>(saved);
        record.UnpackClothes();
        Assert.Equal(dressed, record.Clothes is not null);
    }

    /// <summary>
    /// Both kinds are told to rest after being switched off. The horse stays in its dance, while
    /// AvisAnimator, which has to derive from HorseAnimator for the cast to work, still changes.
    /// </summary>
    [Theory]
    [InlineData(typeof(HorseAnimator), "Dancing")]
    [InlineData(typeof(AvisAnimator), Gaits.Rest)]
    public void Only_the_sheep_changes_its_pose_while_its_animator_is_off(Type kind, string expected)
    {
        using var world = new TestWorld();
        var node = new Node("Animal");
        var animator = (HorseAnimator)node.Add(kind);
        animator.m_Animator = Content.Art.Sheet("Horses/Horse")["Horse"].Build(node).Follows(Gaits.Graph());
        world.Run(0.1f);
        animator.SetMainAnimation("Dancing");
        animator.Enabled = false;
        animator.SetMainAnimation(Gaits.Rest);
        world.Run(1);
        Assert.Equal(expected, animator.m_Animator.Current().Name);
    }
}
