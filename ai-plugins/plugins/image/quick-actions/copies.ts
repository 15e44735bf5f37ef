/*
 * Two quick actions that put their result on a copy of the first selected picture and leave the
 * original alone. Both pass `copyBeside` to `generateInto`, which makes the copy, asks for the
 * result and removes the copy if none comes. The variant sends one picture, the combination those
 * of the whole selection.
 */
import { enableForSingleImageBlock, hasImageFill } from 'ai-plugins/core'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { moveBlockToNewTrack } from 'editor-kit/ui/clips'
import { isPageBlock, isTrackBlock } from 'editor-kit/ui/design-rules'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { firstSelected, promptForm, type QuickActionSpec } from '../../quick-actions'
import { generateInto, type NewPlace } from './generateInto'
import { pictureOf } from './selectedPictures'

const scopes = ['fill/change', 'lifecycle/duplicate']
const icon = '@zelvan/ImageVariation'

/**
 * Both actions duplicate a block, so they are offered only where the editor lets people duplicate.
 */
const canDuplicate = (engine: TrelvoEngine, { feature }: EditorObject) =>
  feature.isEnabled('zv.zelvan.duplicate', { engine })

export const createVariant: QuickActionSpec = {
  name: 'createVariant',
  kind: 'image',
  enable: ({ engine, trelvo }) => enableForSingleImageBlock()({ engine }) && canDuplicate(engine, trelvo),
  scopes,
  defaults: { confirmation: false, lock: false },
  texts: {
    label: 'Create Variant...',
    placeholder: 'e.g. "Make it more colorful"',
    others: { description: 'Create a variation of the image', prompt: 'Create Variant...', apply: 'Create' },
  },
  control: promptForm({
    icon,
    failure: 'Failed to create variant. Please try again.',
    act: (context, prompt) => {
      const { engine } = context
      // The picture is read from the copy, once it is in place. If it can't be read, the error
      // passes through `generateInto`, which then takes the copy away.
      return generateInto(
        context,
        () => copyBeside(engine, firstSelected(engine)),
        async (copy) => ({ prompt, uri: await pictureOf(engine, copy) }),
      )
    },
  }),
}

export const combineImages: QuickActionSpec = {
  name: 'combineImages',
  kind: 'image',
  // Needs two or more blocks, each with an image fill, and none of them a page or a clip of the
  // background row. The check of the length also turns down an empty selection, which `every`
  // alone would let through.
  enable: ({ engine, trelvo }) => {
    const selected = engine.block.findAllSelected()
    const isCombinable = (id: BlockId) =>
      hasImageFill(engine, id) && !isPageBlock(engine, id) && !isInBackground(engine, id)
    return selected.length > 1 && selected.every(isCombinable) && canDuplicate(engine, trelvo)
  },
  scopes,
  defaults: { confirmation: false, lock: false },
  texts: {
    label: 'Combine Images...',
    placeholder: 'e.g., add character to the left of the mountain scene',
    others: { prompt: 'Image Combination Instructions', apply: 'Combine' },
  },
  control: promptForm({
    icon,
    failure: 'Failed to combine images. Please try again.',
    act: (context, prompt) => {
      const { engine } = context
      // Must be read before `generateInto` runs: `copyBeside` selects the copy in place of
      // everything else, so a later look would find only that one.
      const selected = engine.block.findAllSelected()
      return generateInto(
        context,
        () => copyBeside(engine, firstSelected(engine)),
        async () => ({
          prompt,
          uris: await Promise.all(selected.map((id) => pictureOf(engine, id))),
          exportFromBlockIds: selected,
        }),
      )
    },
  }),
}

/** There clips follow each other and fill the page. */
function isInBackground({ block }: TrelvoEngine, id: BlockId): boolean {
  const parent = block.getParent(id)
  // Lying in a row isn't enough; the row must also be the one that the page takes its duration
  // from. A block without a parent is in no background.
  return parent !== null && isTrackBlock({ block }, parent) && block.isPageDurationSource(parent)
}

/** Selects a copy in place of everything else, a little aside so that the original can be seen. Of a page, only its ground is copied. */
function copyBeside(engine: TrelvoEngine, original: BlockId): NewPlace {
  const { block } = engine
  const copy = block.duplicate(original)
  // The copy is both what gets the result and what has to go if there is none.
  const place = { made: copy, target: copy }
  const isPage = isPageBlock(engine, original)
  if (isPage) for (const child of block.getChildren(copy)) block.destroy(child)
  block.select(copy)
  // Taken before the copy may move to another row; the shift below is measured by this parent.
  const parent = block.getParent(copy)
  if (parent === null) throw new Error('Parent not found')
  // A page and a clip of the background row stay where `duplicate` has put them, with no shift and
  // no row of their own.
  if (isPage || isInBackground(engine, copy)) return place
  // Its row would show it after the original, perhaps when the film is over.
  if (isTrackBlock(engine, parent) && moveBlockToNewTrack(engine, copy) !== null)
    block.setTimeOffset(copy, block.getTimeOffset(original))
  moveAside(engine, copy, parent)
  return place
}

/**
 * Moves a block right and down by 2% of the shorter side of its parent. In a parent of 800 by 600
 * that is 12; where the position is in percent, it becomes 12 / 800 = 0.015 across and 12 / 600 =
 * 0.02 down.
 */
function moveAside({ block }: TrelvoEngine, id: BlockId, parent: BlockId): void {
  const [width, height] = [block.getFrameWidth(parent), block.getFrameHeight(parent)]
  const distance = 0.02 * Math.min(width, height)
  const inMode = (mode: string, whole: number) => (mode === 'Percent' ? distance / whole : distance)
  block.setPositionX(id, block.getPositionX(id) + inMode(block.getPositionXMode(id), width))
  block.setPositionY(id, block.getPositionY(id) + inMode(block.getPositionYMode(id), height))
}
