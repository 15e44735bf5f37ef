import type { FetchProcess } from './FetchProcess'
import { readChunks } from './readChunks'

export interface FetchRequest {
  readonly method: 'GET' | 'POST' | 'HEAD'
  readonly headers: Readonly<Record<string, string>>
  readonly body?: Uint8Array<ArrayBuffer>
  readonly credentials: RequestCredentials
}

export type FetchClient = (address: string, options: RequestInit) => Promise<Response>

const mostRedirects = 10
/** Up to here a request for the beginning of a resource is worth cutting off when the server sends all of it. */
const smallPrefix = 64

/** Sends the request and takes over the answer, up to the complete body. */
export async function fetchRemote(process: FetchProcess, request: FetchRequest, client: FetchClient): Promise<void> {
  const range = request.headers.Range === undefined ? undefined : parseRange(request.headers.Range)
  const response = await send(process, request, client)
  process.statusCode = response.status
  const whole = /\/(\d+)$/.exec(response.headers.get('Content-Range') ?? '')?.[1]
  if (response.status === 416) {
    if (whole) process.totalBytes = Number(whole)
    throw new Error('416 Range Not Satisfiable')
  }
  if (response.status < 200 || response.status > 209) throw new Error(response.statusText)
  const total = (response.status === 206 && whole) || response.headers.get('Content-Length')
  process.totalBytes = Number(total ?? 0)
  if (request.method === 'HEAD') {
    process.finish(new Uint8Array())
    return
  }
  // A server that ignores the range sends everything from the start, so a cut would take the wrong part.
  const cut = response.status !== 200 || (range?.start === 0 && range.length <= smallPrefix)
  const body = await readChunks(response.body, {
    limit: cut ? range?.length : undefined,
    signal: process.abortSignal,
    onProgress: (received) => {
      process.receivedLength = received
    },
  })
  process.finish(body)
}

/** Nothing for ranges without an end. */
function parseRange(header: string): { readonly start: number; readonly length: number } | undefined {
  const [, start, end] = /bytes=(\d+)-(\d+)/.exec(header) ?? []
  return start === undefined || end === undefined
    ? undefined
    : { start: Number(start), length: Number(end) - Number(start) + 1 }
}

/** Clients drop the range when they follow a redirect, so ranged requests follow theirs here. */
async function send(process: FetchProcess, request: FetchRequest, client: FetchClient): Promise<Response> {
  const ranged = request.headers.Range !== undefined
  const options: RequestInit = {
    ...request,
    mode: 'cors',
    signal: process.abortSignal,
    redirect: ranged ? 'manual' : 'follow',
  }
  let address = process.uri
  let { headers } = request
  let response = await client(address, options)
  for (let redirects = 0; ranged && response.status >= 300 && response.status <= 399; redirects++) {
    const location = response.headers.get('Location')
    if (!location) throw new Error('Redirect without Location header')
    if (redirects === mostRedirects) throw new Error('Too many redirects')
    const next = new URL(location, response.url || address)
    if (next.origin !== new URL(address).origin) headers = withoutCredentials(headers)
    address = next.href
    response = await client(address, { ...options, headers })
  }
  if (response.type === 'opaqueredirect') throw new Error('Opaque redirect while preserving Range header')
  return response
}

/** Another origin must not learn them. */
const withoutCredentials = (headers: FetchRequest['headers']) =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'authorization'))
