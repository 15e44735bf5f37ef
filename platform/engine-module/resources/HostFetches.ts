/*
 * Fetches files through the host, with a limit on how many requests run at one server. A read
 * first waits in its server's queue, then starts a host fetch, polls its state until it ends, and
 * copies the body out of the host's memory. Whether it succeeds or fails, the host's fetch is
 * deleted and the place at the server goes to the next in the queue. The queues and the counts of
 * running requests are shared by all reads of one instance.
 */
import type { Settings } from '../editor'
import type { Host } from '../module/Host'
import { Failure } from '../native/Failure'
import type { Polling } from './Polling'

export interface FetchOptions {
  /** Goes before others that wait for the same server. */
  readonly isUrgent?: () => boolean
  /** Part of the whole, from 0 to 1. */
  readonly onProgress?: (part: number) => void
}

interface Waiting extends FetchOptions {
  readonly start: () => void
}

/** Milliseconds without a single byte, after which nobody believes in an answer any more. */
const patience = 30_000

/**
 * States that the host reports. Whatever is neither of these two counts as a failure, as does the
 * -1 that `lookAt` gives when patience runs out.
 */
const pending = 0
const finished = 1

/** Files from the web, from local disks and from what the page has put behind addresses, through the host's fetch entries. */
export class HostFetches {
  private readonly waiting = new Map<string, Waiting[]>()
  private readonly running = new Map<string, number>()

  constructor(
    private readonly host: Host,
    private readonly polling: Polling,
    private readonly settings: Settings,
  ) {}

  async read(address: string, options: FetchOptions = {}): Promise<Uint8Array<ArrayBuffer>> {
    if (!this.host.has('importFetchStart')) throw new Failure(`There is no way to "${shortened(address)}" from here.`)
    const server = serverOf(address)
    // Stands before the `try`, because the `finally` gives back a place that is only held once
    // this has ended.
    await this.turn(server, options)
    try {
      return await this.fetch(address, options)
    } finally {
      // The place has to be free before `startNext` counts, or the queue would stand still at the
      // limit.
      this.running.set(server, this.runningAt(server) - 1)
      this.startNext(server)
    }
  }

  /** So many requests go to one server at once; the others wait here. */
  private turn(server: string, options: FetchOptions): Promise<void> {
    return new Promise((start) => {
      this.waiting.set(server, [...(this.waiting.get(server) ?? []), { ...options, start }])
      this.startNext(server)
    })
  }

  private startNext(server: string): void {
    const waiting = this.waiting.get(server) ?? []
    const running = this.runningAt(server)
    // Even a setting of 0 lets one request run, since otherwise the queue would never move.
    if (running >= Math.max(1, this.settings.get('maxConcurrentRequestsPerHost'))) return
    // Urgency is asked at the moment a place is given away, so a file may become urgent while it
    // waits. With none urgent the index is -1, which becomes 0 below: the one that has waited
    // longest.
    const urgent = waiting.findIndex(({ isUrgent }) => isUrgent?.())
    const [next] = waiting.splice(Math.max(0, urgent), 1)
    if (!next) return
    // Counted before the waiting read goes on, because that happens later and another call may
    // look at the count in between.
    this.running.set(server, running + 1)
    next.start()
  }

  private runningAt(server: string): number {
    return this.running.get(server) ?? 0
  }

  private async fetch(address: string, { onProgress }: FetchOptions): Promise<Uint8Array<ArrayBuffer>> {
    const { host } = this
    const fetch = this.start(address)
    try {
      const state = await this.polling.until(this.lookAt(fetch, onProgress))
      if (state === finished) return this.takeBody(fetch, address)
      const status = host.need('importFetchStatusCode', fetch)
      throw new Failure(`"${shortened(address)}" could not be read${status > 0 ? `: HTTP ${status}` : ''}.`)
    } finally {
      host.call('importFetchDelete', fetch)
    }
  }

  private start(address: string): number {
    const { memory } = this.host
    const credentials = this.settings.get('web/fetchCredentials')
    // Nested because the host takes the address and the length of both texts in a single call.
    return memory.lendText(address, (uri, uriLength) =>
      memory.lendText(credentials, (mode, modeLength) =>
        this.host.need('importFetchStart', 0, uri, uriLength, 0, 0, 0, 0, mode, modeLength),
      ),
    )
  }

  private lookAt(fetch: number, onProgress: FetchOptions['onProgress']): () => number | undefined {
    const { host } = this
    let received = 0
    let heardAt = Date.now()
    return () => {
      const state = host.need('importFetchState', fetch)
      if (state !== pending) return state
      const length = host.need('importFetchReceivedLength', fetch)
      // Only new bytes set the clock back, so a slow download may take far longer than `patience`
      // in all. Progress is told only when the host knows a total.
      if (length > received) {
        received = length
        heardAt = Date.now()
        const total = host.need('importFetchTotalBytes', fetch)
        if (total > 0) onProgress?.(Math.min(1, received / total))
      }
      return Date.now() - heardAt > patience ? -1 : undefined
    }
  }

  private takeBody(fetch: number, address: string): Uint8Array<ArrayBuffer> {
    const { host } = this
    if (!host.call('importFetchAllocate', fetch)) throw new Failure(`"${shortened(address)}" is too large.`)
    const start = host.need('importFetchResultAddress', fetch)
    // `slice` copies the bytes, so they outlast the release of the host's memory on the next line.
    const body = host.memory.bytes.slice(start, start + host.need('importFetchResultLength', fetch))
    host.memory.release(start)
    return body as Uint8Array<ArrayBuffer>
  }
}

function serverOf(address: string): string {
  try {
    const { host, protocol } = new URL(address)
    // Addresses without a host, such as `file:` or `blob:` ones, share one queue for each
    // protocol.
    return host || protocol
  } catch {
    return ''
  }
}

/** Addresses may hold whole files. */
export const shortened = (address: string): string => (address.length > 120 ? `${address.slice(0, 117)}…` : address)
