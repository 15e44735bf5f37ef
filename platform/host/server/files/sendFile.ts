import { createReadStream } from 'node:fs'
import { stat } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { pipeline } from 'node:stream/promises'
import { mediaTypeOf } from './mediaTypes'

type Headers = Readonly<Record<string, string>>

/** Answers with a file, whole or the part that was asked for. Says whether there was such a file. */
export async function sendFile(
  request: IncomingMessage,
  response: ServerResponse,
  path: string,
  headers: Headers = {},
): Promise<boolean> {
  const found = await stat(path).catch(() => undefined)
  if (!found?.isFile()) return false
  const part = partOf(request.headers.range, found.size)
  if (part === 'unsatisfiable') {
    response.writeHead(416, { 'Content-Range': `bytes */${found.size}` }).end()
    return true
  }
  const { start, end } = part ?? { start: 0, end: found.size - 1 }
  response.writeHead(part ? 206 : 200, {
    'Content-Type': mediaTypeOf(path),
    'Content-Length': String(end - start + 1),
    'Accept-Ranges': 'bytes',
    'X-Content-Type-Options': 'nosniff',
    ...(part && { 'Content-Range': `bytes ${start}-${end}/${found.size}` }),
    ...headers,
  })
  if (request.method === 'HEAD' || found.size === 0) response.end()
  // A reader that goes away in the middle is no failure.
  else await pipeline(createReadStream(path, { start, end }), response).catch(() => response.destroy())
  return true
}

/** The one part that a `Range` names; several parts, or another unit, count as the whole file. */
function partOf(range: string | undefined, size: number): { start: number; end: number } | 'unsatisfiable' | undefined {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? []
  if (from === undefined || to === undefined || (!from && !to)) return undefined
  const start = from ? Number(from) : Math.max(0, size - Number(to))
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1
  return start <= end ? { start, end } : 'unsatisfiable'
}
