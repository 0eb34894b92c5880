namespace Marrowvale.Content.Building;

/// <summary>The words for any toy, prop or part. Those that answer a finger also add a body to touch.</summary>
internal static class ThingWords
{
    extension<T>(T thing)
        where T : Thing
    {
        /// <summary>Anything else, without leaving the chain: <c>.With(it => it.Add&lt;Wick&gt;())</c>.</summary>
        public T With(Action<T> more)
        {
            more(thing);
            return thing;
        }

        public T Tagged(string tag) => thing.With(it => it.Root.Tag = tag);

        /// <inheritdoc cref="Thing.AddBodies"/>
        public T Body(PhysicsBodyType role, string? shape = null) => thing.With(it => it.AddBodies(role, shape));

        /// <summary>
        /// Adds a body by which the components hear of fingers. A second call adds nothing, unless it names a shape.
        /// </summary>
        public T Touchable(string? shape = null) =>
            shape is null && thing.HasBody(PhysicsBodyType.Click) ? thing : thing.Body(PhysicsBodyType.Click, shape);

        /// <summary>Things behind this one can be neither touched nor dropped into.</summary>
        public T Blocks(string? shape = null) => thing.Body(PhysicsBodyType.InteractionBlock, shape);

        /// <summary>The first clip plays for as long as the thing is there.</summary>
        public T Moves(params MotionClip[] clips) => thing.With(it => it.Root.Plays(clips));

        /// <summary>A touch plays one of the sounds.</summary>
        public T SoundsOnTouch(params SoundType[] sounds) =>
            thing.Touchable().With(it => it.Add(() => new AudioOnDown { m_RandomSoundFromArray = sounds }));

        public T SoundsWhileHeld(SoundType loop) =>
            thing.Touchable().With(it => it.Add(() => new AudioLoopOnDown { m_Sound = loop }));

        public T BurstsOnTouch(ParticleType effect, SoundType sound) =>
            thing
                .Touchable()
                .With(it => it.Add(() => new FireParticlesOnClick { m_Particles = effect, m_Sound = sound }));

        /// <summary>The emitter runs only under a finger.</summary>
        public T EmitsWhileHeld(ParticleEmitter emitter) =>
            thing.Touchable().With(it => it.Add(() => new EnableParticlesOnDown { m_Particles = emitter.Off() }));

        /// <summary>Each touch plays the clip forward or back, and the state is saved.</summary>
        public T Toggles(MotionClip clip, SoundType onSound, SoundType offSound, bool startsOn = false) =>
            thing
                .Touchable()
                .With(it =>
                    it.Add(() =>
                        new ClickAnd2StateAnimation
                        {
                            m_Animation = it.TwoWay(clip),
                            m_OnSound = onSound,
                            m_OffSound = offSound,
                            m_On = startsOn,
                        }
                    )
                );

        /// <summary>A player that runs a clip forward and back, for a component that wants one.</summary>
        public OptiTwoStateAnimation TwoWay(MotionClip clip) =>
            thing.Add(() => new OptiTwoStateAnimation { m_Animation = thing.Root.CanPlay(clip) });

        /// <summary>A player that holds a clip at any moment, for a component that wants one.</summary>
        public OptiMomentFactorAnimation Scrubbed(MotionClip clip) =>
            thing.Add(() => new OptiMomentFactorAnimation { m_Animation = thing.Root.CanPlay(clip) });
    }
}
