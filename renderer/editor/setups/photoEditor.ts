import { localAssetUrl } from '../resources/localEditorAssets'
import type { Setup } from './Setup'
import { usualSetup } from './usualSetup'

const photograph = 'sample-photo.png'

/** A single picture, which keeps the scene that it came with. */
export const photoEditor: Setup = {
  ...usualSetup,
  clipsOutsidePage: false,
  layout: undefined,
  generates: [],
  firstScene: ({ scene }) => scene.createFromImage(localAssetUrl(photograph)),
  sampleFiles: [photograph],
}
