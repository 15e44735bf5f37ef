import { randomBytes } from 'node:crypto'
import { createServer } from 'node:http'
import { join, resolve } from 'node:path'
import { prepareReading } from './agent/readAhead'
import { interruptTurns } from './agent/turns'
import { interruptSignIns } from './channels/account'
import { installFrom } from './channels/packs'
import { Host } from './Host'
import { cleanUpHourly, removeUnfinishedCopies } from './life/cleanUp'
import { Refusal, sentenceFor, systemCode } from './Refusal'
import { openDataFolder } from './samples/openDataFolder'
import { isOwnRequest } from './server/access/isOwnRequest'
import { isViewerRequest } from './server/access/isViewerRequest'
import { answerRequest } from './server/answerRequest'
import { holdCalls } from './server/holdCalls'
import { keepPort, listen } from './server/listen'
import { openLines } from './server/openLines'
import type { Run } from './server/pages/withRun'
import type { HostSettings } from './settings'
import { claimFolder } from './store/claimFolder'
import { makeFolder } from './store/durableFiles'
import { removeDrafts } from './store/Store'

export interface RunningHost {
  /** Where the window's page is; it brings its own token. */
  readonly address: string
  /** The token of this run, for checks that speak with the host themselves. */
  readonly token: string
  close(): Promise<void>
}

/** Starts the host process on the loopback address. A start that can't be is refused in one sentence. */
export async function startHost(settings: HostSettings): Promise<RunningHost> {
  const folder = resolve(settings.dataFolder)
  const run: Run = { token: randomBytes(24).toString('hex'), inbox: join(folder, 'inbox') }
  const server = createServer()
  // Nobody else listens to the socket of an asked line, and whoever asked may hang up at any moment.
  server.on('upgrade', (_, socket) => socket.on('error', () => {}))
  const answerHeldCalls = holdCalls(server)
  const port = await listen(server, settings.port, folder)
  try {
    await makeFolder(run.inbox)
    const lifeSign = await claimFolder(folder, port)
    const folderName = await keepPort(folder, port)
    await removeDrafts(folder)
    const store = await openDataFolder(folder, run.inbox, settings)
    await removeUnfinishedCopies(store)
    await store.change((draft) => {
      // Every start makes this change where it is due.
      draft.mayStayUnwritten = true
      interruptTurns(draft)
      interruptSignIns(draft)
    })
    const host = new Host(store, run, settings)
    host.folderName = folderName
    await host.storing.check()
    for (const { id, phase } of store.records.settings.packSheets)
      if (phase === 'installing') void installFrom(host, id)
    const endCleaning = cleanUpHourly(store)
    const endPreparing = prepareReading()
    const endLines = openLines(server, port, run.token, host, settings.pages)
    server.on('request', (request, response) => {
      if (!isOwnRequest(request, port) && !isViewerRequest(request, port, run.token)) response.writeHead(403).end()
      else if (request.url === lifeSign) response.writeHead(204).end()
      else
        answerRequest(request, response, { run, host, pages: settings.pages }).catch((error: unknown) => {
          console.error(`${request.method} ${request.url?.replace(run.token, '…')}:`, error)
          if (!response.headersSent) response.writeHead(500)
          response.end()
        })
    })
    answerHeldCalls()
    return {
      address: `http://127.0.0.1:${port}/`,
      token: run.token,
      close: async () => {
        endCleaning()
        endPreparing()
        await host.close()
        endLines()
        await new Promise((done) => {
          server.close(done)
          server.closeAllConnections()
        })
      },
    }
  } catch (error) {
    server.close()
    server.closeAllConnections()
    // Only the system's own faults are about the folder; any other is ours, and whoever mends it needs to see where.
    if (error instanceof Refusal || systemCode(error) === undefined) throw error
    throw new Refusal(sentenceFor(error, `The folder ${folder} can't be used.`))
  }
}
