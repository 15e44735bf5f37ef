import type { EnginePlugin } from 'editor-kit'

const assetFile = /^workspace:\/\/assets\/(?:[\da-f]{64}|[\da-f]{12})\.(?:preview\.png|[a-z\d]+)(?:#.*)?$/s
const exportFile = /^workspace:\/\/exports\/[\da-f]{2}\/[\da-f]{10}\/(?!\.+(?:#|$))[\w.-]{1,255}(?:#.*)?$/s

/** Where a design's own file lies. Scenes name such files relative to their design, so that copies find theirs. */
export function resolveWorkspaceUri(address: string, designId: string | undefined): string {
  if (!assetFile.test(address) && !exportFile.test(address)) throw new Error(`${address} is not a file of the design.`)
  if (!designId) throw new Error(`${address} is a design's file, and this editor holds no design.`)
  return address.replace('workspace://', `brisel://asset/${designId}/`)
}

/** Lets an engine find the files of the design that it shows. */
export const workspaceResourcesPlugin = (designId: string | undefined) =>
  ({
    name: 'zv.zelvan.brisel.workspace-resources',
    version: '1.0.0',
    initialize({ engine }) {
      engine.editor.setURIResolver((address, resolve) => {
        if (!address.startsWith('workspace://')) return resolve(address)
        try {
          return resolveWorkspaceUri(address, designId)
        } catch (error) {
          console.error('[brisel]', error)
          return address
        }
      })
    },
  }) satisfies EnginePlugin & { readonly name: string; readonly version: string }
