import type { TrelvoEngine } from 'editor-kit'
import { afterNextEngineUpdate } from '../revisions/sceneSource'

/** What is being made in an editor. The editor has to stay for it, wherever the person goes: the answer is paid for. */
export class GenerationsUnderWay {
  /** There is something under way, or nothing any more. */
  onChange?: (isAny: boolean) => void
  /** Something has come into the design. */
  onResult?: () => void
  private count = 0
  private isDisposed = false

  constructor(private readonly engine: TrelvoEngine) {}

  readonly add = async (generation: Promise<unknown>): Promise<void> => {
    if (this.count++ === 0) this.onChange?.(true)
    const hasResult = await generation.then(
      () => true,
      () => false,
    )
    if (this.isDisposed) return
    // Until then nobody knows that the design has changed.
    await new Promise<void>((resolve) => afterNextEngineUpdate(this.engine, resolve))
    if (this.isDisposed) return
    if (hasResult) this.onResult?.()
    if (--this.count === 0) this.onChange?.(false)
  }

  dispose(): void {
    this.isDisposed = true
    if (this.count > 0) this.onChange?.(false)
  }
}
