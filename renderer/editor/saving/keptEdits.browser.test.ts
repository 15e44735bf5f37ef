import { openDB } from 'idb'
import { expect, onTestFinished, test, vi } from 'vitest'
import { EditorSessions } from '../sessions/EditorSessions'
import { KeptEdits } from './KeptEdits'

test('edits of a window that is gone are stored by the data folder that they were made in, and wait for it', async () => {
  const invoke = vi.fn(async () => undefined)
  vi.stubGlobal('brisel', { invoke })
  const shelf = await openDB('brisel.keptEdits', 1, { upgrade: (shelf) => void shelf.createObjectStore('edits') })
  onTestFinished(async () => {
    vi.unstubAllGlobals()
    await shelf.clear('edits')
    shelf.close()
  })
  const left = (dataFolder: string, id: string) => ({ window: 'gone', dataFolder, save: { id, scene: dataFolder } })
  await shelf.put('edits', left('/mine', 'sample'), 1)
  await shelf.put('edits', left('/mine', 'deleted'), 2)
  const open = (dataFolder: string) =>
    new KeptEdits(new EditorSessions(), () => {}).recover({ dataFolder, documents: [{ id: 'sample' }] })

  await open('/other')
  expect([invoke.mock.calls, await shelf.count('edits')]).toEqual([[], 2])
  await open('/mine')
  expect(invoke.mock.calls).toEqual([['save', { id: 'sample', scene: '/mine' }]])
  expect(await shelf.count('edits')).toBe(0)
})
