namespace Marrowvale.Game.Characters;

/// <summary>The standard two-legged figure, which tints its skin and puts on its head when it starts.</summary>
public class Character : CharacterBase
{
    public const string HeadPath = CharacterScelet.ChestPath + "/Head 1";

    [Transient]
    public string m_HeadName = "";

    public new DataCharacter Parameters => GetConvertedParameters<DataCharacter>()!;

    public override void Init()
    {
        base.Init();
        if (Parameters.m_ReplaceHandsAndFoots)
        {
            SetDwarf(this is CharacterDwarf);
        }

        ApplyCharacterColor();
        ApplyCharacterHead();
    }

    public void SetDwarf(bool value)
    {
        var data = Parameters;
        var (hand, foot, body) = value
            ? (data.m_DwarfHand, data.m_DwarfFoot, data.m_DwarfBody)
            : (data.m_Hand, data.m_Foot, data.m_Body);
        Run<CharacterAnimator>(animator => animator.EnableDistortionLayer(value));
        Run<CharacterScelet>(skeleton =>
        {
            ViewsOf(skeleton.m_LegR3, skeleton.m_LegL3).ForEach(view => view.Sprite = foot);
            ViewsOf(skeleton.m_ArmLHand, skeleton.m_ArmRHand).ForEach(view => view.Sprite = hand);
            skeleton.m_BodySkin.OrNull()?.Get<MeshView>()?.Mesh = body;
        });
    }

    public void ApplyCharacterColor() =>
        Run<CharacterScelet>(skeleton =>
        {
            skeleton.m_BodySkin.OrNull()?.Get<MeshView>()?.OwnMaterial.Colour = Parameters.m_BodyColor;
            ViewsOf(skeleton.BareLimbs).ForEach(view => view.Tint = Parameters.m_BodyColor);
        });

    public virtual void ApplyCharacterHead()
    {
        if (Parameters.m_HeadObject is { } head)
        {
            head.Get<CharacterHead>()?.ApplyHeadNormal(Node[HeadPath], this);
            m_HeadName = head.Name;
        }
    }

    private static List<SpriteView> ViewsOf(params Node?[] limbs) =>
        [.. limbs.Select(limb => limb.OrNull()?.Get<SpriteView>()).OfType<SpriteView>()];
}
