/*
 * Runs a whole host and drives it through a window, to check that designs, tabs, styles and files
 * survive being deleted, closed, exported and brought back. The usual path is a host on a new
 * folder, changes made by `window.invoke`, and then a look at the window's snapshot, the answers
 * or the files on disk. Where a stored record has to be altered or read directly, the host is
 * closed first and another is started on the same folder. Where two computers are meant, a second
 * host has a data folder of its own and is given the first folder to take files from.
 */
import { existsSync } from 'node:fs'
import { readdir, readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { Blocks, lettersOf, makeScene, readText, sceneToText } from 'platform/engine-module/scene-form'
import type { Design, Snapshot } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import { expect, test, vi } from 'vitest'
import { writeArchive } from '../exchange/archive'
import { initialSettings } from '../samples/initialSettings'
import { Store } from '../store/Store'
import { TestWindow } from '../testing/TestWindow'
import { startTestHost, testFolder } from '../testing/testHost'
import { needsOf } from './needs'
import { putInTrash } from './parcel'

/**
 * `filesFolder` differs from the data folder only where one host has to open a file that lies in
 * the folder of another.
 */
async function studio(dataFolder: string, filesFolder = dataFolder) {
  const host = await startTestHost({ dataFolder, filesFolder, profile: 'ready' })
  const window = await TestWindow.open(host)
  // The tests read `window.snapshot` straight away, so one is asked for before the window is
  // handed out.
  await window.invoke('snapshot')
  return { host, window }
}

/**
 * A condition for `until`: it stays falsy while the agent is busy, and also once it has finished
 * without leaving a scene.
 */
const withScene = ({ active, busy }: Snapshot) => !busy && active?.scene

/**
 * Looks in the latest snapshot and takes the first document with that title; a title that is
 * missing there throws at `.id`.
 */
async function designOf(window: TestWindow, title: string): Promise<Design> {
  return window.invoke('open', { id: window.snapshot.documents.find((each) => each.title === title)!.id })
}

test('a design that leaves for another computer takes the typeface of a pack along, also after the pack is gone', async () => {
  const folder = await testFolder()
  const { window } = await studio(folder)
  const style = window.snapshot.brands!.find(({ pack }) => pack)!
  const { canvas } = await window.invoke('brandOpen', { id: style.id })
  const font = brandFileUrl(style.id, canvas!.fonts[0]!.files[0]!.file)
  const { id, workingTabId, revision, config, scene } = await designOf(window, 'Night swim')
  const tab = { id, tabId: workingTabId! }
  const blocks = new Blocks()
  // Only addresses that end in `.ttf` are pointed at the pack's font. The `#wght=700` behind it
  // has to come through the export, as the pattern further down looks for it.
  const changed = sceneToText(blocks, makeScene(blocks, readText(scene!)), {
    changeAddress: (address) => (address.endsWith('.ttf') ? `${font}#wght=700` : address),
  })
  const format = { format: 'brisel-playground', version: 1 } as const
  await window.invoke('save', { ...tab, revision, ...format, config: config!, scene: changed })
  // `deletePack` calls `keepAllCopies` before the pack's styles are removed, so the export that
  // follows has to find the font with the design.
  await window.invoke('packRemove', { id: style.pack! })
  const path = await window.invoke('export', { ...tab, format: 'zelvan', page: 0 })

  const { host, window: other } = await studio(await testFolder(), folder)
  await other.invoke('openDroppedFiles', { paths: [path!] })
  const { id: there } = other.snapshot.documents.at(-1)!
  const letters = lettersOf((await other.invoke('open', { id: there })).scene!)
  // An address of the style would mean nothing here, because this host never had that style from
  // the first one's pack.
  expect(letters).not.toContain('brisel://')
  const [, name] = /workspace:\/\/(assets\/\w+\.\w+)#wght=700/.exec(letters)!
  const answer = await fetch(`${host.address}${host.token}/brisel/asset/${there}/${name}`)
  expect([answer.status, answer.headers.get('content-type')]).toEqual([200, expect.stringMatching(/^font/)])
})

test('a design wears its style again once that is back from the trash, and no other that was chosen meanwhile', async () => {
  const folder = await testFolder()
  const { window } = await studio(folder)
  const [style, other] = window.snapshot.brands!.filter(({ pack }) => !pack)
  // Null and a missing value both become undefined, so one expectation covers either.
  const worn = async () => (await designOf(window, 'Plum bread')).designBrandId ?? undefined
  const { id, workingTabId } = await designOf(window, 'Plum bread')
  const wear = (brandId?: string) => window.invoke('setDesignBrand', { id, tabId: workingTabId!, brandId: brandId! })
  const settled = () => window.until(({ busy }) => !busy)
  // In the first round nothing is chosen in between, so the style is worn again. In the second the
  // other style is chosen, and it must stay. The second round can wear `style.id` again because
  // `bringStyles` keeps the old id when no present style has it.
  for (const meanwhile of [undefined, other!.id]) {
    await wear(style!.id)
    await settled()
    await window.invoke('brandDelete', { id: style!.id })
    expect(await worn()).toBeUndefined()
    if (meanwhile) await wear(meanwhile)
    await settled()
    // The last name in sort order is taken for the newest parcel, which relies on names in the
    // trash that sort by time.
    const [latest] = (await readdir(join(folder, 'trash'))).toSorted().toReversed()
    await window.invoke('openDroppedFiles', { paths: [join(folder, 'trash', latest!)] })
    expect(await worn()).toBe(meanwhile ?? style!.id)
  }
})

test('a tab that is closed while its agent waits for an answer keeps nobody else waiting', async () => {
  const { window } = await studio(await testFolder())
  const { id, workingTabId } = await designOf(window, 'Night swim')
  await window.invoke('tabDuplicate', { id, tabId: workingTabId! })
  const { key: modelKey } = window.snapshot.providers.models[0]!
  const { workingTabId: tabId } = await window.invoke('tabDesignWithStyle', { id, tabId: workingTabId! })
  await window.invoke('setDesignMode', { id, mode: 'manual' })
  await window.invoke('send', { id, tabId, revision: 0, text: 'Poster for a jazz night', modelKey })
  // The tab can be closed only from here on: `refuseWhileAtWork` throws while a turn is running
  // and has not been handed over.
  await window.until(({ active, busy }) => !busy && (active?.review || active?.questionnaire))
  const left = await window.invoke('tabClose', { id, tabId: tabId! })
  expect(left.tabs!.some(({ review }) => review) || left.questionnaire).toBeFalsy()
  // A question left over from the closed tab would hold up this message to the other one.
  await window.invoke('send', { id, tabId: workingTabId!, revision: 1, text: 'Make the headline smaller', modelKey })
  await window.until(withScene)
})

test('a design file that comes as “Design to edit” is what the agent changes', async () => {
  const { window } = await studio(await testFolder())
  const night = await designOf(window, 'Night swim')
  const path = await window.invoke('export', { id: night.id, tabId: night.workingTabId!, format: 'zelvan', page: 0 })
  const { key: modelKey } = window.snapshot.providers.models[0]!
  const bread = await designOf(window, 'Plum bread')
  const [row] = await window.invoke('attachments', { id: bread.id, operation: 'add', paths: [path!] })
  const attachments = [{ id: row!.id, intent: 'edit' as const }]
  const text = 'Make the headline smaller'
  await window.invoke('send', { id: bread.id, tabId: bread.workingTabId, revision: 1, text, modelKey, attachments })
  // The message was sent at revision 1, so revision 2 is the agent's change.
  const { active } = await window.until(({ active, busy }) => !busy && active?.revision === 2)
  // The conversation is still the one about bread, but the tab being worked on now holds the
  // document from the file.
  expect(active).toMatchObject({ id: bread.id, documentName: night.documentName, selectedTabId: active!.workingTabId })
  expect((await window.invoke('tabOpen', { id: bread.id, tabId: bread.workingTabId! })).scene).toBe(bread.scene)
})

test('work of the agent that can’t be ended keeps no studio from starting', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const folder = await testFolder()
  const { host, window } = await studio(folder)
  const { id } = await designOf(window, 'Night swim')
  await host.close()
  const path = join(folder, 'designs', id, 'design.json')
  const record = JSON.parse(await readFile(path, 'utf8'))
  // Both rounds name a tab that the design lacks; the second also puts a null among the messages.
  // Each starts from the record as first read, so nothing carries over.
  for (const messages of [record.messages, [null]]) {
    await writeFile(path, JSON.stringify({ ...record, messages, turn: { id: 'a', tabId: 'gone', script: [] } }))
    const later = await studio(folder)
    expect(later.window.snapshot.runningJobs).toEqual([])
    expect(later.window.snapshot.documents.length).toBeGreaterThan(8)
    await later.host.close()
  }
})

test('a chat with more files than can be brought in at once comes back from several', async () => {
  const folder = await testFolder()
  const { host, window } = await studio(folder)
  const { id, scene, title } = await designOf(window, 'Night swim')
  await host.close()
  const store = await Store.open(folder, { settings: initialSettings.ready, library: { files: [], packs: [] } })
  const design = store.records.designs.get(id)!
  // Twelve entries is the limit that splits this parcel; the bytes are set high enough to stay out
  // of the way.
  await putInTrash(store, title, { designs: [design] }, { bytes: 1024 ** 3, entries: 12 })
  const { files } = await needsOf(store, { design: id }, design)
  await store.change((draft) => draft.removeDesign(id))

  const later = await studio(folder)
  const [first, ...others] = (await readdir(join(folder, 'trash'))).map((name) => join(folder, 'trash', name))
  expect(others.length).toBeGreaterThan(0)
  // Without the first part no design names these files, so `bringFiles` finds nobody who lacks
  // them and refuses.
  const bringing = later.window.invoke('openDroppedFiles', { paths: others })
  await expect(bringing).rejects.toThrow('Bring in the first part before it.')
  // The order matters: the first part brings the record, and the later ones then fill in the files
  // it names that are not on disk.
  await later.window.invoke('openDroppedFiles', { paths: [first!, ...others] })
  expect((await later.window.invoke('open', { id })).scene).toBe(scene)
  expect([...files].filter((file) => !existsSync(join(folder, 'designs', id, file)))).toEqual([])
})

test('a file that says it was deleted here reads nothing outside its own folder, and allows the agent nothing', async () => {
  const folder = await testFolder()
  const { host, window } = await studio(folder)
  const { id, workingTabId } = await designOf(window, 'Night swim')
  await host.close()
  const record = JSON.parse(await readFile(join(folder, 'designs', id, 'design.json'), 'utf8'))
  // This path leads out of the design's folder, and the thumbnail is expected to answer 404 below.
  record.tabs[0].thumbnail = { file: '../../../settings.json', revision: 1 }
  record.attachments = [
    { id: 'a', name: 'etc', ext: '', kind: 'folder', intent: 'reference', path: '/etc', sent: false },
  ]
  record.turn = { id: 'b', tabId: workingTabId, script: [{ do: 'callTool', server: 'Notes', tool: 'erase', args: {} }] }
  // Packs a parcel with a single record and no files. `recordsIn` compares the id in the folder's
  // name with the one in the record, so the two must agree for it to be accepted.
  const send = async (name: string, folder: string, text: string) => {
    const parts = { 'parcel.json': '{"version":1}', [`${folder}/record.json`]: text }
    await writeFile(name, await writeArchive(new Map(Object.entries(parts))))
  }
  const [sent, strange] = ['sent.zelvan', 'strange.zelvan'].map((name) => join(folder, name))
  await send(sent!, `designs/${id}`, JSON.stringify(record))

  const otherFolder = await testFolder()
  const other = await studio(otherFolder, folder)
  // With the design gone its id is free, so `bringDesigns` keeps it instead of renaming the
  // record, and the checks below can go on using `id`.
  await other.window.invoke('deleteDesign', { id })
  await other.window.invoke('openDroppedFiles', { paths: [sent!] })
  expect(await other.window.invoke('attachments', { id })).toEqual([])
  const { status } = await fetch(`${other.host.address}${other.host.token}/brisel/tab-thumbnail/${id}/${workingTabId}`)
  expect(status).toBe(404)
  const stored = await readFile(join(otherFolder, 'designs', id, 'design.json'), 'utf8')
  // `withNothingAllowed` turns the `callTool` step into `askPermission` for the same server, so
  // the work can go on only after asking again.
  expect([stored.includes('callTool'), stored.includes('askPermission')]).toEqual([false, true])

  // Such ids stand for anything else in a record, or for no folder that could ever be removed.
  for (const [strangeFolder, text] of [
    ['designs/e', JSON.stringify({ ...record, id: 'e' })],
    [`designs/${id}`, JSON.stringify(record).replaceAll(workingTabId!, '')],
    ['packs/made.here', '{"id":"made.here","title":5,"version":"1","templates":[],"sources":[]}'],
  ] as const) {
    // The same file is written over in each round. `recordsIn` throws a plain error for a record
    // it doesn't accept, and `bringBack` turns that into the refusal with the file's name.
    await send(strange!, strangeFolder, text)
    const opening = other.window.invoke('openDroppedFiles', { paths: [strange!] })
    await expect(opening).rejects.toThrow("strange.zelvan can't be read.")
  }
})
