import type { Server } from 'node:http'

/**
 * The port is taken before the folder is read, which may last a while. Whoever calls meanwhile, such as a window that waits for
 * its host to come back, is held here. Returns what lets them through, once there is somebody to answer.
 */
export function holdCalls(server: Server): () => void {
  const held: (() => void)[] = []
  const holds = (['request', 'upgrade'] as const).map((event) => {
    const hold = (...call: unknown[]) => void held.push(() => server.emit(event, ...call))
    server.on(event, hold)
    return { event, hold }
  })
  return () => {
    for (const { event, hold } of holds) server.off(event, hold)
    for (const pass of held) pass()
  }
}
