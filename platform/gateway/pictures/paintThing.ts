import { mixed, type Palette } from './colors'
import { composePicture } from './composePicture'
import { encodePicture, onSurface, paintLayers, type Size } from './paintLayers'

/** What a design is made in. */
export interface DesignColors {
  readonly pale: string
  readonly dark: string
  readonly accent: string
  readonly second: string
  readonly soft: string
}

interface ThingOrder extends Size {
  /** One that the pictures' subjects or places know by this name. */
  readonly thing: string
  readonly colors: DesignColors
  readonly seed: number
}

/** A thing or a place in a design's own colours, as a PNG. */
export const paintThing = ({ thing, colors, seed, width, height }: ThingOrder): Promise<Uint8Array> =>
  onSurface({ width, height }, async (kit, surface) => {
    const layers = composePicture({ prompt: thing, seed, ratio: width / height, palette: lightFrom(colors) })
    await paintLayers(kit, surface, layers, new AbortController().signal)
    return encodePicture(kit, surface)
  })

const lightFrom = ({ pale, dark, accent, second, soft }: DesignColors): Palette => ({
  sky: [mixed(soft, second, 0.3), mixed(soft, pale, 0.45)],
  sun: mixed(accent, '#ffffff', 0.72),
  far: mixed(second, soft, 0.5),
  near: mixed(second, dark, 0.55),
  accent,
  light: mixed(pale, '#ffffff', 0.4),
})
