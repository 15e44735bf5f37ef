import { cutOut, type PicturePixels } from 'editor-kit/pictures'
import { loadSegmentationModel } from '../segmentationModel'
import type {
  BackgroundRemovalConfiguration,
  CompleteConfiguration,
  SegmentationModel,
} from './BackgroundRemovalConfiguration'
import { noClearSubject } from './noClearSubject'
import { decodePicture, encodePicture } from './pictures'

const completed = (configuration: BackgroundRemovalConfiguration = {}): CompleteConfiguration => ({
  device: 'cpu',
  publicPath: 'assets/',
  output: { quality: 0.8, format: 'image/png' },
  ...configuration,
})

/** Completes the configuration and makes the model ready. */
export async function initBackgroundRemoval(configuration?: BackgroundRemovalConfiguration): Promise<{
  readonly config: CompleteConfiguration
  readonly session: { readonly base: SegmentationModel }
}> {
  const config = completed(configuration)
  return { config, session: { base: await loadSegmentationModel(config) } }
}

/** A picture that would be cut at random, be empty or stay as it is, is no result. */
async function findSubject(model: SegmentationModel, given: PicturePixels) {
  const { mask, picture } = await model(given)
  const covered = mask ? mask.reduce((sum, opacity) => sum + opacity, 0) / (255 * mask.length) : 0
  if (!mask || covered < 0.001 || covered > 0.999) throw new Error(noClearSubject)
  return { mask, picture }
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
  const found = await findSubject(session.base, pixels)
  report('compute:mask', 2)
  cutOut(found.picture, (pixel) => found.mask[pixel]!)
  report('compute:encode', 3)
  const encoded = await encodePicture(found.picture, config.output)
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
  const { mask } = await findSubject(session.base, pixels)
  const { data } = pixels
  data.fill(255)
  for (let pixel = 0; pixel < mask.length; pixel++) data[pixel * 4 + 3] = mask[pixel]!
  return encodePicture(pixels, config.output)
}

/** Cuts a picture out by a mask that was made from another size of it. */
export async function applyForegroundMask(
  picture: Blob,
  mask: Blob,
  configuration?: BackgroundRemovalConfiguration,
): Promise<Blob> {
  const pixels = await decodePicture(picture)
  const { data: covered } = await decodePicture(mask, pixels)
  cutOut(pixels, (pixel) => covered[pixel * 4 + 3]!)
  return encodePicture(pixels, completed(configuration).output)
}
