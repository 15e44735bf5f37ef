export interface BackgroundRemovalConfiguration {
  /** Where the model runs. */
  readonly device?: 'gpu' | 'cpu'
  /** Called as the steps advance: `current` of `total`. */
  readonly progress?: (key: string, current: number, total: number) => void
  readonly output?: {
    /** Of formats that lose something, 0 to 1. */
    readonly quality: number
    readonly format: string
  }
}

export interface CompleteConfiguration extends BackgroundRemovalConfiguration {
  readonly device: 'gpu' | 'cpu'
  readonly output: { readonly quality: number; readonly format: string }
}

/** Red, green, blue and opacity of each pixel, row by row. */
export interface PicturePixels {
  readonly width: number
  readonly height: number
  readonly data: Uint8ClampedArray<ArrayBuffer>
}

/** Tells what stands before the ground: 0 for the ground, 255 for the rest, for each pixel of the picture that comes with it. */
export type SegmentationModel = (
  picture: PicturePixels,
) => Promise<{ readonly mask: Uint8Array; readonly picture: PicturePixels }>
