import { type Block, type Blocks, insertPart } from 'platform/engine-module/scene-form'
import type { PictureEffect, PictureEffects } from '../plan/DesignPlan'
import { pictureOf } from './fills'
import { make, type Values } from './make'
import { contentsOf, type OpenScene, pagesIn } from './OpenScene'

/** How pictures were changed since they came, by their files: black and white, lighter, under a filter. */
export function effectsOnPictures(open: OpenScene): PictureEffects {
  const found = new Map<string, readonly PictureEffect[]>()
  for (const block of pagesIn(open).flatMap((page) => [page, ...contentsOf(open, page)])) {
    const file = pictureOf(open, block)
    if (file && !found.has(file) && block.values.effects.length > 0) found.set(file, effectsOf(open.blocks, block))
  }
  return Object.fromEntries(found)
}

const effectsOf = (blocks: Blocks, { values }: Block): readonly PictureEffect[] =>
  values.effects.flatMap((id) => {
    const effect = blocks.get(id)
    if (!effect) return []
    const own = Object.entries(effect.values).filter(([field]) => field.startsWith('effect/'))
    return { type: effect.type.name, values: Object.fromEntries(own) }
  })

/** Gives a block what its picture had in the design from which this one was made. */
export function takeEffects(blocks: Blocks, block: Block, scene: Block, effects: PictureEffects = {}): void {
  const file = pictureOf({ blocks, scene }, block)
  for (const [place, { type, values }] of (file ? (effects[file] ?? []) : []).entries())
    insertPart(blocks, block, 'effects', make(blocks, type, values as Values), place)
}
