/*
 * Pictures magic animals, one for each pair of a beast and a head template. The pair's numbers add
 * up to a variant, from which Show derives colours and parts, so a target looks the same whenever
 * it is taken.
 */
using Marrowvale.Content.Magic;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>"animal:KIND:PERSON": somebody as a magic animal, each person in other colours and sprouts.</summary>
internal sealed class MagicTargets : ITargetSource
{
    private static readonly Vec3 AboveTheIsland = new(0, 200);

    public IEnumerable<Target> List() =>
        from beast in Enum.GetValues<Beast>()
        from head in Catalog.Paths<Template>(MagicAnimalCharacter.HeadsFolder).Select(Catalog.NameOf).Index()
        select new Target($"animal:{beast}:{head.Item}", () => Show(beast, head.Item, head.Index + (int)beast));

    private static Staging Show(Beast beast, string head, int variant)
    {
        var play = Playtest.OnPractice();
        // Variant 7 gives colour and wing 7, tail 8, head 1 and ear 3. The remainder by 5, less 1,
        // keeps head and ear between -1 and 3.
        var record = new MagicAnimalMicroSaveData { NewTemplate = Spells.TemplateOf(beast), HeadName = head };
        record.Color = variant;
        record.Wing = variant;
        record.Tail = variant + 1;
        record.Head = variant % 5 - 1;
        record.Ear = (variant + 2) % 5 - 1;
        var animal = MagicAnimalManager.Instance.CreateMagicAnimal(record)!.Node;
        animal.Position = AboveTheIsland;
        play.Run(0.6f);
        animal.Get<CharacterEyes>()!.SetAnimationState(CharacterEyesState.Opened);
        return Staging.Framed(play, animal);
    }
}
