namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The ground drill's handle, from which a character of any height hangs by the hands.</summary>
public class DrillCharacterSnapperHolder : SnapperHolderAnimation
{
    /// <summary>Where the hands go.</summary>
    public Vec3 m_Displacement;

    /// <summary>It is off while somebody holds on.</summary>
    public PhysicsBody m_SnapperBody = null!;
    public GroundDrill m_GroundDrill = null!;

    public override void OnActivate()
    {
        if (GetAnySnappedSnapper() is { } snapper)
        {
            StartSync(snapper);
        }
    }

    /// <summary>The drill is brought to a character, never a character to the drill.</summary>
    public override bool CanSnap(Snapper snapper) => false;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        StartSync(snapper);
        m_SnapperBody.EnableBy(false, this.HashKey());
        // After a load, a drill that was put away must stay in the tray.
        if (m_GroundDrill.Get<ObjectToGUIBase>() is { m_InGui: true })
        {
            return;
        }

        m_GroundDrill.Get<DrillBehaviourModel>()!.TryFallWithCharacter();
        m_GroundDrill.GetDrillAudio()?.Pause(false);
        m_GroundDrill.GetDrillSmashLoopAudio()?.Pause(false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        StopAllRoutines();
        m_SnapperBody.EnableBy(true, this.HashKey());
        m_GroundDrill.StopAllAudio();
        m_GroundDrill.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
    }

    private void StartSync(Snapper snapper)
    {
        StopAllRoutines();
        StartRoutine(Sync(snapper.Node, snapper.Get<CharacterScelet>()?.m_LeftTrigger?.Node));
    }

    private IEnumerator Sync(Node character, Node? hand)
    {
        while (character != null && hand != null)
        {
            var lift = Maths.DivideOrZero(character.Position.Y - hand.Position.Y, character.WorldScale.Y);
            foreach (var spot in m_SnapTransforms)
            {
                spot.LocalPosition = m_Displacement + Vec3.Up * lift;
            }

            yield return null;
        }
    }
}
