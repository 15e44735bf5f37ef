/*
 * Runs the editing commands against a real engine that has only `editByHand` attached, and checks
 * their results, their undo steps and what remains after detaching.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import { expect, test, vi } from 'vitest'
import { editByHand } from './editByHand'

test('a canvas without an editor is edited in steps, and keeps its last page', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init()
  const { actions, block, editor, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setWidth(page, 1000)
  block.setHeight(page, 500)
  const shape = block.create('graphic')
  block.appendChild(page, shape)
  const detach = editByHand(engine)
  // Closes the setup as a step of its own, so that the undos below take back only what the
  // commands did.
  editor.addUndoStep()
  const placesOf = (ids: readonly number[]) => ids.map((id) => [block.getPositionX(id), block.getPositionY(id)].join())

  block.select(shape)
  await actions.run('copy')
  await actions.run('paste')
  await actions.run('paste')
  await actions.run('selection.all')
  expect(placesOf(block.getChildren(page))).toEqual(['0,0', '10,10', '20,20'])
  await actions.run('selection.group')
  await actions.run('selection.ungroup')
  expect(block.getChildren(page)).toHaveLength(3)
  // Takes back the ungrouping, the grouping and the second paste, which leaves the shape and its
  // first copy.
  for (let step = 0; step < 3; step++) await actions.run('history.undo')
  expect(block.getChildren(page)).toHaveLength(2)

  block.select(page)
  // This is the scene's only page, so the delete command must leave it.
  await actions.run('selection.delete')
  expect(block.isValid(page)).toBe(true)
  detach()
  expect(actions.has('selection.group')).toBe(false)
  engine.dispose()
})
