namespace Marrowvale.Content.Characters;

/// <summary>Makes a toy, a prop or a part of one into something that characters sit or lie on.</summary>
internal static class SeatWords
{
    /// <summary>The depth of a giant, and a little more.</summary>
    public const float Room = 0.45f;

    /// <summary>A seat on the marker "Spot". Its parts "Empty" and "Occupied", if it has them, take turns.</summary>
    public static T Seats<T>(this T thing, string pose, Action<SnapperHolderAnimation>? setUp = null)
        where T : Thing => thing.With(it => it.AddSeat(pose, setUp));

    /// <summary>Two seats of a boat. At one depth, the nearer is taken first, and each can be reached from all over.</summary>
    public static void SeatsAbreast(this Thing boat, string left, string right)
    {
        Spots.MakeRoom(boat, [boat[left]], Room);
        boat[right].LocalPosition = boat[right].LocalPosition.WithZ(boat[left].LocalPosition.Z);
        boat.Part(left).Seats(CharacterAnimations.Chair, seat => seat.m_AcceptGinats = false);
        boat.Part(right).Seats(CharacterAnimations.Chair, seat => seat.m_AcceptGinats = false);
    }

    /// <summary>A bed: its guest lies down with the head to the left, shuts its eyes and snores.</summary>
    public static T Beds<T>(this T thing)
        where T : Thing => thing.With(it => it.AddBed<SnapperHolderAnimation>(Poses.Lay));

    /// <summary>A bed of any class, in which the guest sleeps in any pose.</summary>
    public static T AddBed<T>(this Thing thing, string pose)
        where T : SnapperHolderAnimation, new()
    {
        var bed = thing.AddSeat<T>(pose);
        (bed.m_Eyes, bed.m_SleepingZzz, bed.m_ForbidEatDrinkEmotions) = (CharacterEyesState.Closed, true, true);
        (bed.m_LeftHandBusy, bed.m_RightHandBusy, bed.m_AcceptGinats) = (true, true, false);
        thing.SnapsWith(CastleSounds.Floor1.MattressSnap);
        return bed;
    }

    /// <summary>A seat of any class.</summary>
    public static T AddSeat<T>(this Thing thing, string pose, Action<T>? setUp = null)
        where T : SnapperHolderAnimation, new() =>
        thing.AddHolder<T>(
            seat =>
            {
                (seat.m_SnapTransformName, seat.m_Emotion) = (Rig.SeatMark, ExpressionType.Smile);
                (seat.m_UnsnappedObject, seat.m_SnappedObject) = (
                    thing.Root.Find("Empty"),
                    thing.Root.Find("Occupied")
                );
                setUp?.Invoke(seat);
            },
            new DataSnapperHolderAnimation { m_StateName = [pose], m_SnapTags = [Figure.Tag] },
            Spots.MakeRoom(thing, [thing["Spot"]], Room)
        );
}
