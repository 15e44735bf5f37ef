/*
 * Sorts the pages of a listing by device. Each page carries its device in its metadata, while the
 * scene's metadata says which device is being worked on; the list of devices is derived from the
 * pages each time.
 */
import { sceneOf, type TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'

type Engine = Pick<TrelvoEngine, 'block' | 'scene' | 'editor'>

const variantKey = 'brisel.deviceVariant'
const activeKey = 'brisel.activeVariant'
export const usualDevice = 'Phone'

const metadataOf = ({ block }: Engine, id: BlockId, key: string): string | undefined =>
  (block.hasMetadata(id, key) && block.getMetadata(id, key)) || undefined

const deviceVariantOf = (engine: Engine, page: BlockId): string => metadataOf(engine, page, variantKey) ?? usualDevice

/** The devices for which the listing has screenshots. */
export const deviceVariants = (engine: Engine): readonly string[] => [
  ...new Set(engine.scene.getPages().map((page) => deviceVariantOf(engine, page))),
]

/**
 * The stored choice counts only while a page for it exists. Otherwise the device of the first page
 * is taken, and without pages the usual one.
 */
export function activeDeviceVariant(engine: Engine): string {
  const variants = deviceVariants(engine)
  const active = metadataOf(engine, sceneOf(engine), activeKey)
  return active && variants.includes(active) ? active : (variants[0] ?? usualDevice)
}

/** Screenshots for other devices stay out of the way. */
export function pagesOfActiveVariant(engine: Engine): readonly BlockId[] {
  const active = activeDeviceVariant(engine)
  return engine.scene.getPages().filter((page) => deviceVariantOf(engine, page) === active)
}

export const setDeviceVariant = ({ block }: Engine, page: BlockId, variant: string): void =>
  block.setMetadata(page, variantKey, variant)

export function switchDeviceVariant(engine: Engine, variant: string): void {
  // Checked before anything is written, so a refused switch leaves the scene unchanged. A page has
  // to be given the variant first.
  if (!deviceVariants(engine).includes(variant)) throw new Error('This device variant has not been prepared.')
  engine.block.setMetadata(sceneOf(engine), activeKey, variant)
  engine.editor.addUndoStep()
}
