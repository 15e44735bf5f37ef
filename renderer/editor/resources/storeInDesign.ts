import { filePaths, invoke } from 'renderer/bridge'
import { bytesToDataUrl } from './resourceToDataUrl'
import type { StoreResource } from './saveSceneWithResources'

/** Keeps resources with a design. A file goes by its path, if it has one: no text is long enough for a large film. */
export const storeInDesign =
  (id: string): StoreResource =>
  async (resource) => {
    if (typeof resource === 'string') return invoke('persistSceneResource', { id, resource })
    const [path] = filePaths([resource])
    const address = path || bytesToDataUrl(new Uint8Array(await resource.arrayBuffer()), resource.type)
    return invoke('persistSceneResource', { id, resource: address })
  }
