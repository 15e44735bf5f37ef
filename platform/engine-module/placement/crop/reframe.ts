import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { identity, invert, mapPoint, multiply, type Size } from '../../geometry'
import { moveTo, resizeTo } from '../writePlace'
import { cropOf, hasPicture, pictureMap, proportions, writeCrop } from './blockCrop'
import { coverFrame, shownSize } from './Crop'

/** Changes a frame over a picture that stays where it is on the page, and grows only as far as it must fill the new frame. */
export function reframe(engine: Engine, block: Block, change: () => void): void {
  const { geometry } = engine
  const picture = proportions(engine, block)
  const crop = cropOf(engine, block)
  const { shown, map } = pictureMap(engine, block)
  const middle = mapPoint(multiply(geometry.toScene(block), map), { x: shown.width / 2, y: shown.height / 2 })
  change()
  const frame = geometry.size(block)
  const { x, y } = mapPoint(invert(geometry.toScene(block)) ?? identity, middle)
  const kept = { ...crop, translationX: x / frame.width - 0.5, translationY: y / frame.height - 0.5 }
  const ratio = shown.width / shownSize({ ...crop, ratio: 1 }, picture, frame).width
  writeCrop(engine, block, coverFrame(kept, ratio, picture, frame), picture)
}

/** Gives a block another size about its middle, with the picture staying where it is. */
export function cropTo(engine: Engine, block: Block, { width, height }: Size): void {
  const { x, y, width: before, height: beforeHeight } = engine.geometry.frame(block)
  const change = () => {
    resizeTo(engine, block, { width, height })
    moveTo(engine, block, { x: x + (before - width) / 2, y: y + (beforeHeight - height) / 2 })
  }
  if (hasPicture(engine, block)) reframe(engine, block, change)
  else change()
}
