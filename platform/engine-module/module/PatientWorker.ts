import type { ModuleFile } from './files'
import type { Host } from './Host'

export type WorkerFiles = Pick<Host, 'readModuleFile'>

/** What every worker's script answers when a task can't be done. */
export interface WorkerFailure {
  readonly failure: string
}

/**
 * Does tasks beside the window, one after the other. Foreign files can keep their readers busy for hours: what takes longer
 * than `patience` milliseconds is given up, and the next task gets a new worker.
 */
export class PatientWorker<Task, Answer extends object> {
  private worker: Promise<Worker> | undefined
  private last: Promise<unknown> = Promise.resolve()

  constructor(
    private readonly script: ModuleFile,
    private readonly failure: (reason: string) => Error,
  ) {}

  /** `greeting` is the first message that a new worker gets. */
  ask(host: WorkerFiles, task: Task, patience: number, greeting?: unknown): Promise<Answer> {
    const answered = this.last.then(async () => {
      this.worker ??= this.start(host, greeting)
      const { worker } = this
      try {
        return await this.answerOf(await worker, task, patience)
      } catch (error) {
        // It may still be at work, or have broken down over it.
        void worker.then((former) => former.terminate()).catch(() => {})
        this.worker = undefined
        throw error
      }
    })
    this.last = answered.catch(() => {})
    return answered
  }

  private async start(host: WorkerFiles, greeting: unknown): Promise<Worker> {
    const script = await host.readModuleFile(this.script)
    const address = URL.createObjectURL(new Blob([script], { type: 'text/javascript' }))
    const started = new Worker(address)
    if (greeting !== undefined) started.postMessage(greeting)
    return started
  }

  private answerOf(worker: Worker, task: Task, patience: number): Promise<Answer> {
    return new Promise((resolve, reject) => {
      const fail = (reason: string) => reject(this.failure(reason))
      const timer = setTimeout(() => fail('it takes too long.'), patience)
      const end = (answer: Answer | WorkerFailure) => {
        clearTimeout(timer)
        if ('failure' in answer) fail(answer.failure)
        else resolve(answer)
      }
      worker.onmessage = ({ data }: MessageEvent<Answer | WorkerFailure>) => end(data)
      worker.onerror = ({ message }) => end({ failure: message })
      worker.postMessage(task)
    })
  }
}
