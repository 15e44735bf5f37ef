import type { Server } from 'node:http'
import type { Duplex } from 'node:stream'
import { WebSocketServer } from 'ws'
import type { Host } from '../Host'
import { hasToken } from './access/hasToken'
import { isOwnRequest } from './access/isOwnRequest'
import type { PageSource } from './pages/PageSource'

const largestMessage = 256 * 1024 * 1024

/**
 * Takes the windows' WebSockets. Others go to the page's source, which may have some of its own while developing. Returns what
 * ends them all: the server can't close as long as one is open.
 */
export function openLines(server: Server, port: number, token: string, host: Host, pages: PageSource): () => void {
  const lines = new WebSocketServer({ noServer: true, maxPayload: largestMessage })
  const sockets = new Set<Duplex>()
  server.on('upgrade', (request, socket, head) => {
    sockets.add(socket)
    socket.once('close', () => sockets.delete(socket))
    if (!isOwnRequest(request, port)) return void socket.end('HTTP/1.1 403 Forbidden\r\n\r\n')
    if (request.url?.endsWith('/line') && hasToken(request.url, token))
      return lines.handleUpgrade(request, socket, head, (line) => host.addWindow(line))
    if (pages.upgrade && !request.url?.endsWith('/line')) return pages.upgrade(request, socket, head)
    socket.end('HTTP/1.1 403 Forbidden\r\n\r\n')
  })
  return () => {
    lines.close()
    for (const socket of sockets) socket.end()
  }
}
