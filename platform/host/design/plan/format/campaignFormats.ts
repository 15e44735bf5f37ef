import type { Artboard } from 'configurations'

/** Formats for campaigns that want more than their setup has, in the column beside those. */
export const moreFormats: readonly Artboard[] = [
  { name: 'Banner', width: 1500, height: 500, x: 3360, y: 0 },
  { name: 'Pin', width: 1000, height: 1500, x: 3360, y: 1530 },
]
