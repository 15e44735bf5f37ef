import { legible } from 'basics/colors'
import { type Coat, mixed, type Palette } from './colors'
import { composePicture } from './composePicture'
import type { Layer } from './Ground'
import { encodePicture, onSurface, paintLayers, type Size } from './paintLayers'

/** What a design is made in. */
interface DesignColors {
  readonly pale: string
  readonly dark: string
  readonly accent: string
  readonly second: string
  readonly soft: string
}

/** A thing or a place in a design's own colours. */
export interface DesignThing {
  /** One that the pictures' subjects or places know by this name. */
  readonly thing: string
  readonly colors: DesignColors
  readonly coat?: Coat
  readonly seed: number
}

export const thingLayers = ({ thing, colors, coat, seed }: DesignThing, ratio: number): readonly Layer[] =>
  composePicture({ prompt: thing, seed, ratio, palette: coat ? around(coat, lightFrom(colors)) : lightFrom(colors) })

export const paintThing = ({ width, height, ...thing }: DesignThing & Size): Promise<Uint8Array> =>
  onSurface({ width, height }, (kit, surface) => {
    paintLayers(kit, surface, thingLayers(thing, width / height))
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

/** A black cat isn't seen at night, nor a white one in snow. */
function around(coat: Coat, light: Palette): Palette {
  const apart = (color: string) => legible(color, coat.color, 1.8)
  const [top, horizon] = light.sky
  return { ...light, coat, sky: [top, apart(horizon)], far: apart(light.far), near: apart(light.near) }
}
