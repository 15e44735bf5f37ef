import type { Artboard, EditorConfig, PageSize, SetupId } from 'configurations'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { buildSamplePage } from './buildSamplePage'
import { buildProductMockupPages } from './garments'
import { setupScenes } from './setupScenes'

type Config = Pick<EditorConfig, 'setup' | 'page' | 'artboards' | 'store'>

/** An empty scene of the kind that the setup works with. */
export function startScene({ scene }: TrelvoEngine, setup: SetupId): void {
  scene.create()
  if (setup.startsWith('video-')) scene.setMode('Video')
}

/** The page that a design begins with when nobody has made anything yet. */
export function createBlankFirstPage({ block, scene }: TrelvoEngine, { page: size, artboards }: Config): void {
  const { width, height } = artboards?.[0] ?? size
  const page = block.create('page')
  block.setSize(page, width, height)
  block.appendChild(scene.get()!, page)
}

type AddPage = (size?: PageSize) => BlockId

/** Something to try the editor out on, as large as such a design usually is. `addPage` gives the pages that the setup has. */
export function buildSampleScene(engine: TrelvoEngine, config: Config, addPage: AddPage): void {
  const { setup, artboards = [] } = config
  if (setup === 'product-mockup') buildProductMockupPages(engine, addPage)
  else if (setup === 'multi-resolution') for (const artboard of artboards) addSampleArtboard(engine, artboard, addPage)
  else
    for (let count = samplePages(config); count > 0; count--) {
      const page = addPage()
      if (!setupScenes[setup]?.furnishPage) buildSamplePage(engine, page)
    }
}

function samplePages({ setup, store }: Config): number {
  if (setup === 'store-listing') return Math.min(4, store?.maxSlots ?? 4)
  return setup === 'video-timeline' ? 1 : 2
}

function addSampleArtboard(engine: TrelvoEngine, { name, x, y, width, height }: Artboard, addPage: AddPage): void {
  const { block } = engine
  const page = addPage({ width, height })
  block.setName(page, name)
  block.setPosition(page, x, y)
  block.setClipped(page, true)
  buildSamplePage(engine, page)
}
