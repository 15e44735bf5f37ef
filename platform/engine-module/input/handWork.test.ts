/*
 * Plays 400 randomly chosen actions on a page of forty blocks, and saves the whole scene after
 * each. Whenever the saved scene differs from the one before, it notes the action, the earlier
 * scene and what was selected as the change began. Then it undoes from the newest note to the
 * oldest and expects each earlier scene and selection back, and at last redoes everything. An undo
 * step too many, one too few or one with the wrong content therefore shows as a mismatch.
 */
import type { NativeVector, Vec2 } from 'editor-kit/module'
import { expect, test } from 'vitest'
import {
  later,
  middleOf,
  movePointer,
  press,
  randomNumbers,
  release,
  saveScene,
  send,
  startEngine,
  type TestEngine,
} from '../testing'

/**
 * Written out in the address itself, so the picture needs no network.
 */
const photo = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="400" height="200"/>'

/** A page with forty blocks: shapes, pictures and texts. */
async function openDesign(): Promise<TestEngine> {
  const engine = await startEngine()
  const { run } = engine
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 1000, 800, 'Absolute', false)
  const [camera] = run.findByType('camera') as [number]
  run.setFloat(camera, 'camera/resolution/width', 1000)
  run.setFloat(camera, 'camera/resolution/height', 800)
  run.setPositionX(camera, 500)
  run.setPositionY(camera, 400)
  for (let index = 0; index < 40; index++) {
    // Of every four blocks the first is a picture, the next two are coloured shapes and the last
    // is a text.
    const block = run.create(index % 4 === 3 ? 'text' : 'graphic')
    if (index % 4 === 3) run.replaceText(block, `Text ${index}`, -1, -1)
    else {
      run.setShape(block, run.createShape('rect'))
      run.setFill(block, run.createFill(index % 4 === 0 ? 'image' : 'color'))
      if (index % 4 === 0) run.setString(run.getFill(block), 'fill/image/imageFileURI', photo)
    }
    run.setSize(block, 80, 60, 'Absolute', false)
    // Eight in a row and five rows. The last block starts at 860, 620 and ends at 940, 680, inside
    // the page and clear of its neighbours.
    run.setPositionX(block, (index % 8) * 120 + 20)
    run.setPositionY(block, Math.floor(index / 8) * 150 + 20)
    run.appendChild(page, block)
  }
  // Pictures load on their own time; work begins only when they are ready.
  await expect.poll(() => run.findByType('graphic').every((block) => run.getState(block).type === 'Ready')).toBe(true)
  // A new history leaves the building of the page out, so undoing everything ends at the finished
  // design.
  run.setActiveHistory(run.createHistory())
  return engine
}

test('a long run of work by hand is undone step by step, each with what was selected when it began', async () => {
  const engine = await openDesign()
  const { native, run } = engine
  const random = randomNumbers(14)
  // Gives undefined for an empty list, whatever its type says; inMode relies on this.
  const pick = <Item>(items: readonly Item[]): Item => items[Math.floor(random() * items.length)]!
  const between = (from: number, to: number) => Math.round(from + random() * (to - from))
  const [page] = run.getPages() as [number]
  const selected = () => run.findAllSelected()
  /** What was selected when the present action first changed something. */
  let selectedThen = selected()
  // To be called after an action has selected its blocks and before it changes them. Called
  // earlier, it would note a selection that undo does not bring back.
  const begin = () => {
    selectedThen = selected()
  }
  let clock = 0

  const drag = (from: Vec2, way: Vec2, end: 'drop' | 'escape' | 'return') => {
    press(engine, from, { timestamp: (clock += 1000) })
    // After the press, because the press itself may select another block.
    begin()
    const to = { x: from.x + way.x, y: from.y + way.y }
    movePointer(engine, to)
    if (end === 'return') movePointer(engine, from)
    release(engine, end === 'return' ? from : to, { cancelled: end === 'escape' })
  }
  const anyWay = () => ({ x: between(-90, 90), y: between(-90, 90) })
  const anyBlock = () => pick(run.getChildren(page))
  const type = (text: string) => {
    for (const characters of text)
      send(engine, 'ozm/inputs/keyboardkey', { key: characters === '<' ? 40 : 255, characters, timestamp: 0 })
  }
  const inMode = (mode: string, kind: string, work: (block: number) => void) => {
    const block = pick(run.getChildren(page).filter((each) => run.getType(each).endsWith(kind)))
    if (block === undefined) return
    run.select(block)
    begin()
    run.setEditMode(mode, '')
    work(block)
    run.setEditMode('Transform', '')
  }
  // For changes made by calls rather than by hand: these have to close their undo step themselves.
  const change = (work: () => void) => {
    begin()
    work()
    run.addUndoStep()
  }

  const actions: Readonly<Record<string, () => unknown>> = {
    click: () => {
      const place = middleOf(engine, anyBlock())
      press(engine, place, { timestamp: (clock += 1000), shiftIsHeld: random() < 0.5 })
      release(engine, place)
    },
    move: () => drag(middleOf(engine, anyBlock()), anyWay(), 'drop'),
    breakOff: () => drag(middleOf(engine, anyBlock()), anyWay(), 'escape'),
    comeBack: () => drag(middleOf(engine, anyBlock()), anyWay(), 'return'),
    resize: () => {
      run.select(anyBlock())
      const [x, y, width, height] = run.getScreenSpaceBoundingBoxXYWH(selected())
      drag({ x: x + width, y: y + height }, anyWay(), 'drop')
    },
    nudge: () => {
      begin()
      return new Promise<string>((resolve, reject) => run.actionsRun('nudge', '[{"dx":5,"dy":0}]', resolve, reject))
    },
    erase: () => {
      // Stops at twenty blocks so that the other actions keep something to work on, and never
      // destroys the page, which can be selected too.
      if (run.getChildren(page).length > 20 && !selected().includes(page))
        change(() => {
          for (const block of selected()) run.destroy(block)
        })
    },
    group: () => {
      // The same block may be picked twice: 5, 9, 5 becomes 5, 9.
      const blocks = [anyBlock(), anyBlock(), anyBlock()].filter((block, index, all) => all.indexOf(block) === index)
      if (run.isGroupable(blocks)) change(() => run.select(run.group(blocks)))
    },
    ungroup: () => {
      const [group] = run.findByType('group')
      if (group) change(() => run.ungroup(group))
    },
    write: () => inMode('Text', '/text', () => type(pick(['Hi', 'x<', ' and on']))),
    crop: () => inMode('Crop', '/graphic', (block) => drag(middleOf(engine, block), anyWay(), 'drop')),
    copy: async () => {
      const copied = selected().filter((block) => block !== page)
      if (copied.length === 0) return
      const text = await later<string>((done) => native.saveBlocksToString(copied, done, ['data']))
      // Only after the wait for the copy, right before the pasted blocks arrive.
      begin()
      const pasted = await later<NativeVector<number>>((done) => native.loadBlocksFromString(text, done))
      for (const block of pasted) run.appendChild(page, block)
      run.select(pasted[0]!)
      run.addUndoStep()
    },
  }

  const beginning = await saveScene(engine)
  const steps: { readonly by: string; readonly selected: readonly number[]; readonly scene: string }[] = []
  let scene = beginning
  for (let round = 0; round < 400; round++) {
    const by = pick(Object.keys(actions))
    await actions[by]!()
    run.update()
    const now = await saveScene(engine)
    // A round that changed nothing is not noted. If it left an undo step all the same, the undos
    // below would fall out of line with the notes.
    if (now !== scene) steps.push({ by, selected: selectedThen, scene })
    scene = now
  }
  const end = scene
  // Without click, breakOff and comeBack, which should leave the scene alone, nine actions remain.
  // More than eight means that each of them did some work.
  expect(new Set(steps.map(({ by }) => by)).size).toBeGreaterThan(8)

  for (const step of steps.toReversed()) {
    run.undo()
    // The action's name is compared with itself, only so that a failure tells which one it was.
    expect({ by: step.by, selected: selected(), scene: await saveScene(engine) }).toEqual(step)
  }
  // Nothing is left to undo once every note is used up, so there were no steps beyond those noted.
  expect([run.canUndo(), await saveScene(engine)]).toEqual([false, beginning])
  while (run.canRedo()) run.redo()
  expect(await saveScene(engine)).toBe(end)
  native.delete()
})
