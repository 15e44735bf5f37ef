/*
 * Keeps the fetches and request headers that a module knows only by number. Starting a fetch
 * registers a process, launches the request and returns without waiting; the process then records
 * progress, result or error, and the module polls it through the entries at the end. Failures
 * while sending or reading never reach the caller as exceptions but become the error state of the
 * process. Processes stay registered until they are deleted, cancelled while pending, or cleared.
 */
import type { ModuleLink } from '../ModuleLink'
import { FetchProcess } from './FetchProcess'
import { fetchFile } from './fetchFile'
import { type FetchClient, type FetchRequest, fetchRemote } from './fetchRemote'

/**
 * The module sends a position in this list, so the order must not change; a number outside it
 * counts as GET.
 */
const methods = ['GET', 'POST', 'HEAD'] as const

interface Header {
  readonly key: string
  readonly value: string
}

/**
 * Fetches for a module that can't wait: it starts one, gets a number at once, and looks at the fetch from time to time until the
 * body is there to be copied into its memory.
 */
export class AsyncFetchManager {
  private readonly processes = new Map<number, FetchProcess>()
  private readonly headers = new Map<number, Header>()
  /**
   * Counts up and is never reset, not even by clear(), so an old number can't reach a newer fetch.
   */
  private nextHandle = 0
  private nextHeaderHandle = 0
  private client: FetchClient = (address, options) => fetch(address, options)

  /** Sends later requests through another HTTP client. */
  setFetch(client: FetchClient): void {
    this.client = client
  }

  getProcess(handle: number): FetchProcess | undefined {
    return this.processes.get(handle)
  }

  createHeader(key: string, value: string): number {
    this.headers.set(this.nextHeaderHandle, { key, value })
    return this.nextHeaderHandle++
  }

  deleteHeader(handle: number): void {
    this.headers.delete(handle)
  }

  /** Everything is read out of the module's memory before this returns. */
  fetch(
    method: number,
    address: string,
    headerHandles: readonly number[],
    body: Uint8Array<ArrayBuffer>,
    credentials: string,
  ): FetchProcess {
    const process = new FetchProcess(this.nextHandle++, address)
    this.processes.set(process.handle, process)
    // The callback runs at once, up to its first wait. Headers are therefore looked up before
    // fetch() returns, and deleting them afterwards doesn't affect this request.
    void this.run(process, () => {
      const name = methods[method] ?? 'GET'
      const request: FetchRequest = {
        method: name,
        headers: this.getHeaders(headerHandles),
        ...(name === 'POST' && { body }),
        credentials: credentials as RequestCredentials,
      }
      // For a file, the method, headers and body play no part.
      return address.startsWith('file:') ? fetchFile(process) : fetchRemote(process, request, this.client)
    })
    return process
  }

  /** False when nobody knows the handle. */
  deleteProcess(handle: number): boolean {
    // Stops a download that is still running; its late failure then only touches a process that is
    // no longer registered.
    this.processes.get(handle)?.abort()
    return this.processes.delete(handle)
  }

  clear(): void {
    for (const process of this.processes.values()) process.abort()
    this.processes.clear()
    this.headers.clear()
  }

  private getHeaders(handles: readonly number[]): Readonly<Record<string, string>> {
    return Object.fromEntries(
      handles.map((handle) => {
        const header = this.headers.get(handle)
        // Thrown inside run(), so the module sees a failed fetch and not an exception.
        if (!header) throw new Error(`There is no request header ${handle}`)
        return [header.key, header.value]
      }),
    )
  }

  /**
   * Catches whatever the sending throws, which is why its promise can be left unawaited.
   */
  private async run(process: FetchProcess, send: () => Promise<void>): Promise<void> {
    try {
      await send()
    } catch (error) {
      process.fail(error)
    }
  }
}

/** The manager as the module calls it. */
export function fetchEntries(link: ModuleLink) {
  const manager = new AsyncFetchManager()
  // Turns a reader of a process into an entry that takes a handle, with a fixed answer for handles
  // that aren't registered. The state, for example, is then -1, which no process has.
  const ask =
    <T>(read: (process: FetchProcess) => T, unknown: T) =>
    (handle: number) => {
      const process = manager.getProcess(handle)
      return process ? read(process) : unknown
    }
  return {
    importFetchCreateHeader: (key: number, keyLength: number, value: number, valueLength: number) =>
      manager.createHeader(link.text(key, keyLength), link.text(value, valueLength)),
    importFetchDeleteHeader: (handle: number) => manager.deleteHeader(handle),
    // Addresses come with lengths: those of texts and the body count bytes, while the header count
    // is a number of four-byte handles.
    importFetchStart: (
      method: number,
      address: number,
      addressLength: number,
      headers: number,
      headerCount: number,
      body: number,
      bodyLength: number,
      credentials: number,
      credentialsLength: number,
    ) =>
      manager.fetch(
        method,
        link.text(address, addressLength),
        Array.from({ length: headerCount }, (_, index) => link.module.readInteger(headers + index * 4)),
        link.copyOut(body, bodyLength),
        link.text(credentials, credentialsLength),
      ).handle,
    importFetchState: ask<number>(({ state }) => state, -1),
    importFetchStatusCode: ask(({ statusCode }) => statusCode, -1),
    importFetchTotalBytes: ask(({ totalBytes }) => totalBytes, 0),
    importFetchReceivedLength: ask(({ receivedLength }) => receivedLength, 0),
    importFetchAllocate: ask((process) => process.allocate(link), false),
    importFetchResultAddress: ask(({ resultAddress }) => resultAddress, -1),
    importFetchResultLength: ask(({ resultLength }) => resultLength, -1),
    importFetchAbort: ask((process) => process.abort(), false),
    importFetchCancel: ask((process) => {
      // Only a pending fetch is forgotten here. A finished one keeps its handle and result, and
      // the answer is false.
      const wasPending = process.abort()
      if (wasPending) manager.deleteProcess(process.handle)
      return wasPending
    }, false),
    importFetchDelete: (handle: number) => manager.deleteProcess(handle),
    importFetchClear: () => manager.clear(),
  }
}
