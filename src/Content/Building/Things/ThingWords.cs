namespace Marrowvale.Content.Building;

/// <summary>What can be said of any toy, prop or part. Whatever answers a finger also gives it a body to touch.</summary>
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

        /// <summary>Its components hear of fingers. A second call adds nothing, unless it names a shape.</summary>
        public T Touchable(string? shape = null) =>
            shape is null && thing.HasBody(PhysicsBodyType.Click) ? thing : thing.Body(PhysicsBodyType.Click, shape);

        /// <summary>What lies behind it can be neither touched nor dropped into.</summary>
        public T Blocks(string? shape = null) => thing.Body(PhysicsBodyType.InteractionBlock, shape);

        /// <summary>The first clip plays for as long as the thing is there.</summary>
        public T Moves(params MotionClip[] clips) => thing.With(it => it.Root.Plays(clips));

        /// <summary>A touch plays one of the sounds.</summary>
        public T SoundsOnTouch(params SoundType[] sounds) =>
            thing.Touchable().With(it => it.Add<AudioOnDown>(audio => audio.m_RandomSoundFromArray = sounds));

        public T SoundsWhileHeld(SoundType loop) =>
            thing.Touchable().With(it => it.Add<AudioLoopOnDown>(audio => audio.m_Sound = loop));

        public T BurstsOnTouch(ParticleType effect, SoundType sound) =>
            thing
                .Touchable()
                .With(it =>
                    it.Add<FireParticlesOnClick>(burst => (burst.m_Particles, burst.m_Sound) = (effect, sound))
                );

        /// <summary>The emitter runs only under a finger.</summary>
        public T EmitsWhileHeld(ParticleEmitter emitter) =>
            thing.Touchable().With(it => it.Add<EnableParticlesOnDown>(part => part.m_Particles = emitter.Off()));

        /// <summary>Each touch plays the clip forward or back, and the state is saved.</summary>
        public T Toggles(MotionClip clip, SoundType onSound, SoundType offSound, bool startsOn = false) =>
            thing
                .Touchable()
                .With(it =>
                    it.Add<ClickAnd2StateAnimation>(toggle =>
                    {
                        toggle.m_Animation = it.TwoWay(clip);
                        (toggle.m_OnSound, toggle.m_OffSound, toggle.m_On) = (onSound, offSound, startsOn);
                    })
                );

        /// <summary>A player that runs a clip forward and back, for a component that wants one.</summary>
        public OptiTwoStateAnimation TwoWay(MotionClip clip) =>
            thing.Add<OptiTwoStateAnimation>(player => player.m_Animation = thing.Root.CanPlay(clip));

        /// <summary>A player that holds a clip at any moment, for a component that wants one.</summary>
        public OptiMomentFactorAnimation Scrubbed(MotionClip clip) =>
            thing.Add<OptiMomentFactorAnimation>(player => player.m_Animation = thing.Root.CanPlay(clip));
    }
}
