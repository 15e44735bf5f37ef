import { existsSync } from 'node:fs'
import { isSceneText } from 'platform/engine-module/scene-form'
import { sceneAssets, shownAssets } from '../design/scene/sceneAssets'
import { extensionOf, mediaTypeOf } from '../server/files/mediaTypes'
import { designFile } from '../snapshot/addresses'
import type { ChannelContext } from './Handlers'

export const lostPicturesMessage =
  'This design is saved, but files that it shows are missing in the data folder, and this window no longer has them. Put them back, or replace what is empty.'

/**
 * Somebody has deleted files that a scene names. The window may still have what it shows of them, and other designs have the same
 * typefaces. Says whether all that can be seen is there again.
 */
export async function bringBackFiles({ host, ask }: ChannelContext, designId: string, scene: string): Promise<boolean> {
  const { store } = host
  const isGone = (name: string) => !existsSync(store.filePath({ design: designId }, name))
  const adopt = (path: string) => store.adoptFile({ design: designId }, path, extensionOf(path))
  const gone = isSceneText(scene) ? sceneAssets(scene).filter(isGone) : []
  for (const name of gone) {
    const same = [...store.records.designs.keys()].map((id) => store.filePath({ design: id }, name)).find(existsSync)
    if (same) await adopt(same)
  }
  const missing = gone.filter(isGone)
  if (missing.length === 0) return true
  const addresses = missing.map((name) => host.servedAddress(designFile(designId, name)))
  const kept = await ask<readonly string[]>({ do: 'giveKeptFiles', addresses }).catch(() => [])
  for (const path of kept) await adopt((await host.handedFile(path)).path)
  // The window has fetched only those weights of a typeface that it shows.
  return !shownAssets(scene).some((name) => isGone(name) && !mediaTypeOf(name).startsWith('font/'))
}
