import { join } from 'node:path'
import type { BrowserContext, CDPSession, Page } from 'playwright'
import type { Snapshot } from '../renderer/bridge'
import type { Figure } from '../tools/bench'
import { projectRoot } from '../tools/typescript/areas.mjs'
import { buildForPage } from './browser/runInPage'
import { openDesign, openWindow, withStudio } from './browser/withStudio'

const rounds = 5
const few = 3
const many = 30
const designs = ['Plum bread', 'Long Table', 'Pottery classes']

/** How soon a design is there after the click on its chat, and what is left of it after the person has gone on. */
export default async function measure(): Promise<Figure[]> {
  const bare = await buildForPage(join(projectRoot, 'benchmarks', 'browser', 'bareDesign.ts'))
  return withStudio(async (context, address) => {
    const times = { bare: [] as number[], first: [] as number[], second: [] as number[] }
    // In turn, so that a busy moment meets all of them.
    for (let round = 0; round < rounds; round++) {
      const { first, second, design } = await openTwo(context, address)
      times.first.push(first)
      times.second.push(second)
      times.bare.push(await drawBare(context, address, bare.script, design))
    }
    const { growth, warnings } = await leaveMany(context, address)
    return [
      {
        name: 'From the click on a chat to its painted page, to an engine that draws it on a bare page',
        ratio: Math.min(...times.first) / Math.min(...times.bare),
        limit: 1.5,
      },
      {
        name: 'The second design of a window, to the first',
        ratio: Math.min(...times.second) / Math.min(...times.first),
        limit: 0.8,
      },
      { name: `Memory in use after ${many} designs, to that after ${few}`, ratio: growth, limit: 1.1 },
      { name: 'Warnings of too many graphics contexts', ratio: warnings, limit: 0 },
    ]
  })
}

interface StoredDesign {
  readonly id: string
  readonly scene: string
}

async function openTwo(context: BrowserContext, address: string) {
  const page = await openWindow(context, address)
  const first = await openDesign(page, designs[0]!)
  const design = await page.evaluate(async () => {
    const { active } = (await window.brisel!.invoke('snapshot')) as Snapshot
    return { id: active!.id, scene: active!.scene! } satisfies StoredDesign
  })
  await leaveDesign(page)
  const second = await openDesign(page, designs[1]!)
  await page.close()
  return { first, second, design }
}

async function leaveDesign(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^Back to/ }).click()
  await page.locator('.brisel-editor-surface').waitFor({ state: 'detached' })
}

/** The floor: the host's page without the studio in it. */
async function drawBare(context: BrowserContext, address: string, script: string, design: StoredDesign) {
  const page = await context.newPage()
  await page.route(address, async (route) => {
    const response = await route.fetch()
    const own = /<(?:script|link)[^>]*(?:src|href)="\.\/assets[^>]*>(?:<\/script>)?/g
    await route.fulfill({ response, body: (await response.text()).replace(own, '') })
  })
  await page.goto(address, { waitUntil: 'networkidle' })
  const time = await page.evaluate(
    async ({ script, design }) => {
      const start = performance.now()
      const element = document.createElement('script')
      element.textContent = script
      document.head.append(element)
      const { benchmark } = window as unknown as { benchmark(scene: string, id: string): Promise<void> }
      await benchmark(design.scene, design.id)
      return performance.now() - start
    },
    { script, design },
  )
  await page.close()
  return time
}

async function leaveMany(context: BrowserContext, address: string) {
  const page = await openWindow(context, address)
  let warnings = 0
  page.on('console', (message) => {
    if (message.text().includes('Too many active WebGL contexts')) warnings++
  })
  const session = await context.newCDPSession(page)
  let early = 0
  for (let count = 1; count <= many; count++) {
    await openDesign(page, designs[count % designs.length]!)
    await leaveDesign(page)
    if (count === few) early = await bytesInUse(page, session)
  }
  const growth = (await bytesInUse(page, session)) / early
  await page.close()
  return { growth, warnings }
}

/** Of the window's scripts, with the memories of its engines. */
async function bytesInUse(page: Page, session: CDPSession): Promise<number> {
  // The picture of a design that was left may still be on its way.
  await page.waitForTimeout(2000)
  await session.send('HeapProfiler.collectGarbage')
  let bytes = 0
  const add = ({ chunk }: { readonly chunk: string }) => void (text += chunk)
  let text = ''
  session.on('HeapProfiler.addHeapSnapshotChunk', add)
  await session.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false })
  session.off('HeapProfiler.addHeapSnapshotChunk', add)
  const { snapshot, nodes } = JSON.parse(text) as {
    readonly snapshot: { readonly meta: { readonly node_fields: readonly string[] } }
    readonly nodes: readonly number[]
  }
  const fields = snapshot.meta.node_fields
  for (let at = fields.indexOf('self_size'); at < nodes.length; at += fields.length) bytes += nodes[at]!
  return bytes
}
