/*
 * Checks the registries that name, track, order and list the things of the game. Each test puts
 * things on its own Sandbox island and compares a registrator's answer with a worked value. The
 * depth tests call PreRender by hand, since that call moves things apart.
 */
namespace Marrowvale.Game.Tests.Runtime;

public sealed class RegistratorTests : IDisposable
{
    private readonly Sandbox _island = new();

    public void Dispose() => _island.Dispose();

    [Fact]
    public void A_new_id_keeps_the_template_name_and_steps_over_ids_in_use()
    {
        // The expected ids embed this reading, so they match only while GetTime returns the same
        // value. The second call would reach suffix _1, but that id is taken, so it gives _11.
        var now = EpochTime.GetTime();
        _island.Put($"Ball%{now}_1", Vec3.Zero);

        Assert.Equal($"Ball%{now}_0", RegistratorNamesAndIds.GenerateId("Ball(Clone)"));
        Assert.Equal($"Ball%{now}_11", RegistratorNamesAndIds.GenerateId("Ball%77"));
        Assert.Equal("77", RegistratorNamesAndIds.GetExtension("Ball%77(Clone)"));
    }

    [Fact]
    public void Destroying_a_namesake_leaves_the_registered_object_in_the_saves()
    {
        var first = _island.Put("Ball%1", Vec3.Zero);
        // Both nodes share one id, so removal by id alone would drop the first one too.
        _island.Put("Ball%1", Vec3.Zero).DestroyNow();

        Assert.Same(first, Assert.Single(Sandbox.Movables).Node);
    }

    [Fact]
    public void Only_the_latest_drops_within_range_change_the_signature()
    {
        var drops = RegisterManager.Find<ObjectDropRegistrator>()!;
        drops.Register("", new(1, 0, 5));
        // The drop is 1 away, as its depth of 5 does not count, and the range excludes its edge.
        // The last argument is the earliest frame that counts.
        Assert.NotEqual(0, drops.GetHashInRange(Vec3.Zero, 1.01f, 0));
        Assert.Equal(0, drops.GetHashInRange(Vec3.Zero, 1, 0));
        Assert.Equal(0, drops.GetHashInRange(Vec3.Zero, 2, AdvancedTime.Instance.m_Frame + 1));

        for (var i = 0; i < 19; i++)
        {
            drops.Register("", new(9, 9));
        }

        Assert.Equal((0, 20), (drops.GetHashInRange(Vec3.Zero, 2, 0), drops.GetHash()));
    }

    [Fact]
    public void Things_are_drawn_clear_of_each_other_and_saved_at_their_own_depth()
    {
        float[] depths = [10, 10.2f, 10.1f, 3, 3];
        var balls = depths.Select((z, i) => _island.Put($"Ball%{i}", new(0, -4, z))).ToArray();
        var arranger = RegisterManager.Find<ZetArrangerRegistrator>()!;
        // Neighbours need a gap of 0.215, worked from the greatest depth down: 10.2 stays, 10.1
        // becomes 9.985 and 10 becomes 9.77. Of the equal pair, the earlier keeps 3.
        float[] drawn = [9.77f, 10.2f, 9.985f, 3, 2.785f];

        arranger.PreRender();
        Assert.Equal(drawn, balls.Select(ball => MathF.Round(ball.Position.Z, 3)));

        Sandbox.Save();
        arranger.PreRender();
        Assert.Equal(drawn, balls.Select(ball => MathF.Round(ball.Position.Z, 3)));

        _island.ComeBack();
        Assert.Equal(depths, Sandbox.Movables.Select(ball => ball.Get<DynamicPosition>()!.GetGamePosition().Z));
    }

    [Fact]
    public void A_prop_is_ordered_with_hubs_of_its_key_and_takes_the_depth_of_tilted_ground()
    {
        var shelf = new Node("Shelf").Add(() =>
            new PositionHub { m_Key = Sandbox.Things.Get<PositionHub>()!.GetKey() }
        );
        Sandbox.AddGround(shelf.Node, new(-1, 0, 2, 3)).LocalAngles = new(45, 0, 0);
        var post = Sandbox.AddProp("Post%1", shelf.Node, new(0, 1)).Add<StaticPosition>();
        _island.Step();
        post.UsePosition();
        var ball = _island.Put("Ball%1", new(0, 1, 0.9f));

        RegisterManager.Find<ZetArrangerRegistrator>()!.PreRender();

        // At 45 degrees the ground is as deep as it is high, so height 1 gives the post depth 1.
        // The ball at 0.9 is too near and moves to 1 - 0.215 = 0.785.
        Near.Equal(new(0, 1, 1), post.Node.Position);
        Near.Equal(new(0, 1, 0.785f), ball.Position);
    }

    [Fact]
    public void Templates_are_listed_shorter_names_first_and_found_by_part_of_their_name()
    {
        Sandbox.AddToy("ABall");
        var templates = TemplatesManager.Instance;
        templates.BuildList();
        templates.Save(_island.DataFolder);

        // ABall also contains "Ball", so this holds only because shorter names are tried first.
        Assert.Equal("Ball", templates.GetTemplate("Ball")!.Name);
        Assert.Equal("ABall", templates.GetTemplate("AB")!.Name);
        Assert.Null(templates.GetTemplate("ball"));
        Assert.Null(templates.GetTemplate(""));
        Assert.Equal(
            """{"Values":["Toys\\Box","Toys\\Ball","Toys\\Doll","Toys\\ABall"]}""",
            File.ReadAllText($"{_island.DataFolder}/Templates/TemplateValues.txt")
        );
    }
}
