/*
 * Tests how an editor takes in versions of a design, keeps view and selection, undoes and saves,
 * and what it reports to the window. `beforeAll` saves three versions of one design, which the
 * tests load over one another; the place of its shape, 0 or 300, tells which is there. The earlier
 * tests work on a controller from `openEditor`. The later ones, from the design that can't be
 * opened on, draw the whole `EditorSurface`, which makes its own editor, and so wait for its
 * callbacks or for what it draws.
 */
import { configForSetup, type SetupId } from 'configurations'
import { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { useState } from 'react'
import { recordBridge, show } from 'renderer/interface/testing'
import { afterEach, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { userEvent, page as window } from 'vitest/browser'
import { CanvasView } from '../controller/CanvasView'
import type { EditorController } from '../controller/EditorController'
import { createDesignEditor } from '../creation/createDesignEditor'
import { titleOf, writeTitle } from '../revisions/designTitle'
import { EditorSurface } from './EditorSurface'
import type { EditorSurfaceHandle } from './EditorSurfaceHandle'

const slides = configForSetup('filmstrip')

/**
 * The image lies in the address itself, so it needs no request, and the last test can look for
 * this very text in a copy.
 */
const pixel = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7'

/** Versions of a design of two pages. The second one has its shape elsewhere, the third one another page before the others. */
let scenes: readonly [string, string, string]

beforeAll(async () => {
  const engine = await TrelvoEngine.init({ baseURL: './assets/' })
  const { block, scene } = engine
  scene.create()
  writeTitle(engine, 'Draft')
  const pages = [0, 1].map((index) => {
    const page = block.create('page')
    block.appendChild(scene.get()!, page)
    block.setSize(page, 800, 600)
    // The pages lie 100,000 apart though each is only 800 wide, so going from one to the other is
    // a real change of view.
    block.setPositionX(page, index * 100_000)
    return page
  })
  const shape = block.create('graphic')
  block.setShape(shape, block.createShape('rect'))
  block.setSize(shape, 200, 200)
  const picture = block.createFill('image')
  block.setString(picture, 'fill/image/imageFileURI', pixel)
  block.setFill(shape, picture)
  block.appendChild(pages[0]!, shape)
  // One scene is saved three times while it changes, so the order of these steps matters: the
  // shape is at 0 in the first version and at 300 in the two after it.
  const first = await scene.saveToString()
  block.setPositionX(shape, 300)
  const second = await scene.saveToString()
  const before = block.create('page')
  block.insertChild(block.getParent(pages[0]!)!, before, 0)
  block.setSize(before, 800, 600)
  // The new page takes the place at 0, so the others move on by one: the first from 0 to 100,000,
  // the second from 100,000 to 200,000.
  for (const [index, page] of pages.entries()) block.setPositionX(page, (index + 1) * 100_000)
  scenes = [first, second, await scene.saveToString()]
  engine.dispose()
})

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
// Some tests replace methods on `CanvasView.prototype`, which every later editor would share if
// they weren't put back.
afterEach(() => vi.restoreAllMocks())

async function openEditor(config = slides): Promise<EditorController> {
  const host = document.body.appendChild(document.createElement('div'))
  host.style.cssText = 'width:900px;height:700px'
  const controller = await createDesignEditor(host, config, { config, scene: scenes[0] })
  onTestFinished(() => {
    controller.dispose()
    host.remove()
  })
  return controller
}

const placeOfShape = ({ block }: TrelvoEngine) => block.getPositionX(block.findByType('graphic')[0]!)

test('another version comes in under the eyes of the person, and one that is broken leaves everything as it was', async () => {
  const controller = await openEditor()
  const { block, scene, editor } = controller.engine
  // From its first frame on the engine knows its canvas.
  await new Promise(requestAnimationFrame)
  scene.setZoomLevel(0.5)
  block.select(block.findByType('graphic')[0]!)
  // Compared by type and not by id, since a block that has been loaded anew may have another id.
  const selected = () => block.findAllSelected().map((id) => block.getType(id))

  await controller.load({ scene: scenes[1] })
  // The shape is at 300, so the version has come in, yet the zoom is kept. Nothing can be undone,
  // so the person can't step back into the version that was replaced.
  expect([placeOfShape(controller.engine), scene.getZoomLevel(), editor.canUndo()]).toEqual([300, 0.5, false])
  expect(selected()).toEqual(['//zv.zelvan.ozm/graphic'])

  // The saved versions are titled 'Draft'. Finding 'Poster' after the failed load therefore shows
  // that the design stands as the person left it, and wasn't merely read again from the second
  // version.
  controller.setTitle('Poster')
  await expect(controller.load({ scene: 'no scene' })).rejects.toThrow()
  expect([placeOfShape(controller.engine), scene.getZoomLevel(), titleOf(controller.engine)]).toEqual([
    300,
    0.5,
    'Poster',
  ])
  expect(selected()).toEqual(['//zv.zelvan.ozm/graphic'])
})

test('another version shows the slide that one looked at, wherever it lies now; nothing plays when one looks elsewhere', async () => {
  const controller = await openEditor()
  const { engine, view } = controller
  const { block, scene } = engine
  // The page looked at is the second of the first version. The third version has another page in
  // front, so the same slide is found there at index 2 instead of 1.
  await view.fit(scene.getPages()[1])
  await expect.poll(() => scene.getCurrentPage()).toBe(scene.getPages()[1])
  await controller.load({ scene: scenes[2] })
  await expect.poll(() => scene.getCurrentPage()).toBe(scene.getPages()[2])

  const page = scene.getCurrentPage()!
  block.setPlaying(page, true)
  view.setVisible(false)
  expect(block.isPlaying(page)).toBe(false)
})

test('whoever edits the points of a shape has the tools for them', async () => {
  const { engine } = await openEditor()
  engine.block.select(engine.block.findByType('graphic')[0]!)
  // Setting the mode through the engine is enough to bring up the tools, and 'Done' must lead back
  // to 'Transform'.
  engine.editor.setEditMode('Vector')
  for (const name of ['Move', 'Add', 'Delete', 'Bend'])
    await expect.element(window.getByRole('button', { name, exact: true })).toBeVisible()
  await window.getByRole('button', { name: /^Done/ }).click()
  expect(engine.editor.getEditMode()).toBe('Transform')
})

test('a listing of more screenshots than a store takes is not shown', async () => {
  // Both versions have two pages, so a single slot is too few. The refused version would have put
  // the shape at 300, and it is still at 0 afterwards.
  const controller = await openEditor({ ...configForSetup('store-listing'), store: { maxSlots: 1 } })
  await expect(controller.load({ scene: scenes[1] })).rejects.toThrow(
    'Saved listing has an invalid number of screenshots.',
  )
  expect(placeOfShape(controller.engine)).toBe(0)
})

test('what the canvas hides is stored all the same, also by two saves at once', async () => {
  const controller = await openEditor()
  const { block, scene } = controller.engine
  const display = () => scene.getPages().map((page) => [block.isVisible(page), block.isClipped(page)])
  await controller.setFirstPageOnly(true)
  // Each pair says whether a page is visible and whether it is clipped. The first page is shown
  // but clipped, the second one hidden.
  const hidden = [
    [true, true],
    [false, true],
  ]
  expect(display()).toEqual(hidden)
  // The saves overlap on purpose. Each must store the pages as visible, so the one that ends first
  // may not bring the hiding back while the other is still writing.
  const saves = (await Promise.all([controller.save(), controller.save()])).map((saved) => saved.scene)
  // With the download replaced, the text that the action would have put into a file can be read
  // from the call.
  const download = vi.spyOn(controller.trelvo.utils, 'downloadFile').mockResolvedValue()
  await controller.trelvo.actions.run('saveScene')
  expect(display()).toEqual(hidden)
  for (const saved of [...saves, String(download.mock.calls[0]![0])]) {
    // This goes past the controller straight to the engine, so the pages show up just as they were
    // stored.
    await scene.loadFromString(saved)
    expect(display()).toEqual([
      [true, false],
      [true, false],
    ])
  }
})

test('whoever deletes the slide in view sees the one beside it, whole in every size of the window', async () => {
  const { engine } = await openEditor()
  const { block, scene, element } = engine
  const [first, second] = scene.getPages()
  await expect.poll(() => scene.getCurrentPage()).toBe(first)
  block.destroy(first!)
  engine.editor.addUndoStep()
  // Lying inside the free area isn't enough, as a tiny page would do so too. It must also take
  // more than half of the free width: over 450 pixels on a canvas of 900 without insets.
  const isWhole = () => {
    const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH([second!])
    const { left, top, right, bottom } = engine.editor.getSafeAreaInsets()
    const free = { right: element!.clientWidth - right, bottom: element!.clientHeight - bottom }
    const isInside = x >= left && y >= top && x + width <= free.right && y + height <= free.bottom
    return isInside && width > (free.right - left) / 2
  }
  await expect.poll(isWhole).toBe(true)
  for (const size of ['400px', '350px', '900px']) {
    element!.parentElement!.style.width = size
    // The canvas must have its new width first. Otherwise `isWhole` could still hold for the
    // former size and prove nothing.
    await expect.poll(() => element!.clientWidth).toBe(Number.parseInt(size, 10))
    await expect.poll(isWhole).toBe(true)
  }
})

test('each scene of a film stands alone in the middle of the canvas, also after an undo', async () => {
  const controller = await openEditor(configForSetup('video-scenes'))
  controller.reloading = false
  const { engine, view } = controller
  const { block, scene, element, editor } = engine
  const standsAlone = async (page: BlockId) => {
    await expect.poll(() => scene.getPages().filter((each) => block.isVisible(each))).toEqual([page])
    // The middle is that of the area between the insets, not of the canvas. With 900 pixels and a
    // left inset of 100 it lies at 500, where a page of 600 that starts at 200 is off by 0.
    const offMiddle = () => {
      const [x, , width] = block.getScreenSpaceBoundingBoxXYWH([page])
      const { left, right } = editor.getSafeAreaInsets()
      return Math.abs(x + width / 2 - (left + element!.clientWidth - right) / 2)
    }
    await expect.poll(offMiddle).toBeLessThan(5)
  }
  for (const page of scene.getPages()) {
    await view.fit(page)
    await standsAlone(page)
    block.setName(page, 'Seen')
    editor.addUndoStep()
  }
  // The last step named the second scene, so this undo concerns the scene in view and gives no
  // reason to leave it.
  editor.undo()
  await expect.poll(() => block.getName(scene.getPages()[1]!)).not.toBe('Seen')
  // A wrong turn could come a little after the undo, so a few frames pass before the check.
  for (let update = 0; update < 3; update++) await new Promise(requestAnimationFrame)
  await standsAlone(scene.getPages()[1]!)
  block.destroy(scene.getPages()[1]!)
  editor.addUndoStep()
  // What is selected tells the timeline which scene is in view.
  await expect.poll(() => block.findAllSelected()).toEqual(scene.getPages())
})

test('whoever turns to another slide while the design still comes into view stays there', async () => {
  const { engine, view } = await openEditor()
  const { scene, element } = engine
  const [first, second] = scene.getPages()
  // Twenty frames give a late fit the time to move the view, if one is still to come.
  const rest = async () => {
    for (let frames = 0; frames < 20; frames++) await new Promise(requestAnimationFrame)
  }
  // The canvas has no place yet.
  view.setVisible(true)
  await view.fit(second)
  await expect.poll(() => element!.clientWidth).toBeGreaterThan(0)
  await rest()
  expect(scene.getCurrentPage()).toBe(second)

  // Neither fit is waited for before the next one starts, and the width changes under both. The
  // last choice must hold whichever of them ends last.
  const former = view.fit(first)
  const choice = view.fit(second)
  element!.parentElement!.style.width = '500px'
  await Promise.all([former, choice])
  await rest()
  expect(scene.getCurrentPage()).toBe(second)
})

test('whoever undoes what they did on another slide sees that slide', async () => {
  const controller = await openEditor()
  controller.reloading = false
  const { engine, view } = controller
  const { block, scene, editor } = engine
  const [first, second] = scene.getPages()
  const [shape] = block.findByType('graphic')
  block.select(shape!)
  for (const x of [50, 100]) {
    block.setPositionX(shape!, x)
    editor.addUndoStep()
  }
  block.select(second!)
  // The editor may still be fitting itself into its place.
  await expect.poll(() => view.fit(second).then(() => scene.getCurrentPage())).toBe(second)
  // This moves the shape from 100 back to 50. It lies on the first slide, so the view has to leave
  // the second one.
  editor.undo()
  await expect.poll(() => scene.getCurrentPage()).toBe(first)
})

test('a design that can’t be opened says why, and opens once it has been mended', async () => {
  recordBridge()
  const onReady = vi.fn()
  const surface = (scene: string) => <EditorSurface config={slides} scene={scene} onReady={onReady} />
  const draw = show(surface('no scene'))
  const alert = window.getByRole('alert')
  await expect.element(alert, { timeout: 30_000 }).toHaveTextContent('Editor needs attention')
  // The same surface gets another scene. A count of exactly one also tells that the failed attempt
  // never reported itself as ready.
  draw(surface(scenes[0]))
  await expect.poll(() => onReady.mock.calls.length, { timeout: 30_000 }).toBe(1)
  await expect.element(alert).not.toBeInTheDocument()
})

test('what stands around an editor ends before it does when the person chooses another setup', async () => {
  recordBridge()
  const onReady = vi.fn()
  const steps: string[] = []
  vi.spyOn(CanvasView.prototype, 'keepRightFree').mockImplementation(() => steps.push('preview'))
  show(<SetupChoice onReady={onReady} />)
  // The preview begins with it, after all that stands around the editor has been drawn.
  await expect.poll(() => steps, { timeout: 30_000 }).toEqual(['preview'])
  // Set only now, so that it catches the end of the first editor, and only once, so that later
  // ones end as usual.
  vi.spyOn(CanvasView.prototype, 'dispose').mockImplementationOnce(() => steps.push('editor ends'))
  await userEvent.click(window.getByRole('button', { name: 'Choose slides' }))
  await expect.poll(() => onReady.mock.calls.length, { timeout: 30_000 }).toBe(2)
  // The first entry is the preview's beginning. The second comes when the preview is taken down,
  // and it has to precede the end of the editor, whose view it still calls.
  expect(steps.slice(1, 3)).toEqual(['preview', 'editor ends'])
})

/**
 * The setup is kept as state, so a press changes the `config` of a surface that stays in its
 * place.
 */
function SetupChoice({ onReady }: { readonly onReady: () => void }) {
  const [setup, choose] = useState<SetupId>('filmstrip')
  return (
    <div style={{ height: 700 }}>
      <button type="button" onClick={() => choose('slide-deck')}>
        Choose slides
      </button>
      <EditorSurface config={configForSetup(setup)} sample onReady={onReady} />
    </div>
  )
}

test('only what the person does makes a design unsaved', async () => {
  recordBridge()
  const on = { onChange: vi.fn(), onUnchanged: vi.fn(), onRevisionShown: vi.fn(), onRevisionFailed: vi.fn() }
  // Tells whether each callback has been called at all, not how often: [true, false] is a design
  // with unsaved edits, and [true, true] one that has returned to its stored state.
  const told = () => [on.onChange.mock.calls.length > 0, on.onUnchanged.mock.calls.length > 0]
  let handle: EditorSurfaceHandle | null = null
  const surface = (scene: string, readOnly = false) => (
    <div style={{ height: 700 }}>
      <EditorSurface
        ref={(given) => {
          handle = given
        }}
        config={slides}
        scene={scene}
        title="Poster"
        readOnly={readOnly}
        {...on}
      />
    </div>
  )
  const press = async (keys: string) => {
    const { shadowRoot } = document.querySelector('.ozm-public')!
    const layer = () => shadowRoot!.querySelector<HTMLElement>('[data-ozm-canvas-layer-id]')
    // The design is there before the interface over it.
    await expect.poll(layer, { timeout: 30_000 }).not.toBeNull()
    // The focus is inside a shadow tree. It is moved to the canvas only if nothing in there has
    // it, since the keys would otherwise miss the editor.
    if (!shadowRoot!.activeElement) layer()!.focus()
    await userEvent.keyboard(keys)
  }
  const draw = show(surface(scenes[0]))
  await expect.poll(() => on.onRevisionShown.mock.calls.length, { timeout: 30_000 }).toBe(1)
  draw(surface(scenes[1]))
  // Whoever stores the design now means the version that is on its way in.
  const coming = await handle!.copy()
  // The second version has been shown by the time the copy is there, and the copy bears the title
  // from the window, not the 'Draft' it was stored with.
  expect(on.onRevisionShown).toHaveBeenCalledTimes(2)
  expect(coming.title).toBe('Poster')
  // Loading, titling and selecting have all happened by now, and none of them may count as an
  // edit.
  await press('{Control>}a{/Control}')
  expect(told()).toEqual([false, false])
  await press('{ArrowRight}')
  await expect.poll(told).toEqual([true, false])
  await press('{Control>}z{/Control}')
  await expect.poll(told).toEqual([true, true])

  on.onChange.mockClear()
  draw(surface(scenes[1], true))
  // The undone move could be redone here, so both ways to redo must do nothing while the design is
  // read-only.
  await press('{Control>}{Shift>}z{/Shift}{/Control}')
  handle!.redo()
  draw(surface(scenes[1]))
  await handle!.thumbnail()
  expect(on.onChange).not.toHaveBeenCalled()
  await press('{Control>}a{/Control}{ArrowRight}')
  await expect.poll(() => on.onChange.mock.calls.length).toBeGreaterThan(0)

  // A broken version interrupts edits. They are there again, and still stored nowhere.
  on.onUnchanged.mockClear()
  draw(surface('no scene'))
  // The report names the version that could last be shown, not the broken one.
  await expect.poll(() => on.onRevisionFailed.mock.calls).toEqual([[{ scene: scenes[1] }]])
  // The undo takes back only the move made just before it. The older edit is still in the design,
  // so it may not be reported as unchanged.
  await press('{Control>}a{/Control}{ArrowRight}{Control>}z{/Control}')
  await handle!.thumbnail()
  expect(on.onUnchanged).not.toHaveBeenCalled()
})

test('while the host takes no pictures a design can’t be saved, but a copy has them in it', async () => {
  const away = async () => Promise.reject(new Error('Brisel is not running.'))
  recordBridge({ persistSceneResource: away })
  let handle: EditorSurfaceHandle | null = null
  const onReady = vi.fn()
  show(
    <div style={{ height: 700 }}>
      <EditorSurface
        ref={(given) => {
          handle = given
        }}
        config={slides}
        scene={scenes[0]}
        resourceScope="sample"
        onReady={onReady}
      />
    </div>,
  )
  await expect.poll(() => onReady.mock.calls.length, { timeout: 30_000 }).toBe(1)
  await expect(handle!.save()).rejects.toThrow('Brisel is not running.')
  // The first four characters are cut off and the rest is read as base64. The picture's whole
  // address must be in it, so the copy doesn't depend on the host.
  expect(atob((await handle!.copy()).scene.slice(4))).toContain(pixel)
})
