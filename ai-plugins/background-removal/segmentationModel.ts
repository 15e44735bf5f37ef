import { findForeground, readNetwork } from 'platform/background-model'
import type { CompleteConfiguration, SegmentationModel } from './library/BackgroundRemovalConfiguration'

/** The model that tells a picture's subject from its ground. Another one is put in here; `device` says where it may run. */
export async function loadSegmentationModel({
  publicPath,
}: Pick<CompleteConfiguration, 'device' | 'publicPath'>): Promise<SegmentationModel> {
  const response = await fetch(`${publicPath.replace(/\/$/, '')}/core/people.tflite`)
  if (!response.ok) throw new Error('The files for removing backgrounds could not be loaded.')
  const people = readNetwork(new Uint8Array(await response.arrayBuffer()))
  return async (picture) => ({ mask: findForeground(picture, people), picture })
}
