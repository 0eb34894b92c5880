/*
 * Finds the pieces of a drawing by name and either packs them into data for the rig or shows them
 * with nobody inside. The As methods each pick the pieces that suit one kind of clothes and give
 * them a depth from their bone; a piece that isn't drawn becomes a null sprite. Hang and LayOut
 * skip the rig and place pieces as nodes, adding the second limb themselves. SkirtMesh depends on
 * no drawing and serves all skirts.
 */
namespace Marrowvale.Content.Wardrobe;

/// <summary>
/// Reads clothes that are drawn as they are worn, and cuts them into the pieces that go on the rig's bones. Limbs are
/// drawn once, for the side on the screen's left.
/// </summary>
internal sealed class Pattern(ArtPart drawing)
{
    private const string CollarBone = "Body1/Spine1/Spine2/Spine3";
    private const float ArmSpread = 28;
    /// <summary>
    /// Garments.Places keeps neighbouring slots 0.005 apart, so a garment of five pieces, at 0 to
    /// -0.004, stays clear of the next one.
    /// </summary>
    private const float LayerStep = 0.001f;

    // Depths from each piece's bone.
    private const float UpperLimb = -0.004f;
    private const float LowerLimb = -0.005f;
    /// <summary>
    /// For boots and gloves, whose shafts and cuffs would otherwise share a depth with the
    /// trousers' shins or the top's forearms.
    /// </summary>
    private const float OverLowerLimb = -0.0045f;
    private const float Foot = -0.0075f;
    private const float Hips = -0.025f;
    private const float Collar = -0.035f;

    private static readonly Vec3 Palm = new(0, -0.07f, -0.052f);
    /// <summary>
    /// Spans x from -0.7 to 0.7 and y from 0.05 to 1, so it is centred on the body.
    /// </summary>
    private static readonly Rect SkirtArea = new(-0.7f, 0.05f, 1.4f, 0.95f);

    /// <summary>
    /// Clothes without a shirt count as wide, since a missing part gives null, which isn't true.
    /// </summary>
    private bool IsNarrow => Part("Shirt")?.HasClass("narrow") == true;

    /// <summary>
    /// The rig takes one sprite for the lower leg. If both are drawn, the shin wins and the sock is
    /// left out.
    /// </summary>
    private Sprite? LowerLeg => this["Shin"] ?? this["Sock"];

    private Sprite? this[string piece] => Part(piece)?.Sprite;

    /// <summary>
    /// The frame of every "Skirt", measured from between the feet. Its waist follows the skirt's bone, and the hem's bone
    /// draws up whatever would hang below a seat.
    /// </summary>
    public static Mesh SkirtMesh()
    {
        const float Waist = 0.62f;
        const float Hem = 0.46f;
        var mesh = Mesh.Grid(SkirtArea, 1, 12);
        // The blend is 0 from the waist up, 0.5 at y = 0.54 and 1 from 0.46 down. Twelve steps put
        // the rows about 0.079 apart, so two of them, near 0.525 and 0.604, fall inside the band
        // and let it bend. A much coarser grid could miss the band.
        mesh.Blends =
        [
            .. mesh.Vertices.Select(at => new BoneBlend(0, 1, Maths.Clamp01((Waist - at.Y) / (Waist - Hem)))),
        ];
        return mesh;
    }

    public DataClothes AsOutfit() =>
        new()
        {
            m_ClothesName = drawing.Name,
            m_UseNarrowBody = IsNarrow,
            m_MirrorSprites = true,
            m_BodyParentPath = CollarBone,
            m_BreastSprite = this["Shirt"],
            m_SkirtSprite = this["Skirt"],
            m_CapeSprite = this["Cape"],
            m_Cape = At(0),
            m_UpperBodySprite = this["Collar"],
            m_BodyUpper = At(Collar),
            m_LowerBodySprite = this["Hips"],
            m_BodyLower = At(Hips),
            m_Arm1Sprite = this["Sleeve"],
            m_ArmRight1 = At(UpperLimb),
            m_ArmLeft1 = At(UpperLimb),
            m_Arm2Sprite = this["Forearm"],
            m_ArmRight2 = At(LowerLimb),
            m_ArmLeft2 = At(LowerLimb),
            m_Arm3Sprite = this["Glove"],
            m_ArmRight3 = Glove(side: 1),
            m_ArmLeft3 = Glove(side: -1),
            m_Leg1Sprite = this["Thigh"],
            m_LegRight1 = At(UpperLimb),
            m_LegLeft1 = At(UpperLimb),
            m_Leg2Sprite = LowerLeg,
            m_LegRight2 = At(LowerLimb),
            m_LegLeft2 = At(LowerLimb),
            m_Leg3Sprite = this["Shoe"],
            m_LegRight3 = Shoe(),
            m_LegLeft3 = Shoe(),
        };

    /// <summary>
    /// A skirt, cape, collar or glove in the drawing is not passed on here, though LayOut would
    /// still show it in the kit.
    /// </summary>
    public ConstructableBodyDataClothes AsTop() =>
        new()
        {
            m_UseNarrowBody = IsNarrow,
            m_MirrorSprites = true,
            m_BreastSprite = this["Shirt"],
            m_LowerBodySprite = this["Hips"],
            m_BodyLower = At(Hips),
            m_Arm1Sprite = this["Sleeve"],
            m_ArmRight1 = At(UpperLimb),
            m_ArmLeft1 = At(UpperLimb),
            m_Arm2Sprite = this["Forearm"],
            m_ArmRight2 = At(LowerLimb),
            m_ArmLeft2 = At(LowerLimb),
        };

    public ConstructableLegsDataClothes AsTrousers() =>
        new()
        {
            m_MirrorSprites = true,
            m_Leg1Sprite = this["Thigh"],
            m_LegRight1 = At(UpperLimb),
            m_LegLeft1 = At(UpperLimb),
            m_Leg2Sprite = LowerLeg,
            m_LegRight2 = At(LowerLimb),
            m_LegLeft2 = At(LowerLimb),
        };

    /// <summary>
    /// The lower leg is the boot's shaft. It stays null for a slipper that has neither shin nor
    /// sock.
    /// </summary>
    public ConstructableShoesDataClothes AsShoes() =>
        new()
        {
            m_MirrorSprites = true,
            m_Leg2Sprite = LowerLeg,
            m_LegRight2 = At(OverLowerLimb),
            m_LegLeft2 = At(OverLowerLimb),
            m_Leg3Sprite = this["Shoe"],
            m_LegRight3 = Shoe(),
            m_LegLeft3 = Shoe(),
        };

    public ConstructableHandsDataClothes AsGloves() =>
        new()
        {
            m_MirrorSprites = true,
            m_Arm2Sprite = this["Forearm"],
            m_ArmRight2 = At(OverLowerLimb),
            m_ArmLeft2 = At(OverLowerLimb),
            m_Arm3Sprite = this["Glove"],
            m_ArmRight3 = Glove(side: 1),
            m_ArmLeft3 = Glove(side: -1),
        };

    /// <summary>
    /// A single piece at the collar, so there is nothing to mirror.
    /// </summary>
    public ConstructableScarfDataClothes AsScarf() =>
        new()
        {
            m_BodyParentPath = CollarBone,
            m_UpperBodySprite = this["Collar"],
            m_BodyUpper = At(Collar),
        };

    /// <summary>Shows the clothes with nobody inside, and so without the pieces that would float on bare limbs.</summary>
    public void Hang(Node parent)
    {
        // "Item" is the folded pile, not something worn. A shoe stays if a shin joins it to the
        // body, and a forearm stays if there is a sleeve: a dress with bare legs loses its shoes.
        string[] floating =
        [
            "Item",
            "Sock",
            Part("Shin") is null ? "Shoe" : "",
            Part("Sleeve") is null ? "Forearm" : "",
        ];
        LayOut(parent, drawing.Children.Where(piece => !floating.Contains(piece.Name)));
    }

    /// <summary>Shows every piece where it is worn.</summary>
    public void LayOut(Node parent) => LayOut(parent, drawing.Children);

    /// <summary>
    /// Pieces are layered in the order they are drawn, later ones nearer to the viewer.
    /// </summary>
    private static void LayOut(Node parent, IEnumerable<ArtPart> pieces)
    {
        var shoulder = new Vec2(-0.27f, 1.32f);
        foreach (var (layer, piece) in pieces.Index())
        {
            var isArm = piece.Name is "Sleeve" or "Forearm" or "Glove";
            var angle = isArm ? -ArmSpread : 0;
            // Arms swing outwards around the shoulder. A piece 0.3 straight below it, at (-0.27,
            // 1.02), lands near (-0.41, 1.06). With an angle of 0, other pieces stay where they
            // were drawn.
            var at = shoulder + (piece.Position - shoulder).Rotated(angle);
            int[] sides = isArm || piece.Name is "Thigh" or "Shin" or "Sock" or "Shoe" ? [1, -1] : [1];
            foreach (var side in sides)
            {
                // The second limb of a pair would have the same name as the first, so a free one
                // is asked for.
                var node = piece.Show(parent, parent.FreeName(piece.Name));
                // Side -1 negates x, the angle and the x scale together. Leaving one out would
                // break the mirror image.
                node.LocalPosition = new(at.X * side, at.Y, -layer * LayerStep);
                node.LocalAngles = new(0, 0, angle * side);
                node.LocalScale = new(side, 1, 1);
            }
        }
    }

    private static TransformStruct At(float depth) => new() { m_Position = new(0, 0, depth), m_HideUnder = false };

    /// <summary>
    /// The flag is set only if a shoe is drawn, so clothes without one don't ask for the foot to be
    /// hidden.
    /// </summary>
    private TransformStruct Shoe() => new() { m_Position = new(0, 0, Foot), m_HideUnder = Part("Shoe") is not null };

    /// <summary>
    /// Both hands use the same palm offset and differ in the sign of the x scale: 1 for the right,
    /// -1 for the left.
    /// </summary>
    private TransformStruct Glove(int side) =>
        new()
        {
            m_Position = Palm,
            m_Scale = new(side, 1, 1),
            m_HideUnder = Part("Glove") is not null,
        };

    /// <summary>
    /// Takes the first match, so a second piece of the same name is ignored here but still shown by
    /// LayOut.
    /// </summary>
    private ArtPart? Part(string piece) => drawing.Children.FirstOrDefault(part => part.Name == piece);
}
