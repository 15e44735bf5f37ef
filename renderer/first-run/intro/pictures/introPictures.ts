import agents from './agents.png'
import bonsai from './bonsai.jpg'
import koi from './koi.jpg'
import paperPlane from './paper-plane.jpg'
import rakedSand from './raked-sand.jpg'
import sunrise from './sunrise.jpg'

/** A picture for the pens: where it lies and how they draw it. */
export interface IntroPicture {
  readonly url: string
  /** The largest side in pixels at which the pens draw it. */
  readonly side: number
  /** How much ink its darkness takes. */
  readonly density: number
  /** Whether it keeps its own colours, each moved to the nearest accent. */
  readonly palette: boolean
}

/** One of these opens the intro. */
export const introPictures: readonly (IntroPicture & { readonly name: string })[] = [
  { name: 'bonsai', url: bonsai, side: 528, density: 0.98, palette: false },
  {
    name: 'paper plane',
    url: paperPlane,
    side: 545,
    density: 1.14,
    palette: false,
  },
  { name: 'raked sand', url: rakedSand, side: 473, density: 1, palette: false },
  { name: 'koi', url: koi, side: 735, density: 1, palette: false },
  { name: 'sunrise', url: sunrise, side: 380, density: 0.6825, palette: true },
]

/** Forms at the heading where the person connects an agent. It is small, and enlarged before the pens see it. */
export const agentsPicture: IntroPicture & { readonly scale: number } = {
  url: agents,
  scale: 3,
  side: 560,
  density: 1,
  palette: false,
}
