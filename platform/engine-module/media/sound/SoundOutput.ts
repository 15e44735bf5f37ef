import type { Engine } from '../../Engine'
import { Mixer } from './Mixer'
import { type Played, Speaker } from './Speaker'
import type { Voice } from './voices'

/** The web view's way to the loudspeakers, opened with the first sound that is played. */
export class SoundOutput {
  private context: AudioContext | undefined

  constructor(private readonly engine: Engine) {
    engine.onEnd(() => void this.context?.close())
  }

  /** Makes the output ready. Web views let sound out only once a person has touched the page. */
  open(): boolean {
    if (!this.engine.host.playsSound || typeof AudioContext === 'undefined') return false
    this.context ??= new AudioContext({ sampleRate: 48_000, latencyHint: 'interactive' })
    // Waits for that touch, unless the engine ends before.
    if (this.context.state === 'suspended') this.context.resume().catch(() => {})
    return true
  }

  /** Plays voices from a time on. Nothing while the output isn't running. */
  play(voices: () => readonly Voice[], from: number, played: () => Played): Speaker | undefined {
    const { context, engine } = this
    if (context?.state !== 'running') return undefined
    return new Speaker(context, new Mixer(engine, context.sampleRate, voices), from, played)
  }
}
