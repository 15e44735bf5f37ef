import type { IncomingMessage, ServerResponse } from 'node:http'
import { GenerationFailure } from './GenerationFailure'

/** What a generation is asked with: the fields of the model's schema. */
export type ModelInput = Readonly<Record<string, unknown>>

/** A request may hold a few pictures as text. */
const largestRequest = 256 * 1024 ** 2

/** What comes in, as long as it isn't too much. */
export async function* upTo(most: number, content: AsyncIterable<Buffer>): AsyncGenerator<Buffer> {
  let size = 0
  for await (const piece of content) {
    size += piece.length
    if (size > most) throw new GenerationFailure('invalid_request', 'The request is too large.')
    yield piece
  }
}

export async function readRecord(request: IncomingMessage): Promise<ModelInput> {
  const pieces: Buffer[] = []
  for await (const piece of upTo(largestRequest, request)) pieces.push(piece)
  try {
    const value: unknown = JSON.parse(Buffer.concat(pieces).toString())
    if (typeof value === 'object' && value !== null) return value as ModelInput
  } catch {
    // Said below.
  }
  throw new GenerationFailure('invalid_request', 'The request holds no JSON object.')
}

export const answerJson = (response: ServerResponse, value: unknown, status = 200): void =>
  void response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(value))

export const refuse = (response: ServerResponse, status: number, code: string, message: string): void =>
  answerJson(response, { error: { code, message }, request_id: response.getHeader('x-request-id') }, status)
