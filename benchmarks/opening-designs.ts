/*
 * Measures how designs open in the built studio and turns the results into ratios with limits.
 * Each round opens two designs in a new window, takes the first one's scene from it and has the
 * bare page draw that same scene for comparison. After the rounds, one more window opens and
 * leaves many designs in a row to show whether memory grows. All windows share one browser
 * context, on which the number of rounds relies.
 */
import type { BrowserContext, CDPSession, Page } from 'playwright'
import type { Snapshot } from 'renderer/bridge'
import type { Figure } from 'tools/bench'
import { button } from 'tools/testing/inStudio'
import { callsTo } from './measuring/withPage'
import { openDesign, openWindow, withStudio } from './measuring/withStudio'

/** The browser keeps a window's compiled scripts only from its third visit on. */
const rounds = 4
/**
 * Both counts are multiples of the number of designs, so the heaps that are compared follow the
 * same design: 3 and 12 both lead to `designs[0]`.
 */
const few = 3
const many = 12
/** Milliseconds that the bars and panels may come after the page. */
const patience = 300
const designs = ['Plum bread', 'Long Table', 'Pottery classes']

/** How soon a design is there after the click on its chat, and what is left of it after the person has gone on. */
export default (): Promise<readonly Figure[]> =>
  withStudio(async (context, address) => {
    const times = { bare: [] as number[], first: [] as number[], second: [] as number[], around: [] as number[] }
    let outside = 0
    // In turn, so that a busy moment meets all of them.
    for (let round = 0; round < rounds; round++) {
      const { first, second, around, design, changes } = await openTwo(context, address)
      times.first.push(first)
      times.second.push(second)
      times.around.push(around)
      // The most, not the least: a change in a single round is enough to pass the limit of 0.
      outside = Math.max(outside, changes)
      times.bare.push(await drawBare(context, address, design))
    }
    const { growth, rest, warnings } = await leaveMany(context, address)
    return [
      {
        name: 'From the click on a chat to its painted page, to an engine that draws it on a bare page',
        ratio: Math.min(...times.first) / Math.min(...times.bare),
        limit: 1.5,
      },
      {
        name: 'The second design of a window, to the first',
        ratio: Math.min(...times.second) / Math.min(...times.first),
        limit: 0.6,
      },
      {
        name: 'From the painted page to the bars and controls around it, to what one may wait for them',
        ratio: Math.min(...times.around) / patience,
        limit: 1,
      },
      { name: 'Changes outside the editor for an undone step', ratio: outside, limit: 0 },
      { name: `Memory in use after ${many} designs, to that after ${few}`, ratio: growth, limit: 1.03 },
      { name: 'Memory in use after a design, to that while it is open', ratio: rest, limit: 0.3 },
      { name: 'Warnings of too many graphics contexts', ratio: warnings, limit: 0 },
    ]
  }, 'bareDesign')

interface StoredDesign {
  readonly id: string
  readonly scene: string
}

async function openTwo(context: BrowserContext, address: string) {
  const page = await openWindow(context, address)
  const first = await openDesign(page, designs[0]!)
  const around = await untilInterface(page)
  // Has to come before the design is left, as it reads the active one.
  const design = await page.evaluate(async () => {
    const { active } = (await window.brisel!.invoke('snapshot')) as Snapshot
    return { id: active!.id, scene: active!.scene! } satisfies StoredDesign
  })
  await leaveDesign(page)
  const second = await openDesign(page, designs[1]!)
  const changes = await changesOfUndo(page)
  await page.close({ runBeforeUnload: false })
  return { first, second, around, design, changes }
}

/**
 * Ends with the last of the three buttons, as they are awaited together. The clock runs in Node,
 * so the way to the browser and back is included.
 */
async function untilInterface(page: Page): Promise<number> {
  const start = performance.now()
  await Promise.all(['Save', 'Text', 'Zoom options'].map((name) => button(page, name).waitFor()))
  return performance.now() - start
}

/** How often the window around the editor changes while one of several edits is undone. */
async function changesOfUndo(page: Page): Promise<number> {
  await page.getByRole('button', { name: 'Edit: Text' }).first().focus()
  for (const _ of designs) await page.keyboard.press('ArrowRight')
  // The edits have to be in before the observer starts, or their own changes could count as those
  // of the undoing.
  await page.locator('.brisel-editor-surface[data-save-state="dirty"]').waitFor()
  // A handle leaves the array in the page, where the observer goes on filling it until its length
  // is read.
  const changes = await page.evaluateHandle(() => {
    const found: string[] = []
    // A text node has no `closest`, so its parent is asked. A node without a parent element counts
    // as outside.
    const isOutside = ({ target }: MutationRecord) =>
      !(target instanceof Element ? target : target.parentElement)?.closest('.brisel-editor-surface')
    new MutationObserver((records) => {
      for (const record of records.filter(isOutside)) found.push(record.type)
    }).observe(document.body, { subtree: true, childList: true, attributes: true, characterData: true })
    return found
  })
  await page.keyboard.press('Control+z')
  await page.locator('button[aria-label="Redo"]:enabled').waitFor()
  // Whatever follows from it comes within a few frames.
  await page.waitForTimeout(500)
  return changes.evaluate((found) => found.length)
}

async function leaveDesign(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^Back to/ }).click()
  // As long as the old surface is there, the next `openDesign` could find it, no longer busy, and
  // stop its clock too early.
  await page.locator('.brisel-editor-surface').waitFor({ state: 'detached' })
}

/** The floor. */
async function drawBare(context: BrowserContext, address: string, { id, scene }: StoredDesign): Promise<number> {
  const page = await context.newPage()
  await page.goto(`${address}bareDesign.html`)
  await page.waitForLoadState('networkidle')
  const time = await callsTo<typeof import('./pages/bareDesign')>(page)('timeDesign', scene, id)
  await page.close()
  return time
}

/**
 * Stays in one window, so that whatever designs leave behind adds up. With 50 MB while the third
 * design is open, 10 MB after it and 10.2 MB after the twelfth, `rest` is 0.2 and `growth` 1.02,
 * both within their limits.
 */
async function leaveMany(context: BrowserContext, address: string) {
  const page = await openWindow(context, address)
  let warnings = 0
  page.on('console', (message) => {
    if (message.text().includes('Too many active WebGL contexts')) warnings++
  })
  const session = await context.newCDPSession(page)
  let open = 0
  let early = 0
  for (let count = 1; count <= many; count++) {
    await openDesign(page, designs[count % designs.length]!)
    if (count === few) open = await bytesInUse(page, session)
    await leaveDesign(page)
    if (count === few) early = await bytesInUse(page, session)
  }
  const growth = (await bytesInUse(page, session)) / early
  await page.close()
  return { growth, rest: early / open, warnings }
}

/** Of the window's scripts, with the memories of its engines. What the browser compiles as they run is its own affair. */
async function bytesInUse(page: Page, session: CDPSession): Promise<number> {
  // The picture of a design that was left may still be on its way.
  await page.waitForTimeout(2000)
  await session.send('HeapProfiler.collectGarbage')
  let bytes = 0
  const add = ({ chunk }: { readonly chunk: string }) => void (text += chunk)
  let text = ''
  session.on('HeapProfiler.addHeapSnapshotChunk', add)
  // The snapshot arrives as pieces of one JSON text through the event, and is complete when this
  // call returns.
  await session.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false })
  session.off('HeapProfiler.addHeapSnapshotChunk', add)
  const { snapshot, nodes } = JSON.parse(text) as {
    readonly snapshot: {
      readonly meta: { readonly node_fields: readonly string[]; readonly node_types: readonly [readonly string[]] }
    }
    readonly nodes: readonly number[]
  }
  const { node_fields: fields, node_types: types } = snapshot.meta
  const [type, size] = ['type', 'self_size'].map((field) => fields.indexOf(field)) as [number, number]
  const compiled = types[0].indexOf('code')
  // `nodes` is one flat list with `fields.length` numbers for each node: with seven fields, the
  // second node starts at 7. A node's type is an index into `types[0]`, by which compiled code is
  // left out.
  for (let at = 0; at < nodes.length; at += fields.length) if (nodes[at + type] !== compiled) bytes += nodes[at + size]!
  return bytes
}
