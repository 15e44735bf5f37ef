import { messageOf } from 'basics/words'
import { diskFullMessage, hostMissingMessage, type StyleDocument, type StyleEdit } from 'renderer/bridge'
import { applyStyleEdit } from './applyStyleEdit'
import { orderedTarget, styleEditMergeKey } from './styleEditMergeKey'
import { writesText } from './writesText'

/** Whoever made the edit did nothing wrong, and it can be stored later. */
const outages: readonly string[] = [hostMissingMessage, diskFullMessage]
const retryMs = 3000

export interface StyleEditLine {
  /** The document as it was loaded last. */
  readonly canvas: StyleDocument | null
  /** Sends one edit to the host. */
  readonly write: (edit: StyleEdit) => Promise<unknown>
  /** Loads the document again and returns when it is in place. */
  readonly reload: () => Promise<unknown>
  readonly onStart: () => void
  readonly onError: (message: string) => void
  /** Told of every edit that is given up with a failure, the failed one first. */
  readonly onLost?: (edits: readonly StyleEdit[]) => void
}

export interface StyleEditState {
  /** What shows on top of the loaded document, in the order in which it was done. */
  readonly pending: readonly StyleEdit[]
  /** An edit is on its way that only the host can show. */
  readonly busy: boolean
  /** Texts wait until something can be stored again. */
  readonly held: boolean
}

interface Waiting {
  readonly edit: StyleEdit
  readonly isShown: boolean
  readonly key: string | undefined
}

const shownOf = (waiting: readonly Waiting[]) => waiting.flatMap(({ edit, isShown }) => (isShown ? [edit] : []))

/** Sends the edits of a style one after the other, the latest of a kind only, and loads the style once they are all stored. */
export class StyleEditQueue {
  private waiting: readonly Waiting[] = []
  private sent: Waiting | undefined
  isRunning = false
  state: StyleEditState = { pending: [], busy: false, held: false }

  /** Both are replaced as what they come from is drawn anew: work begun earlier goes on with what holds now. */
  constructor(
    public line: StyleEditLine,
    public show: (state: StyleEditState) => void,
  ) {}

  add(edit: StyleEdit): void {
    const { canvas, onStart } = this.line
    onStart()
    const isShown = !!canvas && !!applyStyleEdit(canvas, edit)
    const added = { edit, isShown, key: isShown ? styleEditMergeKey(edit) : undefined }
    const at = this.replaceable(added)
    const replaced = this.waiting[at]
    this.waiting = replaced ? this.waiting.with(at, added) : [...this.waiting, added]
    const pending = this.state.pending.filter((other) => other !== replaced?.edit)
    this.change(isShown ? { pending: [...pending, edit] } : { busy: true })
    void this.run()
  }

  /** The place of the waiting edit that `added` stands for, unless something between the two may build on the older one. */
  private replaceable({ edit, key }: Waiting): number {
    const at = key === undefined ? -1 : this.waiting.findLastIndex((other) => other.key === key)
    const target = orderedTarget(edit)
    const buildsOn = (later: Waiting) =>
      later.key === undefined || (target !== undefined && orderedTarget(later.edit) === target)
    return this.waiting.slice(at + 1).some(buildsOn) ? -1 : at
  }

  private async run(): Promise<void> {
    if (this.isRunning) return
    this.isRunning = true
    while (this.waiting.length) {
      try {
        const stored = await this.writeAll()
        await this.line.reload()
        this.change({ pending: this.state.pending.filter((edit) => !stored.has(edit)), held: false })
      } catch (error) {
        await this.recover(error)
      }
    }
    this.isRunning = false
    this.change({ busy: false })
  }

  private async writeAll(): Promise<ReadonlySet<StyleEdit>> {
    const stored = new Set<StyleEdit>()
    while (this.waiting.length) {
      const [next, ...rest] = this.waiting as [Waiting, ...Waiting[]]
      this.waiting = rest
      this.sent = next
      await this.line.write(next.edit)
      this.sent = undefined
      stored.add(next.edit)
    }
    return stored
  }

  /** Back to what the host has, but for what can still be stored. Whatever is done meanwhile waits its turn. */
  private async recover(error: unknown): Promise<void> {
    const failed = this.sent ? [this.sent, ...this.waiting] : this.waiting
    const isOutage = outages.includes(messageOf(error))
    const refused = isOutage ? undefined : this.sent
    // Nothing builds on a typed text, and a typed text on nothing.
    const isKept = (each: Waiting) =>
      each !== refused && (writesText(each.edit) || (refused && writesText(refused.edit)))
    const kept = failed.filter(isKept)
    const lost = failed.filter((each) => !kept.includes(each))
    const held = isOutage && kept.length > 0
    if (lost.length) this.line.onLost?.(lost.map(({ edit }) => edit))
    this.sent = undefined
    this.waiting = kept
    this.change({ pending: shownOf(kept), held })
    const refusal = await this.line.reload().then(() => undefined, messageOf)
    // The style itself is gone.
    if (refusal !== undefined && !outages.includes(refusal))
      this.waiting = this.waiting.filter((each) => !kept.includes(each))
    if (lost.length || !held) this.line.onError(messageOf(error))
    // Whoever waits for the host can go on typing.
    this.change({ pending: shownOf(this.waiting), busy: this.waiting.some(({ isShown }) => !isShown) })
    if (held) await new Promise((resolve) => setTimeout(resolve, retryMs))
  }

  private change(change: Partial<StyleEditState>): void {
    this.state = { ...this.state, ...change }
    this.show(this.state)
  }
}
