/*
 * Runs the page placements in a real browser against one live editor, which is created once and
 * shared by the tests. Each test starts from a new scene with three pages, so it may retag or
 * destroy them freely. Results are read from outside: the labels drawn over the canvas, the roles
 * and names of the controls, and the room that the controller was asked to keep free.
 */
import { configForSetup, type SafeZoneSettings } from 'configurations'
import { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { PreviewRequest } from 'renderer/bridge'
import { recordBridge, show } from 'renderer/interface/testing'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { userEvent, page as window } from 'vitest/browser'
import { PreviewToggle } from '../../controls/PreviewToggle'
import { SafeZonesMenu } from '../../controls/SafeZonesMenu'
import { furnishEditor } from '../../creation/furnishEditor'
import type { PreviewedEditor } from '../PreviewedEditor'
import { PagePlacements } from './PagePlacements'

let trelvo: TrelvoEditorSDK
let controller: PreviewedEditor
let within: HTMLElement

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  within = document.body.appendChild(document.createElement('div'))
  within.style.cssText = 'position:absolute;inset:0'
  trelvo = await TrelvoEditorSDK.create(within, { baseURL: './assets/' })
  await furnishEditor(trelvo, { setup: 'vertical-stack' })
  const { engine } = trelvo
  controller = {
    trelvo,
    engine,
    config: configForSetup('vertical-stack'),
    renderingThumbnail: false,
    noteRendering: () => {},
    pages: () => engine.scene.getPages(),
    view: {
      fit: (page) => engine.scene.zoomToBlock(page, { padding: 40 }),
      keepRightFree(width) {
        // Leaves the requested width on the element, where a test can poll it. It is stored as
        // text, so no room reads as '0'.
        within.dataset.room = String(width)
      },
    },
  }
})
afterAll(() => trelvo.dispose())

beforeEach(async () => {
  recordBridge()
  const { block, scene } = trelvo.engine
  scene.create()
  // The first page is 9:16, the other two are less tall for their width.
  for (const [index, [width, height]] of [
    [1080, 1920],
    [1080, 1350],
    [1000, 1300],
  ].entries()) {
    const page = block.create('page')
    block.appendChild(scene.get()!, page)
    block.setSize(page, width!, height!)
    // Pages start at 0, 1200 and 2400. The first two are 1080 wide, which leaves 120 between
    // neighbours.
    block.setPositionX(page, index * 1200)
  }
  await scene.zoomToBlock(scene.getPages()[0]!, { padding: 40 })
})

/** What the canvas says is covered there. */
const covered = () =>
  [...trelvo.engine.element!.parentElement!.querySelectorAll('.brisel-safe-zones text')].map(
    (label) => label.textContent,
  )

test('the agent and the person open the preview of a page, and hide what its place covers', async () => {
  // Collects what would be saved, to show that one click reports exactly one change.
  const stored: SafeZoneSettings[] = []
  const surface = (previewRequest?: PreviewRequest) => (
    <PagePlacements
      controller={controller}
      within={within}
      tabId="reel"
      jobId="instagram-reel"
      previewRequest={previewRequest}
      onSafeZones={(settings) => stored.push(settings)}
      controls={({ safeZones, placement }) => (
        <div style={{ position: 'absolute', zIndex: 5 }}>
          {safeZones && <SafeZonesMenu disabled={false} {...safeZones} />}
          {placement && <PreviewToggle disabled={false} {...placement} />}
          {placement?.panel}
        </div>
      )}
    />
  )
  const update = show(surface())
  await expect.poll(covered).toContain('Profile row')
  await userEvent.click(window.getByRole('button', { name: 'Safe zones', exact: true }))
  expect(covered()).toEqual([])
  expect(stored).toEqual([{ show: false }])

  const panel = window.getByRole('complementary', { name: 'Preview' })
  // `at` identifies a request. `usePreviewPanel` remembers closed ones by it for the whole window,
  // so after the close below number 1 stays dismissed, and the film test has to use another
  // number.
  update(surface({ tabId: 'tab', view: 'reels', at: 1, page: 0 }))
  await expect.element(panel).toHaveTextContent('Reels')
  await expect.poll(() => Number(within.dataset.room)).toBeGreaterThan(0)
  await userEvent.click(window.getByRole('button', { name: 'Close preview' }))
  await expect.element(panel).not.toBeInTheDocument()
  // Closing must also give back the room that the panel took from the canvas.
  await expect.poll(() => within.dataset.room).toBe('0')
  await userEvent.click(window.getByRole('button', { name: 'Preview' }))
  await expect.element(panel).toBeVisible()
  // The editor goes while the person looks at other designs.
  update(null)
  await expect.element(panel).not.toBeInTheDocument()
  // Mounted anew without a request: the preview opens because its tab id `reel` was remembered as
  // having one open.
  update(surface())
  await expect.element(panel).toBeVisible()
})

test('the bar over a selected page says what the page is for, and the person says otherwise', async () => {
  const { block, editor } = trelvo.engine
  const surface = (readOnly: boolean) => (
    <PagePlacements
      controller={controller}
      within={within}
      jobId="instagram-reel"
      readOnly={readOnly}
      controls={() => null}
    />
  )
  const update = show(surface(false))
  const [page, other] = controller.pages() as [number, number]
  block.select(page)
  await userEvent.click(window.getByRole('button', { name: 'Instagram and Facebook Reels' }))
  await userEvent.click(window.getByRole('option', { name: 'TikTok in-feed' }))
  // The control is named after the page's current purpose, so after the choice it has to be looked
  // up under the new name.
  const control = window.getByRole('button', { name: 'TikTok in-feed' })
  await expect.element(control).toBeEnabled()
  await expect.poll(covered).toContain('Caption and sound')
  update(surface(true))
  await expect.element(control).toBeDisabled()
  // One undo takes the whole choice back, even while the surface is read-only.
  editor.undo()
  await expect.element(window.getByRole('button', { name: 'Instagram and Facebook Reels' })).toBeVisible()
  // With a second page selected as well there is no single page to speak of, and the bar goes.
  block.setSelected(other, true)
  await expect.element(window.getByRole('button', { name: 'Instagram and Facebook Reels' })).not.toBeInTheDocument()
})

test('a film plays in its place, from its beginning after its end, and may be deleted meanwhile', async () => {
  const { block, scene } = trelvo.engine
  const [page, other] = controller.pages() as [number, number]
  // `useLiveVideoFrame` offers playback only when the scene mode is `Video`.
  block.setEnum(scene.get()!, 'scene/mode', 'Video')
  block.setDuration(page, 60)
  // Puts the playhead at the very end, 60 of 60 seconds, from where playing would stop at once.
  block.setPlaybackTime(page, 60)
  show(
    <PagePlacements
      controller={controller}
      within={within}
      jobId="instagram-reel"
      previewRequest={{ tabId: 'tab', view: 'reels', at: 2, page: 0 }}
      controls={({ placement }) => (
        <div style={{ position: 'absolute', zIndex: 5, height: 700 }}>{placement?.panel}</div>
      )}
    />,
  )
  await userEvent.click(window.getByRole('button', { name: 'Play', exact: true }))
  const copy = () => document.querySelector<HTMLCanvasElement>('.wvq-live')
  // A new canvas is 300 pixels wide by default, so a greater width proves that a frame has been
  // copied into it.
  await expect.poll(() => copy()?.width).toBeGreaterThan(300)
  // Playback began at 0 again: without the rewind the time would still be near 60, and 30 leaves
  // ample slack for a slow run.
  expect(block.getPlaybackTime(page)).toBeLessThan(30)
  const updates = vi.fn()
  const end = trelvo.engine.addPostUpdateCallback(updates)
  block.destroy(page)
  // Lets the engine go through a dozen updates with the page gone, during which the frame copying
  // has to cope with a block that is no longer valid.
  await expect.poll(() => updates.mock.calls.length).toBeGreaterThan(12)
  end()
  expect(block.isValid(other)).toBe(true)
  // `useAfterEdits` reads the pages again on history updates. The undo step brings one about,
  // after which the copy has to leave the document.
  trelvo.engine.editor.addUndoStep()
  await expect.poll(copy).toBeNull()
})
