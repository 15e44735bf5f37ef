/*
 * Checks what a start makes of records that were damaged on the disk: tests fill a folder through
 * one store, spoil a file by hand and open the folder again. Sound parts have to stay, and the
 * person hears of the loss through the design's error or the list of damaged names. A file that
 * can't be read for a passing reason has to stop the start instead.
 */
import { readdir, readFile, rename, rm, symlink, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { beforeEach, expect, test, vi } from 'vitest'
import { initialSettings } from '../samples/initialSettings'
import { testFolder } from '../testing/testHost'
import { newDesign, newTab } from './changes'
import { Store } from './Store'

const open = (folder: string) =>
  Store.open(folder, { settings: initialSettings.new, library: { files: [], packs: [] } })

const tab = newTab({ kind: 'design' })
const said = ['one', 'two', 'three'].map((content) => ({ role: 'user', content }) as const)
const turn = { id: 'turn', tabId: tab.id, script: [], awaits: 'review' } as const

/**
 * The second design shows that damage in one record leaves its neighbour alone.
 */
async function storedFolder() {
  const folder = await testFolder()
  const store = await open(folder)
  const [design, other] = [newDesign('Poster', tab, { messages: said, turn }), newDesign('Other', tab)]
  await store.change((draft) => {
    for (const each of [design, other]) draft.putDesign(each)
    draft.changeSettings({ preferences: { ...draft.settings.preferences, heardFrom: 'A friend' } })
  })
  return { folder, design, other, record: join(folder, 'designs', design.id, 'design.json') }
}

// Reading reports damage on the console. Without void the hook would return the mock, and Vitest
// would call that function as a cleanup.
beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

// Rows give the damage laid over the stored design, then what differs from that design once read,
// besides the error. Of four messages the one with a number as content and the null go, so two
// stay. The plan lacks its texts and goes without its tab, which leaves no difference.
test.each([
  ['a message', { messages: [said[0], { role: 'user', content: 5 }, null, said[2]] }, { messages: [said[0], said[2]] }],
  ['a turn', { turn: { ...turn, tabId: 'gone' } }, { turn: undefined }],
  ['the selection', { selectedTabId: 'gone' }, { selectedTabId: tab.id }],
  ['a plan', { tabs: [{ ...tab, plan: { pages: [] } }] }, {}],
  ['a value in a tab', { tabs: [{ ...tab, revision: 'x', name: 'Front' }] }, { tabs: [{ ...tab, name: 'Front' }] }],
])('%s that is damaged is left out alone, and the person reads of it', async (_, damage, left) => {
  const { folder, design, other, record } = await storedFolder()
  await writeFile(record, JSON.stringify({ ...design, ...damage }))
  // The second start meets the same damaged file. A copy is named by a hash of the record's
  // content, so both starts share one.
  for (let start = 0; start < 2; start++) {
    const { designs } = (await open(folder)).records
    const error = 'A part of this chat was damaged and is left out.'
    expect(designs.get(design.id)).toEqual({ ...design, ...left, error })
    expect(designs.get(other.id)).toEqual(other)
  }
  expect(await readdir(join(record, '..'))).toEqual([
    'design.json',
    expect.stringMatching(/^design\.json\.unreadable-/),
  ])
})

test('of a record that breaks off everything before is there, and the person reads of it', async () => {
  const { folder, design, other, record } = await storedFolder()
  const whole = await readFile(record, 'utf8')
  const error = 'A part of this chat was damaged and is left out.'
  // The first text breaks off inside the third message, after title, tabs and two messages. The
  // second holds nothing readable, so the design gets the fallback title under its folder's id.
  for (const [text, left] of [
    [
      whole.slice(0, whole.indexOf('three')),
      { title: design.title, tabs: design.tabs, messages: said.slice(0, 2), error },
    ],
    ['\0'.repeat(500), { title: 'Damaged chat', messages: [], error }],
  ] as const) {
    await writeFile(record, text)
    const { records, damaged } = await open(folder)
    expect(records.designs.get(design.id)).toMatchObject(left)
    expect(records.designs.get(other.id)).toEqual(other)
    expect(damaged).toEqual([`“${left.title}”`])
  }
})

test('of a log with a damaged line all changes before it hold, and the others stay beside it', async () => {
  const { folder, design, record } = await storedFolder()
  const store = await open(folder)
  const names = ['x'.repeat(50_000), 'first', 'second', 'third']
  for (const title of names) await store.change((draft) => draft.putDesign({ ...draft.design(design.id), title }))
  const log = await readFile(`${record}.log`, 'utf8')
  // The bare quote spoils this line. The third change is sound but comes after the gap, so the
  // title stays “first”.
  await writeFile(`${record}.log`, log.replace('second', 'sec"ond'))
  const { records, damaged } = await open(folder)
  expect([records.designs.get(design.id)?.title, damaged]).toEqual(['first', ['“first”']])
  const kept = (await readdir(join(record, '..'))).find((name) => /unreadable.*log$/.test(name))
  expect(await readFile(join(record, '..', kept!), 'utf8')).toContain('third')
})

test('of damaged settings all others stay', async () => {
  const { folder } = await storedFolder()
  const file = join(folder, 'settings.json')
  const settings = JSON.parse(await readFile(file, 'utf8'))
  await writeFile(
    file,
    JSON.stringify({ ...settings, userServers: 5, preferences: { ...settings.preferences, theme: [] } }),
  )
  // The theme and the servers, both of a wrong kind, fall back to their initial values, while the
  // stored heardFrom survives beside them.
  const { preferences, userServers } = (await open(folder)).records.settings
  expect([preferences, userServers]).toEqual([{ ...initialSettings.new.preferences, heardFrom: 'A friend' }, []])
})

test('a record that can’t be read at the moment refuses the start, and is there at the next', async () => {
  const { folder, design, record } = await storedFolder()
  await rename(record, `${record}.away`)
  // A link to itself fails with ELOOP, which says nothing of the content, so the start is refused.
  // A missing file would count as no record.
  await symlink('design.json', record)
  await expect(open(folder)).rejects.toThrow(`Brisel didn't start, since ${record} can't be read at the moment.`)
  await rm(record)
  await rename(`${record}.away`, record)
  expect((await open(folder)).records.designs.get(design.id)).toEqual(design)
})
