/*
 * Takes a snapshot of how a block looks and returns a closure that writes it back. Text goes
 * through `dressedRuns` and `writeDressed`, an image fill through its sources and crop, and a
 * block of neither sort gets a closure that does nothing. The values are read when the snapshot is
 * taken, so it has to be taken before the change that it is to reverse.
 */
import type { BlockId } from 'editor-kit/module'
import type { BlockAPI } from '../block/BlockAPI'
import { dressedRuns, writeDressed } from './textLooks'

type Restore = () => void

/** Notes what a text says, or which picture a block shows. Gives what brings that back. */
export function lookOf(block: BlockAPI, id: BlockId): Restore {
  if (block.getType(id) === '//zv.zelvan.ozm/text') return textOf(block, id)
  const fill = block.supportsFill(id) && block.hasFill(id) ? block.getFill(id) : undefined
  return fill !== undefined && block.getType(fill) === '//zv.zelvan.ozm/fill/image'
    ? pictureOf(block, id, fill)
    : () => {}
}

function textOf(block: BlockAPI, id: BlockId): Restore {
  const text = block.getString(id, 'text/text')
  const runs = dressedRuns(block, id)
  return () => writeDressed(block, id, text, runs)
}

/**
 * The closure keeps the id of the fill, so it writes into that same fill even if the block has
 * been given another since; the crop goes back to the block itself, after the sources.
 */
function pictureOf(block: BlockAPI, id: BlockId, fill: BlockId): Restore {
  const sources = block.getSourceSet(fill, 'fill/image/sourceSet')
  const file = block.getString(fill, 'fill/image/imageFileURI')
  const preview = block.getString(fill, 'fill/image/previewFileURI')
  const layIn = cropOf(block, id)
  return () => {
    block.setSourceSet(fill, 'fill/image/sourceSet', sources)
    block.setString(fill, 'fill/image/imageFileURI', file)
    block.setString(fill, 'fill/image/previewFileURI', preview)
    layIn()
  }
}

/** Notes how a picture lies in its frame. */
export function cropOf(block: BlockAPI, id: BlockId): Restore {
  const mode = block.getContentFillMode(id)
  const [scaleX, scaleY] = [block.getCropScaleX(id), block.getCropScaleY(id)]
  const [x, y] = [block.getCropTranslationX(id), block.getCropTranslationY(id)]
  const rotation = block.getCropRotation(id)
  return () => {
    block.setCropScaleX(id, scaleX)
    block.setCropScaleY(id, scaleY)
    block.setCropTranslationX(id, x)
    block.setCropTranslationY(id, y)
    block.setCropRotation(id, rotation)
    block.setContentFillMode(id, mode)
  }
}
