import type { Requests } from './Requests'
import type { Workspace } from './Workspace'

/** What editors tell of their designs: at once where the person is, else when they come there. */
export class DesignNotices {
  private readonly waiting = new Map<string, string>()

  constructor(
    private readonly requests: Requests,
    private readonly workspace: Workspace,
  ) {}

  /** "" when that is over. */
  tell(designId: string, text: string): void {
    if (this.workspace.active?.id === designId) this.requests.error.set(text)
    else if (text) this.waiting.set(designId, text)
    else this.waiting.delete(designId)
  }

  tellWaiting(designId: string): void {
    const text = this.waiting.get(designId)
    if (!text) return
    this.waiting.delete(designId)
    this.requests.error.set(text)
  }
}
