import type { ResultAsset } from 'editor-kit/module'
import { frames } from './common/frames'
import { openEditor, partsOfEditor } from './common/openEditor'

const assetCount = 100_000
const sourceId = 'benchmark'

let grid: HTMLElement

const asset = (index: number): ResultAsset => ({
  id: `asset-${index}`,
  label: `Asset ${index}`,
  meta: {
    thumbUri: `data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' fill='hsl(${index % 360} 80%25 50%25)'%3E%3Ccircle r='99'/%3E%3C/svg%3E`,
    width: 100 + (index % 7) * 20,
    height: 100 + (index % 5) * 20,
  },
})

/** An editor whose library shows a source that gives almost everything at once, and the rest in small pages. */
export async function open(): Promise<void> {
  const trelvo = await openEditor()
  const { asset: sources, block, scene } = trelvo.engine
  block.appendChild(scene.create(), block.create('page'))
  sources.addSource({
    id: sourceId,
    getGroups: async () => [],
    findAssets({ page, perPage }) {
      const first = page === 0 ? 0 : assetCount + (page - 1) * perPage
      const length = page === 0 ? assetCount : perPage
      const assets = Array.from({ length }, (_, index) => asset(first + index))
      return { assets, total: assetCount, currentPage: page, nextPage: page + 1 }
    },
  })
  trelvo.ui.addAssetLibraryEntry({ id: sourceId, sourceIds: [sourceId], gridItemHeight: 'auto' })
  trelvo.ui.openPanel('//zv.zelvan.panel/assetLibrary', { payload: { entries: [sourceId] } })
  const root = partsOfEditor()
  while (cards(root).length === 0) await new Promise(requestAnimationFrame)
  grid = root.querySelector<HTMLElement>('[data-cy="assetLibrary-scroll-container"]')!
}

const cards = (root: ParentNode) => [...root.querySelectorAll('[data-cy^="assetLibraryCard-"]')]

/** Wheels and jumps, or to the end, where another page comes. */
const deeds = {
  scrolling: (step: number) => (step % 10 ? grid.scrollTop + 250 : step * 100_000),
  loading: () => grid.scrollHeight,
}
export type Deed = keyof typeof deeds

/** Lets everything come to an end that an act has led to. */
export async function rest(): Promise<void> {
  await frames(4)
  await new Promise((resolve) => setTimeout(resolve))
}

let height = 0

/** Does one step and goes on by a frame. */
export function act(deed: Deed, step: number): Promise<boolean> {
  height = deed === 'loading' ? grid.scrollHeight : 0
  grid.scrollTop = deeds[deed](step)
  return nextFrame()
}

/** Says whether everything has come that the last step asked for. */
export async function nextFrame(): Promise<boolean> {
  await frames(1)
  await new Promise((resolve) => setTimeout(resolve))
  return grid.scrollHeight !== height
}

/** The cards that there are, for each of those in sight. */
export function cardsPerCardInSight(): number {
  const { top, bottom } = grid.getBoundingClientRect()
  const present = cards(grid)
  const inSight = present.filter((card) => {
    const place = card.getBoundingClientRect()
    return place.bottom > top && place.top < bottom
  })
  return present.length / inSight.length
}
