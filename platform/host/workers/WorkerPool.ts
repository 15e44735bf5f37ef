import { once } from 'node:events'
import { Worker } from 'node:worker_threads'
import { GenerationFailure } from 'platform/gateway'
import type { Makers } from './makers'

export interface Order {
  readonly name: keyof Makers
  readonly input: readonly unknown[]
}

export type Answer = { readonly made: unknown } | { readonly refusal: Pick<GenerationFailure, 'code' | 'message'> }

/** Starting a worker takes some tenths of a second, and one that rests holds some ten megabytes. */
const restMs = 20_000

/** Workers that make one thing each at a time. One that fails is gone, with all that it held; the next order starts another. */
export class WorkerPool {
  private readonly resting = new Map<Worker, NodeJS.Timeout>()
  private readonly waiting: (() => void)[] = []
  private busy = 0

  constructor(
    private readonly script: URL,
    private readonly most: number,
  ) {}

  /** Whoever no longer wants the result aborts the signal, which ends the work at once. */
  async make(order: Order, signal?: AbortSignal): Promise<unknown> {
    while (this.busy >= this.most) await new Promise<void>((resolve) => this.waiting.push(resolve))
    this.busy += 1
    try {
      signal?.throwIfAborted()
      const answer = await this.ask(this.takeRested() ?? this.start(), order, signal)
      if ('made' in answer) return answer.made
      throw new GenerationFailure(answer.refusal.code, answer.refusal.message)
    } finally {
      this.busy -= 1
      this.waiting.shift()?.()
    }
  }

  private async ask(worker: Worker, order: Order, signal?: AbortSignal): Promise<Answer> {
    try {
      worker.ref()
      worker.postMessage(order)
      const [answer] = await once(worker, 'message', { signal })
      this.rest(worker)
      return answer
    } catch (error) {
      void worker.terminate()
      throw error
    }
  }

  private start(): Worker {
    const worker = new Worker(this.script)
    worker.on('error', () => this.resting.delete(worker))
    // Whoever waits for it hears of errors alone.
    worker.once('exit', () => worker.emit('error', new Error('A worker ended before its work was done.')))
    return worker
  }

  /** The host may end meanwhile. */
  private rest(worker: Worker): void {
    worker.unref()
    const end = () => {
      this.resting.delete(worker)
      void worker.terminate()
    }
    this.resting.set(worker, setTimeout(end, restMs).unref())
  }

  /** The latest one, so that the others come to their end. */
  private takeRested(): Worker | undefined {
    const [worker, end] = [...this.resting].at(-1) ?? []
    clearTimeout(end)
    if (worker) this.resting.delete(worker)
    return worker
  }
}
