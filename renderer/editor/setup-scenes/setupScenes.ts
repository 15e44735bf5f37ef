import type { SetupId } from 'configurations'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { buildStoryClips } from './buildStoryClips'
import { maintainCanvasBackground, watchCanvasBackgrounds } from './canvasBackground'
import { garmentOf } from './garments'
import { buildListingPage } from './listing/buildListingPage'
import { flushListingCaptions, withTextsOnPages } from './listing/captions'
import { pagesOfActiveVariant } from './listing/deviceVariants'
import { reapplyListingState } from './listing/reapplyListingState'

interface WatchedEditor {
  readonly engine: TrelvoEngine
  readonly reloading: boolean
  readonly renderingThumbnail: boolean
  pages(): readonly BlockId[]
}

/** What a setup has in its scene beside ordinary pages. */
interface SetupScene {
  /** The pages that the person works on, where that isn't all of them. */
  readonly pages?: (engine: TrelvoEngine) => readonly BlockId[]
  /** Fills a new page with what belongs on it. `slot` is its place among the pages. */
  readonly furnishPage?: (engine: TrelvoEngine, page: BlockId, slot: number) => void
  /** What lies behind the page of this place and is looked at with it. Such pages lie on one another, and one is seen at a time. */
  readonly backdropOf?: (engine: TrelvoEngine, slot: number) => BlockId | undefined
  /** Brings a scene that has just been loaded into its state. */
  readonly refresh?: (engine: TrelvoEngine, pages: readonly BlockId[]) => void
  /** Writes into the scene what has to be stored with it. */
  readonly beforeStoring?: (engine: TrelvoEngine) => void
  /** Lets pages be read one by one, to be put into a scene of their own or back into this one. */
  readonly whileReadingPages?: <Result>(engine: TrelvoEngine, read: () => Promise<Result>) => Promise<Result>
  /** Keeps the scene in its state. The returned function ends that. */
  readonly watch?: (editor: WatchedEditor) => () => void
}

const video: SetupScene = {
  furnishPage(engine, page) {
    engine.block.setName(page, 'Video')
    buildStoryClips(engine, page)
  },
  refresh(engine, pages) {
    for (const page of pages) maintainCanvasBackground(engine, page)
  },
  watch: (editor) =>
    watchCanvasBackgrounds(
      editor.engine,
      () => editor.pages(),
      () => editor.reloading || editor.renderingThumbnail,
    ),
}

export const setupScenes: Readonly<Partial<Record<SetupId, SetupScene>>> = {
  'store-listing': {
    pages: pagesOfActiveVariant,
    furnishPage: buildListingPage,
    refresh: reapplyListingState,
    beforeStoring: flushListingCaptions,
    whileReadingPages: withTextsOnPages,
  },
  'product-mockup': { backdropOf: garmentOf },
  'video-timeline': video,
  'video-scenes': {
    ...video,
    furnishPage(engine, page, slot) {
      engine.block.setName(page, `Scene ${slot + 1}`)
      buildStoryClips(engine, page)
    },
  },
}
