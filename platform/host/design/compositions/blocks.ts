/*
 * Builds plain shape and picture blocks from a frame.
 */
import type { Rectangle } from 'configurations/placements'
import type { PictureBlock, ShapeBlock } from '../PageLayout'

/**
 * Picks the four numbers by name, so that extra properties of a wider object don't end up in the
 * block.
 */
const frameOf = ({ x, y, width, height }: Rectangle): Rectangle => ({ x, y, width, height })

export const shapeIn = (frame: Rectangle, name: string, color: string, radius = 0): ShapeBlock => ({
  kind: 'shape',
  name,
  ...frameOf(frame),
  color,
  radius,
})

export const pictureIn = (
  frame: Rectangle,
  picture: number,
  shape: PictureBlock['shape'] = 'box',
  name = 'Picture',
): PictureBlock => ({ kind: 'picture', name, ...frameOf(frame), picture, shape })
