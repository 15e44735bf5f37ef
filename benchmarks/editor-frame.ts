import type { Figure } from 'tools/bench'
import { type Deed, deeds } from './measuring/canvasDeeds'
import { countThreadWork } from './measuring/threadWork'
import { type OpenPage, withPage } from './measuring/withPage'
import type { Frame } from './pages/editorFrame'

/** The same work takes this thread up to half as long again when its neighbours are busy: only the quietest of many goes tells. */
const rounds = 2
/** Code is slow at its first go, and a person opens one design after the other. */
const openings = 8

type EditorFrame = typeof import('./pages/editorFrame')
type Name = keyof typeof deeds | 'open'
const names = Object.keys(deeds) as (keyof typeof deeds)[]

/** What bars and panels take from the hand that works on the canvas. */
export default (): Promise<readonly Figure[]> =>
  withPage<EditorFrame>('editorFrame', async (first, openAnother) => {
    // In profiles a page's second engine took longer for the same work, whatever lay around it.
    const opened = { bare: first, editor: await openAnother() }
    const counts = { bare: await countThreadWork(first.page), editor: await countThreadWork(opened.editor.page) }
    const least: Record<Frame, Partial<Record<Name, number>>> = { bare: {}, editor: {} }
    const kinds = ['bare', 'editor'] as const
    const note = (kind: Frame, name: Name, seconds: number) => {
      least[kind][name] = Math.min(least[kind][name] ?? Number.POSITIVE_INFINITY, seconds)
    }
    // In turn, so that a busy moment meets both.
    for (let opening = 0; opening < openings; opening++)
      for (const kind of kinds) {
        const { page, call } = opened[kind]
        note(kind, 'open', await counts[kind](() => call('open', kind)))
        // Nobody leaves a design before its panels are there.
        await page.waitForTimeout(500)
        await call('close')
      }
    for (let round = 0; round < rounds; round++)
      for (const kind of kinds) {
        const { call } = opened[kind]
        await call('open', kind)
        for (const name of names) {
          const deed: Deed = deeds[name]
          for (let go = 0; go < (deed.goes ?? 1); go++)
            note(kind, name, await workOfDeed(deed, opened[kind], counts[kind], `${name}, ${kind}`))
        }
        await call('close')
      }
    const all: readonly (readonly [Name, Pick<Deed, 'name' | 'limit'>])[] = [
      ['open', { name: 'Opening 1,000 blocks', limit: 2 }],
      ...names.map((name) => [name, deeds[name]] as const),
    ]
    return all.map(([key, { name, limit }]) => ({
      name: `${name} with all panels open, to the canvas alone`,
      ratio: least.editor[key]! / least.bare[key]!,
      limit,
    }))
  })

/** Seconds of the main thread for each part. */
async function workOfDeed(
  deed: Deed,
  { page, call }: OpenPage<EditorFrame>,
  workOf: (task: () => Promise<unknown>) => Promise<number>,
  title: string,
): Promise<number> {
  // What the last one has left is no part of it, neither its view nor its work.
  await call('settle')
  const hand = { page, call, places: await call('places') }
  await deed.prepare?.(hand)
  await page.waitForTimeout(300)
  const before = await call('state')
  const work = await workOf(async () => {
    await deed.run(hand)
    await call('frames', 2)
  })
  const hasChanged = (await call('state')) !== before
  await deed.finish?.(hand)
  if (!hasChanged && !deed.changesNothing) throw new Error(`Nothing has changed (${title}).`)
  return work / deed.parts
}
