namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A mushroom that shakes, goes puff or swells like a balloon when tapped, and then needs a rest.</summary>
public class MushroomClick : InteractableObject
{
    public const string Shake = "Mshr_Shake";
    public const string Puff = "Mshr_Puff";
    public const string Bloon = "Mshr_Bloon";
    public const string Reverse = "Reverse";
    private const float RestSeconds = 4;

    private static readonly string[] Reactions = [Shake, Puff, Bloon];

    public ClipPlayer m_Animations = null!;

    /// <summary>One for each reaction.</summary>
    public SoundType[] m_SoundFX = [];
    private string m_currentAnim = "";
    private bool _resting;

    // A change of floor ends the routine, which would leave the mushroom out of reach for good.
    public override void OnActivate()
    {
        base.OnActivate();
        if (_resting)
        {
            Recover();
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        this.EnableBodiesBelow(Node, false);
        _resting = true;
        StartRoutine(resetShroom());

        var reaction = Rng.Range(0, Reactions.Length);
        m_currentAnim = Reactions[reaction];
        m_Animations.Play(m_currentAnim);
        Node.PlaySound(m_SoundFX[reaction]);
    }

    private IEnumerator resetShroom() => Delayed(Recover, RestSeconds);

    private void Recover()
    {
        _resting = false;
        if (m_currentAnim != Shake)
        {
            m_Animations.Play(m_currentAnim + Reverse);
        }
        this.EnableBodiesBelow(Node, true);
    }
}
