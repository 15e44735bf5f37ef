/*
 * Drives the canvas overlays and the navigation bar in a browser with clicks, keys and pointer
 * events, on a live editor. Each test calls `openDesign`, which makes an editor of three pages,
 * draws the overlays around it and hands back the controller, the bar and the page ids in their
 * order of creation. Orders of pages are compared as indexes into that first list, so `[1, 0, 2]`
 * means that the second page made now stands first. Selection, focus and layout may follow a few
 * frames after an action, so such results are polled for.
 */
import { configForSetup, type SetupId } from 'configurations'
import { speakIn } from 'renderer/interface'
import { recordBridge, show } from 'renderer/interface/testing'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { userEvent, page as window } from 'vitest/browser'
import { createDesignEditor } from '../creation/createDesignEditor'
import { titleOf } from '../revisions/designTitle'
import { type HostActions, NavigationBar } from '../top-bar/NavigationBar'
import { EditorOverlays } from './EditorOverlays'
import { pageToExport } from './pageToExport'
import { shownState } from './shownState'

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  recordBridge()
})

/**
 * Waits for the action and drops its result. A failure isn't caught here, so it rejects the
 * promise handed back.
 */
const run = async (action: () => unknown) => void (await action())

/** An editor of three pages with all that the studio shows around it. */
async function openDesign(setup: SetupId, host: HostActions = {}, width = 1200, anyPlacement = false) {
  const surface = document.body.appendChild(document.createElement('section'))
  surface.className = 'brisel-editor-surface'
  const within = surface.appendChild(document.createElement('div'))
  // The height stays at 800, while tests choose the width: 1200 by default, 550 and 650 for small
  // editors.
  for (const { style } of [surface, within]) style.cssText = `position:relative;width:${width}px;height:800px`
  const config = configForSetup(setup)
  const controller = await createDesignEditor(within, config)
  // The `!` relies on a new editor having a page already. This array is never sorted again, so an
  // index in it means the same page however the design is rearranged.
  const pages = [controller.pages()[0]!, controller.pageEditing.add(), controller.pageEditing.add()]
  const overlays = (isPresenting: boolean) => (
    <EditorOverlays
      {...shownState({ config, anyPlacement })}
      controller={controller}
      within={within}
      run={run}
      isPresenting={isPresenting}
      onPresentationEnd={() => draw(overlays(false))}
    />
  )
  controller.onPresent = () => draw(overlays(true))
  // The bar gets a function rather than the object, so a test can change `host` later and have the
  // bar read the new values.
  const bar = new NavigationBar(controller, () => host, run)
  controller.onTitle = () => bar.refresh()
  const draw = show(overlays(false))
  // Runs whether the test passes or fails, and ends the editor while its element is still in the
  // document.
  onTestFinished(() => {
    controller.dispose()
    surface.remove()
  })
  controller.reloading = false
  const order = () => controller.pages().map((page) => pages.indexOf(page))
  return { controller, bar, pages, order }
}

/**
 * Without `exact` a name would also match as part of a longer one: 'Close' would find 'Close
 * preview' too.
 */
const button = (name: string) => window.getByRole('button', { name, exact: true })

test('slides are reached and sorted by keys and by hand, talked about, and presented', async () => {
  const { controller, pages } = await openDesign('slide-deck')
  const { block, editor } = controller.engine
  const strip = window.getByRole('navigation', { name: 'Slide navigator' })
  // Read from the strip as it is drawn, not from the controller, so that it tells what the person
  // sees. `data-page` holds the block id as text, hence `Number`.
  const order = () =>
    [...strip.element().querySelectorAll<HTMLElement>('[data-page]')].map(({ dataset }) =>
      pages.indexOf(Number(dataset.page)),
    )
  await userEvent.click(button('Show slide 1'))
  await userEvent.keyboard('{ArrowDown}')
  await expect.poll(() => block.findAllSelected()).toEqual([pages[1]])
  // The arrow alone has selected page 1. With Alt it moves that page one place down, from [0, 1,
  // 2] to [0, 2, 1].
  await userEvent.keyboard('{Alt>}{ArrowDown}{/Alt}')
  await expect.poll(order).toEqual([0, 2, 1])
  // The third place now holds page 1. It is dropped 5 pixels below the upper edge of the first
  // slide and so goes before it, which gives [1, 0, 2].
  await userEvent.dragAndDrop(button('Show slide 3'), button('Show slide 1'), { targetPosition: { x: 20, y: 5 } })
  await expect.poll(order).toEqual([1, 0, 2])

  await userEvent.click(button('Expand speaker notes'))
  const notes = window.getByRole('textbox', { name: 'Speaker notes' })
  await userEvent.click(notes)
  await userEvent.keyboard('Hello all')
  await userEvent.click(button('Collapse speaker notes'))
  await userEvent.click(button('Expand speaker notes'))
  await expect.element(notes).toHaveValue('Hello all')
  // One undo takes back all nine characters, so the typing counts as a single step, and the
  // sorting done before it stays.
  editor.undo()
  await expect.element(notes).toHaveValue('')
  expect(order()).toEqual([1, 0, 2])

  await userEvent.click(button('Show slide 2'))
  // The agent has taken over, and brings another version.
  controller.release()
  // The design is loaded from its own saved state, so nothing but the loading itself could turn
  // the strip to another slide.
  await controller.load(await controller.save())
  await expect.element(button('Show slide 2')).toHaveAttribute('aria-current', 'page')

  await userEvent.click(button('Present'))
  const presentation = window.getByRole('dialog', { name: 'Presentation' })
  // Each row starts at the slide where the row before it ended, so their order matters. ArrowRight
  // on the last slide stays at 3 / 3 instead of starting over, and Backspace goes from there to 2
  // / 3.
  for (const [key, place] of [
    ['{Home}', '1 / 3'],
    [' ', '2 / 3'],
    ['{End}', '3 / 3'],
    ['{ArrowRight}', '3 / 3'],
    ['{Backspace}', '2 / 3'],
  ] as const) {
    await userEvent.keyboard(key)
    await expect.element(presentation).toHaveTextContent(place)
  }
  await userEvent.keyboard('{Escape}')
  await expect.element(presentation).not.toBeInTheDocument()
})

test('a narrow editor shows its slides when they are asked for, and interrupts nobody', async () => {
  const message = document.body.appendChild(document.createElement('input'))
  onTestFinished(() => message.remove())
  message.focus()
  await openDesign('slide-deck', {}, 550)
  const notes = button('Expand speaker notes')
  // Waiting for the notes makes sure that the overlays have been drawn. Checked sooner, the focus
  // would be in its place merely because nothing had come to take it.
  await expect.element(notes).toBeVisible()
  expect(document.activeElement).toBe(message)

  const strip = window.getByRole('navigation', { name: 'Slide navigator' })
  await expect.element(strip).not.toBeInTheDocument()
  await userEvent.click(button('Slides'))
  await expect.element(strip).toBeVisible()
  await expect.element(button('Layers')).not.toBeInTheDocument()
  await userEvent.click(button('Close'))
  await expect.element(button('Layers')).toBeVisible()
})

test('a picture is made of the selected page, though another one stands in the middle', async () => {
  const { controller } = await openDesign('vertical-stack')
  const { block, scene } = controller.engine
  const [first, second] = controller.pages()
  await scene.zoomToBlock(first!, { padding: 20 })
  // Fitted to the first page and then taken to a quarter of that zoom, the canvas has both pages
  // in sight. The selection must then decide for either of them, whichever page is nearer the
  // middle.
  scene.setZoomLevel(scene.getZoomLevel() / 4)
  for (const page of [first!, second!]) {
    block.select(page)
    await expect.poll(() => pageToExport(controller)).toBe(page)
  }
})

test('the layers take the place of AI, which would else stay open below them, and come out from under a tool', async () => {
  const { controller } = await openDesign('vertical-stack')
  const { ui } = controller.trelvo
  ui.openPanel('zv.zelvan.ai.apps')
  await userEvent.click(button('Layers'))
  expect(ui.isPanelOpen('zv.zelvan.ai.apps')).toBe(false)
  // The inspector is opened after the layers, so the second press on Layers has to bring them to
  // the front and not close them.
  ui.openPanel('//zv.zelvan.panel/inspector')
  await userEvent.click(button('Layers'))
  expect(ui.isPanelInFront('//zv.zelvan.panel/layers')).toBe(true)
})

test('a design is renamed where its name stands, zoomed and undone by the controls, and leaves no read-only tab', async () => {
  const host = { onExport: vi.fn(), readOnly: false, saveState: 'dirty' as const }
  const { controller, bar } = await openDesign('vertical-stack', host)
  const { engine } = controller
  const title = () => titleOf(engine)
  // The button bears the title itself, so it is looked up by the title that holds at that moment.
  // The text box must be gone before titles are compared.
  const rename = async (keys: string) => {
    await userEvent.click(button(title() || 'Untitled design'))
    await userEvent.keyboard(keys)
    await expect.element(window.getByRole('textbox', { name: 'File name' })).not.toBeInTheDocument()
  }
  await rename('Poster{Enter}')
  expect(title()).toBe('Poster')
  await rename('Flyer{Escape}')
  await rename(' {Enter}')
  expect(title()).toBe('Poster')

  // A single undo has to reach the renaming to 'Poster'. Had the two attempts after it left steps
  // of their own, the title would still be 'Poster' here.
  await userEvent.click(button('Undo'))
  expect(title()).not.toBe('Poster')
  await userEvent.click(button('Redo'))
  expect(title()).toBe('Poster')
  await expect.element(button('Redo')).toBeDisabled()

  const [page] = controller.pages()
  engine.block.select(page!)
  const zoom = button('Zoom options')
  await userEvent.click(zoom)
  await userEvent.keyboard('{End}{ArrowUp}{Enter}')
  await expect.element(zoom).toHaveTextContent('200%')
  await userEvent.click(zoom)
  await userEvent.keyboard('{Escape}')
  await expect.element(window.getByRole('menu', { name: 'Zoom options' })).not.toBeInTheDocument()
  expect(zoom.element().matches(':focus')).toBe(true)
  expect(engine.block.findAllSelected()).toEqual([page])

  // The window stores the edits first, and holds the editor for that.
  host.onExport.mockImplementationOnce(async (_, onProgress: (part: number) => void) => {
    controller.release()
    // The share is cut down, not rounded: 0.426 shows as 42%, where rounding would give 43%.
    onProgress(0.426)
    await expect.element(button('Exporting… 42%')).toBeVisible()
  })
  await userEvent.click(button('File'))
  await userEvent.click(button('Export PNG'))
  expect(host.onExport).toHaveBeenCalledExactlyOnceWith('png', expect.any(Function))
  // The page is to be selected after the export, though `release` was called in the middle of it.
  await expect.poll(() => engine.block.findAllSelected()).toEqual([page])
  await userEvent.click(button('File'))
  // The agent takes over while the menu is open.
  host.readOnly = true
  // The bar hasn't been refreshed yet, so the open menu still offers the export. Since `host` now
  // says read-only, the press must come to nothing, and the count stays at the one call for the
  // PNG.
  await userEvent.click(button('Export PDF'))
  bar.refresh()
  await expect.element(button('File')).toBeDisabled()
  expect(host.onExport).toHaveBeenCalledTimes(1)
})

test('pages in a row are selected by their names and sorted by their grips', async () => {
  onTestFinished(speakIn(document.body))
  const { controller, order, pages } = await openDesign('horizontal-stack')
  const { block, scene } = controller.engine
  await controller.view.fit()
  const grip = button('Reorder page 1')
  await expect.element(grip).toBeInTheDocument()
  const place = ({ x, y }: { readonly x: number; readonly y: number }) => ({ clientX: x, clientY: y })
  // `composed` lets the event cross the border of a shadow tree, and the one `pointerId` ties the
  // events into a single gesture.
  const point = (on: Element, type: string, at: { readonly x: number; readonly y: number }) =>
    on.dispatchEvent(new PointerEvent(type, { ...place(at), pointerId: 1, bubbles: true, composed: true }))

  // The events go to the engine's element, at a point 5 pixels inside the corner of the name.
  // `slip` is how far the pointer strays before it is let go: 5 pixels are too many for a click, 3
  // are not.
  const press = (slip: number) => {
    const name = window.getByText('Page 2', { exact: true }).element().getBoundingClientRect()
    point(controller.engine.element!, 'pointerdown', { x: name.x + 5, y: name.y + 5 })
    point(controller.engine.element!, 'pointerup', { x: name.x + 5 + slip, y: name.y + 5 })
  }
  press(5)
  // That nothing happens can't be polled for, so a selection gets 100 ms to show up.
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(block.findAllSelected()).toEqual([])
  press(3)
  await expect.poll(() => block.findAllSelected()).toEqual([pages[1]])

  // A bleed is printed on, too.
  const heightOfName = () => window.getByText('Page 2', { exact: true }).element().getBoundingClientRect().top
  const before = heightOfName()
  block.setBool(pages[1]!, 'page/marginEnabled', true)
  block.setFloat(pages[1]!, 'page/margin/top', 100)
  // The name moves up by the bleed in screen pixels: at a zoom of 0.3 a bleed of 100 makes 30. Up
  // to 2 pixels may be lost in rounding.
  await expect.poll(() => Math.abs(before - heightOfName() - 100 * scene.getZoomLevel())).toBeLessThan(2)
  block.setBool(pages[1]!, 'page/marginEnabled', false)

  const drag = async (distance: number, end = 'pointerup') => {
    await expect.element(grip).toBeInTheDocument()
    const element = grip.element()
    const { x, y } = element.getBoundingClientRect()
    point(element, 'pointerdown', { x, y })
    await new Promise(requestAnimationFrame)
    point(element, 'pointermove', { x: x + distance, y })
    await new Promise(requestAnimationFrame)
    point(element, end, { x: x + distance, y })
  }
  // Neither a drag of 5 pixels nor one that is cancelled far away may sort anything. Only the
  // third, let go 900 pixels on, takes page 0 to the end.
  await drag(5)
  await drag(900, 'pointercancel')
  expect(order()).toEqual([0, 1, 2])
  await drag(900)
  await expect.poll(order).toEqual([1, 2, 0])
  await expect.element(window.getByText('Page moved to position 3')).toBeInTheDocument()

  // It has kept the focus, and the editor doesn't take its keys for the selection.
  const shape = block.create('graphic')
  block.appendChild(pages[1]!, shape)
  block.select(shape)
  // Page 0 stands last in [1, 2, 0], so Alt and ArrowRight change nothing, and ArrowLeft takes it
  // one place back, to [1, 0, 2]. Had the canvas taken the keys as well, the selected shape could
  // have been turned.
  await userEvent.keyboard('{Alt>}{ArrowRight}{ArrowLeft}{/Alt}')
  await expect.poll(order).toEqual([1, 0, 2])
  expect(block.getRotation(shape)).toBe(0)
  await expect.poll(() => button('Reorder page 2').element().matches(':focus')).toBe(true)

  // A locator would find the old grip and a new one alike, so the element itself is kept to tell
  // that the old one has gone.
  const former = button('Reorder page 1').element()
  scene.setZoomLevel(scene.getZoomLevel() / 2)
  await expect.poll(() => former.isConnected).toBe(false)
  await expect.element(button('Reorder page 1')).toBeInTheDocument()
})

test('in a small editor zoom and preview keep their places beside an open library', async () => {
  await openDesign('horizontal-stack', {}, 650, true)
  await userEvent.click(button('Elements'))
  await userEvent.click(button('Preview'))
  const end = (name: string) => button(name).element().getBoundingClientRect().right
  for (const name of ['Close preview', 'Zoom options']) await expect.poll(() => end(name)).toBeLessThan(650)
  await userEvent.click(button('Zoom options'))
  // It opens over the preview.
  await userEvent.click(window.getByRole('menuitem', { name: 'Zoom in' }))
})
