import type { Submissions } from 'renderer/editor'
import { Watched } from './Watched'

/** The designs with a message, an approval, an answer or a mode switch on its way. */
export class DesignSubmissions implements Submissions {
  readonly designIds = new Watched<ReadonlySet<string>>(new Set())

  has(designId: string): boolean {
    return this.designIds.current.has(designId)
  }

  mark(designId: string, submitting: boolean): void {
    if (submitting === this.has(designId)) return
    const next = new Set(this.designIds.current)
    if (submitting) next.add(designId)
    else next.delete(designId)
    this.designIds.set(next)
  }

  /** Marks the design while the action runs. */
  async during<Answer>(designId: string, action: () => Promise<Answer>): Promise<Answer> {
    this.mark(designId, true)
    try {
      return await action()
    } finally {
      this.mark(designId, false)
    }
  }
}
