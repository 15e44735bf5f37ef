/*
 * Exercises undo and redo through a started engine and compares names, sizes, selections or the
 * whole saved scene afterwards. One long random run looks for states that can't be reached again,
 * while the short cases pin single rules: what a step takes in, which selection it restores, and
 * how separate histories or steps for chosen blocks behave.
 */
import { expect, test } from 'vitest'
import { loadScene, type PlainEngine, randomNumbers, saveScene, startEngine, type TestEngine } from '../testing'

function addShape(run: PlainEngine, parent: number): number {
  const block = run.create('graphic')
  run.setShape(block, run.createShape('rect'))
  run.setFill(block, run.createFill('color'))
  run.appendChild(parent, block)
  return block
}

const stateOf = async (engine: TestEngine) => ({
  text: await saveScene(engine),
  selection: engine.run.findAllSelected(),
})

test('undoing and redoing a long run of edits leads back to its beginning and its end', async () => {
  const engine = await startEngine()
  const { run } = engine
  const random = randomNumbers(7)
  // With 4 items a random 0.6 gives index 2. An empty list gives undefined in spite of the
  // assertion, so whoever calls this has to make sure that there is something to pick.
  const pick = <Item>(items: readonly Item[]): Item => items[Math.floor(random() * items.length)]!
  const scene = run.createScene('VerticalStack')
  for (let page = 0; page < 3; page++) run.appendChild(scene, run.create('page'))
  for (const page of run.getPages()) for (let count = 0; count < 4; count++) addShape(run, page)

  const graphics = () => run.findByType('graphic')
  const edits: readonly (() => void)[] = [
    () => void addShape(run, pick(run.getPages())),
    () => run.destroy(pick(graphics())),
    () => void run.duplicate(pick(graphics()), true),
    () => run.setPositionX(pick(graphics()), random() * 500),
    () => run.setRotation(pick(graphics()), random() * 6),
    () => run.setSize(pick(graphics()), random() * 90 + 10, 50, undefined, false),
    () => run.setColorRGBA(run.getFill(pick(graphics())), 'fill/color/value', random(), 0, 0, 1),
    () => run.setMetadata(pick(graphics()), pick(['a', 'b']), String(random())),
    () => run.setName(pick(graphics()), `Block ${random()}`),
    () => run.sendToBack(pick(graphics())),
    () => run.insertChild(run.findByType('stack')[0]!, pick(run.getPages()), 0),
    () => run.setVariableNumber('count', random()),
    () => run.select(pick(graphics())),
    () => run.appendEffect(pick(graphics()), run.createEffect('pixelize')),
    () => {
      const siblings = run.getChildren(pick(run.getPages())).slice(0, 3)
      if (run.isGroupable(siblings)) run.select(run.group(siblings))
    },
    () => {
      const group = run.findByType('group')[0]
      if (group) run.ungroup(group)
    },
  ]

  // The scene built so far lies before this history begins, so undoing all the way ends here and
  // not at an empty document.
  run.setActiveHistory(run.createHistory())
  const beginning = await stateOf(engine)
  let steps = 0
  for (let round = 0; round < 400; round++) {
    if (graphics().length === 0) addShape(run, run.getPages()[0]!)
    pick(edits)()
    if (random() < 0.1) run.update()
    if (random() < 0.5) run.addUndoStep()
    // Back and forth on the way must leave no trace.
    if (random() < 0.1 && run.canUndo()) {
      run.addUndoStep()
      run.undo()
      run.redo()
    }
  }
  // The last random edit may have made no step, as a mere selection does. A new shape surely makes
  // one, so that `end` is a state redo can reach.
  addShape(run, run.getPages()[0]!)
  run.addUndoStep()
  const end = await stateOf(engine)
  while (run.canUndo()) {
    run.undo()
    steps++
  }
  // About 200 of the 400 rounds try to close a step, and those with nothing but a selection make
  // none. A much lower count would mean that hardly anything was tried.
  expect(steps).toBeGreaterThan(100)
  expect(await stateOf(engine)).toEqual(beginning)
  while (run.canRedo()) run.redo()
  expect(await stateOf(engine)).toEqual(end)
})

test('what an undo step holds', async () => {
  const engine = await startEngine()
  const { run } = engine
  const scene = run.createScene('Free')
  const page = run.create('page')
  run.appendChild(scene, page)
  const widthAfter = (change: () => void) => {
    change()
    return run.getWidth(page)
  }
  const setWidth = (width: number) => run.setWidth(page, width, false)
  const kinds: number[] = []
  engine.native.subscribeToHistoryWithKind((kind) => kinds.push(kind))

  run.addUndoStep()
  setWidth(200)
  run.addUndoStep()
  // Nothing new but a selection makes no step, and is announced all the same.
  run.select(page)
  run.addUndoStep()
  expect(widthAfter(run.undo)).toBe(100)
  expect(run.isValid(page)).toBe(true)
  run.redo()

  // A change without a step goes and comes back with the newest one.
  setWidth(300)
  // The open change to 300 joins the step from 100 to 200, which from then on runs from 100 to
  // 300; so the redo below gives 300, not 200.
  expect(widthAfter(run.undo)).toBe(100)
  expect(widthAfter(run.redo)).toBe(300)
  // One that is made after an undo is dropped by a redo.
  run.undo()
  setWidth(400)
  expect(widthAfter(run.redo)).toBe(300)

  // A step that is taken away lives on in the next one.
  setWidth(500)
  run.addUndoStep()
  run.removeUndoStep()
  setWidth(600)
  run.addUndoStep()
  // The step from 300 to 500 was opened again and closed as one from 300 to 600, so a single undo
  // passes over 500.
  expect(widthAfter(run.undo)).toBe(300)
  run.update()
  expect(kinds).toEqual([0])
})

test('a preview has a history of its own, and a loaded scene starts afresh', async () => {
  const engine = await startEngine()
  const { run } = engine
  run.createScene('Free')
  const page = run.create('page')
  run.addUndoStep()
  const own = run.getActiveHistory()
  const preview = run.createHistory()
  run.setActiveHistory(preview)
  run.addUndoStep()
  expect(run.canUndo()).toBe(false)
  run.setName(page, 'Preview')
  run.addUndoStep()
  run.setActiveHistory(own)
  run.destroyHistory(preview)
  // The first history noted the renaming too, though it was made under the preview; it goes back
  // along with the step that created the page.
  run.undo()
  expect(run.isValid(page)).toBe(false)

  await loadScene(engine, await saveScene(engine))
  expect(run.canUndo() || run.canRedo()).toBe(false)
  run.setName(run.findByType('scene')[0]!, 'Edited')
  run.addUndoStep()
  expect(run.canUndo()).toBe(true)
})

test('undoing selects what was selected when the step began, and redoing what was so at its end', async () => {
  const { run } = await startEngine()
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  const [one, two, three] = [addShape(run, page), addShape(run, page), addShape(run, page)] as const
  run.addUndoStep()
  run.select(one)
  run.setPositionX(one, 50)
  run.addUndoStep()
  run.select(two)
  run.setSelected(three, true)
  run.select(run.group([two, three]))
  run.addUndoStep()

  run.undo()
  // The step before ended with [one] selected, but grouping began with these two, and that is what
  // counts.
  expect(run.findAllSelected()).toEqual([two, three])
  run.undo()
  expect(run.findAllSelected()).toEqual([one])
  run.redo()
  expect(run.findAllSelected()).toEqual([one])
  run.redo()
  expect(run.findAllSelected().map((id) => run.getType(id))).toEqual(['//zv.zelvan.ozm/group'])

  // A drag that was broken off is no beginning.
  run.select(one)
  run.setPositionX(one, 90)
  run.select(two)
  // It has stood at 50 since its earlier move, so 50 to 90 to 50 leaves no change of it. What
  // remains is the move of two, made while two was selected.
  run.setPositionX(one, 50)
  run.setPositionX(two, 90)
  run.addUndoStep()
  run.select(three)
  run.undo()
  expect(run.findAllSelected()).toEqual([two])
})

test('the camera belongs to the scene, and comes back to it', async () => {
  const { run } = await startEngine()
  const scene = run.createScene('Free')
  const page = run.create('page')
  run.appendChild(scene, page)
  const [camera] = run.findByType('camera') as [number]
  expect(() => run.appendChild(page, camera)).toThrow('The camera stays in the scene.')
  expect(() => run.appendChild(camera, page)).toThrow('Nothing can be put into the camera.')
  run.addUndoStep()
  run.destroy(camera)
  run.addUndoStep()
  run.undo()
  // It returns to its old place in front of the page, not merely to the scene.
  expect([run.getParent(camera), run.getChildren(scene)]).toEqual([scene, [camera, page]])
})

test('undoing the first change leaves what has been put into the new scene at once', async () => {
  const { run } = await startEngine()
  const scene = run.createScene('Free')
  const page = run.create('page')
  run.appendChild(scene, page)
  // This pause parts the setting up from what can be undone: the page from before it stays, while
  // the width set after it goes from 300 back to 100.
  await Promise.resolve()
  run.setWidth(page, 300, false)
  run.addUndoStep()
  run.undo()
  expect([run.getPages(), run.getWidth(page), run.canUndo()]).toEqual([[page], 100, false])
})

test('a step beside what a person does leaves open what is open, and redo whole', async () => {
  const { run } = await startEngine()
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  const [one, two] = [addShape(run, page), addShape(run, page)] as const
  run.addUndoStep()
  const name = (given: string) => {
    run.setName(one, given)
    run.addUndoStep()
  }
  const look = () => [run.getName(one), run.getPositionX(two)]
  name('One')
  name('Two')
  run.undo()
  run.undo()
  run.setPositionX(two, 50)
  run.setName(one, 'Beside')
  // Only the name is closed. The position of two stays open, and both undone names can still be
  // redone, where an ordinary step would have cleared them.
  run.addUndoStepOf([one])
  expect(look()).toEqual(['Beside', 50])
  run.redo()
  expect(look()).toEqual(['One', 0])
  run.redo()
  const back = Array.from({ length: 3 }, () => {
    run.undo()
    return run.getName(one)
  })
  // The new step lies under the undone ones: '' to 'Beside' to 'One' to 'Two'. The step that made
  // 'One' now goes back to 'Beside' and no longer to ''.
  expect(back).toEqual(['One', 'Beside', ''])
  for (let count = 0; count < 3; count++) run.redo()
  expect([run.getName(one), run.canRedo()]).toEqual(['Two', false])
})
