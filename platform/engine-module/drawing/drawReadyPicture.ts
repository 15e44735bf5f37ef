import type { Image } from 'canvaskit-wasm'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import type { Box } from '../geometry'
import { inTime } from '../native/inTime'
import type { Moment } from '../time'
import { drawPicture, type PictureOptions } from './drawPicture'

/** Ends when everything that a block shows has come or failed, or has kept the person waiting for too long. */
export async function contentReady(engine: Engine, block: Block): Promise<void> {
  await inTime(engine.resourcesReady(block), engine.settings.get('exportPendingTimeoutSeconds') * 1000)
  engine.frame.layOut()
}

/** Draws a block by itself, with its pictures and videos as sharp as they will be seen. The caller deletes the picture. */
export const drawReadyPicture = (
  engine: Engine,
  block: Block,
  box: Box,
  options: PictureOptions,
  moment?: Moment,
): Promise<Image> =>
  drawReady(
    engine,
    block,
    options.size.width / (box.width || 1),
    () => drawPicture(engine, block, box, options),
    moment,
  )

/** Draws in one go what is ready by then. `scale`: pixels for one design unit. */
export async function drawReady<Drawn>(
  engine: Engine,
  block: Block,
  scale: number,
  draw: () => Drawn,
  moment = engine.times.present(block),
): Promise<Drawn> {
  const videos = engine.videos.print(block, scale, 'pixels')
  try {
    await videos.ready(moment)
    return await engine.pictures.print(block, scale, () => videos.draw(moment, draw))
  } finally {
    videos.close()
  }
}
