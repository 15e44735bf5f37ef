import type { TrelvoEngine } from 'editor-kit'
import { afterNextEngineUpdate } from '../revisions/sceneSource'

/** Files are on their way into an editor, AI makes something there, or the person has yet to decide about that, or to read what failed. */
export type EditorWork = 'none' | 'uploading' | 'generating' | 'undecided'

/** What an editor has to stay for, wherever the person goes. */
export class WorkUnderWay {
  onChange?: (work: EditorWork) => void
  /** Something has come into the design. */
  onResult?: () => void
  private readonly counts = { generating: 0, uploading: 0 }
  private isUndecided = false
  private isSeen = true
  /** Something has failed out of sight, and the editor says so. */
  private isUnread = false
  private told: EditorWork = 'none'
  private isDisposed = false

  constructor(private readonly engine: TrelvoEngine) {}

  /** What comes is part of the design then, unless it gives `undecided`. Nothing comes if it gives false. */
  readonly add = async (kind: 'uploading' | 'generating', coming: Promise<unknown>): Promise<void> => {
    const { counts } = this
    counts[kind]++
    this.tell()
    const result = await coming.catch(() => false)
    if (this.isDisposed) return
    // Until then nobody knows that the design has changed.
    await new Promise<void>((resolve) => afterNextEngineUpdate(this.engine, resolve))
    if (this.isDisposed) return
    counts[kind]--
    if (result === false) this.isUnread ||= !this.isSeen
    else if (result !== 'undecided') this.onResult?.()
    this.tell()
  }

  see(isSeen: boolean): void {
    this.isSeen = isSeen
    if (isSeen) this.isUnread = false
    if (!this.isDisposed) this.tell()
  }

  /** Whether there is something of AI that the person has neither accepted nor refused. */
  readonly leaveUndecided = (isAny: boolean): void => {
    this.isUndecided = isAny
    if (!this.isDisposed) this.tell()
  }

  dispose(): void {
    this.isDisposed = true
    if (this.told !== 'none') this.onChange?.('none')
  }

  private tell(): void {
    const coming = (['generating', 'uploading'] as const).find((kind) => this.counts[kind] > 0)
    const work = coming ?? (this.isUndecided || this.isUnread ? 'undecided' : 'none')
    if (work === this.told) return
    this.told = work
    this.onChange?.(work)
  }
}
