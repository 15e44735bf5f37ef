/*
 * Hands the request's JSON body to `control` and answers with its result as JSON.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { json } from 'node:stream/consumers'
import { control } from '../control'
import type { Host } from '../Host'
import { sentenceFor } from '../Refusal'

/** Lets checks bring about what else only the outside world does. */
export async function answerControl(request: IncomingMessage, response: ServerResponse, host: Host): Promise<void> {
  // Undefined has no JSON text, so it is sent as null.
  const send = (status: number, value: unknown) =>
    response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(value ?? null))
  // A body that is not JSON also ends as a 400.
  try {
    send(200, await control(host, await json(request)))
  } catch (error) {
    send(400, { message: sentenceFor(error, String(error)) })
  }
}
