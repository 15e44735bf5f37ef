import { startInlineWorker } from 'basics/workers'

/** What the workers answer. Only one kind of answer is on its way for each request. */
type OpfsAnswer =
  | { readonly ready: boolean; readonly error?: string }
  | { readonly closed: true }
  | { readonly tag: number; readonly error?: string; readonly bytes?: number; readonly buf?: ArrayBuffer }

type Kind = 'ready' | 'closed' | number

/** A worker that holds one file open, and the answers that are awaited from it. */
export class OpfsWorker {
  private readonly worker: Worker
  private readonly end: () => void
  private readonly waiting = new Map<Kind, (answer: OpfsAnswer) => void>()

  constructor(script: () => void) {
    const { worker, terminate } = startInlineWorker(script)
    this.worker = worker
    this.end = terminate
    worker.onmessage = ({ data }: MessageEvent<OpfsAnswer>) => this.receive(data)
  }

  /** Fails when the worker can't have the file. */
  async open(uri: string, refusal: string): Promise<void> {
    const answer = await this.ask('ready', { open: true, uri })
    if ('ready' in answer && !answer.ready) throw new Error(answer.error ?? refusal)
  }

  /** Resolves with the answer of that tag. */
  ask(kind: Kind, message: object, moved: Transferable[] = []): Promise<OpfsAnswer> {
    return new Promise((resolve) => {
      this.waiting.set(kind, resolve)
      this.worker.postMessage(message, moved)
    })
  }

  /** Also ends with a worker that has failed. */
  async close(): Promise<void> {
    const failed = new Promise((resolve) => this.worker.addEventListener('error', resolve))
    await Promise.race([this.ask('closed', { close: true }), failed])
  }

  terminate(): void {
    this.end()
  }

  private receive(answer: OpfsAnswer): void {
    const kind = 'ready' in answer ? 'ready' : 'closed' in answer ? 'closed' : answer.tag
    const resolve = this.waiting.get(kind)
    this.waiting.delete(kind)
    resolve?.(answer)
  }
}
