import { contrast } from 'basics/colors'
import type { Coat } from 'platform/gateway'
import { paintThing } from '../workers'
import type { Motif } from './motifs'
import type { Palette } from './plan/DesignPlan'

export interface PictureOrder {
  readonly motif: Motif
  readonly coat?: Coat
  readonly palette: Palette
  readonly seed: number
  /** Width by height. */
  readonly ratio: number
  readonly longerSide?: number
}

/** Shadows are dark, also where the page is. */
export function pictureColors({ ground, ink, accent, second, soft }: Palette) {
  const isNight = contrast(ink, '#000000') > contrast(ground, '#000000')
  const [pale, dark] = isNight ? [ink, ground] : [ground, ink]
  // Gold that can't be read on pink fills the pictures there.
  return { pale, dark, accent, second: soft === accent ? accent : second, soft }
}

/** Draws a picture in a design's colours, as a PNG. */
export async function paintPicture(order: PictureOrder): Promise<Buffer> {
  const { motif, coat, palette, seed, ratio, longerSide = 1200 } = order
  const size = {
    width: Math.round(longerSide * Math.min(1, ratio)),
    height: Math.round(longerSide / Math.max(1, ratio)),
  }
  return Buffer.from(await paintThing({ thing: motif, coat, seed, colors: pictureColors(palette), ...size }))
}
