/*
 * Tests the editing actions on an engine without an editor around it. Each test gets a new engine
 * with one page, and a host whose methods either pass on to the engine or write into events what
 * was asked of them. The tests run actions by id, then compare the blocks, the zoom level and that
 * log. Features are switched by assigning disabled, which the host reads anew each time it is
 * asked.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { ActionHost } from './ActionHost'
import { registerEditingActions } from './registerEditingActions'

let engine: TrelvoEngine
let page: number
let events: string[]
let disabled: string[]

/**
 * The default is taken at each call, so it is the page of the running test.
 */
function addShape(parent = page): number {
  const { block } = engine
  const shape = block.create('graphic')
  block.appendChild(parent, shape)
  return shape
}

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
  page = engine.block.create('page')
  engine.block.appendChild(engine.scene.create(), page)
  events = []
  disabled = ['zv.zelvan.video.timeline']
  const host: ActionHost = {
    engine,
    // The ids follow the name without a gap and are joined by commas: blocks 5 and 6 give
    // action.block.delete5,6.
    emit: (event, options) => void events.push(event + (options?.elements.join() ?? '')),
    undo: () => engine.editor.undo(),
    redo: () => engine.editor.redo(),
    duplicateBlocks: (blocks) => blocks.map((id) => engine.block.duplicate(id)),
    isFeatureEnabled: (feature) => !disabled.includes(feature),
    requestFocus: (block) => void events.push(`focus ${block}`),
    waitForCanvas: async () => {},
    viewportPadding: () => ({ paddingX: 0, paddingY: 0 }),
    groupTimes: {
      // An empty list leaves just the word and a space, which is why 'dissolve ' is expected
      // below.
      dissolveEmptied: (groups) => void events.push(`dissolve ${groups}`),
      refitAround: (block) => void events.push(`refit ${block}`),
    },
    assets: {
      applyById: async () => {},
      replaceOnBlock: async () => false,
      addToScene: async () => undefined,
      announceDrop: () => {},
    },
  }
  registerEditingActions(host)
})
afterEach(() => {
  engine.dispose()
  vi.restoreAllMocks()
})

const run = (id: string, ...given: unknown[]) => engine.actions.run(id, ...given)

test('zooming goes by steps that are worth it, within its limits', async () => {
  const { scene } = engine
  // From 1.5 the way out goes to 1, while the way in passes over 2 and goes to 4. A maxZoom of 3
  // still lets 1 go to 2, but holds 2.5 where it is.
  const cases: readonly (readonly [from: number, action: string, options: object | undefined, to: number])[] = [
    [1, 'zoom.in', undefined, 2],
    [1.5, 'zoom.in', undefined, 4],
    [32, 'zoom.in', undefined, 32],
    [1, 'zoom.in', { maxZoom: 3 }, 2],
    [2.5, 'zoom.in', { maxZoom: 3 }, 2.5],
    [1, 'zoom.out', undefined, 0.5],
    [1.5, 'zoom.out', undefined, 1],
    [0.7, 'zoom.out', undefined, 0.25],
    [0.125, 'zoom.out', undefined, 0.125],
  ]
  for (const [from, action, options, to] of cases) {
    scene.setZoomLevel(from)
    await run(action, options)
    expect(scene.getZoomLevel(), `${action} from ${from}`).toBe(to)
  }
  await run('zoom.toLevel', 100)
  expect(scene.getZoomLevel()).toBe(32)
})

test('a page that is not there is named', async () => {
  await run('zoom.toPage', { page: 'last', autoFit: true })
  expect(engine.scene.isZoomAutoFitEnabled(page)).toBe(true)
  await expect(run('zoom.toPage', { page: 'middle' })).rejects.toThrow('No page to zoom to')
  // With a single page the only valid index is 0.
  await expect(run('zoom.toPage', { page: 5 })).rejects.toThrow('Invalid page index: 5. Valid range: 0-0')
  // Without pages, the call that names none and the one that asks for the first fail with
  // different messages.
  engine.block.destroy(page)
  await expect(run('zoom.toPage')).rejects.toThrow('No page to zoom to')
  await expect(run('zoom.toPage', { page: 'first' })).rejects.toThrow('No pages available')
})

test('blocks are grouped and parted, and their groups selected on the way out', async () => {
  const { block } = engine
  const [one, two, three] = [addShape(), addShape(), addShape()]
  // A single block makes no group, and so no event.
  block.select(one)
  await run('selection.group')
  expect(events).toEqual([])
  disabled = []
  await run('selection.all')
  expect(block.findAllSelected()).toEqual([one, two, three])
  block.setSelected(three, false)
  await run('selection.group')
  const [group] = block.findAllSelected() as [number]
  expect(block.getChildren(group)).toEqual([one, two])
  // The order counts: times and focus are settled before the event that makes the undo step, so
  // the refitted times belong to the same step.
  expect(events).toEqual(['dissolve ', `refit ${group}`, `focus ${group}`, 'action.group'])

  block.select(two)
  // From a block in a group this goes to the group; from blocks directly on the page it clears the
  // selection and gives the focus to none.
  await run('selection.parentOrDeselect')
  expect(block.findAllSelected()).toEqual([group])
  await run('selection.ungroup')
  expect([block.findAllSelected(), events.at(-1)]).toEqual([[one, two], 'action.ungroup'])
  await run('selection.parentOrDeselect')
  expect([block.findAllSelected(), events.at(-1)]).toEqual([[], 'focus -1'])
})

test('only what may be deleted is', async () => {
  const { block, editor } = engine
  const [one, two] = [addShape(), addShape()]
  for (const id of [one, two]) block.setSelected(id, true)
  // With the feature off nothing is deleted, though the engine would allow it.
  disabled = ['zv.zelvan.delete']
  await run('selection.delete')
  disabled = ['zv.zelvan.video.timeline']
  // Now each block decides for itself. While only one of the two allows it, neither is deleted;
  // once both do, both go in one step.
  editor.setGlobalScope('lifecycle/destroy', 'Defer')
  block.setScopeEnabled(one, 'lifecycle/destroy', true)
  await run('selection.delete')
  expect([block.isValid(one), events]).toEqual([true, []])
  block.setScopeEnabled(two, 'lifecycle/destroy', true)
  await run('selection.delete')
  expect([block.isValid(one), events]).toEqual([false, [`action.block.delete${one},${two}`]])
})

test('what the engine itself changes for a person is a step, and copies lie beside what they were made of', async () => {
  const { block } = engine
  block.setSize(page, 1000, 500)
  const shape = addShape()
  block.select(shape)
  await run('selection.rotateCWExtended')
  // An extended rotation is π / 12, or 15 degrees.
  expect([block.getRotation(shape).toFixed(3), events]).toEqual([(Math.PI / 12).toFixed(3), ['action.block.rotate']])
  // Before anything is copied, pasting answers false and makes no step.
  expect(await run('paste')).toBe(false)
  await run('copy')
  const places = []
  for (let paste = 0; paste < 2; paste++) {
    await run('paste')
    // The pasted block is the selected one. Each further paste lies 10 beyond the last, so copies
    // do not cover each other.
    const [pasted] = block.findAllSelected() as [number]
    places.push([block.getPositionX(pasted), block.getPositionY(pasted)])
  }
  expect(places).toEqual([
    [10, 10],
    [20, 20],
  ])
  // The first event is the rotation. Copying adds none, and each paste adds one.
  expect(events.slice(1)).toEqual(['action.block.paste', 'action.block.paste'])
})
