import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'

/**
 * Where the window's page and its files come from: a built folder, or a development server. The host itself puts the run's
 * token and the start-up script into each page, so neither has to know of them.
 */
export interface PageSource {
  /** The text of the page at this path ("/" for the window), or nothing when there is no page. */
  page(path: string): Promise<string | undefined>
  /** Answers a request for any other file and says whether there was one; else the host answers 404. */
  file(request: IncomingMessage, response: ServerResponse): Promise<boolean>
  /** The text of the start-up script: `page/start.ts` bundled into one classic script. */
  startUpScript(): Promise<string>
  /** Takes a WebSocket that is not the host's own, such as the one for live reload. */
  upgrade?(request: IncomingMessage, socket: Duplex, head: Buffer): void
}
