import { tellAll } from 'basics/lists'
import { hostMissingMessage, type Snapshot } from 'renderer/bridge'
import { type Difference, differenceOf, withDifference } from '../line/difference'
import type { EventName, FromHost, FromWindow, HostEvent, Report, WindowTask } from '../line/messages'
import type { PageRun } from './run'

interface Request {
  readonly id: number
  readonly channel: string
  readonly payload: unknown
  resolve(value: unknown): void
  reject(error: Error): void
}

interface Receiver {
  event(event: HostEvent): void
  task(task: WindowTask): Promise<unknown>
  /** The present run's token, after a restart of the host another one than before. */
  findRun(): Promise<PageRun | undefined>
}

/** A host that restarts is back within seconds; whoever asks meanwhile waits that long, but never for good. */
const patienceMs = 10_000
const retryMs = 400

/** The window's end of the line. It opens again by itself, and the window keeps everything that it holds. */
export class HostLine {
  private socket: WebSocket | undefined
  private snapshot: Snapshot | undefined
  private lastId = 0
  private missingSince = performance.now()
  /** What is done once the line is open. */
  private readonly due = new Set<() => void>()
  private readonly unanswered = new Map<number, Request>()
  private readonly subscribers = new Set<(snapshot: Snapshot) => void>()
  private events: readonly EventName[] = []

  constructor(
    private run: PageRun,
    private readonly receiver: Receiver,
  ) {
    this.open()
  }

  request(channel: string, payload: unknown): Promise<unknown> {
    return new Promise((resolve, reject) => {
      const request = { id: ++this.lastId, channel, payload, resolve, reject }
      this.whenOpen(() => this.sendRequest(request), reject)
    })
  }

  /** Acts at once where the host is there, and gives up where it has been missing for too long. */
  whenOpen(act: () => void, giveUp: (reason: Error) => void): void {
    const patience = this.missingSince + patienceMs - performance.now()
    if (this.isOpen) act()
    else if (patience <= 0) giveUp(new Error(hostMissingMessage))
    else {
      this.due.add(act)
      setTimeout(() => this.due.delete(act) && giveUp(new Error(hostMissingMessage)), patience)
    }
  }

  subscribe(callback: (snapshot: Snapshot) => void): () => void {
    // A callback may be given twice, and each time is a subscription of its own.
    const subscriber = (snapshot: Snapshot) => callback(snapshot)
    this.subscribers.add(subscriber)
    return () => this.subscribers.delete(subscriber)
  }

  listen(events: readonly EventName[]): void {
    this.events = events
    if (this.isOpen) this.send({ kind: 'listens', events })
  }

  report(report: Report): void {
    if (this.isOpen) this.send({ kind: 'report', report })
  }

  private get isOpen(): boolean {
    return this.socket?.readyState === WebSocket.OPEN
  }

  private open(): void {
    const isFirst = this.socket === undefined
    let wasOpen = false
    const address = new URL(`/${this.run.token}/line`, location.href)
    address.protocol = 'ws:'
    const socket = new WebSocket(address)
    this.socket = socket
    socket.onopen = () => {
      wasOpen = true
      this.send({ kind: 'listens', events: this.events })
      if (this.snapshot) this.send({ kind: 'looksAt', design: this.snapshot.active?.id ?? null })
      for (const act of this.due) act()
      this.due.clear()
      // Whoever shows the state of before hears how it is now.
      if (!isFirst && this.subscribers.size > 0) void this.request('snapshot', undefined).catch(() => {})
      // The files come from the host, too: to the page it is a network that has returned.
      if (!isFirst) window.dispatchEvent(new Event('online'))
    }
    socket.onmessage = ({ data }) => this.receive(JSON.parse(data) as FromHost)
    socket.onclose = () => {
      if (wasOpen) this.missingSince = performance.now()
      for (const request of this.unanswered.values()) request.reject(new Error(hostMissingMessage))
      this.unanswered.clear()
      setTimeout(() => this.reopen(), retryMs)
    }
  }

  private async reopen(): Promise<void> {
    const run = await this.receiver.findRun().catch(() => undefined)
    if (!run) return void setTimeout(() => this.reopen(), retryMs)
    this.run = run
    this.open()
  }

  private receive(message: FromHost): void {
    switch (message.kind) {
      case 'answer':
        this.take(message.id)?.resolve(message.value)
        break
      case 'refusal':
        this.take(message.id)?.reject(new Error(message.message))
        break
      case 'snapshot':
        this.snapshot = changed(this.snapshot, message.change)
        if (message.id === undefined) this.publish()
        else {
          this.take(message.id)?.resolve(this.snapshot)
          setTimeout(() => this.publish())
        }
        break
      case 'event':
        this.receiver.event(message.event)
        break
      case 'task':
        this.receiver.task(message.task).then(
          (result) => this.send({ kind: 'done', task: message.id, result }),
          (error: Error) => this.send({ kind: 'undone', task: message.id, message: error.message }),
        )
    }
  }

  private take(id: number): Request | undefined {
    const request = this.unanswered.get(id)
    this.unanswered.delete(id)
    return request
  }

  private publish(): void {
    const { snapshot } = this
    if (snapshot) tellAll(this.subscribers, snapshot)
  }

  private sendRequest(request: Request): void {
    const { id, channel, payload } = request
    this.unanswered.set(id, request)
    this.send({ kind: 'request', id, channel, payload })
  }

  private send(message: FromWindow): void {
    this.socket?.send(JSON.stringify(message))
  }
}

function changed(snapshot: Snapshot | undefined, change: Difference | undefined): Snapshot | undefined {
  // A new line begins with the whole state: what is the same as before keeps its identity then, too.
  const difference = change && 'now' in change && snapshot ? differenceOf(snapshot, change.now) : change
  return difference ? (withDifference(snapshot, difference) as Snapshot) : snapshot
}
