/*
 * Opens a WebSocket to a host and matches what comes back with what was asked. Each request gets a
 * number and waits in a map until an answer, a refusal or a snapshot with that number settles it.
 * Snapshots pile up in the order they came, each built on the one before, and wake whoever waits
 * for a certain state. When the socket closes, all open waits fail instead of hanging.
 */
import type { AnswerOf, Channel, PayloadOf, Snapshot } from 'renderer/bridge'
import { WebSocket } from 'ws'
import { withDifference } from '../line/difference'
import type { EventName, FromHost, FromWindow } from '../line/messages'

interface Waiting {
  resolve(value: unknown): void
  reject(error: Error): void
}

/** A window without a page, for tests: it speaks over the line as the real one does and keeps every push. */
export class TestWindow {
  readonly pushes: Snapshot[] = []
  readonly events: EventName[] = []
  private readonly waiting = new Map<number, Waiting>()
  private watchers: (() => void)[] = []
  private lastId = 0

  private constructor(private readonly socket: WebSocket) {
    socket.on('message', (data) => this.receive(JSON.parse(data.toString()) as FromHost))
    socket.on('close', () => {
      // Nothing else would settle these requests, as no answer can come any more.
      for (const { reject } of this.waiting.values()) reject(new Error('The line was lost.'))
      this.waiting.clear()
      // Those in `until` wake too, find the socket no longer open and throw.
      this.wakeWatchers()
    })
  }

  static async open({ address, token }: { readonly address: string; readonly token: string }): Promise<TestWindow> {
    // Only the first match is replaced, so http becomes ws and https becomes wss. The token
    // follows directly, so the address has to end in a slash.
    const socket = new WebSocket(`${address.replace('http', 'ws')}${token}/line`)
    // Made before the socket is open, so that its listeners are there for the first message.
    const window = new TestWindow(socket)
    await new Promise<void>((resolve, reject) => socket.once('open', resolve).once('error', reject))
    window.send({ kind: 'listens', events: ['jobFinished', 'openDesign', 'chooseSetup'] })
    return window
  }

  get snapshot(): Snapshot {
    return this.pushes.at(-1)!
  }

  async invoke<Name extends Channel, const Payload extends PayloadOf<Name>>(
    channel: Name,
    payload?: Payload,
  ): Promise<AnswerOf<Name, Payload>> {
    // A request entered after the close would wait forever, since the close handler has already
    // emptied the map.
    if (this.socket.readyState !== WebSocket.OPEN) throw new Error('The line was lost.')
    const id = ++this.lastId
    const answer = new Promise((resolve, reject) => this.waiting.set(id, { resolve, reject }))
    this.send({ kind: 'request', id, channel, payload })
    return (await answer) as AnswerOf<Name, Payload>
  }

  /** The first snapshot from now on, the present one included, that holds something. */
  async until(holds: (snapshot: Snapshot) => unknown): Promise<Snapshot> {
    // Checked anew after every wake, because a push may not fit yet and a close wakes as well.
    while (this.pushes.length === 0 || !holds(this.snapshot)) {
      if (this.socket.readyState !== WebSocket.OPEN) throw new Error('The line was lost.')
      await new Promise<void>((resolve) => this.watchers.push(resolve))
    }
    return this.snapshot
  }

  close(): void {
    this.socket.close()
  }

  private receive(message: FromHost): void {
    if (message.kind === 'event') this.events.push(message.event.name)
    if (message.kind === 'refusal') this.take(message.id)?.reject(new Error(message.message))
    if (message.kind === 'task') this.send({ kind: 'undone', task: message.id, message: 'This window has no page.' })
    if (message.kind === 'answer') this.take(message.id)?.resolve(message.value)
    if (message.kind !== 'snapshot') return
    const { change } = message
    // A snapshot without a change repeats the present one, so `pushes` grows even when nothing
    // differs.
    this.pushes.push((change ? withDifference(this.pushes.at(-1), change) : this.snapshot) as Snapshot)
    // Settled after the push, so whoever awaited the request already finds the result in
    // `snapshot`.
    if (message.id !== undefined) this.take(message.id)?.resolve(this.snapshot)
    this.wakeWatchers()
  }

  private wakeWatchers(): void {
    // The list is swapped before anyone is called, so whoever waits again lands in the new one and
    // is woken by the next push.
    const watchers = this.watchers
    this.watchers = []
    for (const watcher of watchers) watcher()
  }

  /**
   * Removes the entry as it hands it out, so a request is settled once. An unknown number gives
   * undefined, which the callers pass over.
   */
  private take(id: number): Waiting | undefined {
    const waiting = this.waiting.get(id)
    this.waiting.delete(id)
    return waiting
  }

  private send(message: FromWindow): void {
    this.socket.send(JSON.stringify(message))
  }
}
