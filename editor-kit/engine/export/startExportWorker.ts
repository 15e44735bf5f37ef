import { coreFileURL } from '../configuration/addresses'
import type { EngineConfig } from '../configuration/EngineConfig'
import { engineVersion } from '../configuration/makerAddresses'

const script = `assets/core/worker-host-v${engineVersion}.js`

/** Starts a worker with the export script that lies beside the engine's module. */
export function startExportWorker({ core }: Pick<EngineConfig, 'core'>): Worker {
  const address = coreFileURL(script, core.baseURL)
  const isOwn = new URL(address, location.href).origin === location.origin
  return isOwn ? new Worker(address) : startFromElsewhere(address)
}

/** Workers start only from the page's origin, but a script of theirs may import others, here relative to where it came from. */
function startFromElsewhere(address: string): Worker {
  const folder = address.slice(0, address.lastIndexOf('/') + 1)
  const wrapper = `
    const importScript = self.importScripts.bind(self)
    self.importScripts = (...addresses) => importScript(...addresses.map((address) => new URL(address, ${JSON.stringify(folder)}).href))
    self.importScripts(${JSON.stringify(address)})`
  const wrapperAddress = URL.createObjectURL(new Blob([wrapper], { type: 'text/javascript' }))
  const worker = new Worker(wrapperAddress)
  // The worker has its script once it answers; until then the address must hold.
  worker.addEventListener('message', () => URL.revokeObjectURL(wrapperAddress), { once: true })
  return worker
}
