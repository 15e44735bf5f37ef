import { loadSegmentationModel } from '../segmentationModel'
import type {
  BackgroundRemovalConfiguration,
  CompleteConfiguration,
  PicturePixels,
  SegmentationModel,
} from './BackgroundRemovalConfiguration'
import { cutOut } from './cutOut'
import { decodePicture, encodePicture } from './pictures'

/** Completes the configuration and makes the model ready. */
export async function initBackgroundRemoval(configuration: BackgroundRemovalConfiguration = {}): Promise<{
  readonly config: CompleteConfiguration
  readonly session: { readonly base: SegmentationModel }
}> {
  const config = { device: 'cpu', output: { quality: 0.8, format: 'image/png' }, ...configuration } as const
  return { config, session: { base: await loadSegmentationModel(config) } }
}

/** A picture that would be empty, or stay as it is, is no result. */
async function findThing(model: SegmentationModel, picture: PicturePixels): ReturnType<SegmentationModel> {
  const found = await model(picture)
  const covered = found.mask.reduce((sum, opacity) => sum + opacity, 0) / (255 * found.mask.length)
  if (covered < 0.001 || covered > 0.999) throw new Error("Nothing stands out from this picture's background.")
  return found
}

/** The picture without its ground. */
export async function removeImageBackground(
  picture: Blob,
  configuration?: BackgroundRemovalConfiguration,
): Promise<Blob> {
  const { config, session } = await initBackgroundRemoval(configuration)
  const report = (step: string, current: number) => config.progress?.(step, current, 4)
  report('compute:decode', 0)
  const pixels = await decodePicture(picture)
  report('compute:inference', 1)
  const found = await findThing(session.base, pixels)
  report('compute:mask', 2)
  const result = cutOut(found.picture, (pixel) => found.mask[pixel])
  report('compute:encode', 3)
  const encoded = await encodePicture(result, config.output)
  report('compute:encode', 4)
  return encoded
}

/** What stands before the ground, as a white picture that is clear where the ground is. */
export async function createForegroundMask(
  picture: Blob,
  configuration?: BackgroundRemovalConfiguration,
): Promise<Blob> {
  const { config, session } = await initBackgroundRemoval(configuration)
  const pixels = await decodePicture(picture)
  const { mask } = await findThing(session.base, pixels)
  const { data } = pixels
  data.fill(255)
  for (let pixel = 0; pixel < mask.length; pixel++) data[pixel * 4 + 3] = mask[pixel]
  return encodePicture(pixels, config.output)
}

/** Cuts a picture out by a mask that was made from another size of it. */
export async function applyForegroundMask(
  picture: Blob,
  mask: Blob,
  configuration?: BackgroundRemovalConfiguration,
): Promise<Blob> {
  const { config } = await initBackgroundRemoval(configuration)
  const pixels = await decodePicture(picture)
  const { data: covered } = await decodePicture(mask, pixels)
  return encodePicture(
    cutOut(pixels, (pixel) => covered[pixel * 4 + 3]),
    config.output,
  )
}
