import type { TrelvoEngine } from 'editor-kit'
import { afterNextEngineUpdate } from '../revisions/sceneSource'

/** Something is being made in an editor, or lies there until the person has said whether it stays. */
export type AiWork = 'none' | 'generating' | 'undecided'

/** What is being made in an editor. The editor has to stay for it, wherever the person goes: the answer is paid for. */
export class GenerationsUnderWay {
  onChange?: (work: AiWork) => void
  /** Something has come into the design. */
  onResult?: () => void
  private generating = 0
  private undecided = 0
  private told: AiWork = 'none'
  private isDisposed = false

  constructor(private readonly engine: TrelvoEngine) {}

  /** `decision` is asked for once there is a result. It comes at once where there is nothing to decide. */
  readonly add = async (generation: Promise<unknown>, decision: () => Promise<void>): Promise<void> => {
    this.generating++
    this.tell()
    const hasResult = await generation.then(
      () => true,
      () => false,
    )
    if (this.isDisposed) return
    // Until then nobody knows that the design has changed.
    await new Promise<void>((resolve) => afterNextEngineUpdate(this.engine, resolve))
    if (this.isDisposed) return
    this.generating--
    if (hasResult) {
      this.onResult?.()
      this.undecided++
      this.tell()
      await decision()
      this.undecided--
    }
    if (!this.isDisposed) this.tell()
  }

  dispose(): void {
    this.isDisposed = true
    if (this.told !== 'none') this.onChange?.('none')
  }

  private tell(): void {
    const work = this.generating > 0 ? 'generating' : this.undecided > 0 ? 'undecided' : 'none'
    if (work === this.told) return
    this.told = work
    this.onChange?.(work)
  }
}
