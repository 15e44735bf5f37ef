import type { Image } from 'canvaskit-wasm'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { picturePainter } from '../../pictures/picturePainter'
import type { Media } from '../Media'
import { ScreenVideos } from './ScreenVideos'
import { VideoPrint } from './VideoPrint'

/** Shows the videos of one engine: on the canvas as time goes, and wherever else something is drawn. */
export class Videos {
  private readonly screen: ScreenVideos
  private printed: ReadonlyMap<Block, Image> = new Map()

  constructor(
    private readonly engine: Engine,
    media: Media,
  ) {
    this.screen = new ScreenVideos(engine, media)
    const { fills } = engine.painters
    const preview = fills.get('fill/video')
    const painter = picturePainter(
      engine,
      (fill, purpose) => this.printed.get(fill) ?? (purpose === 'screen' ? this.screen.imageOf(fill) : undefined),
      (fill) => media.of(fill)?.video?.quarterTurns ?? 0,
    )
    fills.set('fill/video', (...parameters) => painter(...parameters) ?? preview?.(...parameters))
  }

  /** For drawing a block and all below it. `scale` is pixels for one design unit. */
  print(root: Block, scale: number, kind: 'textures' | 'pixels'): VideoPrint {
    return new VideoPrint(this.engine, root, scale, kind, (images) => {
      this.printed = images
    })
  }
}
