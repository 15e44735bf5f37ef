/*
 * Drives the plugin in a live editor in the browser, from the press of its button to the pixels,
 * undo steps and notifications that follow. Every test begins with openPicture, which sets up an
 * editor with one selected picture and returns the means to press the button and read the outcome.
 * Two tests let the library do the work. Those about timing pass in a provider whose promises they
 * settle by hand, so that an undo, a deletion or an exchanged picture falls in the middle of a
 * run.
 */
import { leaveNeededOperations } from 'ai-plugins/core/testing'
import type { TrelvoEngine } from 'editor-kit/engine'
import { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { expect, onTestFinished, test, vi } from 'vitest'
import { type BackgroundRemovalOptions, BackgroundRemovalPlugin } from '.'

/**
 * The metadata key under which the plugin keeps its status on a block; it has to equal the
 * plugin's id.
 */
const record = '@zelvan/plugin-background-removal-web'
const file = 'fill/image/imageFileURI'

/** A dark ring on a light ground. */
function drawRing(side: number): Promise<Blob> {
  const canvas = new OffscreenCanvas(side, side)
  const context = canvas.getContext('2d')!
  const ground = context.createLinearGradient(0, 0, side, side)
  ground.addColorStop(0, '#f4efe6')
  ground.addColorStop(1, '#d9cdbb')
  context.fillStyle = ground
  context.fillRect(0, 0, side, side)
  context.strokeStyle = '#1d3557'
  context.lineWidth = side / 8
  context.arc(side / 2, side / 2, side / 4, 0, 7)
  context.stroke()
  return canvas.convertToBlob()
}

/**
 * Resolves once the picture is selected and the plugin added. The `prepare` callback gets the
 * engine before there is a scene, to change what the engine offers.
 */
async function openPicture(options?: BackgroundRemovalOptions, prepare = (_: TrelvoEngine) => {}) {
  vi.spyOn(console, 'log').mockReturnValue()
  const host = document.body.appendChild(document.createElement('main'))
  host.style.height = '600px'
  const trelvo = await TrelvoEditorSDK.create(host, { baseURL: 'assets/' })
  onTestFinished(() => {
    // A test may have disposed of the editor itself, and then only the host is left to remove.
    if ('block' in trelvo.engine) trelvo.dispose()
    host.remove()
  })
  prepare(trelvo.engine)
  const { block, scene, editor } = trelvo.engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setSize(page, 400, 400)
  // Stands in for a host's upload: the object URL it answers with can be fetched again, which the
  // pixel check relies on.
  trelvo.actions.register('uploadFile', async (picture: File) => ({
    id: picture.name,
    meta: { uri: URL.createObjectURL(picture) },
  }))
  trelvo.feature.enable(['zv.zelvan.dock', 'zv.zelvan.notifications', 'zv.zelvan.inspector.bar'])
  // Spread first, so that a test's options can set provider and onRun but the button stays in the
  // dock, where `button` looks for it.
  await trelvo.addPlugin(BackgroundRemovalPlugin({ ...options, ui: { locations: ['dock'] } }))
  const address = URL.createObjectURL(await drawRing(240))
  const picture = block.create('graphic')
  block.setShape(picture, block.createShape('rect'))
  const fill = block.createFill('image')
  block.setString(fill, file, address)
  block.setFill(picture, fill)
  block.setSize(picture, 240, 240)
  block.appendChild(page, picture)
  block.select(picture)
  // Closes the setup as a step, so that an undo in a test takes back what came after it and not
  // the picture itself.
  editor.addUndoStep()
  const shown = () => host.querySelector('#root-shadow')?.shadowRoot
  const button = () =>
    [...(shown()?.querySelectorAll('button') ?? [])].find(({ textContent }) => textContent?.includes('BG Removal'))
  // Polls because the button is drawn some time after a change. A missing button gives undefined,
  // which is not false either, so this waits for one that is both there and enabled.
  const isFree = async () => {
    await expect.poll(() => button()?.disabled).toBe(false)
    return button()!
  }
  // No metadata counts as IDLE, the same as before the first run.
  const status = () =>
    block.hasMetadata(picture, record) ? JSON.parse(block.getMetadata(picture, record)).status : 'IDLE'
  return {
    trelvo,
    engine: trelvo.engine,
    picture,
    fill,
    address,
    status,
    shown,
    press: async () => (await isFree()).click(),
  }
}

test.each([
  ['ours', undefined],
  ['an engine that shows nothing beside the design', leaveNeededOperations],
])('the ground of a picture goes with one press, and comes back with one undo, in %s', async (_, prepare) => {
  // Filled by onRun, so that a test can await the very run its press started.
  const runs: Promise<boolean>[] = []
  const { engine, fill, address, status, press } = await openPicture({ onRun: (run) => void runs.push(run) }, prepare)
  await press()
  expect([await runs[0], status()]).toEqual([true, 'PROCESSED'])
  const result = engine.block.getString(fill, file)
  const bitmap = await createImageBitmap(await (await fetch(result)).blob())
  const context = new OffscreenCanvas(240, 240).getContext('2d')!
  context.drawImage(bitmap, 0, 0)
  const opacityAt = (x: number, y: number) => context.getImageData(x, y, 1, 1).data[3]
  // The points in turn: a corner of the ground, the ring 60 pixels left of the centre, the hole in
  // the middle, and the ground 115 pixels to the right. The hole has to be clear too, though the
  // ring encloses it.
  expect([opacityAt(5, 5), opacityAt(60, 120), opacityAt(120, 120), opacityAt(235, 120)]).toEqual([0, 255, 0, 0])

  engine.editor.undo()
  // One undo has to take back address and status together; otherwise the old picture would still
  // count as PROCESSED.
  expect([engine.block.getString(fill, file), status()]).toEqual([address, 'IDLE'])
  await press()
  await runs[1]
  expect(status()).toBe('PROCESSED')
})

test('where nothing stands out clearly the picture stays, and the person reads so', async () => {
  const { trelvo, engine, fill, status, press, shown } = await openPicture()
  const told = vi.spyOn(console, 'error').mockReturnValue()
  // One flat black square, in which no subject can be told from a ground.
  const even = new OffscreenCanvas(200, 200)
  even.getContext('2d')!.fillRect(0, 0, 200, 200)
  const address = URL.createObjectURL(await even.convertToBlob())
  engine.block.setString(fill, file, address)
  await press()
  await expect.poll(() => shown()?.textContent).toContain('No clear subject was found')
  // The notification is already on show, so its text has to follow the locale rather than be fixed
  // when it appears.
  trelvo.i18n.setLocale('de')
  await expect.poll(() => shown()?.textContent).toContain('Es bleibt, wie es ist')
  expect([engine.block.getString(fill, file), status()]).toEqual([address, 'IDLE'])
  expect(told).toHaveBeenCalledOnce()
})

/** A processor that is done when the test says so. */
function heldProvider() {
  const runs: { resolve: (address: string) => void; reject: (error: Error) => void }[] = []
  // Each call adds one entry to `runs`, so its length also tells how many runs have reached the
  // provider.
  const processImageFileURI = () => new Promise<string>((resolve, reject) => void runs.push({ resolve, reject }))
  return { runs, provider: { type: 'custom', processImageFileURI, processSourceSet: async () => undefined } as const }
}

test.each(['resolve', 'reject'] as const)(
  'a picture that is exchanged during the run stays, whatever the run ends with (%s), and can be cut out itself',
  async (ending) => {
    const { runs, provider } = heldProvider()
    const { engine, fill, status, press, shown } = await openPicture({ provider })
    vi.spyOn(console, 'error').mockReturnValue()
    await press()
    await expect.poll(() => runs.length).toBe(1)
    // The run was started for the earlier address, so neither its result nor its failure may touch
    // this one.
    engine.block.setString(fill, file, 'data:image/png;base64,other')
    if (ending === 'resolve') runs[0]!.resolve('data:image/png;base64,late')
    else runs[0]!.reject(new Error('Too late to matter.'))
    await expect.poll(status).toBe('IDLE')
    expect(engine.block.getString(fill, file)).toBe('data:image/png;base64,other')
    expect(shown()?.textContent).not.toContain('Too late to matter.')
    await press()
    // A second call proves that the outdated run no longer blocks the button.
    await expect.poll(() => runs.length).toBe(2)
  },
)

test('a failure is told, the picture stays, and the next try works; copies are free of the run', async () => {
  const { runs, provider } = heldProvider()
  const { engine, picture, fill, address, status, press, shown } = await openPicture({ provider })
  const { block } = engine
  vi.spyOn(console, 'error').mockReturnValue()
  await press()
  const copy = block.duplicate(picture)
  // Copied in mid-run, the duplicate must not carry a pending state, since no run would ever end
  // it.
  expect([block.hasMetadata(copy, record), block.getState(copy).type]).toEqual([false, 'Ready'])
  runs[0]!.reject(new Error('signal timed out'))
  await expect.poll(() => shown()?.textContent).toContain('Processing canceled due to timeout')
  expect([status(), block.getString(fill, file)]).toEqual(['IDLE', address])

  // The button works on the first selected block, so the original has to be the selected one
  // again.
  block.select(picture)
  await press()
  runs[1]!.resolve('data:image/png;base64,done')
  await expect.poll(status).toBe('PROCESSED')
})

test('a run has no part in the steps beside it, is a step of its own, and ends with an undo', async () => {
  const { runs, provider } = heldProvider()
  const { engine, picture, fill, address, status, press } = await openPicture({ provider })
  const { block, editor } = engine
  const look = () => [block.getName(picture), block.getString(fill, file), status()]
  const done = 'data:image/png;base64,done'
  await press()
  block.setName(picture, 'Ring')
  editor.addUndoStep()
  editor.undo()
  runs[0]!.resolve(done)
  await expect.poll(status).toBe('PROCESSED')
  // The result arrived between the undo and this redo, and must not have cleared the name that
  // waits to be redone.
  editor.redo()
  expect(look()).toEqual(['Ring', done, 'PROCESSED'])
  editor.undo()
  editor.undo()
  expect(look()).toEqual(['', address, 'IDLE'])

  await press()
  // Here the undo ends the run under way, so the late result below is dropped and the button is
  // free for a third run.
  editor.undo()
  runs[1]!.resolve(done)
  await press()
  // The third run is still held, and status reads IDLE meanwhile.
  expect([runs.length, ...look()]).toEqual([3, '', address, 'IDLE'])
})

test('a picture that is ready while its block is deleted is there when an undo brings the block back', async () => {
  const { runs, provider } = heldProvider()
  const { engine, picture, fill, address, status, press } = await openPicture({ provider })
  const { block, editor } = engine
  const done = 'data:image/png;base64,done'
  await press()
  await expect.poll(() => runs.length).toBe(1)
  block.destroy(picture)
  editor.addUndoStep()
  runs[0]!.resolve(done)
  // Time for the result to arrive while the block is gone, before the undo brings it back.
  await new Promise((resolve) => setTimeout(resolve, 100))
  editor.undo()
  await expect.poll(status).toBe('PROCESSED')
  expect([block.getString(fill, file), block.getStandIn(picture)]).toEqual([done, null])
  editor.undo()
  expect([block.getString(fill, file), status()]).toEqual([address, 'IDLE'])
  // The first redo brings the result back, the second the deletion, so the two are separate steps
  // in that order.
  editor.redo()
  editor.redo()
  expect(block.isValid(picture)).toBe(false)
})

test('a run that outlasts its editor ends in silence', async () => {
  const { runs, provider } = heldProvider()
  const { trelvo, press } = await openPicture({ provider })
  const told = vi.spyOn(console, 'error').mockClear()
  await press()
  await expect.poll(() => runs.length).toBe(1)
  trelvo.dispose()
  runs[0]!.reject(new Error('Nobody is there.'))
  // A timer fires after all promise callbacks that are due, so a report of the rejection would
  // have come by now.
  await new Promise((resolve) => setTimeout(resolve))
  expect(told).not.toHaveBeenCalled()
})
