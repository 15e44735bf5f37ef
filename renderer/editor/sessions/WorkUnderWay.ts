import type { TrelvoEngine } from 'editor-kit'
import { afterNextEngineUpdate } from '../revisions/sceneSource'

/** Files are on their way into an editor, AI makes something there, or the person has yet to say whether that stays. */
export type EditorWork = 'none' | 'uploading' | 'generating' | 'undecided'

const byWeight = ['generating', 'uploading', 'undecided'] as const

/** What an editor has to stay for, wherever the person goes. */
export class WorkUnderWay {
  onChange?: (work: EditorWork) => void
  /** Something has come into the design. */
  onResult?: () => void
  private readonly counts = { generating: 0, uploading: 0, undecided: 0 }
  private told: EditorWork = 'none'
  private isDisposed = false

  constructor(private readonly engine: TrelvoEngine) {}

  /** `decision` is asked for once there is a result. Without one, that has come into the design. */
  readonly add = async (
    kind: 'uploading' | 'generating',
    coming: Promise<unknown>,
    decision?: () => Promise<void> | undefined,
  ): Promise<void> => {
    const { counts } = this
    counts[kind]++
    this.tell()
    const hasResult = await coming.then(
      () => true,
      () => false,
    )
    if (this.isDisposed) return
    // Until then nobody knows that the design has changed.
    await new Promise<void>((resolve) => afterNextEngineUpdate(this.engine, resolve))
    if (this.isDisposed) return
    counts[kind]--
    const decided = hasResult ? decision?.() : undefined
    if (decided) {
      counts.undecided++
      this.tell()
      await decided
      counts.undecided--
    } else if (hasResult) this.onResult?.()
    if (!this.isDisposed) this.tell()
  }

  dispose(): void {
    this.isDisposed = true
    if (this.told !== 'none') this.onChange?.('none')
  }

  private tell(): void {
    const work = byWeight.find((kind) => this.counts[kind] > 0) ?? 'none'
    if (work === this.told) return
    this.told = work
    this.onChange?.(work)
  }
}
