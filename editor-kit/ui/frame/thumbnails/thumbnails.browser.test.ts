/*
 * Drives the thumbnail renderer in a browser against an engine that only records what it is asked
 * for, so that the test decides when a picture arrives or fails. Each test gets a new list, engine
 * and renderer, and the renderer is disposed of afterwards. A test attaches canvases, changes
 * `at.state`, fires the matching listener through `at.tell` and polls `askedFor`, since requests
 * follow later than the calls that lead to them. Frames and reports of visibility are the
 * browser's own, so real time passes here.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { beforeEach, expect, test, vi } from 'vitest'
import { BlockThumbnailRenderer } from './BlockThumbnailRenderer'

type Report = (index: number, image: ImageData | Error) => void

/**
 * The fill of block 5 has an id of its own, so that a change can name the part without naming the
 * block.
 */
const colorOf5 = 50

/** An engine that pictures nothing until it is told to. */
function fakeEngine() {
  // Holds one listener for a name: a second subscription replaces the first, and unsubscribing
  // removes the entry, after which telling it throws.
  const tell: Record<string, (...given: never[]) => void> = {}
  const listen = (name: string) => (listener: (...given: never[]) => void) => {
    tell[name] = listener
    return () => delete tell[name]
  }
  // Requests stay in the order of asking and are not removed, so an index keeps its meaning.
  // Cancelling only sets a flag; a test can still report afterwards.
  const asked: { readonly block: number; readonly height: number; readonly report: Report; isCancelled: boolean }[] = []
  const state = { mode: 'Transform', page: 1, loading: new Set<number>() }
  const engine = {
    block: {
      isValid: (id: number) => id > 0,
      getFrameWidth: () => 100,
      getFrameHeight: () => 50,
      getChildren: (id: number) => (id === 1 ? [5, 6] : []),
      // The way up ends at page 1. Blocks 7 and 8 name it as their parent, too, though it doesn't
      // list them as children.
      getParent: (id: number) => (id === 1 ? null : 1),
      getType: (id: number) => (id === colorOf5 ? '//zv.zelvan.ozm/fill/color' : '//zv.zelvan.ozm/graphic'),
      supportsFill: () => true,
      getFill: (id: number) => (id === 5 ? colorOf5 : 100),
      supportsShape: () => false,
      supportsBlur: () => false,
      supportsEffects: () => false,
      getState: (id: number) => ({ type: state.loading.has(id) ? 'Pending' : 'Ready' }),
      onStateChanged: (_: readonly number[], listener: () => void) => listen('blockState')(listener),
      generateVideoThumbnailSequence(block: number, height: number, _: 0, _end: 0, _count: 1, report: Report) {
        const one = { block, height, report, isCancelled: false }
        asked.push(one)
        return () => {
          one.isCancelled = true
        }
      },
    },
    editor: {
      getEditMode: () => state.mode,
      onStateChanged: listen('editor'),
      onHistoryUpdatedWithKind: listen('history'),
    },
    event: { subscribe: (_: readonly number[], listener: () => void) => listen('changes')(listener) },
    scene: { getCurrentPage: () => state.page, onActiveChanged: listen('scene') },
  }
  return {
    engine: engine as unknown as TrelvoEngine,
    asked,
    state,
    tell: tell as Record<string, (told?: unknown) => void>,
  }
}

const picture = () => new ImageData(48, 24)
let list: HTMLElement
let at: ReturnType<typeof fakeEngine>
let renderer: BlockThumbnailRenderer

beforeEach(() => {
  // The fixed height makes the list scroll, and its position makes the `top` of a slot count from
  // the list's own content.
  document.body.innerHTML = '<div role="tree" style="height: 100px; overflow: auto; position: relative"></div>'
  list = document.body.firstElementChild as HTMLElement
  at = fakeEngine()
  renderer = new BlockThumbnailRenderer(at.engine, { devicePixelRatio: 2 })
  return () => renderer.dispose()
})

function addCanvas(top = 0, parent = list): HTMLCanvasElement {
  // The canvas needs a slot around it, since the width of a picture is read from the parent of the
  // watched element.
  const slot = parent.appendChild(document.createElement('div'))
  slot.style.cssText = `position: absolute; top: ${top}px; width: 24px; height: 24px`
  return slot.appendChild(document.createElement('canvas'))
}
const askedFor = () => at.asked.map(({ block }) => block)

test('pictures what is in sight or nearly so, the page first, one after the other', async () => {
  renderer.attach(5, addCanvas())
  // The list is 100 high and watched 48 further, so it reaches to 148: a slot at 140 is near
  // enough, one at 170 isn't. Scrolling by 60 brings the latter to 110. Block 8 lies outside of
  // the list and is not asked for.
  renderer.attach(6, addCanvas(140))
  renderer.attach(7, addCanvas(170))
  renderer.attach(8, addCanvas(0, document.body))
  const page = addCanvas()
  renderer.attach(1, page)
  await expect.poll(askedFor).toEqual([1])
  // The slot is 24 wide at a pixel ratio of 2, which makes 48, and a block of 100 by 50 is half as
  // high as wide: 24.
  expect(at.asked[0]!.height).toBe(24)
  at.asked[0]!.report(0, picture())
  expect(page.width).toBe(48)
  await expect.poll(askedFor).toEqual([1, 5])
  // A failure ends the request as a picture does. The queue goes on to 6, and 5 isn't asked for
  // again.
  at.asked[1]!.report(0, new Error('no picture'))
  await expect.poll(askedFor).toEqual([1, 5, 6])
  at.asked[2]!.report(0, picture())
  list.scrollTop = 60
  await expect.poll(askedFor).toEqual([1, 5, 6, 7])
})

test('a block has one picture in all of its canvases, and keeps it for the next', async () => {
  const [one, other] = [addCanvas(), addCanvas()]
  renderer.attach(5, one)
  renderer.attach(5, other)
  await expect.poll(askedFor).toEqual([5])
  renderer.detach(5, one)
  // The other canvas still waits for the same picture.
  expect(at.asked[0]!.isCancelled).toBe(false)
  at.asked[0]!.report(0, picture())
  const next = addCanvas()
  renderer.attach(5, next)
  // A canvas is 300 wide by default, so the detached one was left alone, while the one attached
  // after the report had its picture at once.
  expect([one.width, other.width, next.width]).toEqual([300, 48, 48])
  const shown = next.style.background
  const changed = picture()
  // Other pixels are needed for another data URL; a new ImageData is transparent throughout.
  changed.data.fill(255)
  renderer.invalidate(5)
  await expect.poll(askedFor).toEqual([5, 5])
  at.asked[1]!.report(0, changed)
  expect(next.style.background).not.toBe(shown)
  renderer.invalidate(5)
  await expect.poll(askedFor).toEqual([5, 5, 5])
  renderer.detach(5, other)
  renderer.detach(5, next)
  // With its last canvas gone, a block has nobody to be pictured for.
  expect([at.asked[2]!.isCancelled, renderer.pending()]).toEqual([true, []])
})

test('waits for edits to end, for the hand to rest, for files, and for the end of text editing', async () => {
  at.state.loading.add(5)
  renderer.attach(5, addCanvas())
  renderer.attach(6, addCanvas())
  for (let edit = 0; edit < 10; edit++) at.tell.history!('Updated')
  const start = performance.now()
  // Moves in every frame keep the renderer waiting, whatever the edits alone would have allowed.
  while (performance.now() < start + 200) {
    document.dispatchEvent(new PointerEvent('pointermove'))
    await new Promise(requestAnimationFrame)
  }
  expect(askedFor()).toEqual([])
  // Block 6 goes ahead while 5 is still loading; one that isn't ready doesn't hold up the rest.
  await expect.poll(askedFor).toEqual([6])

  at.state.mode = 'Text'
  at.tell.editor!()
  expect(at.asked[0]!.isCancelled).toBe(true)
  // A report after cancelling doesn't count as a picture: 6 is asked for again when text editing
  // ends.
  at.asked[0]!.report(0, picture())
  at.state.mode = 'Transform'
  at.tell.editor!()
  await expect.poll(askedFor).toEqual([6, 6])
  at.asked[1]!.report(0, picture())
  at.state.loading.clear()
  at.tell.blockState!()
  await expect.poll(askedFor).toEqual([6, 6, 5])
})

test('what an edit brings into sight is pictured a while after it', async () => {
  at.tell.history!('Updated')
  const edited = performance.now()
  renderer.attach(5, addCanvas())
  await expect.poll(askedFor).toEqual([5])
  // Attaching after the edit doesn't get round the wait, which is well above the observer's own
  // delay of 100 ms. The clock is read once the edit is told, so the true wait is no shorter than
  // the measured one.
  expect(performance.now() - edited).toBeGreaterThan(280)
})

test('after an edit pictures only what has changed, and whole pages when the person pauses', async () => {
  for (const block of [1, 5, 6]) renderer.attach(block, addCanvas())
  for (const count of [1, 2, 3]) {
    await expect.poll(() => at.asked.length).toBe(count)
    at.asked.at(-1)!.report(0, picture())
  }
  // Told before the edit, so that the change is already gathered when the edit is handled. It
  // names the fill, which has to be traced to block 5.
  at.tell.changes!([{ type: 'Updated', block: colorOf5 }])
  at.tell.history!('Updated')
  // Page 1 looks different as well, since 5 stands in it, but it isn't queued yet. It follows at
  // the end, with a longer timeout for the pause.
  expect(renderer.pending()).toEqual([5])
  await expect.poll(askedFor).toEqual([1, 5, 6, 5])
  at.asked.at(-1)!.report(0, picture())
  await expect.poll(askedFor, { timeout: 3000 }).toEqual([1, 5, 6, 5, 1])
})

test('clients do their own work in turn, and their pictures are known to be old after an edit', async () => {
  const [cancel, start] = [vi.fn(), vi.fn()]
  start.mockReturnValue(cancel)
  const job = { block: 5, start }
  renderer.addJob(job, addCanvas(), false)
  renderer.keepPicture(5, 'film')
  expect(renderer.picture(5)).toEqual({ value: 'film', isCurrent: true })
  renderer.invalidate(job)
  await expect.poll(() => start.mock.calls.length).toBe(1)
  at.tell.history!('Updated')
  expect(cancel).toHaveBeenCalledOnce()
  renderer.keepPicture(5, 'later film')
  // The edit came before this picture was kept, so keeping it doesn't make it current; the job has
  // to run again.
  expect(renderer.picture(5)).toEqual({ value: 'later film', isCurrent: false })
  await expect.poll(() => start.mock.calls.length).toBe(2)
  // The first argument of `start` is how a job says that it is done. Until then it counts as
  // pending.
  start.mock.calls[1]![0](false)
  expect(renderer.pending()).toEqual([])
  // Another scene drops kept pictures altogether, where an edit only marks them as old.
  at.tell.scene!()
  expect(renderer.picture(5)).toBeUndefined()
})
