/*
 * Drives the asset library in a browser, against an editor that the tests share, and checks both
 * what the library shows and what reaches the design. Before each test `work` and `delays` are set
 * again, while the sources of cups and plates are registered just once. The helpers query the view
 * anew at each call, so that an expectation can be polled until rendering has caught up. A test
 * that registers a source of its own removes it at its end, since the engine lives on into the
 * next test.
 */
import type { AssetSource } from 'editor-kit/api'
import type { ResultAsset } from 'editor-kit/module'
import { getDeepActiveElement } from 'editor-kit/ui/design-system'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page as browser, userEvent } from 'vitest/browser'
import { assetDragState } from './cards/drag/assetDragState'
import { holdSecondPress } from './panels/holdSecondPress'

/**
 * Its replace panel has the same name with `.replace` behind it.
 */
const libraryPanel = '//zv.zelvan.panel/assetLibrary'
/**
 * The markup is percent-encoded, so the one comma in the address is the one before it. Splitting
 * there and decoding gives the markup back, which the test of picked files relies on.
 */
const picture = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="40" height="20"><rect width="40" height="20" fill="${color}"/></svg>`)}`

/**
 * Tea alone is hot and brown. Milk and water are both cold and teal, so their pictures can't be
 * told apart by address.
 */
const cup = (name: string): ResultAsset => ({
  id: name,
  label: `${name} cup`,
  groups: [name === 'tea' ? 'hot' : 'cold'],
  meta: {
    uri: picture(name === 'tea' ? 'brown' : 'teal'),
    thumbUri: picture(name === 'tea' ? 'brown' : 'teal'),
    blockType: '//zv.zelvan.ozm/graphic',
    fillType: '//zv.zelvan.ozm/fill/image',
    width: 40,
    height: 20,
  },
})
const cups = ['tea', 'milk', 'water'].map(cup)

let work: EditorAtWork
/** What each answer waits for; all may come at once. */
let delays: Record<string, Promise<unknown>>

/**
 * Stands in for a search that takes its time: a query with an entry in `delays` is answered when
 * that promise resolves, any other without a wait.
 */
const find: AssetSource['findAssets'] = async ({ query, groups }) => {
  await delays[query]
  // No groups asked for means no limit by group. An asset without groups of its own is left out as
  // soon as one is asked for.
  const assets = cups.filter(
    ({ id, groups: own = [] }) =>
      id.includes(query) && (groups.length === 0 || own.some((group) => groups.includes(group))),
  )
  // The total is what was found, so the first page is also the last.
  return { assets, total: assets.length, currentPage: 0 }
}

beforeEach(async () => {
  work = await sharedEditor()
  delays = {}
  const { trelvo, engine } = work
  // Sources and entries are added together below, so finding one source tells that the rest is
  // there too. Without this they would be added again to the same engine before each test.
  if (engine.asset.findAllSources().includes('cups')) return
  engine.asset.addSource({ id: 'cups', findAssets: find, getGroups: async () => ['hot', 'cold'] })
  engine.asset.addSource({ id: 'plates', findAssets: () => ({ assets: [], total: 0, currentPage: 0 }) })
  trelvo.ui.addAssetLibraryEntry({ id: 'cups', sourceIds: ['cups'], title: 'Cups' })
  trelvo.ui.addAssetLibraryEntry({ id: 'plates', sourceIds: ['plates'], title: 'Plates' })
})

const open = (...entries: string[]) => work.trelvo.ui.openPanel(libraryPanel, { payload: { entries } })
const all = (selector: string) => [...work.view.querySelectorAll<HTMLElement>(selector)]
/**
 * Takes what follows the first hyphen, so the ids used in these tests must have none:
 * `assetLibraryCard-tea` gives `tea`.
 */
const cards = () => all('[data-cy^="assetLibraryCard-"]').map(({ dataset }) => dataset.cy!.split('-')[1])
const press = (name: string) => userEvent.click(browser.getByRole('button', { name, exact: true }).first())
/**
 * There must be such a card already, so tests poll `cards` before they ask for one.
 */
const card = (id: string) => all(`[data-cy="assetLibraryCard-${id}"]`)[0]!
const placed = () => work.engine.block.getChildren(work.page)

// From the overview, 'More (3)' enters the cups and 'More (1)' their hot group, which holds tea
// alone. Two steps back lead to the overview again. The entry 'unknown' was never added and gets
// no section, while the plates have one although they are empty.
test('one enters collections and groups, and comes back step by step', async () => {
  open('cups', 'plates', 'unknown')
  const titles = () => all('section h3').map(({ textContent }) => textContent)
  await expect.poll(titles).toEqual(['Cups', 'Plates'])
  await expect.poll(cards).toEqual(['tea', 'milk', 'water'])
  await press('More (3)')
  await expect.poll(cards).toEqual(['tea', 'milk', 'water'])
  await press('More (1)')
  await expect.poll(() => cards().join()).toBe('tea')
  expect(all('[aria-current="page"]')).toHaveLength(1)
  await press('Back')
  await press('All – Back')
  await expect.poll(titles).toEqual(['Cups', 'Plates'])
})

test('a search asks once for what was typed, and its latest answer stands', async () => {
  open('cups')
  await expect.poll(cards).toEqual(['tea', 'milk', 'water'])
  let answerTea = (_: unknown) => {}
  delays.tea = new Promise((resolve) => {
    answerTea = resolve
  })
  // The search for tea is sent first but can't be answered yet, so the one for 'mil' overtakes it.
  const field = browser.getByRole('textbox', { name: 'Search' })
  await userEvent.fill(field, 'tea')
  await userEvent.keyboard('{Enter}')
  await userEvent.fill(field, 'mil')
  await userEvent.keyboard('{Enter}')
  await expect.poll(cards).toEqual(['milk'])
  answerTea(undefined)
  // A frame gives the late answer time to be rendered. Without this pause the next line would hold
  // even if tea were to replace milk a moment later.
  await new Promise(requestAnimationFrame)
  expect(cards()).toEqual(['milk'])
  await press('Clear search')
  await expect.poll(cards).toEqual(['tea', 'milk', 'water'])
  // The view lies in a shadow root, and `document.activeElement` would tell no more than its host.
  expect((work.view.getRootNode() as ShadowRoot).activeElement).toBe(field.element())
})

// What makes it the same library is the list of entries with its order: 'cups', 'plates' opened
// again keeps 'tea' in the field, while 'plates', 'cups' starts with an empty one.
test('a search is kept while its library is closed, and is over when another one is opened', async () => {
  const { ui } = work.trelvo
  open('cups', 'plates')
  const field = browser.getByRole('textbox', { name: 'Search' })
  await userEvent.fill(field, 'tea')
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => cards().join()).toBe('tea')
  ui.closePanel('//zv.zelvan.panel/assetLibrary')
  open('cups', 'plates')
  await expect.element(field).toHaveValue('tea')
  open('plates', 'cups')
  // The search for tea leaves a single card, so more than one shows that it no longer applies.
  await expect.poll(() => cards().length).toBeGreaterThan(1)
  await expect.element(field).toHaveValue('')
})

test('an asset that cannot be shown is missing alone', async () => {
  const { trelvo, engine } = work
  // A number as label breaks the type on purpose, hence the cast. Salt must drop out without
  // taking the tea beside it along.
  const assets = [{ ...cup('salt'), label: 5 as unknown as string }, cup('tea')]
  engine.asset.addSource({ id: 'shelf', findAssets: () => ({ assets, total: 2, currentPage: 0 }) })
  trelvo.ui.addAssetLibraryEntry({ id: 'shelf', sourceIds: ['shelf'] })
  open('shelf')
  await expect.poll(cards).toEqual(['tea'])
  engine.asset.removeSource('shelf')
})

test('what was opened last is shown, however long the one before takes to come', async () => {
  const { trelvo, engine } = work
  let answer = (_: readonly string[]) => {}
  const groups = new Promise<readonly string[]>((resolve) => {
    answer = resolve
  })
  // The groups are held back, so this library can't be complete until `answer` is called.
  engine.asset.addSource({ id: 'slow', findAssets: () => undefined, getGroups: () => groups })
  trelvo.ui.addAssetLibraryEntry({ id: 'slow', sourceIds: ['slow'] })
  open('slow')
  // Lets the slow library begin to ask for its groups before another takes its place.
  await new Promise(requestAnimationFrame)
  open('cups')
  await expect.poll(cards).toContain('tea')
  answer(['one', 'two'])
  // The groups have come by now, and get a frame in which they could wrongly push the cups aside.
  await new Promise(requestAnimationFrame)
  expect(cards()).toContain('tea')
  engine.asset.removeSource('slow')
})

test('a source that comes while its library is open is shown', async () => {
  const { trelvo, engine } = work
  // An entry may name a source before it is registered. The library shows the cups meanwhile, then
  // takes cocoa in and loses it again, without being opened anew.
  trelvo.ui.addAssetLibraryEntry({ id: 'late', sourceIds: ['cups', 'late'] })
  open('late')
  await expect.poll(cards).toEqual(['tea', 'milk', 'water'])
  engine.asset.addSource({ id: 'late', findAssets: () => ({ assets: [cup('cocoa')], total: 1, currentPage: 0 }) })
  await expect.poll(cards).toContain('cocoa')
  engine.asset.removeSource('late')
  await expect.poll(cards).toEqual(['tea', 'milk', 'water'])
})

/** Silence that is longer than a busy machine takes to look at it. */
const silence = () => {
  // One minute at 8000 samples a second, of one byte each: 480,000 bytes.
  const samples = 60 * 8000
  // The first 44 bytes are the header. In unsigned 8-bit sound the middle value 128 is silence,
  // where 0 would be a full deflection.
  const bytes = new Uint8Array(44 + samples).fill(128)
  const header = new DataView(bytes.buffer)
  // Marks of the format, one byte a letter. The second covers two neighbouring fields, 'WAVE' at 8
  // and 'fmt ' at 12.
  for (const [at, text] of [
    [0, 'RIFF'],
    [8, 'WAVEfmt '],
    [36, 'data'],
  ] as const)
    for (const [index, letter] of [...text].entries()) header.setUint8(at + index, letter.charCodeAt(0))
  // Sizes and rates of four bytes, lowest byte first. The size at 4 leaves out the 8 bytes up to
  // its own end: 44 + samples - 8 is samples + 36.
  for (const [at, value] of [
    [4, samples + 36],
    [16, 16],
    [24, 8000],
    [28, 8000],
    [40, samples],
  ] as const)
    header.setUint32(at, value, true)
  // Plain samples, one channel, one byte for each step and 8 bits for each sample. These must
  // agree with the byte rate of 8000 above.
  for (const [at, value] of [
    [20, 1],
    [22, 1],
    [32, 1],
    [34, 8],
  ] as const)
    header.setUint16(at, value, true)
  return URL.createObjectURL(new Blob([bytes], { type: 'audio/wav' }))
}

test('one sound plays at a time, and tells how much of it is left', async () => {
  const { trelvo, engine } = work
  // Both sounds share this file of a minute. The clocks go by the `duration` given with each
  // asset, not by the length of the file.
  const uri = silence()
  engine.asset.addLocalSource('sounds')
  for (const [id, duration] of [
    ['rain', 0.5],
    ['wind', 65],
  ] as const)
    engine.asset.addAssetToSource('sounds', { id, label: { en: id }, meta: { uri, duration, mimeType: 'audio/wav' } })
  trelvo.ui.addAssetLibraryEntry({ id: 'sounds', sourceIds: ['sounds'] })
  open('sounds')
  const clocks = () => all('time').map(({ textContent }) => textContent)
  await expect.poll(clocks).toEqual(['0:00', '1:05'])
  const players = () => all('button[name="playPause"]')
  players()[1]!.click()
  // A playing sound tells what is left, less one second: 65 begins at '-1:04'. The pattern also
  // takes later values, as polling may look late.
  await expect.poll(clocks).toEqual(['0:00', expect.stringMatching(/^-(1:0[0-4]|0:)/)])
  players()[0]!.click()
  // Starting the rain stops the wind, whose clock returns to its full length. For the rain 0.5 - 1
  // is below zero, so it reads '-0:00'.
  await expect.poll(clocks).toEqual(['-0:00', '1:05'])
  engine.asset.removeSource('sounds')
})

test('an asset is placed by a press, once, as one undo step', async () => {
  open('cups')
  await expect.poll(cards).toContain('tea')
  // Two clicks with no wait between them, so the second comes before the library has had time to
  // close.
  card('tea').click()
  card('tea').click()
  await expect.poll(placed).toHaveLength(1)
  await expect.poll(() => work.trelvo.ui.isPanelOpen(libraryPanel)).toBe(false)
  await expect.poll(() => work.steps).toEqual(['action.block.add'])
  expect(work.engine.block.findAllSelected()).toEqual(placed())
})

test('what is chosen comes to the page with the selection as long as a part of that is in sight', async () => {
  const { engine, page, select } = work
  const { block, scene } = engine
  const other = block.duplicate(page)
  block.setPositionX(other, 900)
  await scene.zoomToBlock(page)
  // The library closes after a choice, so it is opened anew for each. Its closing is awaited
  // before anything is counted.
  const choose = async () => {
    open('cups')
    await expect.poll(cards).toContain('tea')
    card('tea').click()
    await expect.poll(() => work.trelvo.ui.isPanelOpen(libraryPanel)).toBe(false)
  }
  const counts = () => [placed().length, block.getChildren(other).length]
  // Zoomed out a little, a part of the second page comes into sight beside the first, so the tea
  // goes to the selected one. Zoomed in four times further down, that page is out of sight and the
  // first gets it.
  scene.setZoomLevel(scene.getZoomLevel() * 0.8)
  select(other)
  await choose()
  expect(counts()).toEqual([0, 1])
  await scene.zoomToBlock(page)
  scene.setZoomLevel(scene.getZoomLevel() * 4)
  select(other)
  await choose()
  expect(counts()).toEqual([1, 1])
})

test('the second press of a double click spares the canvas that lies there by then', () => {
  const heard: string[] = []
  const canvas = document.body.appendChild(document.createElement('i'))
  onTestFinished(() => canvas.remove())
  const press = (type: string, clientX: number) =>
    canvas.dispatchEvent(new PointerEvent(type, { bubbles: true, clientX, clientY: 9 }))
  // These listeners are there before `holdSecondPress` is called. A plain listener that it added
  // to the same element would run after them, too late to keep a press from being heard.
  for (const type of ['pointerdown', 'pointerup'] as const)
    canvas.addEventListener(type, ({ clientX }) => heard.push(`${type} ${clientX}`))
  holdSecondPress(canvas, { clientX: 40, clientY: 9 })
  // The first press at 41 lies next to the held 40 and is swallowed, down and up alike. The one at
  // 90 is heard, and so is the last at 41, as the hold is over by then.
  for (const place of [41, 90, 41]) for (const type of ['pointerdown', 'pointerup']) press(type, place)
  expect(heard).toEqual(['pointerdown 90', 'pointerup 90', 'pointerdown 41', 'pointerup 41'])
})

/**
 * The events share a pointer id, so that they count as one finger, and are composed to get out of
 * the shadow root.
 */
const touch = (type: string, target: EventTarget, clientX: number, clientY: number) =>
  target.dispatchEvent(
    new PointerEvent(type, { bubbles: true, composed: true, pointerId: 7, pointerType: 'touch', clientX, clientY }),
  )

test.each([
  ['that rests first drags a card', 0, 1],
  ['that moves at once scrolls', 11, 0],
])('a finger %s', async (_, stray, expected) => {
  // Brings the page to the middle of the canvas, where the finger is lifted below.
  await work.engine.scene.zoomToBlock(work.page)
  open('cups')
  await expect.poll(cards).toContain('tea')
  const { x, y } = card('tea').getBoundingClientRect()
  const canvas = work.engine.element!.getBoundingClientRect()
  const [toX, toY] = [canvas.x + canvas.width / 2, canvas.y + canvas.height / 2]
  touch('pointerdown', card('tea'), x + 5, y + 5)
  // With a stray of 11 pixels the finger has moved before it rested, which makes it a scroll. With
  // 0 it counts as resting.
  touch('pointermove', window, x + 5, y + 5 + stray)
  // Must outlast the rest that starts a drag.
  await new Promise((resolve) => setTimeout(resolve, 350))
  touch('pointermove', window, toX, toY)
  touch('pointerup', window, toX, toY)
  // Placing takes time and is waited for. Polling for none would succeed at once and prove
  // nothing, so that case is left to the check below.
  if (expected) await expect.poll(placed).toHaveLength(expected)
  expect(document.querySelector('[data-cy="drag-ghost"]')).toBeNull()
  expect(placed()).toHaveLength(expected)
  // The press of the next key is meant, however the finger was lifted.
  const button = document.body.appendChild(document.createElement('button'))
  onTestFinished(() => button.remove())
  button.onclick = vi.fn()
  // A key press on a button brings a click after it. That click must arrive, and not be taken for
  // the one that follows a finished drag.
  button.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  button.click()
  expect(button.onclick).toHaveBeenCalledOnce()
})

test('a drag is over when it ends, also where its card has gone meanwhile', async () => {
  open('cups')
  await expect.poll(cards).toContain('tea')
  const tea = card('tea')
  const drag = (type: string) =>
    tea.dispatchEvent(new DragEvent(type, { bubbles: true, composed: true, dataTransfer: new DataTransfer() }))
  drag('dragstart')
  expect(assetDragState.get().inFlight).toBe(true)
  work.trelvo.ui.closePanel('*')
  // From here on the card is detached, and its events no longer bubble to the panel or the
  // document. The end of the drag must be heard nearer to the card.
  await expect.poll(() => tea.isConnected).toBe(false)
  drag('dragend')
  expect(assetDragState.get()).toEqual({ inFlight: false, cancelled: true })
})

test('whoever opens something else in the open library goes on there by keyboard', async () => {
  open('cups')
  await expect.poll(cards).toContain('tea')
  const opener = document.body.appendChild(document.createElement('button'))
  onTestFinished(() => opener.remove())
  // The opener lies outside the library, so focus must have moved for this to become true.
  const isInside = () => !!getDeepActiveElement()?.closest(`[data-shortcut-scope="${libraryPanel}"]`)
  opener.focus()
  open('plates')
  await expect.poll(isInside).toBe(true)
})

test('after a deleted asset the keyboard is at the next one', async () => {
  const { trelvo, engine } = work
  engine.asset.addLocalSource('own')
  // A local source takes its labels by language, unlike the plain ones of the cups.
  for (const { id, label = '', meta } of cups) engine.asset.addAssetToSource('own', { id, label: { en: label }, meta })
  trelvo.ui.addAssetLibraryEntry({ id: 'own', sourceIds: ['own'], canRemove: true })
  open('own')
  await expect.poll(cards).toEqual(['tea', 'milk', 'water'])
  card('milk').focus()
  // Tab goes from the card to its own button. What that opens has a 'Delete', which in turn asks
  // in a dialog whose 'Delete' confirms.
  await userEvent.keyboard('{Tab}{Enter}')
  await press('Delete')
  await userEvent.click(browser.getByRole('alertdialog').getByRole('button', { name: 'Delete' }))
  await expect.poll(cards).toEqual(['tea', 'water'])
  await expect.poll(() => getDeepActiveElement()?.ariaLabel).toBe('water cup')
  engine.asset.removeSource('own')
})

test('a source gets the files that it can show, whatever is picked for it', async () => {
  const { trelvo, engine } = work
  engine.asset.addLocalSource('own', ['image/svg+xml'])
  trelvo.ui.addAssetLibraryEntry({ id: 'own', sourceIds: ['own'], canAdd: true })
  // Nothing is uploaded: the action answers with an asset named like the file, so the card tells
  // which file got through.
  trelvo.actions.register('uploadFile', async ({ name }: File) => ({ id: name, meta: { uri: picture('teal') } }))
  open('own')
  const chooser = () => all('input[type=file]')[0] as HTMLInputElement
  await expect.poll(chooser).toBeDefined()
  const pick = (name: string, type: string, content: string) => {
    const picked = new DataTransfer()
    picked.items.add(new File([content], name, { type }))
    // A `FileList` has no constructor, so one is borrowed from a `DataTransfer`. Setting it fires
    // no event, hence the `change` sent by hand.
    chooser().files = picked.files
    chooser().dispatchEvent(new Event('change', { bubbles: true }))
  }
  // The content decides, not the type that a file claims: 'notes' claims to be SVG but holds a
  // word and is refused, 'cup' claims to be text but holds SVG markup and is taken.
  pick('notes', 'image/svg+xml', 'Milk')
  await expect.element(browser.getByText('File type is not allowed')).toBeVisible()
  pick('cup', 'text/plain', decodeURIComponent(picture('teal').split(',')[1]!))
  await expect.poll(cards).toEqual(['cup'])
  engine.asset.removeSource('own')
})

test('a picture is replaced from its panel, which then goes, and comes back by undo', async () => {
  const { trelvo, engine, steps } = work
  const frame = work.addRectangle()
  engine.block.setFill(frame, engine.block.createFill('image'))
  engine.block.setString(engine.block.getFill(frame), 'fill/image/imageFileURI', picture('gold'))
  // Closes the set-up as a step of its own, so that the undo at the end goes back to the gold
  // picture and not past it.
  engine.editor.addUndoStep()
  work.select(frame)
  // A picture can be kept in a source set or as a single address. The set goes first, as the
  // address alone may not tell what is shown.
  const shown = () => {
    const fill = engine.block.getFill(frame)
    const [first] = engine.block.getSourceSet(fill, 'fill/image/sourceSet')
    return first?.uri ?? engine.block.getString(fill, 'fill/image/imageFileURI')
  }
  trelvo.ui.setReplaceAssetLibraryEntries(({ defaultEntryIds }) => (defaultEntryIds.length > 0 ? ['cups'] : []))
  trelvo.ui.openPanel(`${libraryPanel}.replace`, { payload: { replaceIntent: 'fill' } })
  await expect.poll(cards).toContain('milk')
  expect(all('[data-cy="panel-title"]')[0]?.textContent).toBe('Replace Image')
  card('milk').click()
  await expect.poll(shown).toBe(picture('teal'))
  expect(trelvo.ui.isPanelOpen(`${libraryPanel}.replace`)).toBe(false)
  await expect.poll(() => steps).toEqual(['action.image.replace'])
  engine.editor.undo()
  expect(shown()).toBe(picture('gold'))
})

test('whoever fills in a template is offered pictures for its open places', async () => {
  const { trelvo, engine } = work
  const { block } = engine
  const frame = work.addRectangle()
  const fill = block.createFill('image')
  block.setFill(frame, fill)
  // The frame is made a placeholder, its fill is made to behave as one, and changing the fill is
  // allowed. The panel is then expected for the Adopter upon selection.
  block.setPlaceholderEnabled(frame, true)
  block.setPlaceholderBehaviorEnabled(fill, true)
  block.setScopeEnabled(frame, 'fill/change', true)
  const isOffered = () => trelvo.ui.isPanelOpen(`${libraryPanel}.replace`)
  engine.editor.setRole('Adopter')
  try {
    work.select(frame)
    await expect.poll(isOffered).toBe(true)
    work.select()
    await expect.poll(isOffered).toBe(false)
  } finally {
    // Also when an expectation fails, or the tests after this one would run in the wrong role.
    engine.editor.setRole('Creator')
  }
})

test('what can be set of an asset is set, told as a step, and set back', async () => {
  const { trelvo, engine, steps } = work
  const frame = work.addRectangle()
  work.select(frame)
  const source = 'zv.zelvan.animations'
  await engine.asset.apply(source, (await engine.asset.fetchAsset(source, `${source}.in/slide`))!)
  engine.editor.addUndoStep()
  // Emptied in place, since later steps are told in this very array.
  steps.length = 0
  open(source)
  await expect.poll(() => all('button[name="property-popover"]')).toHaveLength(1)
  all('button[name="property-popover"]')[0]!.click()
  const reset = browser.getByRole('button', { name: 'Reset' })
  await expect.element(reset).toBeDisabled()
  const direction = () => engine.block.getEnum(engine.block.getInAnimation(frame), 'animation/slide/direction')
  const initial = direction()
  await userEvent.click(browser.getByRole('button', { name: /Direction/ }))
  await userEvent.click(browser.getByRole('option', { name: 'Up' }))
  await expect.poll(direction).toBe('Up')
  await expect.element(reset).toBeEnabled()
  await userEvent.click(reset)
  await expect.poll(direction).toBe(initial)
  await expect.poll(() => steps).toEqual(['action.property.update', 'action.property.reset'])

  // What the library shows follows late.
  const findAssets = engine.asset.findAssets.bind(engine.asset)
  // The real search is bound before the spy replaces it, or the mock would call itself. Each
  // answer comes 400 ms late.
  const finding = vi.spyOn(engine.asset, 'findAssets').mockImplementation(async (...query) => {
    const found = await findAssets(...query)
    await new Promise((answer) => setTimeout(answer, 400))
    return found
  })
  const duration = () => engine.block.getDuration(engine.block.getInAnimation(frame))
  const before = duration()
  all('input[type="range"]')[0]!.focus()
  // Five keys, 100 ms apart, are pressed before the library can catch up. Each must add its 0.1 to
  // the last value set, not to the older one still being fetched, which makes 0.5 in total.
  for (let key = 0; key < 5; key++) {
    await userEvent.keyboard('{ArrowRight}')
    await new Promise((pause) => setTimeout(pause, 100))
  }
  await expect.poll(duration).toBeCloseTo(before + 0.5)
  finding.mockRestore()
  trelvo.ui.closePanel('*')
})
