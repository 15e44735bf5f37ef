import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { transitionTypeLabel } from './animation/typeLabels'
import { toRelativePosition, toRelativeSize } from './geometry'

let engine: TrelvoEngine
let page: BlockId

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())
beforeEach(() => {
  const { block, scene } = engine
  page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setWidth(page, 1000)
  block.setHeight(page, 500)
})

/**
 * Attaches the new block before handing back its id, as relative lengths need a parent to refer
 * to.
 */
function add(parent: BlockId, type = 'graphic'): BlockId {
  const id = engine.block.create(type)
  engine.block.appendChild(parent, id)
  return id
}

test('lengths in the design’s unit are written as parts of the page, through the groups between', () => {
  const { block } = engine
  const clip = add(page)
  block.setWidthMode(clip, 'Percent')
  block.setWidth(clip, 0.5)
  // Half the page makes the frame 500 wide, so 250 becomes 250 × 0.5 / 500 = 0.25. The height
  // isn't in 'Percent' mode and comes back unchanged.
  expect([toRelativeSize(engine, clip, 'width', 250), toRelativeSize(engine, clip, 'height', 250)]).toEqual([0.25, 250])
  block.group([clip, add(page)])
  block.setPositionXMode(clip, 'Percent')
  // The clip's parent is now the group, which is skipped, so x is measured against the page: 250 /
  // 1000 = 0.25.
  expect([toRelativePosition(engine, clip, 'x', 250), toRelativePosition(engine, clip, 'y', 250)]).toEqual([0.25, 250])
})

test('a type without a name is called by its kind', () => {
  // Knows a single key and otherwise returns the default it is given, so 'swirl' shows the
  // fallback.
  const t = ((key: string, options?: { defaultValue?: string }) =>
    key.endsWith('.color-fade') ? 'Color Fade' : options?.defaultValue) as never
  const names = ['fade', 'swirl'].map((kind) => transitionTypeLabel(t, `//zv.zelvan.ozm/transition/${kind}`))
  expect(names).toEqual(['Color Fade', 'swirl'])
})
