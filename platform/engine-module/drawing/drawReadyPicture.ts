import type { Image } from 'canvaskit-wasm'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import type { Box } from '../geometry'
import { inTime } from '../native/inTime'
import { drawPicture, type PictureOptions } from './drawPicture'

/** Ends when everything that a block shows has come or failed, or has kept the person waiting for too long. */
export async function contentReady(engine: Engine, block: Block): Promise<void> {
  await inTime(engine.resourcesReady(block), engine.settings.get('exportPendingTimeoutSeconds') * 1000)
  engine.frame.layOut()
}

/** Draws a block by itself, with its pictures and videos as sharp as they will be seen. The caller deletes the picture. */
export async function drawReadyPicture(
  engine: Engine,
  block: Block,
  box: Box,
  options: PictureOptions,
  moment = engine.times.present(block),
): Promise<Image> {
  const scale = options.size.width / (box.width || 1)
  const videos = engine.videos.print(block, scale, 'pixels')
  try {
    await videos.ready(moment)
    const draw = () => videos.draw(moment, () => drawPicture(engine, block, box, options))
    return await engine.pictures.print(block, scale, draw)
  } finally {
    videos.close()
  }
}
