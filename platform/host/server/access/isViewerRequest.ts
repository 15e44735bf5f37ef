import type { IncomingMessage } from 'node:http'
import { hasToken } from './hasToken'
import { isOwnName } from './isOwnRequest'

/**
 * The agent viewer's page lies in a frame without an origin. Any other site may have such a frame, too, so it reads the viewer's
 * script, which is no secret, and under the run's token the pictures that agents made; nothing else.
 */
export function isViewerRequest(
  { headers, method, url = '/' }: Pick<IncomingMessage, 'headers' | 'method' | 'url'>,
  port: number,
  token: string,
): boolean {
  if (headers.origin !== 'null' || method !== 'GET' || !isOwnName(headers.host, port)) return false
  const { pathname } = new URL(url, 'http://host')
  return (
    pathname === viewerScriptPath ||
    (hasToken(pathname, token) && pathname.startsWith('/brisel/generated/', token.length + 1))
  )
}

export const viewerScriptPath = '/agent-viewer.js'
