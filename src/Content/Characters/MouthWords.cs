namespace Marrowvale.Content.Characters;

/// <summary>Gives anybody a mouth that eats and drinks.</summary>
internal static class MouthWords
{
    /// <summary>Adds a child node that eats and drinks, and hands it over.</summary>
    /// <param name="face">The node that moves with the head.</param>
    /// <param name="eater">Whose taste it has: a key of <see cref="EatingDic"/>, which becomes the child's name.</param>
    /// <param name="lips">Where on the face it is.</param>
    /// <param name="reach">How near food and cups must come.</param>
    /// <param name="drinks">Whether it drinks, for which it must belong to a <see cref="CharacterBase"/>.</param>
    public static MouthEater AddMouth(
        this Node face,
        string eater,
        Vec3 lips = default,
        float reach = 0.3f,
        bool drinks = true
    )
    {
        if (!EatingDic.FoodLiked.ContainsKey(eater))
        {
            throw new ContentException($"{eater} is not in {nameof(EatingDic)}, so it would like nothing.");
        }

        var mouth = new Node(eater, face) { LocalPosition = lips };
        Bodies.Circle(mouth, Vec2.Zero, reach, PhysicsBodyType.StaticInteraction, mouth);
        var body = Bodies.Circle(mouth, Vec2.Zero, reach, PhysicsBodyType.DynamicInteraction, mouth);
        var eating = mouth.Add<MouthEater>();
        if (drinks)
        {
            mouth.Add(() =>
                new MouthDrinker
                {
                    m_ParameterObject = new DataLiquidContainer
                    {
                        m_MaxValue = 1,
                        m_ContainerType = LiquidContainerType.Mouth,
                        m_CanTakeFrom = [LiquidContainerType.FoodSmallContainer, LiquidContainerType.FoodBigContainer],
                    },
                    m_PhysicsBody = body,
                    m_CenterTransform = mouth,
                }
            );
        }

        return eating;
    }
}
