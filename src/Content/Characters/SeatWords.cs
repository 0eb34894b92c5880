namespace Marrowvale.Content.Characters;

/// <summary>Makes a toy, a prop or a part of one into something that characters sit or lie on.</summary>
internal static class SeatWords
{
    /// <summary>The depth kept free for a guest: that of a giant, and a little more.</summary>
    public const float Room = 0.45f;

    /// <summary>A seat on the marker "Spot". Its parts "Empty" and "Occupied", if it has them, take turns.</summary>
    public static T Seats<T>(this T thing, string pose, Func<SnapperHolderAnimation>? make = null)
        where T : Thing => thing.With(it => it.AddSeat(pose, make ?? (() => new())));

    /// <summary>Two seats of a boat. They are at one depth, so that a guest takes the nearer one.</summary>
    public static void SeatsAbreast(this Thing boat, string left, string right)
    {
        Spots.MakeRoom(boat, [boat[left]], Room);
        boat[right].LocalPosition = boat[right].LocalPosition.WithZ(boat[left].LocalPosition.Z);
        boat.Part(left).Seats(CharacterAnimations.Chair, () => new SnapperHolderAnimation { m_AcceptGinats = false });
        boat.Part(right).Seats(CharacterAnimations.Chair, () => new SnapperHolderAnimation { m_AcceptGinats = false });
    }

    /// <summary>A bed: its guest lies down with the head to the left, shuts its eyes and snores.</summary>
    public static T Beds<T>(this T thing)
        where T : Thing => thing.With(it => it.AddBed<SnapperHolderAnimation>(Poses.Lay));

    /// <summary>A bed of any class, in which the guest sleeps in any pose.</summary>
    public static T AddBed<T>(this Thing thing, string pose)
        where T : SnapperHolderAnimation, new()
    {
        var bed = thing.AddSeat<T>(pose);
        bed.m_Eyes = CharacterEyesState.Closed;
        bed.m_SleepingZzz = true;
        bed.m_ForbidEatDrinkEmotions = true;
        bed.m_LeftHandBusy = true;
        bed.m_RightHandBusy = true;
        bed.m_AcceptGinats = false;
        thing.SnapsWith(CastleSounds.Floor1.MattressSnap);
        return bed;
    }

    public static T AddSeat<T>(this Thing thing, string pose)
        where T : SnapperHolderAnimation, new() => thing.AddSeat(pose, () => new T());

    /// <summary>A seat of any class. Unless it is made otherwise, guests sit down by the seat of their pants, and smile.</summary>
    public static T AddSeat<T>(this Thing thing, string pose, Func<T> make)
        where T : SnapperHolderAnimation =>
        thing.AddHolder(
            () =>
            {
                var seat = make();
                seat.m_SnapTransformName = seat.m_SnapTransformName is "" ? Rig.SeatMark : seat.m_SnapTransformName;
                seat.m_Emotion = seat.m_Emotion is default(ExpressionType) ? ExpressionType.Smile : seat.m_Emotion;
                seat.m_UnsnappedObject = thing.Root.Find("Empty");
                seat.m_SnappedObject = thing.Root.Find("Occupied");
                return seat;
            },
            new DataSnapperHolderAnimation { m_StateName = [pose], m_SnapTags = [Figure.Tag] },
            Spots.MakeRoom(thing, [thing["Spot"]], Room)
        );
}
