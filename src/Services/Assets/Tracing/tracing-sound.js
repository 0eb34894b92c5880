// The page's chimes and spoken words. Tracing works just as well when the browser lets none of it be heard.
const Sound = (() => {
  const PENTATONIC = [392, 440, 523.25, 587.33, 659.25, 783.99, 880, 1046.5];
  let context = null;
  let voice = null;

  function tone(hertz, delay) {
    // Created at the first tone rather than on load, since browsers hold back audio until the user
    // has touched the page.
    context ??= new AudioContext();
    const start = context.currentTime + delay;
    const wave = new OscillatorNode(context, { frequency: hertz });
    const volume = new GainNode(context, { gain: 0 });
    // Swells within a few milliseconds, then fades from 40 milliseconds on. By the stop at 0.8
    // seconds it is nearly silent, which avoids a click.
    volume.gain.setTargetAtTime(0.18, start, 0.008);
    volume.gain.setTargetAtTime(0, start + 0.04, 0.1);
    wave.connect(volume).connect(context.destination);
    wave.start(start);
    wave.stop(start + 0.8);
  }

  return {
    chime: (step) => tone(PENTATONIC[step % PENTATONIC.length], 0),
    oops: () => [262, 220].forEach((hertz, index) => tone(hertz, index * 0.14)),
    cheer: () => [2, 4, 5, 7].forEach((step, index) => tone(PENTATONIC[step], 0.1 + index * 0.1)),
    hush: () => voice?.pause(),
    say(clip) {
      this.hush();
      voice = new Audio(`/media/${encodeURIComponent(clip)}.ogg`);
      // The promise is rejected when playback is blocked or paused too early; that is ignored
      // here.
      voice.play().catch(() => {});
    },
  };
})();
