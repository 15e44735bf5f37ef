import type { Setup } from './Setup'
import { usualSetup } from './usualSetup'

/** A single picture, which keeps the scene that it came with. */
export const photoEditor: Setup = { ...usualSetup, clipsOutsidePage: false, layout: undefined, sampleFiles: [] }
