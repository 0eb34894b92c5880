/*
 * Counts down from the latest sip of a potion and then changes whoever drank it. Resolve stores
 * the recipe and restarts the wait; OnPhysicsStep runs it down, calling Grimace on the way and Act
 * at the end, after which the component destroys itself. The recipe's Type picks the direction:
 * below zero turns an animal back, zero or more makes one. A change that succeeds replaces the
 * whole character node.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The magic at work in a character that has drunk a potion, until it changes shortly after the last sip.</summary>
public class MagicDrinkResolver : AdvancedBehaviour_Old
{
    public const string ToAnimalHint = "CharToAnimal";
    public const string ToPersonHint = "AnimalToChar";

    private const float SecondsToAct = 2.5f;
    private const float SecondsLeftAtGrimace = 1.5f;
    private const float SecondsOfSwell = 0.7f;
    private const float QuietVolume = 0.5f;
    private const float SoundFadeSeconds = 2;

    private LiquidParameters? m_LastParameters;
    private float m_Time;
    private AchievementEntity? m_Intro;
    private AudioElement? m_IntroAudio;

    public override void OnCreate() =>
        m_IntroAudio = Node.PrepareLoop(ForestSounds.Floor2.ConvertionIntro, new PauseStopTime(SoundFadeSeconds));

    public override void OnTearDown()
    {
        m_Intro?.Kill();
        m_Intro = null;
        m_IntroAudio?.Stop();
    }

    public override void OnPhysicsStep()
    {
        // A slow frame has several steps before the component is gone, and must not convert twice. Behind a
        // shut door, the potion waits, since whoever drank it is parked off the island.
        if (IsDoomed || Node.IsWithin(HiddenObjects.Instance.m_Destination))
        {
            return;
        }

        var before = m_Time;
        m_Time -= Clock.PhysicsDelta;
        // True just in the step that crosses 1.5 seconds, such as from 1.51 to 1.49, so the face
        // is pulled once per wait. Another sip lifts the time back to 2.5 and allows it again.
        if (before > SecondsLeftAtGrimace && m_Time <= SecondsLeftAtGrimace)
        {
            Grimace();
        }

        if (m_Time <= 0)
        {
            Act();
            SelfDestruction();
            return;
        }

        // Stays at 0 until 0.7 seconds are left, then climbs to 1. At 0.35 seconds it is 0.5,
        // which makes the volume 0.75.
        var swell = MathF.Max(SecondsOfSwell - m_Time, 0) / SecondsOfSwell;
        m_IntroAudio?.SetParameter(new Volume(Maths.Lerp(QuietVolume, 1, swell)));
    }

    /// <summary>One sip, which starts the wait anew.</summary>
    public void Resolve(LiquidParameters? parameters)
    {
        m_LastParameters = parameters;
        m_Time = SecondsToAct;
        if (parameters is null)
        {
            SelfDestruction();
        }
        else if (m_Intro is null)
        {
            // Once m_Intro is set, later sips renew the recipe and the time but leave the running
            // intro alone.
            RunChildsObjectScope<AchievementMarker>(marker =>
                m_Intro = marker.StartAchievement(AchievementType.MagicConvertionIntro, 0)
            );
            m_IntroAudio?.Pause(false);
        }
    }

    public void SelfDestruction() => Destroy();

    private static void Celebrate(Component whom) =>
        StaticRunChildsObjectScope<AchievementMarker>(
            whom,
            marker => marker.StartAchievement(AchievementType.MagicConvertionOutro, 0)
        );

    private void Grimace()
    {
        if (m_LastParameters is MagicLiquidParameters potion)
        {
            Run<CharacterEmotions>(face =>
            {
                face.ClearCoolDowns();
                face.PlayExpression(potion.Type < 0 ? ExpressionType.Smile : ExpressionType.Mad);
            });
        }
    }

    private void Act()
    {
        if (m_LastParameters is not MagicLiquidParameters potion || Get<CharacterBase>() is not { } character)
        {
            return;
        }

        var successor =
            potion.Type < 0
                ? character.DoConvertCharacterBackIfPossible()
                : character.DoConvertToMagicAnimalIfPossible(potion);
        HintsManager.Instance.OrNull()?.FinalizeKey(ToAnimalHint);
        HintsManager.Instance.OrNull()?.FinalizeKey(ToPersonHint);
        // A null successor means that no change took place: the character stays and only this
        // component goes. Otherwise both bodies get the outro before the old node is destroyed.
        if (successor != null)
        {
            Celebrate(successor);
            Celebrate(character);
            SceneObjectHelper.SafeDestroyObject(Node);
        }
    }
}
