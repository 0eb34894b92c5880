namespace Marrowvale.Game.Characters;

/// <summary>The eyes of a sleepy creature, whose first frame is the closed one: now and then it peeks.</summary>
public class CharacterEyesInverted : CharacterEyes
{
    protected override int ClosedFrame => 0;

    protected override float BlinkSeconds => Rng.Range(0.2f, 0.4f);
}
