import type { Size } from 'basics/geometry'
import { drawPicture, type EngineOptions } from 'editor-kit/engine'

/** Screen pixels that the shorter side of a thumbnail has at most. */
const side = 250
const longestSide = 4096

/** The whole picture, small, yet large enough to cover a tile. Drawings are drawn with the engine's files. */
export function createImageThumbnail(picture: Blob, { width, height }: Size, engine?: EngineOptions): Promise<Blob> {
  const [shorter, longer] = [Math.min(width, height), Math.max(width, height)]
  const scale = longer <= side ? 1 : Math.min(side / shorter, longestSide / longer)
  const sideOf = (length: number) => Math.max(1, Math.round(length * scale))
  return drawPicture(picture, { width: sideOf(width), height: sideOf(height) }, engine)
}
