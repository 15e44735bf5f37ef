import { lightness } from 'basics/colors'

/** The colour of a text that stands on `hex` (`#rrggbb`). */
export const chipInk = (hex: string): string => (lightness(hex) > 0.5 ? 'rgb(0 0 0 / 90%)' : 'rgb(255 255 255 / 90%)')
