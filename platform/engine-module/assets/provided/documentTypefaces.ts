/*
 * Gathers the typefaces that text and caption blocks in the scene use, one asset for each typeface
 * name.
 */
import type { AssetDefinition } from 'editor-kit/module'
import { subtree } from '../../document'
import type { Engine } from '../../Engine'

/** The typefaces of all texts in the scene. */
export function documentTypefaces({ blocks, scene, texts }: Engine): readonly AssetDefinition[] {
  const assets = new Map<string, AssetDefinition>()
  for (const block of scene ? subtree(blocks, scene) : []) {
    if (block.type.name !== 'text' && block.type.name !== 'caption') continue
    for (const { font } of texts.looksIn(block, { from: 0, to: block.values['text/text'].length })) {
      const { typeface } = font
      // A typeface met again overwrites the entry of its name but keeps its first place in the
      // list.
      assets.set(typeface.name, { id: typeface.name, label: { en: typeface.name }, payload: { typeface } })
    }
  }
  return [...assets.values()]
}
