import { configForSetup, type SafeZoneSettings } from 'configurations'
import { TrelvoEngine } from 'editor-kit'
import type { PreviewRequest } from 'renderer/bridge'
import { recordBridge, show } from 'renderer/interface/testing'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { userEvent, page as window } from 'vitest/browser'
import { PreviewToggle } from '../../controls/PreviewToggle'
import { SafeZonesMenu } from '../../controls/SafeZonesMenu'
import type { PreviewedEditor } from '../PreviewedEditor'
import { PagePlacements } from './PagePlacements'

let engine: TrelvoEngine
let c: PreviewedEditor
let within: HTMLElement

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init({ baseURL: './assets/' })
  c = {
    engine,
    config: configForSetup('vertical-stack'),
    renderingThumbnail: false,
    noteRendering: () => {},
    pages: () => engine.scene.getPages(),
    view: {
      fit: (page) => engine.scene.zoomToBlock(page, { padding: 40 }),
      keepRightFree(width) {
        within.dataset.room = String(width)
      },
    },
  }
  const frame = document.body.appendChild(document.createElement('div'))
  frame.style.cssText = 'position:absolute;inset:0'
  within = frame.appendChild(document.createElement('div'))
  within.style.height = '100%'
  if (engine.element) within.append(engine.element)
})
afterAll(() => engine.dispose())

beforeEach(async () => {
  recordBridge()
  const { block, scene } = engine
  scene.create()
  for (const [index, [width, height]] of [
    [1080, 1920],
    [1080, 1350],
    [1000, 1300],
  ].entries()) {
    const page = block.create('page')
    block.appendChild(scene.get()!, page)
    block.setSize(page, width!, height!)
    block.setPositionX(page, index * 1200)
  }
  await scene.zoomToBlock(scene.getPages()[0]!, { padding: 40 })
})

test('the agent and the person open the preview of a page, and hide what its place covers', async () => {
  const stored: SafeZoneSettings[] = []
  const surface = (previewRequest?: PreviewRequest) => (
    <PagePlacements
      c={c}
      within={within}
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
  const covered = () => [...within.querySelectorAll('.brisel-safe-zones text')].map((label) => label.textContent)
  await expect.poll(covered).toContain('Profile row')
  await userEvent.click(window.getByRole('button', { name: 'Safe zones', exact: true }))
  expect(covered()).toEqual([])
  expect(stored).toEqual([{ show: false }])

  const panel = window.getByRole('complementary', { name: 'Preview' })
  update(surface({ tabId: 'tab', view: 'reels', at: 1, page: 0 }))
  await expect.element(panel).toHaveTextContent('Reels')
  await expect.poll(() => Number(within.dataset.room)).toBeGreaterThan(0)
  await userEvent.click(window.getByRole('button', { name: 'Close preview' }))
  await expect.element(panel).not.toBeInTheDocument()
  expect(within.dataset.room).toBe('0')
  await userEvent.click(window.getByRole('button', { name: 'Preview' }))
  await expect.element(panel).toBeVisible()
})
