using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Props;

/// <summary>A bush that parts at a touch, so that whoever crouches in it stands up.</summary>
public class HiddenCharacterBush : ClickAnd2StateAnimation
{
    private const int Greetings = 3;
    private const float SecondsToGreet = 0.5f;
    private const float SecondsBetweenGreetings = 0.3f;

    /// <summary>Live while the bush is open.</summary>
    public PhysicsBody[] m_OnBodies = [];

    /// <summary>Live while it is closed.</summary>
    public PhysicsBody[] m_OffBodies = [];

    public HiddenBushSnapperHolderAnimation m_CharacterSnapper = null!;

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        Array.ForEach(m_OnBodies, body => body.EnableBy(on, this.HashKey()));
        Array.ForEach(m_OffBodies, body => body.EnableBy(!on, this.HashKey()));
        m_CharacterSnapper.SetStand(on, silent);
        if (on)
        {
            RunChilds<SuperEggEmotions>(face => face.PlayRandom(Greetings, SecondsToGreet, SecondsBetweenGreetings));
            m_CharacterSnapper.RunChilds<SuperEggAutoEmotions>(moods => moods.StartAuto());
        }
        else
        {
            RunChilds<SuperEggEmotions>(face => face.StopEmotions());
            m_CharacterSnapper.RunChilds<SuperEggAutoEmotions>(moods => moods.StopAuto());
        }
    }
}
