import type { SetupId } from '../setups/setupFacts'
import file from './job-editor-map.json'

/** Something a person wants to have made: what it is called, how large it is, and the setup that a design for it opens in. */
interface Job {
  readonly id: string
  readonly format: string
  /** "<area> / <platform or kind>", or a single word. */
  readonly category: string
  /** In the units in which the size is usually given; a text to show, never a measure to build pages from. */
  readonly canvasSizeLabel: string
  readonly setupId: SetupId
}

/** The job catalogue. It is large, and only a few views need it: import it when one of them opens. */
export const jobEditorMap = file as unknown as { readonly jobs: readonly Job[] }
