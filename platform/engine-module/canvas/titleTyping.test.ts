/*
 * Drives a whole engine through synthetic presses and key events to check how a page is renamed by
 * typing over its title on the canvas. Each test gets a fresh engine with one page and a camera
 * set so that screen and scene coordinates agree. The helpers build on each other: a title is
 * opened by two clicks, text is sent as key events, and the engine is then asked for names,
 * selection, edit mode and undo state.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { press, release, saveScene, send, startEngine, type TestEngine } from '../testing'

let engine: TestEngine
let page: number
/**
 * Runs on across the tests and is never set back, so a later press always has a later timestamp.
 */
let clock = 0

/** On the page's title, which begins above its left corner. */
const onTitle = { x: 104, y: 84 }
/**
 * The page spans 100 to 700 across and 100 to 500 down, so this point hits neither it nor its
 * title.
 */
const beside = { x: 900, y: 700 }

/**
 * The default gap is long enough that two clicks stay single ones.
 */
function click(place: typeof beside, after = 1000): void {
  press(engine, place, { timestamp: (clock += after) })
  release(engine, place)
  engine.run.update()
}

/**
 * From a clock of 0 the presses come at 1000 and 1100, near enough to count as a double click.
 */
function openTitle(): void {
  click(onTitle)
  click(onTitle, 100)
}

function pressKey(key: number, characters = ''): void {
  const held = { shiftIsHeld: false, commandIsHeld: false, optionIsHeld: false }
  send(engine, 'ozm/inputs/keyboardkey', { key, characters, ...held, timestamp: 0 })
}
/**
 * The whole text arrives in one key event, not letter by letter.
 */
const type = (characters: string) => pressKey(255, characters)

beforeEach(async () => {
  engine = await startEngine()
  const { run } = engine
  page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 600, 400, 'Absolute', false)
  run.setPositionX(page, 100)
  run.setPositionY(page, 100)
  run.setName(page, 'Cover')
  const [camera] = run.findByType('camera') as [number]
  run.setFloat(camera, 'camera/resolution/width', 1000)
  run.setFloat(camera, 'camera/resolution/height', 800)
  run.setPositionX(camera, 500)
  run.setPositionY(camera, 400)
  for (const key of ['show', 'showOnSinglePage', 'appendPageName']) run.setSettingBool(`page/title/${key}`, true)
  run.update()
  // A new history takes over before the old one is destroyed, so that making the page cannot be
  // undone and canUndo starts out false.
  const former = run.getActiveHistory()
  run.setActiveHistory(run.createHistory())
  run.destroyHistory(former)
  run.update()
})
afterEach(() => engine.native.delete())

const kindOfSelected = () => engine.run.findAllSelected().map((block) => engine.run.getKind(block))

test('a double click on a title renames the page in one step, however it is left', () => {
  const { run } = engine
  const enter = () => pressKey(41, '\n')
  const cases: readonly (readonly [leave: () => void, typed: string, name: string])[] = [
    [() => run.setEditMode('Transform', ''), '  Front ', 'Front'],
    [() => click(beside), 'Front\nand back', 'Front and back'],
    [enter, 'Front', 'Front'],
    [enter, '  ', 'Cover'],
    [enter, ' Cover', 'Cover'],
  ]
  for (const [index, [leave, typed, name]] of cases.entries()) {
    openTitle()
    expect([kindOfSelected(), run.getEditMode()], `case ${index}`).toEqual([['pageTitle'], 'Text'])
    type(typed)
    leave()
    run.update()
    expect([run.getName(page), run.getEditMode()], `case ${index}`).toEqual([name, 'Transform'])
    expect(run.canUndo(), `case ${index}`).toBe(name !== 'Cover')
    // The cases share one page, so each must hand it on as Cover. Where no step was made, this
    // changes nothing.
    run.undo()
    expect([run.getName(page), run.canUndo()], `case ${index}`).toEqual(['Cover', false])
  }
  run.setSettingBool('page/title/canEdit', false)
  openTitle()
  expect([run.findAllSelected(), run.getEditMode()]).toEqual([[page], 'Transform'])
})

test('a title takes presses as far as its page leaves it room', () => {
  const { run } = engine
  run.setName(page, 'The cover of the whole book')
  const atEnd = { x: onTitle.x + 130, y: onTitle.y }
  const isPageTaken = (width: number) => {
    run.setSize(page, width, 400, 'Absolute', false)
    // Drops the selection of the round before, which would otherwise pass for a hit.
    click(beside)
    click(atEnd)
    return run.findAllSelected().includes(page)
  }
  // The press lands at x 234: inside a page that ends at 700, beyond one that ends at 160. The
  // last width shows that the room comes back.
  expect([600, 60, 600].map(isPageTaken)).toEqual([true, false, true])
})

test('nothing that concerns the design knows of the text that is typed', async () => {
  const { native, run } = engine
  const all = run.findAll()
  const saved = await saveScene(engine)
  const heard: unknown[] = []
  native.subscribeToHistoryWithKind((kind) => heard.push(kind))
  const internal = native.getInternalAPI()
  for (const event of ['DesignBlockAddedEvent', 'DesignBlockUpdatedEvent', 'DesignBlockRemovedEvent'] as const)
    internal.subscribeToEvent(event, ({ entity }) => heard.push([event, entity])).delete()
  openTitle()
  const [field] = run.findAllSelected() as [number]
  type('Front')
  run.update()
  expect([run.findAll(), run.findByKind('pageTitle'), heard]).toEqual([all, [], []])
  expect(await saveScene(engine)).toBe(saved)

  // Somebody else's step in the meantime, then an undo that goes back behind the typing.
  run.setOpacity(page, 0.5)
  run.addUndoStep()
  run.undo()
  // The rename lies above the opacity step, so undoing takes back the name alone.
  expect([run.getName(page), run.getOpacity(page), run.isValid(field)]).toEqual(['Cover', 0.5, false])
  run.redo()
  expect([run.getName(page), run.findAll(), run.getEditMode()]).toEqual(['Front', all, 'Transform'])

  openTitle()
  type('Back')
  run.destroy(page)
  run.update()
  expect([run.findAllSelected(), run.getEditMode()]).toEqual([[], 'Transform'])
})
