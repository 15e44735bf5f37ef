/** Red, green and blue as fractions of 1. */
type Rgb = readonly [red: number, green: number, blue: number]

/** The three colours beside the ink; pens, streamers and pictures know them by their place in this list. */
export const accents: readonly Rgb[] = [
  [0.392, 0.875, 0.757],
  [0.984, 0.604, 0.373],
  [0.573, 0.463, 1],
]

interface PaperColors {
  readonly background: Rgb
  readonly ink: Rgb
}

export const lightPaper: PaperColors = { background: [0.961, 0.945, 0.941], ink: [0.13, 0.12, 0.11] }
export const darkPaper: PaperColors = { background: [0.141, 0.133, 0.118], ink: [0.949, 0.929, 0.89] }

export const luminance = (red: number, green: number, blue: number) => 0.2126 * red + 0.7152 * green + 0.0722 * blue
