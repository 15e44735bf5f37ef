import type { PicturePixels } from 'editor-kit/pictures'

export interface BackgroundRemovalConfiguration {
  /** Where the model runs. */
  readonly device?: 'gpu' | 'cpu'
  /** The folder of assets in which the model's files lie, as its address; "assets/" beside the page by default. */
  readonly publicPath?: string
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
  readonly publicPath: string
  readonly output: { readonly quality: number; readonly format: string }
}

/**
 * Tells what a picture is about from its ground: 0 for the ground, 255 for the rest, for each pixel of the picture that comes with
 * the mask. There is none where no subject stands out clearly.
 */
export type SegmentationModel = (
  picture: PicturePixels,
) => Promise<{ readonly mask?: Uint8Array; readonly picture: PicturePixels }>
