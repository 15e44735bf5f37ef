/*
 * Carries everything between the host and one window over a single WebSocket. What arrives is
 * parsed and then updates what the line remembers, goes to the receiver, or settles a task that
 * the window was given. Whatever leaves passes through one sending method, which drops messages
 * once the socket is no longer open. The window numbers its requests and the host its tasks, so
 * the same id can stand for one of each.
 */
import { hostMissingMessage, type Snapshot } from 'renderer/bridge'
import type { WebSocket } from 'ws'
import { Refusal, sentenceFor } from '../Refusal'
import { differenceOf } from './difference'
import type { EventName, FromHost, FromWindow, HostEvent, Report, WindowTask } from './messages'

interface Receiver {
  /** Answers one request; must take its place in the order of changes before it first waits. */
  request(line: WindowLine, channel: string, payload: unknown): Promise<unknown>
  report(report: Report): void
  closed(line: WindowLine): void
}

interface PendingTask {
  resolve(result: unknown): void
  reject(error: Error): void
}

/** The host's end of one window's line. */
export class WindowLine {
  /** The design on screen, or none. A window that has not said yet finds what was opened last. */
  activeId: string | null | undefined
  /**
   * The base of the next difference. A new line has none, so its first snapshot travels whole, as
   * `{ now: snapshot }`.
   */
  private shown: Snapshot | undefined
  private events: ReadonlySet<EventName> = new Set()
  private readonly tasks = new Map<number, PendingTask>()
  private lastTask = 0

  constructor(
    private readonly socket: WebSocket,
    private readonly receiver: Receiver,
  ) {
    socket.on('message', (data) => {
      // Catches bad JSON and whatever the handling throws at once. A request that fails doesn't
      // end the line, because `answer` catches its own errors.
      try {
        this.receive(JSON.parse(data.toString()) as FromWindow)
      } catch (error) {
        console.error('A window sent something that is no message:', error)
        socket.terminate()
      }
    })
    socket.on('close', () => {
      // With no events left, `listensTo` says no for a line that is gone.
      this.events = new Set()
      // No reply can come any more, so whoever waits for a task is told now.
      for (const task of this.tasks.values()) task.reject(new Refusal(hostMissingMessage))
      this.tasks.clear()
      receiver.closed(this)
    })
    // Node throws an 'error' event that has no listener. Terminating leads on to 'close', where
    // the clean-up is.
    socket.on('error', () => socket.terminate())
  }

  get isOpen(): boolean {
    return this.socket.readyState === this.socket.OPEN
  }

  listensTo(event: EventName): boolean {
    return this.events.has(event)
  }

  push(snapshot: Snapshot): void {
    this.sendSnapshot(snapshot)
  }

  event(event: HostEvent): void {
    // An unheard event is dropped without a word, so a caller that must not lose it has to ask
    // `listensTo` first.
    if (this.listensTo(event.name)) this.send({ kind: 'event', event })
  }

  /** Has the window do what only a page can do, and gives what came of it. */
  ask<Result>(task: WindowTask): Promise<Result> {
    const id = ++this.lastTask
    return new Promise((resolve, reject) => {
      // Entered before it is sent, so that the reply finds it. The entry stays until 'done',
      // 'undone' or the socket's close.
      this.tasks.set(id, { resolve: (result) => resolve(result as Result), reject })
      this.send({ kind: 'task', id, task })
    })
  }

  close(): void {
    this.socket.close()
  }

  private receive(message: FromWindow): void {
    switch (message.kind) {
      case 'request':
        // Not awaited: several requests can be under way and be answered out of order, matched by
        // id. The receiver is still called at once, in the order of arrival.
        void this.answer(message.id, message.channel, message.payload)
        break
      case 'listens':
        this.events = new Set(message.events)
        break
      case 'looksAt':
        this.activeId = message.design
        break
      case 'report':
        this.receiver.report(message.report)
        break
      case 'done':
        this.finishTask(message.task, (task) => task.resolve(message.result))
        break
      case 'undone':
        this.finishTask(message.task, (task) => task.reject(new Refusal(message.message)))
    }
  }

  private async answer(id: number, channel: string, payload: unknown): Promise<void> {
    try {
      const value = await this.receiver.request(this, channel, payload)
      // The window puts the snapshot together from its differences, so the answer is its next push.
      if (channel === 'snapshot') this.sendSnapshot(value as Snapshot, id)
      else this.send({ kind: 'answer', id, value })
    } catch (error) {
      // A `Refusal` is an answer like others and isn't logged.
      if (!(error instanceof Refusal)) console.error(`${channel}:`, error)
      this.send({ kind: 'refusal', id, message: sentenceFor(error, 'Something went wrong in Brisel. Try again.') })
    }
  }

  private sendSnapshot(snapshot: Snapshot, id?: number): void {
    // Nothing waits between comparing, remembering and sending, so each difference builds on the
    // one before. Even without a change the message goes out, since a request may be waiting for
    // its id.
    const change = differenceOf(this.shown, snapshot)
    this.shown = snapshot
    this.send({ kind: 'snapshot', change, id })
  }

  private finishTask(id: number, finish: (task: PendingTask) => void): void {
    const task = this.tasks.get(id)
    this.tasks.delete(id)
    // An id that is unknown or already settled is ignored.
    if (task) finish(task)
  }

  private send(message: FromHost): void {
    if (this.isOpen) this.socket.send(JSON.stringify(message))
  }
}
