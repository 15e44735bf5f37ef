import { join } from 'node:path'
import { builtPages, settingsFrom, startHost } from './index'

/** The host on its own, for a built window: `BRISEL_HOST_WINDOW` names its folder, `BRISEL_HOST_START_UP` the start-up script. */
try {
  const {
    BRISEL_HOST_WINDOW: window = 'window',
    BRISEL_HOST_START_UP: startUp = join(window, '..', 'host', 'start-up.js'),
  } = process.env
  const host = await startHost({ ...settingsFrom(process.env, 'data'), pages: builtPages(window, startUp) })
  console.log(host.address)
  for (const signal of ['SIGINT', 'SIGTERM'] as const)
    process.once(signal, () => void host.close().finally(() => process.exit(0)))
} catch (error) {
  console.error(error instanceof Error && error.name === 'Refusal' ? error.message : error)
  process.exit(1)
}
