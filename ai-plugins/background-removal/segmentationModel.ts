import { findForeground } from 'platform/background-model'
import type { CompleteConfiguration, SegmentationModel } from './library/BackgroundRemovalConfiguration'

/** The model that tells a thing from its ground. Another one is put in here; `device` says where it may run. */
export async function loadSegmentationModel(_: Pick<CompleteConfiguration, 'device'>): Promise<SegmentationModel> {
  return async (picture) => ({ mask: findForeground(picture), picture })
}
