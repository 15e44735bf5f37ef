/** What the agent's lens shows at a point, in the coordinates of the row that it moves over. */

import type { Box, Point, Size } from 'basics/geometry'

export const lensRadius = 38
const magnification = 2
const labelRoom = 72

/** Near the row's right edge the label has no room and goes to the lens's left. */
export const isLensFlipped = ({ x }: Point, rowWidth: number): boolean => x + lensRadius + labelRoom > rowWidth

export const contains = (box: Box, { x, y }: Point): boolean =>
  x >= box.x && x <= box.x + box.width && y >= box.y && y <= box.y + box.height

export const pointIn = (box: Box, along: Point): Point => ({
  x: box.x + box.width * along.x,
  y: box.y + box.height * along.y,
})

/** Where the glass has to draw a picture that fills its tile, so that the point under the lens stands magnified in its middle. */
export function magnified(point: Point, tile: Box, picture: Size): Box {
  const scale = Math.max(tile.width / picture.width, tile.height / picture.height)
  const drawn = { width: picture.width * scale, height: picture.height * scale }
  const corner = pointIn({ ...tile, width: tile.width - drawn.width, height: tile.height - drawn.height }, centre)
  return {
    x: lensRadius - magnification * (point.x - corner.x),
    y: lensRadius - magnification * (point.y - corner.y),
    width: magnification * drawn.width,
    height: magnification * drawn.height,
  }
}

export const centre: Point = { x: 0.5, y: 0.5 }
