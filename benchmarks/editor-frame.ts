import { fileURLToPath } from 'node:url'
import type { Page } from 'playwright'
import type { Figure } from '../tools/bench'
import { type Deed, deeds } from './browser/canvasDeeds'
import { editorFiles } from './browser/editorFiles'
import type { Frame, Places } from './browser/editorFrame'
import { withPage } from './browser/runInPage'
import { countThreadWork } from './browser/threadWork'

/** The same work takes this thread up to half as long again when its neighbours are busy: only the quietest of many rounds tells. */
const rounds = 3

type Name = keyof typeof deeds | 'open'
const names = Object.keys(deeds) as (keyof typeof deeds)[]

/** What bars and panels take from the hand that works on the canvas. */
export default async function measure(): Promise<Figure[]> {
  const entry = fileURLToPath(new URL('browser/editorFrame.ts', import.meta.url))
  const least: Record<Frame, Partial<Record<Name, number>>> = { bare: {}, editor: {} }
  await withPage(
    entry,
    async (first, openAnother) => {
      // In profiles a page's second engine took longer for the same work, whatever lay around it.
      const pages = { bare: first, editor: await openAnother() }
      const work = { bare: await countThreadWork(pages.bare), editor: await countThreadWork(pages.editor) }
      for (let round = 0; round < rounds; round++)
        for (const kind of ['bare', 'editor'] as const) {
          const [page, workSoFar] = [pages[kind], work[kind]]
          const note = (name: Name, seconds: number) => {
            least[kind][name] = Math.min(least[kind][name] ?? Number.POSITIVE_INFINITY, seconds)
          }
          const start = await workSoFar()
          await page.evaluate(`benchmark.open('${kind}')`)
          note('open', (await workSoFar()) - start)
          for (const name of names) note(name, await workOf(deeds[name], page, workSoFar, `${name}, ${kind}`))
          await page.evaluate('benchmark.close()')
        }
    },
    await editorFiles(),
  )
  const all: readonly (readonly [Name, Pick<Deed, 'name' | 'limit'>])[] = [
    ['open', { name: 'Opening 1,000 blocks', limit: 1.5 }],
    ...names.map((name) => [name, deeds[name]] as const),
  ]
  return all.map(([key, { name, limit }]) => ({
    name: `${name} with all panels open, to the canvas alone`,
    ratio: least.editor[key]! / least.bare[key]!,
    limit,
  }))
}

/** Seconds of the main thread for each part. */
async function workOf(deed: Deed, page: Page, workSoFar: () => Promise<number>, title: string): Promise<number> {
  // What the last one has left is no part of it, neither its view nor its work.
  await page.evaluate('benchmark.settle()')
  const hand = { page, places: await page.evaluate<Places>('benchmark.places()') }
  await deed.prepare?.(hand)
  await page.waitForTimeout(300)
  const before = await page.evaluate('benchmark.state()')
  const start = await workSoFar()
  await deed.run(hand)
  await page.evaluate('benchmark.frames(2)')
  const work = (await workSoFar()) - start
  const hasChanged = (await page.evaluate('benchmark.state()')) !== before
  await deed.finish?.(hand)
  if (!hasChanged && !deed.changesNothing) throw new Error(`Nothing has changed (${title}).`)
  return work / deed.parts
}
