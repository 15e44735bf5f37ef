import { engineFiles } from 'editor-kit/module'
import { coreFileURL } from '../configuration/addresses'
import type { EngineConfig } from '../configuration/EngineConfig'

/** Starts a worker with the export script that lies beside the engine's module. */
export function startExportWorker({ core }: Pick<EngineConfig, 'core'>): Worker {
  const address = coreFileURL(engineFiles.exportWorker, core.baseURL)
  const isOwn = new URL(address, location.href).origin === location.origin
  return isOwn ? new Worker(address) : startFromElsewhere(address)
}

/**
 * Workers start only from the page's origin, but one of those may import the script. It has to do so as a module: scripts of other
 * kinds don't find the files beside them from there.
 */
function startFromElsewhere(address: string): Worker {
  const start = URL.createObjectURL(new Blob([`import ${JSON.stringify(address)}`], { type: 'text/javascript' }))
  const worker = new Worker(start, { type: 'module' })
  // The worker has its script once it answers; until then the address must hold.
  worker.addEventListener('message', () => URL.revokeObjectURL(start), { once: true })
  return worker
}
