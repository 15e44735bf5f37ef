import type { Image } from 'canvaskit-wasm'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import type { Box } from '../geometry'
import { inTime } from '../native/inTime'
import type { DrawingSize } from '../pictures'
import type { Moment } from '../time'
import { drawPicture, type PictureOptions } from './drawPicture'
import { tellOfLosses } from './tellOfLosses'

/** Ends when everything that a block shows has come or failed, or has kept the person waiting for too long. */
export async function contentReady(engine: Engine, block: Block): Promise<void> {
  await inTime(engine.resourcesReady(block), engine.settings.get('exportPendingTimeoutSeconds') * 1000)
  engine.frame.layOut()
  tellOfLosses(engine, block)
}

/** Draws a block by itself, with its pictures and videos as sharp as they will be seen. The caller deletes the picture. */
export function drawReadyPicture(
  engine: Engine,
  block: Block,
  box: Box,
  options: PictureOptions,
  moment?: Moment,
): Promise<Image> {
  const scale = options.size.width / (box.width || 1)
  return drawReady(engine, block, scale, (draw) => draw(() => drawPicture(engine, block, box, options)), { moment })
}

interface ReadyOptions {
  /** The present one if there is none. */
  readonly moment?: Moment | undefined
  readonly drawings?: DrawingSize
}

/** Draws something in one go. */
export type DrawAtOnce = <Drawn>(draw: () => Drawn) => Drawn

/** Lets `work` draw what is ready by then, once or several times. `scale`: pixels for one design unit. */
export async function drawReady<Drawn>(
  engine: Engine,
  block: Block,
  scale: number,
  work: (draw: DrawAtOnce) => Drawn | Promise<Drawn>,
  { drawings, moment = engine.times.present(block) }: ReadyOptions = {},
): Promise<Drawn> {
  const videos = engine.videos.print(block, scale, 'pixels')
  try {
    await videos.ready(moment)
    return await engine.pictures.print(
      block,
      scale,
      (print) => work((draw) => videos.draw(moment, () => print(draw))),
      drawings,
    )
  } finally {
    videos.close()
  }
}
