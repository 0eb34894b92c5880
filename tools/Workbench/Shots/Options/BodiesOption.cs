/*
 * Draws the outline of each physics body, apart from camera bodies, and a level line at each
 * ObjectBottom. Both are looked up on the whole stage, not only below the target, and the lines
 * hang under the marks node, so they go when it is destroyed.
 */
namespace Marrowvale.Workbench.Shots.Options;

/// <summary>"--bodies": what takes touches in red, what blocks them in black, other roles in blue, and toys' feet in green.</summary>
internal sealed class BodiesOption : IShotOption
{
    private static readonly Rgba FootColour = Rgba.Hex("#00a020");

    public Option Option { get; } = new Option<bool>("--bodies") { Description = "Show collision bodies and feet." };

    public void Decorate(Staging staging, Node marks, ParseResult line)
    {
        foreach (var body in Stage.FindAll<PhysicsBody>().Where(body => body is not CameraPhysicsBody))
        {
            Marks.Loop(staging, marks, BodyShapes.OutlineOf(body), ColourOf(body.m_BodyType));
        }
        foreach (var bottom in Stage.FindAll<ObjectBottom>())
        {
            var foot = bottom.Node.Foot;
            // Half the ground width goes to each side of the foot: a width of 2 around x = 5 gives
            // a line from 4 to 6.
            var half = Vec2.Right * (bottom.GetWidth(ObjectBottomType.Ground) / 2);
            Marks.Line(staging, marks, [foot - half, foot + half], FootColour);
        }
    }

    /// <summary>
    /// Roles without a case here fall to blue, so a new role is still drawn.
    /// </summary>
    private static Rgba ColourOf(PhysicsBodyType role) =>
        Rgba.Hex(
            role switch
            {
                PhysicsBodyType.Click => "#ff1030",
                PhysicsBodyType.InteractionBlock => "#000000",
                _ => "#1050ff",
            }
        );
}
