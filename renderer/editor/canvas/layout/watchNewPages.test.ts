/*
 * Runs a real engine to check that a duplicated page is moved off its original within the same
 * undo step, so that one undo leaves just the two starting pages.
 */
import { TrelvoEngine } from 'editor-kit'
import { expect, test } from 'vitest'
import { setupOf } from '../../setups/setupOf'
import { watchNewPages } from './watchNewPages'

// Pages at 0 and 100,000 fill two deck slots, so the copy gets 2 × 100,000. Otherwise it goes
// right past the first page: 800 wide plus a gap of 80.
test.each([
  ['slide-deck', 200_000],
  ['multi-resolution', 880],
] as const)('a copied page of a %s hides no other, and is undone in one step', async (setup, place) => {
  const engine = await TrelvoEngine.init()
  const { block, scene, editor } = engine
  scene.create()
  const pages = [0, 100_000].map((x) => {
    const page = block.create('page')
    block.setSize(page, 800, 600)
    block.setPositionX(page, x)
    block.appendChild(scene.get()!, page)
    return page
  })
  editor.addUndoStep()
  editor._update()
  watchNewPages(
    engine,
    setupOf({ setup }),
    () => false,
    () => {},
  )
  const copy = block.duplicate(pages[0]!)
  editor.addUndoStep()
  editor._update()
  expect(block.getPositionX(copy)).toBe(place)
  editor.undo()
  expect(scene.getPages()).toEqual(pages)
  engine.dispose()
})
