namespace Marrowvale.Game.Islands.Castle;

/// <summary>The soup pot with a face: it swallows food, takes on its colour, shouts and pulls a face.</summary>
public class BigPotSnapperHolder : SnapperHolderDestroy
{
    /// <summary>The animator's number of the face being pulled.</summary>
    public const string Crazy = "Crazy";
    public const int FaceCount = 10;

    private const float TintSeconds = 0.75f;
    private const float VolumePerLevel = 0.5f;
    private const float SteamPerLevel = 4;

    /// <summary>The parts that show the soup's colour.</summary>
    public List<Node> m_Children = [];
    public ParticleEmitter m_Bubbles = null!;
    public ParticleEmitter m_Steam = null!;
    public StateAnimator m_Animator = null!;
    public SoundType[] m_VocalSounds = [];

    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        RefreshColor();
        m_Audio = Node.PrepareLoop(CastleSounds.Floor2.BoilingPot, new Volume(0));
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        React();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        RefreshColor();
    }

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.Get<FoodParameters>() is { m_CanBeBoiled: true };

    public override void PlayEffects(Snapper snapper) => React();

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        var food = snapper.Get<FoodParameters>()!;
        Run<LiquidContainer>(soup =>
        {
            var mixed = Rgba.Lerp(soup.GetColor(), food.m_Color, 0.5f);
            soup.Fill(LiquidContainer.Full, mixed, null);
            ApplyColor(mixed, TintSeconds);
        });
    }

    public void RefreshColor() => Run<LiquidContainer>(soup => ApplyColor(soup.GetColor(), 0));

    public void ApplyColor(Rgba color, float duration)
    {
        m_Children.ForEach(part => TweenMaterialColor.Begin(part, duration, color));
        TweenParticleColor.Begin(m_Bubbles.Node, duration, color);
        Misc.SetStartColor(m_Bubbles, color);
    }

    public void SetAnimationToCrazy() => m_Animator.SetInt(Crazy, Rng.Range(0, FaceCount));

    public Node? PlaySplashParticles(Node at) => Soup.TintSplash(PlayDefaultParticles(at), Node);

    /// <summary>Boils as hard as the fire below it burns.</summary>
    public void SetIntensityLevelVisual(int level)
    {
        m_Audio?.SetParameter(new Volume(level * VolumePerLevel));
        m_Audio?.Pause(level < 1);
        Misc.EmitionRateOverTime(m_Bubbles, level);
        Misc.EmitionRateOverTime(m_Steam, level * SteamPerLevel);
    }

    private void React()
    {
        Node.PlaySound(m_VocalSounds[Rng.Range(0, m_VocalSounds.Length)]);
        PlaySplashParticles(Node);
        SetAnimationToCrazy();
    }
}

/// <summary>Calms the soup pot's face when its animator is back in the idle state.</summary>
public static class BigPotIdleStateBehavior
{
    public const int Calm = -1;

    public static void Entered(StateAnimator face) => face.SetInt(BigPotSnapperHolder.Crazy, Calm);
}

/// <summary>The soup pot's eyes, which follow what the child is dragging: one eye each when there are two things.</summary>
public class BigPotTracking : InteractableObject
{
    public const string Idle = "Idle";

    public StateAnimator m_Animator = null!;

    /// <summary>Unturned, the left eye looks left and the right eye right.</summary>
    public Node m_LeftEye = null!;
    public Node m_RightEye = null!;

    /// <summary>The direction from one point to another, from 0 to 360 degrees.</summary>
    public static float GetRelativeAngle(Vec3 origin, Vec3 point)
    {
        var angle = float.RadiansToDegrees(MathF.Atan2(point.Y - origin.Y, point.X - origin.X));
        return angle < 0 ? angle + 360 : angle;
    }

    public override void OnFrame()
    {
        if (
            m_Animator.Current().Name != Idle
            || RegisterManager.Find<DragObjectsRegistrator>()?.GetObjectsArrayCopy() is not [_, ..] drags
        )
        {
            return;
        }

        var newest = drags[^1].GetTransform().Position;
        var oldest = drags[0].GetTransform().Position;
        var (left, right) = newest.X < oldest.X ? (newest, oldest) : (oldest, newest);
        m_LeftEye.LocalAngles = new(0, 0, GetRelativeAngle(m_LeftEye.Position, left) + 180);
        m_RightEye.LocalAngles = new(0, 0, GetRelativeAngle(m_RightEye.Position, right));
    }
}
