/*
 * Renders GenerationStage and StageStatus in a real browser and checks what can be seen: tile
 * texts and sizes, picture swaps, clips, lenses, closing and the status line. Several tests draw
 * again with other props and look at the same elements, reading at once for what must hold in
 * between and polling for what loads, fades or is measured. Small builders fill in the fields a
 * test does not care about.
 */
import type { Generation, GenerationItem } from 'renderer/bridge'
import { show } from 'renderer/interface/testing'
import { expect, onTestFinished, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { hideDocument, holdFrames, paintedPicture, preferReducedMotion } from '../testing'
import { GenerationStage, type GenerationStageProps } from './GenerationStage'
import { StageStatus } from './StageStatus'

const red = paintedPicture('red')
const blue = paintedPicture('blue')
/**
 * Items get keys by position and a square shape, which an item's own fields can replace since they
 * are spread last.
 */
const generation = (items: readonly Partial<GenerationItem>[], fields: Partial<Generation> = {}): Generation => ({
  phase: 'generating',
  items: items.map((item, index) => ({ key: `item:${index}`, ratio: 1, ...item })),
  ...fields,
})
const stage = (props: Partial<GenerationStageProps>) => (
  <div style={{ width: 1000, height: 600 }}>
    <GenerationStage active {...props} />
  </div>
)
const pageTile = (url: string) => ({ key: 'page:1', ratio: 1, url, label: 'Cover', busy: false })
const shownText = () => document.querySelector('.app')!.textContent
const tiles = () => [...document.querySelectorAll<HTMLElement>('.generation-item')]

test('a picture that can’t be loaded is a failed one everywhere, and nobody waits for it', async () => {
  const stored = generation([{ url: 'data:image/png,nothing' }, {}])
  const draw = show(stage({ stage: stored }))
  await expect.poll(() => tiles()[0]!.textContent).toBe('Couldn’t generate')
  // The tile has put the url on the window's list of failures; the status line, which loads
  // nothing itself, reads the same list and finds no pending item. The list outlasts the test, so
  // a test that needs a url to load must not use this one.
  draw(<StageStatus status="Working…" stage={generation([{ url: 'data:image/png,nothing' }])} active />)
  expect(shownText()).toBe('Working…')
})

test('a page’s last render stays until the next one has arrived', async () => {
  const draw = show(stage({ pages: [pageTile(red)] }))
  const pictures = () => [...tiles()[0]!.querySelectorAll('img')].map(({ src, className }) => [src, className])
  await expect.poll(pictures).toEqual([[red, '']])
  expect(tiles()[0]!.className).toContain('is-loaded')
  draw(stage({ pages: [pageTile(blue)] }))
  // Read straight after the redraw, without polling: once blue has loaded, red is gone.
  expect(pictures()).toEqual([
    [red, 'is-previous'],
    [blue, 'is-arriving'],
  ])
  await expect.poll(pictures).toEqual([[blue, '']])
})

test('a clip shows a frame once it has one, and plays under the pointer', async () => {
  const url = await recordClip()
  show(
    stage({
      stage: generation([
        { media: 'video', seconds: 8 },
        { media: 'video', url },
      ]),
    }),
  )
  expect(tiles()[0]!.textContent).toBe('Video · 8 s')
  await expect.poll(() => tiles()[1]!.className).toContain('is-loaded')
  const clip = tiles()[1]!.querySelector('video')!
  // A former test may have left the pointer there.
  await userEvent.hover(tiles()[0]!)
  await expect.poll(() => clip.paused).toBe(true)
  await userEvent.hover(clip)
  await expect.poll(() => clip.paused).toBe(false)
  await userEvent.unhover(clip)
  await expect.poll(() => clip.paused).toBe(true)
})

async function recordClip(): Promise<string> {
  const canvas = document.createElement('canvas')
  const context = canvas.getContext('2d')!
  const recorder = new MediaRecorder(canvas.captureStream(30), { mimeType: 'video/webm' })
  const parts: Blob[] = []
  // Empty parts are dropped, so an empty list means in the loop below that nothing has been
  // recorded yet.
  recorder.ondataavailable = ({ data }) => void (data.size > 0 && parts.push(data))
  // Listens before `stop` is called; the recorder hands out its last data before this event, so
  // the parts are complete after the wait.
  const stopped = new Promise((resolve) => recorder.addEventListener('stop', resolve))
  // Asks for data about every 50 ms. Without this, data would come only with `stop`, and the loop
  // that waits for a part would not end.
  recorder.start(50)
  // A busy machine begins to record late.
  for (let frame = 0; frame < 10 || parts.length === 0; frame++) {
    context.fillStyle = `hsl(${frame * 30} 80% 50%)`
    context.fillRect(0, 0, canvas.width, canvas.height)
    await new Promise(requestAnimationFrame)
  }
  recorder.stop()
  await stopped
  return URL.createObjectURL(new Blob(parts, { type: 'video/webm' }))
}

test('pages enter with the size that fits two rows, as far apart as the stage has counted for', () => {
  const pages = Array.from({ length: 7 }, (_, index) => ({ ...pageTile(red), key: `page:${index}` }))
  show(
    <div style={{ width: 400, height: 600 }}>
      <GenerationStage active pages={pages} />
    </div>,
  )
  // Seven square pages in 400 px: one row would give floor((400 − 24 − 7 × 12) / 7) = 41, below
  // the smallest 56. So four go above and three below, and the tighter row sets the height: (400 −
  // 24 − 4 × 12) / 4 = 82. Tile 4 thus begins the second row, 12 px under the first.
  const [first, second] = [tiles()[0]!, tiles()[4]!] as const
  expect([first.offsetHeight, second.offsetTop - first.offsetTop - first.offsetHeight]).toEqual([82, 12])
})

test('a closing stage keeps what it showed until it is closed', async () => {
  const draw = show(stage({ stage: generation([{}]) }))
  draw(stage({}))
  // Without a stage the band closes at once, while its tile lingers for the closing time of 420
  // ms.
  expect(document.querySelector<HTMLElement>('.generation-stage')!.dataset.open).toBe('false')
  expect(tiles()).toHaveLength(1)
  await expect.poll(tiles).toHaveLength(0)
})

test('the lens tours the pictures that the agent looks at, and stops when nobody sees it', async () => {
  const frames = holdFrames()
  show(stage({ stage: generation([{ url: red }, { url: blue }], { phase: 'inspecting' }) }))
  const lens = document.querySelector<HTMLElement>('.agent-lens')!
  await expect.poll(frames.count).toBe(1)
  const start = lens.style.transform
  frames.run(performance.now() + 600)
  expect(lens.style.transform).not.toBe(start)
  hideDocument()
  await expect.poll(frames.count).toBe(0)
})

test('each check has a lens of its own, which goes on from where it is when another page can be seen', async () => {
  // Both lenses begin with the same tour, so keys made from the page keys would clash and React
  // would log an error.
  const errors = vi.spyOn(console, 'error')
  const pages = [pageTile(red), { ...pageTile(blue), key: 'page:2' }]
  const draw = show(stage({ pages, lenses: [['page:1'], ['page:1']] }))
  const lenses = () => [...document.querySelectorAll<HTMLElement>('.agent-lens')]
  await expect.poll(() => lenses().map(({ dataset }) => dataset.visible)).toEqual(['true', 'true'])
  const before = lenses()
  draw(stage({ pages, lenses: [['page:1', 'page:2'], ['page:1']] }))
  expect(lenses()).toEqual(before)
  expect(errors).not.toHaveBeenCalled()
  draw(stage({ pages }))
  // The lenses fade for 320 ms before they are removed, so here they are still there but hidden.
  expect(lenses().map(({ dataset }) => dataset.visible)).toEqual(['false', 'false'])
  await expect.poll(lenses).toHaveLength(0)
})

test('with reduced motion the lens rests on the first picture, magnified, and the plan keeps its first arrangement', async () => {
  await preferReducedMotion()
  const frames = holdFrames()
  const draw = show(stage({ stage: generation([{ url: red }], { phase: 'inspecting' }) }))
  const lens = document.querySelector<HTMLElement>('.agent-lens')!
  await expect.poll(() => lens.dataset.visible).toBe('true')
  const tile = tiles()[0]!.getBoundingClientRect()
  const middle = () => {
    const { x, y } = lens.getBoundingClientRect()
    return [x + 38, y + 38]
  }
  // It is placed once its row has been measured.
  await expect.poll(middle).toEqual([tile.x + tile.width / 2, tile.y + tile.height / 2])
  // Twice the tile: one square picture has room to spare and gets the largest height, 184.
  expect(document.querySelector<HTMLElement>('.agent-lens-glass')!.style.backgroundSize).toBe('368px 368px')
  draw(stage({ planning: true }))
  expect(document.querySelector<HTMLElement>('.generation-plan-page')!.dataset.arrangement).toBe('stacked')
  expect(frames.count()).toBe(0)
})

// Each stage is built from the time at which the test runs, so 75 seconds ago reads 1:15.
test.each<[string, (now: number) => Generation, string]>([
  ['pictures', () => generation([{}, {}, { url: red }]), 'Generating 2 images…'],
  [
    'clips, with the time they take',
    (now) => generation([{ media: 'video', startedAt: now - 75_000 }]),
    'Generating 1 video clip · 1:15',
  ],
  ['the layout', (now) => generation([{ url: red }], { settledAt: now - 20_000 }), 'Planning the layout…'],
  ['its own words', (now) => generation([{ url: red }], { settledAt: now }), 'Working…'],
])('the status tells of %s', (_, stageAt, text) => {
  show(<StageStatus status="Working…" stage={stageAt(Date.now())} active />)
  expect(shownText()).toBe(text)
})

test('a failure is told for six seconds', async () => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  // 5700 ms have passed on a clock that stands still, so the 300 below complete the six seconds.
  const failed = generation([{ failed: true }], { phase: 'failed', settledAt: Date.now() - 5700 })
  show(<StageStatus status="Working…" stage={failed} active />)
  expect(shownText()).toBe('Image generation failed, retrying…')
  vi.advanceTimersByTime(300)
  await expect.poll(() => shownText()).toBe('Working…')
})
