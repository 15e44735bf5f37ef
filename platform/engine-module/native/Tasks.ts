import type { ByteCompletion, Completion, OperationHandle } from 'editor-kit/module'
import type { Answers } from './Answers'
import { asFailure, Failure } from './Failure'

/** Work of an operation that ends later; it stops when the signal says so. */
type Work<Value> = (signal: AbortSignal) => Value | Promise<Value>

/**
 * Operations that end later. They go on by themselves, not only within updates, and never complete inside the call that
 * started them; a cancelled one reports nothing.
 */
export class Tasks {
  private readonly running = new Map<OperationHandle, Running>()
  private last = 0
  private readonly answers: Answers

  constructor(answers: Answers) {
    this.answers = answers
  }

  /** `name` is the operation's: its undeleted answers are counted under it. */
  start<Value>(name: string, done: Completion<Value>, work: Work<Value>): OperationHandle {
    return this.run(
      work,
      (value) => this.answers.complete(name, done, value),
      (failure) => this.answers.refuse(name, done, failure),
    )
  }

  startBytes(name: string, done: ByteCompletion, work: Work<Uint8Array>): OperationHandle {
    return this.run(work, done, (failure) => this.answers.refuseBytes(name, done, failure))
  }

  run<Value>(work: Work<Value>, succeed: (value: Value) => void, fail: (failure: Failure) => void): OperationHandle {
    const handle = ++this.last
    const controller = new AbortController()
    this.running.set(handle, { controller, fail })
    const finish = (report: () => void) => {
      if (this.running.delete(handle)) report()
    }
    const { signal } = controller
    Promise.resolve()
      .then(() => {
        signal.throwIfAborted()
        return work(signal)
      })
      .then(
        (value) => finish(() => succeed(value)),
        (error: unknown) => finish(() => fail(asFailure(error))),
      )
    return handle
  }

  cancel(handle: OperationHandle): void {
    const task = this.running.get(handle)
    this.running.delete(handle)
    task?.controller.abort()
  }

  /** Nobody is left waiting for an engine that is gone. */
  endAll(): void {
    const ended = new Failure('The editor was closed before this was done.')
    for (const [handle, { fail }] of [...this.running]) {
      this.cancel(handle)
      fail(ended)
    }
  }
}

interface Running {
  readonly controller: AbortController
  readonly fail: (failure: Failure) => void
}
