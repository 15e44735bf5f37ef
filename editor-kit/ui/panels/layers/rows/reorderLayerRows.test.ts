/*
 * Runs reorderLayerRows against a real engine and reads the result back as a string of layer
 * names. The engine is shared by the tests, while each test gets its own scene with a page holding
 * A, B, C and D. The drops are checked together with their undo, and the last test checks that a
 * refused drop leaves the page alone.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { afterAll, beforeAll, beforeEach, expect, onTestFinished, test } from 'vitest'
import { reorderLayerRows } from './reorderLayerRows'

let engine: TrelvoEngine
let page: BlockId
/** From the back to the front. */
let layers: Readonly<Record<string, BlockId>>

beforeAll(async () => {
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())

beforeEach(() => {
  const { block, scene } = engine
  page = block.create('page')
  block.appendChild(scene.create(), page)
  layers = Object.fromEntries(
    ['A', 'B', 'C', 'D'].map((name) => {
      const id = block.create('graphic')
      block.setName(id, name)
      block.appendChild(page, id)
      return [name, id]
    }),
  )
  // The undo in the tests goes back to this step, so it has to come after the layers are made.
  engine.editor.addUndoStep()
})

const order = () =>
  engine.block
    .getChildren(page)
    .map((id) => engine.block.getName(id))
    .join('')

// Places count from the front, where the list begins.
test.each([
  ['A', 2, 'BACD'],
  ['A', 0, 'BCDA'],
  ['D', 4, 'DABC'],
  ['CA', 1, 'BACD'],
])('%s dropped at place %d of DCBA makes %s, which one step takes back', (names, index, expected) => {
  // The names stand in listed order, from the front: 'CA' dropped at 1 lists D, C, A, B, which is
  // BACD from the back.
  const dragged = [...names].map((name) => layers[name]!)
  reorderLayerRows(engine, dragged, { kind: 'between', parentId: page, index, depth: 1, gap: index })
  expect(order()).toBe(expected)
  engine.editor.undo()
  expect(order()).toBe('ABCD')
})

test('layers that may not be put anywhere keep the others from moving', () => {
  const former = engine.editor.getGlobalScope('editor/add')
  // The engine outlives this test, so the scope is put back even when an expectation fails.
  onTestFinished(() => engine.editor.setGlobalScope('editor/add', former))
  engine.editor.setGlobalScope('editor/add', 'Defer')
  engine.block.setScopeEnabled(layers.A!, 'editor/add', false)
  // B comes first, yet mustn't move either. Without the scope check this drop would make CDAB, so
  // ABCD can't come from a drop that changes nothing.
  reorderLayerRows(engine, [layers.B!, layers.A!], { kind: 'into', parentId: page, rowIndex: 0 })
  expect(order()).toBe('ABCD')
})
