/*
 * Draws pictures of a film into one grid and encodes it. They are fetched one after another and
 * deleted as soon as they are drawn, so that a large atlas doesn't hold them all at once. The
 * surface is freed however the work ends; the film stays open, for the caller to close.
 */
import { makeSurface } from '../../drawing'
import type { Engine } from '../../Engine'
import { Failure } from '../../native/Failure'
import type { Film } from './Film'

const jpegQuality = 85

/** Many pictures of a film in one JPEG file, row by row and evenly spread over its time. */
export async function makeAtlas(
  { kit }: Engine,
  film: Film,
  columns: number,
  rows: number,
  signal: AbortSignal,
): Promise<Uint8Array> {
  const { width, height } = film.size
  const surface = makeSurface(kit, { width: width * columns, height: height * rows })
  if (!surface) throw new Failure(`A picture of ${width * columns} × ${height * rows} pixels is too large.`)
  try {
    const canvas = surface.getCanvas()
    // JPEG knows no transparency.
    canvas.clear(kit.WHITE)
    const count = columns * rows
    for (let index = 0; index < count; index++) {
      // Each picture is from the middle of its share of time: four of a film of 8 seconds show 1,
      // 3, 5 and 7.
      const image = await film.imageAt(((index + 0.5) * film.duration) / count)
      canvas.drawImage(image, (index % columns) * width, Math.floor(index / columns) * height)
      image.delete()
      signal.throwIfAborted()
    }
    const atlas = surface.makeImageSnapshot()
    const bytes = atlas.encodeToBytes(kit.ImageFormat.JPEG, jpegQuality)
    atlas.delete()
    if (!bytes) throw new Failure('The picture could not be written.')
    return bytes
  } finally {
    surface.delete()
  }
}
