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
  { name: 'bonsai', url: new URL('./bonsai.jpg', import.meta.url).href, side: 528, density: 0.98, palette: false },
  {
    name: 'paper plane',
    url: new URL('./paper-plane.jpg', import.meta.url).href,
    side: 545,
    density: 1.14,
    palette: false,
  },
  { name: 'raked sand', url: new URL('./raked-sand.jpg', import.meta.url).href, side: 473, density: 1, palette: false },
  { name: 'koi', url: new URL('./koi.jpg', import.meta.url).href, side: 735, density: 1, palette: false },
  { name: 'sunrise', url: new URL('./sunrise.jpg', import.meta.url).href, side: 380, density: 0.6825, palette: true },
]

/** Forms at the heading where the person connects an agent. It is small, and enlarged before the pens see it. */
export const agentsPicture: IntroPicture & { readonly scale: number } = {
  url: new URL('./agents.png', import.meta.url).href,
  scale: 3,
  side: 560,
  density: 1,
  palette: false,
}
