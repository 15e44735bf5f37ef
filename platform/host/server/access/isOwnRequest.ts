import type { IncomingMessage } from 'node:http'

/**
 * Any page that the person visits may try to call this computer. Its requests carry its own origin, and a name that was bent to
 * this address stands in `Host`: both are refused.
 */
export function isOwnRequest({ headers }: Pick<IncomingMessage, 'headers'>, port: number): boolean {
  return isOwnName(headers.host, port) && (headers.origin === undefined || headers.origin === `http://${headers.host}`)
}

export const isOwnName = (name: string | undefined, port: number): boolean =>
  name === `127.0.0.1:${port}` || name === `localhost:${port}`
