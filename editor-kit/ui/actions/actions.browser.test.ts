/*
 * Runs the actions in a real editor in the browser and checks the design, the undo steps, the
 * dialogs and the view that result. One editor serves all tests; before each of them a new scene
 * with two pages and a few known blocks is made. A spy on the engine's command channel writes the
 * name of each snapshot into steps, which the tests compare and empty. Because the editor, its
 * role, its panels, its asset sources and the browser's storage outlive a test, whoever changes
 * them puts them back at the end.
 */
import type { BlockId } from 'editor-kit/module'
import { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { DialogAction, DialogSpec } from 'editor-kit/ui/stores'
import { afterAll, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { videoEncodeWarningDismissedKey } from './documents/videoSupportActions'

let trelvo: TrelvoEditorSDK
let host: HTMLElement
/**
 * Names of the undo steps in the order they were made, since the list was last emptied.
 */
let steps: string[]
let blocks: Record<'low' | 'middle' | 'high' | 'text' | 'group', BlockId>

const pageSpec = { width: 400, height: 300, unit: 'Pixel' }

// Mounted in a host of fixed size, because the tests on scrolling measure where things stand on
// the screen. All features are on, so a refusal in these tests does not come from a feature that
// is switched off.
beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  host = document.body.appendChild(document.createElement('div'))
  host.style.cssText = 'width: 900px; height: 600px'
  trelvo = await TrelvoEditorSDK.create(host, { baseURL: '/assets/', ui: { baseURL: '/assets/ui/' } })
  trelvo.feature.enable('*')
  const internal = trelvo.engine._legacyApi
  // Taken and bound before the spy is set. Read afterwards it would be the spy itself, which would
  // then call itself without end.
  const execute = internal.execute.bind(internal) as (...given: unknown[]) => Promise<never>
  vi.spyOn(internal, 'execute').mockImplementation((...given: unknown[]) => {
    const [command, parameters] = given
    // Only snapshots are noted, by their first parameter. Every command, noted or not, still goes
    // on to the engine with its arguments unchanged.
    if (command === 'ozm/editor/history/createSnapshot') steps.push((parameters as [string])[0])
    return execute(...given)
  })
})
afterAll(() => {
  trelvo.dispose()
  host.remove()
})

const run = (id: string, ...given: unknown[]) => trelvo.actions.run(id, ...given)

/**
 * Clears the old selection first, so a call without ids leaves nothing selected.
 */
function select(...ids: readonly BlockId[]): void {
  const { block } = trelvo.engine
  for (const id of block.findAllSelected()) block.setSelected(id, false)
  for (const id of ids) block.setSelected(id, true)
}

// The list of steps has to exist before the scene is created, since the spy may write into it by
// then. It is emptied again at the end, so that the steps of the setup do not count in a test.
beforeEach(async () => {
  steps = []
  await run('scene.create', { page: pageSpec, pageCount: 2 })
  const { block, scene } = trelvo.engine
  const [page] = scene.getPages() as [BlockId]
  block.setDuration(page, 10)
  const add = (type: string) => {
    const id = block.create(type)
    block.appendChild(page, id)
    block.setWidth(id, 50)
    block.setHeight(id, 50)
    block.setDuration(id, 10)
    // A graphic gets a shape and a fill of its own here; a text goes without.
    if (type === 'graphic') {
      block.setShape(id, block.createShape('rect'))
      block.setFill(id, block.createFill('color'))
    }
    return id
  }
  const [low, middle, high, text] = [add('graphic'), add('graphic'), add('graphic'), add('text')]
  // The two shapes of the group are first added to the page and then grouped. The page so ends
  // with five children: low, middle, high, text and the group.
  blocks = { low, middle, high, text, group: block.group([add('graphic'), add('graphic')]) }
  // Closes the setup as a step of its own, so that an undo in a test comes back to this design and
  // not to one before it.
  trelvo.engine.editor.addUndoStep()
  steps = []
})

test('everything on the page that is worked on is selected, and nothing on another one', async () => {
  const { block, scene } = trelvo.engine
  const [, second] = scene.getPages() as [BlockId, BlockId]
  // Both texts lie on the second page, while all blocks of the setup lie on the first. Selecting
  // one of them is what makes the second page the one worked on.
  const texts = [block.create('text'), block.create('text')] as const
  for (const text of texts) block.appendChild(second, text)
  select(texts[0])
  await run('selection.all')
  expect(block.findAllSelected()).toEqual(texts)
})

test('each command makes one undo step with its name, which takes all of it back', async () => {
  const { block, scene } = trelvo.engine
  const [first, second] = scene.getPages() as [BlockId, BlockId]
  const { low, middle, high, text, group } = blocks
  // Keeps the children of the page in their order from back to front and drops those not asked
  // for, so the text and the group do not disturb the comparison.
  const order = (...ids: BlockId[]) => block.getChildren(first).filter((id) => ids.includes(id))
  const shapes = () => order(low, middle, high)

  // The numbers follow from the five children of the first page: a copy makes six, deleting two
  // leaves three. Bringing low and middle forward turns low, middle, high into high, low, middle,
  // so the two keep their order. An extended rotation is a twelfth of π, about 0.26. The split
  // falls at second 4 of a clip of 10, which leaves the first part 4 long.
  const cases: readonly (readonly [
    id: string,
    selected: BlockId[],
    step: string,
    effect: () => unknown,
    now: unknown,
  ])[] = [
    ['selection.duplicate', [low], 'action.block.duplicate', () => block.getChildren(first).length, 6],
    ['selection.delete', [low, middle], 'action.block.delete', () => block.getChildren(first).length, 3],
    ['cut', [low], 'action.block.delete', () => block.isValid(low), false],
    ['selection.group', [low, middle], 'action.group', () => block.getParent(low) === block.getParent(middle), true],
    ['selection.ungroup', [group], 'action.ungroup', () => block.isValid(group), false],
    ['selection.bringForward', [low, middle], 'action.arrange.bringForward', shapes, [high, low, middle]],
    ['selection.sendBackward', [high], 'action.arrange.sendBackward', shapes, [low, high, middle]],
    ['selection.bringToFront', [low, middle], 'action.arrange.toFront', shapes, [high, low, middle]],
    ['selection.sendToBack', [middle, high], 'action.arrange.toBack', shapes, [middle, high, low]],
    ['selection.rotateCWExtended', [low], 'action.block.rotate', () => block.getRotation(low).toFixed(2), '0.26'],
    [
      'text.toggleUnderline',
      [text, low],
      'action.property.update',
      () => block.getTextDecorations(text)[0]?.lines.join(),
      'Underline',
    ],
    ['selection.split', [low], 'action.splitClip', () => block.getDuration(low), 4],
    ['page.add', [], 'action.page.add', () => scene.getPages().length, 3],
    ['page.moveDown', [first], 'action.pageMove.down.description', () => scene.getPages(), [second, first]],
  ]
  const design = () => block.saveToString(scene.getPages())
  const before = await design()
  block.setPlaybackTime(first, 4)
  // Each case starts from the same design, because the one before it was undone and checked.
  // Emptying steps while comparing shows that a command made exactly one step, and leaves none for
  // the next case.
  for (const [id, selected, step, effect, now] of cases) {
    select(...selected)
    await run(id)
    expect([id, effect(), steps.splice(0)]).toEqual([id, now, [step]])
    await run('history.undo')
    expect(await design(), `${id} undone`).toBe(before)
  }
})

// In the Adopter role only the text is given the scope for selecting, so selecting everything
// finds the text alone. The scopes for duplicating, deleting and styling are not given, and the
// three commands must change nothing and leave no step.
test('whoever fills in a template changes only what its author has left to them', async () => {
  const { block, editor } = trelvo.engine
  const { low, text } = blocks
  const design = () => block.saveToString(trelvo.engine.scene.getPages())
  editor.setRole('Adopter')
  // Runs even when an expectation fails, so the later tests do not inherit the role.
  onTestFinished(() => editor.setRole('Creator'))
  block.setScopeEnabled(text, 'editor/select', true)
  const before = await design()
  select(text)
  await run('selection.all')
  expect(block.findAllSelected()).toEqual([text])
  // This goes straight to the block interface, so low is selected too, although selecting
  // everything passed it over.
  select(low, text)
  for (const id of ['selection.duplicate', 'selection.delete', 'text.toggleUnderline']) await run(id)
  expect([await design(), steps]).toEqual([before, []])
  const groupKeys = trelvo.engine.shortcuts.get({ keys: 'Mod+g', scopes: ['zv.zelvan.scope.canvas'] })
  // Compared with false itself: a shortcut that was not found would give undefined and fail here.
  expect(groupKeys?.when?.({ engine: trelvo.engine })).toBe(false)
})

test('what was not copied is not cut', async () => {
  const { block } = trelvo.engine
  const caption = block.create('caption')
  const track = block.create('captionTrack')
  block.appendChild(block.getParent(blocks.low)!, track)
  block.appendChild(track, caption)
  // Copying low first means that something has already been copied when the caption is cut. The
  // caption must stay all the same, and no step may be made.
  select(blocks.low)
  await run('copy')
  select(caption)
  await run('cut')
  expect([block.isValid(caption), steps]).toEqual([true, []])
})

test('zooming goes by steps that are worth it, within its limits, and names what is not there', async () => {
  // The engine's level counts device pixels, so it is divided by the pixel ratio to compare with
  // the levels given to the actions.
  const zoom = () => trelvo.engine.scene.getZoomLevel() / devicePixelRatio
  // Steps land on powers of two, and one that lies too near is passed over: from 1.5 the level 2
  // is skipped for 4, and from 0.7 the level 0.5 for 0.25. A step that would pass the limit is not
  // taken at all, so 2.5 stays when 4 lies above a maxZoom of 3.
  const cases: readonly (readonly [from: number, id: string, options: object | undefined, to: number])[] = [
    [1, 'zoom.in', undefined, 2],
    [1.5, 'zoom.in', undefined, 4],
    [32, 'zoom.in', undefined, 32],
    [2.5, 'zoom.in', { maxZoom: 3 }, 2.5],
    [1, 'zoom.out', undefined, 0.5],
    [0.7, 'zoom.out', undefined, 0.25],
    [0.125, 'zoom.out', undefined, 0.125],
  ]
  for (const [from, id, options, to] of cases) {
    await run('zoom.toLevel', from)
    await run(id, options)
    expect(zoom(), `${id} from ${from}`).toBe(to)
  }
  // A level that is given directly is cut to the limit instead of being refused.
  await run('zoom.toLevel', 100)
  expect(zoom()).toBe(32)

  select()
  // Page indexes count from zero, so two pages give the range 0-1. The selection was emptied
  // before, since the last case needs it so.
  const refused: readonly (readonly [id: string, given: unknown, problem: string])[] = [
    ['zoom.toPage', { page: 'middle' }, 'No page to zoom to'],
    ['zoom.toPage', { page: 5 }, 'Invalid page index: 5. Valid range: 0-1'],
    ['zoom.toBlock', 999_999, 'Invalid block ID'],
    ['scroll.toBlock', 999_999, 'Invalid block ID'],
    ['zoom.toSelection', undefined, 'No selection to zoom to'],
  ]
  for (const [id, given, problem] of refused) await expect(run(id, given)).rejects.toThrow(problem)
})

test('the page that is scrolled to stands in the middle of what a panel leaves free', async () => {
  const { block, editor, element, scene } = trelvo.engine
  const page = scene.getPages()[1]!
  trelvo.ui.openPanel('//zv.zelvan.panel/settings')
  // The panel takes its room some time after it is opened, so the test waits until an inset shows
  // it. Measuring earlier would give the middle of the whole canvas.
  await expect.poll(() => Object.values(editor.getSafeAreaInsets()).some((inset) => inset > 100)).toBe(true)
  await run('scroll.toPage', { pageId: page })
  const middle = () => {
    const [x = 0, , width = 0] = block.getScreenSpaceBoundingBoxXYWH([page])
    return x + width / 2
  }
  const { left, right } = editor.getSafeAreaInsets()
  // The free room runs from the left inset to the width less the right one. With a width of 900
  // and 300 taken at the left, its middle would be 600. The precision of 0 allows half a pixel.
  await expect.poll(middle).toBeCloseTo((left + element!.clientWidth - right) / 2, 0)
  trelvo.ui.closePanel('*')
})

test('a page plays from its start again, and is skimmed within its length', async () => {
  const { block, scene } = trelvo.engine
  const [page] = scene.getPages() as [BlockId]
  await run('zoom.toPage', { page: 'first' })
  // The page is 10 seconds long. Skimming forward from its end stays at 10, and playing from there
  // begins again at 0. Times are rounded, because playback runs on between the command and the
  // reading.
  const times = []
  for (const id of ['timeline.skim.toEnd', 'timeline.skim.forward', 'video.playPause', 'video.playPause']) {
    await run(id)
    times.push([block.isPlaying(page), Math.round(block.getPlaybackTime(page))])
  }
  expect(times).toEqual([
    [false, 10],
    [false, 10],
    [true, 0],
    [false, 0],
  ])
  // A step back from 0.05 would pass the start, and must stop at 0.
  block.setPlaybackTime(page, 0.05)
  await run('timeline.skim.back')
  expect(block.getPlaybackTime(page)).toBe(0)
})

test('scenes are made of the pages that a caller describes', async () => {
  const { asset, block, scene } = trelvo.engine
  const transformPreset = { type: 'FixedSize', width: 210, height: 297, designUnit: 'Millimeter' } as const
  const preset = { id: 'a4', meta: { fixedOrientation: 'true' }, payload: { transformPreset } }
  asset.addLocalSource('formats')
  asset.addAssetToSource('formats', preset)
  const red = { r: 1, g: 0, b: 0, a: 1 }
  // Three ways to describe a page: an asset by its ids, a preset given whole with a color, and a
  // bare size. The widths keep their own units, so 210 millimeters stand beside 400 pixels.
  const root = (await run('scene.create', {
    pages: [{ sourceId: 'formats', assetId: 'a4' }, { ...preset, color: red }, pageSpec],
  })) as BlockId
  const pages = scene.getPages()
  expect(pages.map((page) => block.getWidth(page))).toEqual([210, 210, 400])
  expect([block.getFloat(root, 'scene/dpi'), block.getMetadata(root, 'fixedOrientation')]).toEqual([300, 'true'])
  expect(block.getColor(block.getFill(pages[1]!), 'fill/color/value')).toEqual(red)
  // A new scene is where the history begins, so there is nothing to go back to.
  expect(trelvo.engine.editor.canUndo()).toBe(false)
  await expect(run('scene.create', { page: { sourceId: 'formats', assetId: 'a5' } })).rejects.toThrow(
    "Asset 'a5' not found in source 'formats' or has no FixedSize transform preset",
  )
  asset.removeSource('formats')
})

test('a dropped asset goes into its target, else onto the page at the playhead', async () => {
  const { asset, block, scene } = trelvo.engine
  const [page] = scene.getPages() as [BlockId]
  const uri = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>')}`
  const cup = {
    id: 'cup',
    label: { en: 'Cup' },
    meta: { uri, kind: 'image', blockType: '//zv.zelvan.ozm/graphic', fillType: '//zv.zelvan.ozm/fill/image' },
  }
  asset.addLocalSource('cups')
  asset.addAssetToSource('cups', cup)
  const drop = (place: object) =>
    run('asset.drop', { sourceId: 'cups', assetId: 'cup', pageX: 90, pageY: 60, ...place })

  // With an image fill, low can take the dropped image in place of its own, which counts as a
  // replacement and not as a new block.
  block.setFill(blocks.low, block.createFill('image'))
  await drop({ target: blocks.low, page })
  expect([block.getKind(blocks.low), steps.splice(0)]).toEqual(['image', ['action.image.replace']])
  // Half a second is left on the page of 10, yet the added block lasts 1. It therefore starts at 9
  // and ends with the page. The target is no valid block, so the page takes the asset.
  block.setPlaybackTime(page, 9.5)
  await drop({ target: 999_999, page })
  const [added] = block.findAllSelected() as [BlockId]
  expect(steps.splice(0)).toEqual(['action.block.add'])
  expect([block.getTimeOffset(added), block.getDuration(added), block.getMetadata(added, 'fallback-name')]).toEqual([
    9,
    1,
    'Cup',
  ])

  // Without a target or a page there is nowhere to put the asset, and no step is made.
  await drop({})
  expect(steps).toEqual([])
  asset.removeSource('cups')
})

test('a person who can not export videos is told so until they have heard enough', async () => {
  const dialogs = vi.spyOn(trelvo.ui, 'showDialog')
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const device = vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Mozilla/5.0 (iPad)')
  // Takes the calls out of the spy, so each look sees only the dialogs since the last one.
  const shown = () => dialogs.mock.calls.splice(0).map(([spec]) => spec as DialogSpec)
  localStorage.removeItem(videoEncodeWarningDismissedKey)

  expect(await run('video.decode.checkSupport', { dialog: false })).toBe(false)
  expect(shown()).toEqual([])
  await run('editor.checkBrowserSupport')
  // Both checks would fail here, but only the error about decoding is shown. The call before it,
  // without options, adds no dialog.
  await run('editor.checkBrowserSupport', { videoDecode: 'block', videoEncode: 'warn' })
  expect(shown()).toMatchObject([{ type: 'error', backdrop: 'opaque', actions: [] }])
  expect(await run('video.encode.checkSupport')).toBe(false)
  const [{ type, actions }] = shown() as [DialogSpec]
  const [dismiss] = actions as readonly DialogAction[]
  expect([type, dismiss?.label]).toEqual(['warning', 'action.dontShowOnStartup'])
  // Once this has been clicked, the warning at the start stays away, which the next call shows.
  dismiss?.onClick({ id: '' })
  await run('editor.checkBrowserSupport', { videoEncode: 'warn' })
  expect(shown()).toEqual([])

  // The storage outlives the test, so the key is removed at both ends.
  localStorage.removeItem(videoEncodeWarningDismissedKey)
  device.mockRestore()
  dialogs.mockRestore()
})

test('a scene that was given out can be opened again, and a file that is none says so', async () => {
  const { scene } = trelvo.engine
  const warnings = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const files: (Blob | string)[] = []
  const downloads = vi.spyOn(trelvo.utils, 'downloadFile').mockImplementation(async (data) => void files.push(data))
  const picked = vi.spyOn(trelvo.utils, 'loadFile')
  const open = (content: Blob | string) => {
    picked.mockResolvedValue(new File([content], 'design'))
    return run('importScene')
  }
  await run('exportScene')
  await run('exportScene', { format: 'archive' })
  // An empty scene is made before each file is opened, so the two pages can only come from the
  // file.
  for (const file of files) {
    scene.create()
    await open(file)
    expect(scene.getPages()).toHaveLength(2)
  }
  expect(picked).toHaveBeenLastCalledWith({ accept: '.zelvan,.scene,.zip', returnType: 'File' })

  const dialogs = vi.spyOn(trelvo.ui, 'updateDialog')
  await expect(open('no design')).rejects.toThrow()
  expect(dialogs.mock.lastCall?.[1]).toMatchObject({ type: 'error', content: { title: 'dialog.import.error.title' } })
  // A failed import leaves the open scene as it was.
  expect(scene.getPages()).toHaveLength(2)
  for (const spy of [warnings, downloads, picked, dialogs]) spy.mockRestore()
})
