namespace Marrowvale.Content.Characters;

/// <summary>The skeleton that everybody on two legs shares, and the skin on it.</summary>
internal static class Rig
{
    /// <summary>The mark that lands on a seat's spot.</summary>
    public const string SeatMark = "SHTransSeat";

    /// <summary>How far outwards a wrist is turned while its hand holds something up.</summary>
    public const float HoldingAngle = 135;

    /// <summary>A dwarf's body against a usual one, in height and in girth.</summary>
    public const float DwarfHeight = 0.74f;
    public const float DwarfGirth = 1.23f;

    private static readonly Rect TorsoFrame = Rect.Around(new Vec2(-0.5f, 0.45f), new Vec2(0.5f, 1.6f));

    public static ArtSheet Sheet => Art.Sheet("Characters/Rig");

    /// <summary>A body's mesh. It has no texture, since its material lays the shirt over the skin.</summary>
    public static Mesh Torso(SkinnedView view, float girth = 1)
    {
        var mesh = Mesh.Grid(Rect.FromCenter(TorsoFrame.Center, TorsoFrame.Size * new Vec2(girth, 1)), 2, 8);
        view.Weigh(mesh);
        return mesh;
    }

    /// <summary>Makes the drawing's empty groups into slots for clothes, and ties the body to the spine.</summary>
    public static SkinnedView Prepare(Thing figure)
    {
        foreach (var slot in figure.Art.Descendants().Where(part => part.HasClass("slot")).Select(figure.NodeOf))
        {
            slot.Add<SpriteView>();
            slot.SetActive(false);
        }

        foreach (var part in (string[])["LeftLeg3 1/Leg3", "LeftArm3 1/H1/Hand"])
        {
            figure[part].Get<SpriteView>()!.FlipX = true;
        }

        Wear(Sheet["Playsuit/Shorts"], figure["RightLeg1 1/RightSprite1"], figure["LeftLeg1 1/LeftSprite1"]);
        var body = figure["Body0"].Add<SkinnedView>();
        body.Material = new Material(Look.Layered | Look.ThreeColours)
            .Set(MaterialKeys.UnderTexture, new TextureSlot(Sheet["Torso"].Sprite.Texture))
            .Set(MaterialKeys.MainTexture, new TextureSlot(Sheet["Playsuit/Torso"].Sprite.Texture));
        body.Bind(figure["Body1"], figure["Spine1"], figure["Spine2"], figure["Spine3"]);
        body.Mesh = Torso(body);
        return body;
    }

    /// <summary>Shows a sleeve or a shoe on a pair of limbs.</summary>
    public static void Wear(ArtPart part, Node right, Node left)
    {
        foreach (var slot in (Node[])[right, left])
        {
            var view = slot.Get<SpriteView>()!;
            view.Sprite = part.Sprite;
            view.FlipX = slot == left;
            slot.SetActive(true);
        }
    }
}
