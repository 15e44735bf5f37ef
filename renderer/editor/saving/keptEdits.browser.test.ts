/*
 * Checks in a real browser database how edits that a vanished window left behind get back to the
 * host. Each test puts entries on the shelf, gives a new `KeptEdits` the present data folder and
 * designs through `recover`, then looks at what reached `invoke`. The host is a stub, and its
 * answers steer the path that an entry takes.
 */
import { openDB } from 'idb'
import { newerVersionMessage } from 'renderer/bridge'
import { expect, onTestFinished, test, vi } from 'vitest'
import { EditorSessions } from '../sessions/EditorSessions'
import { KeptEdits } from './KeptEdits'

/** Over a host that answers so. */
async function openShelf(invoke: (channel: never, payload: never) => Promise<unknown>) {
  vi.stubGlobal('brisel', { invoke })
  const shelf = await openDB('brisel.keptEdits', 1, { upgrade: (shelf) => void shelf.createObjectStore('edits') })
  // The database outlives a test. Without the clearing, entries left by one would be recovered in
  // the next, which uses `/mine` too.
  onTestFinished(async () => {
    vi.unstubAllGlobals()
    await shelf.clear('edits')
    shelf.close()
  })
  return shelf
}

test('edits of a window that is gone wait for the data folder that they were made in, and for their design', async () => {
  const invoke = vi.fn(async () => undefined)
  const shelf = await openShelf(invoke)
  // The scene repeats the folder, so the payload of a save shows which folder its edits came from.
  const left = (dataFolder: string, id: string) => ({ window: 'gone', dataFolder, save: { id, scene: dataFolder } })
  await shelf.put('edits', left('/mine', 'sample'), 1)
  await shelf.put('edits', left('/mine', 'deleted'), 2)
  const open = (dataFolder: string, ...ids: readonly string[]) =>
    new KeptEdits(new EditorSessions(), () => {}).recover({ dataFolder, documents: ids.map((id) => ({ id })) })

  await open('/other', 'sample', 'deleted')
  expect([invoke.mock.calls, await shelf.count('edits')]).toEqual([[], 2])
  // `deleted` isn't among these designs, so its entry stays on the shelf until the next call lists
  // it.
  await open('/mine', 'sample')
  expect(invoke.mock.calls).toEqual([['save', { id: 'sample', scene: '/mine' }]])
  await open('/mine', 'sample', 'deleted')
  expect(invoke).toHaveBeenLastCalledWith('save', { id: 'deleted', scene: '/mine' })
  expect(await shelf.count('edits')).toBe(0)
})

test('edits of a design whose file somebody has deleted are stored in its place', async () => {
  // The kept revision 6 is below 7, so the first save is refused. `tabOpen` then tells of revision
  // 7 without a scene, and the save that follows carries 7 and `keepMine`.
  const invoke = vi.fn(async (channel: string, { revision = 0 }: { readonly revision?: number }) => {
    if (channel === 'tabOpen') return { scene: null, revision: 7 }
    if (revision < 7) throw new Error(newerVersionMessage)
    return {}
  })
  const shelf = await openShelf(invoke)
  await shelf.put('edits', { window: 'gone', dataFolder: '/mine', save: { id: 'd', tabId: 't', revision: 6 } }, 1)
  const documents = [{ id: 'd', tabs: [{ id: 't', kind: 'design' as const }] }]
  await new KeptEdits(new EditorSessions(), () => {}).recover({ dataFolder: '/mine', documents })
  expect(invoke).toHaveBeenLastCalledWith('save', { id: 'd', tabId: 't', revision: 7, keepMine: true })
  expect(await shelf.count('edits')).toBe(0)
})

test('edits of a tab that was deleted get one of the same kind and style', async () => {
  // One answer serves both calls: the `new` in it is the tab that the save must go to.
  const invoke = vi.fn(async () => ({ selectedTabId: 'new' }))
  const shelf = await openShelf(invoke)
  const like = { designType: 'video', designBrandId: 'sea' }
  await shelf.put('edits', { window: 'gone', dataFolder: '/mine', save: { id: 'd', tabId: 'gone' }, like }, 1)
  const documents = [{ id: 'd', tabs: [{ id: 't', kind: 'design' as const }] }]
  await new KeptEdits(new EditorSessions(), () => {}).recover({ dataFolder: '/mine', documents })
  expect(invoke.mock.calls).toEqual([
    ['tabDesignWithStyle', { id: 'd', tabId: 't', like }],
    ['save', { id: 'd', tabId: 'new', keepMine: true }],
  ])
})
