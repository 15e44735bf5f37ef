import { readAsDataURL } from 'editor-kit/ui'
import { filePaths, invoke } from 'renderer/bridge'
import type { StoreResource } from './saveSceneWithResources'

/**
 * Keeps resources with a design. A file goes by its path, if the host gives it one: as text, a photo holds the window up and a
 * large film fits nowhere.
 */
export const storeInDesign =
  (id: string): StoreResource =>
  async (resource) => {
    const address =
      typeof resource === 'string' ? resource : filePaths([resource])[0] || (await readAsDataURL(resource))
    return invoke('persistSceneResource', { id, resource: address })
  }
