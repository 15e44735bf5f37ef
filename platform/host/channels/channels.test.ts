/*
 * Exercises the host's channels from a window's side: the tests call them through `invoke` and
 * check the answers, the refusals, the pushed snapshots and sometimes the files on disk. Steps
 * within a test build on the state that the earlier ones left, so their order matters. Where a
 * restart is played, the first host is closed and a second one starts on the same data folder.
 * Design tests begin with `newDesign`, whose `save` is bound to one design and tab, so that a test
 * states little more than the revision it claims to know and the scene.
 */
import { readdir, rm, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { configForSetup } from 'configurations'
import type { Snapshot } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { TestWindow } from '../testing/TestWindow'
import { openTestWindow, startTestHost, testFolder } from '../testing/testHost'

const config = configForSetup('vertical-stack')

/**
 * The caller picks the revision for `save`, which lets a test pose as a window that has fallen
 * behind.
 */
async function newDesign(window: TestWindow) {
  const { id, workingTabId } = await window.invoke('create', { title: 'Design' })
  const tabId = workingTabId!
  const save = (revision: number, scene: string, more: { readonly keepMine?: true } = {}) =>
    window.invoke('save', { id, tabId, revision, format: 'brisel-playground', version: 1, config, scene, ...more })
  return { id, tabId, save }
}

test('a save never goes over a version that its window knew nothing of', async () => {
  const window = await openTestWindow()
  const { id, tabId, save } = await newDesign(window)
  // A new tab stands at revision 0, and each accepted save adds one to the stored revision.
  expect((await save(0, 'first')).revision).toBe(1)
  // The same scene text still counts as a save, because the revision sent is not behind: 1 becomes
  // 2.
  expect((await save(1, 'first')).revision).toBe(2)
  expect((await save(2, 'second')).revision).toBe(3)
  // Sent again, since the answer was lost.
  expect((await save(2, 'second')).revision).toBe(3)
  // Revision 2 is behind the stored 3, and 'other' is not the stored scene, so this cannot pass as
  // a repeated save. `keepMine` changes nothing about that.
  for (const more of [{}, { keepMine: true }] as const)
    await expect(save(2, 'other', more)).rejects.toThrow('The design has a newer version than the one in this editor')
  // Here the window knows of revision 3, the stored one, so the save goes through and makes 4.
  expect(await save(3, 'other', { keepMine: true })).toMatchObject({ revision: 4, scene: 'other', workingTabId: tabId })

  const thumbnail = `data:image/png;base64,${Buffer.from('picture').toString('base64')}`
  await window.invoke('updateThumbnail', { id, tabId, revision: 4, thumbnail })
  const { pushes } = window
  const count = pushes.length
  // The same picture at the same revision ends before the design is changed. The next call, with
  // revision 3 below the known 4, ends even before its picture is stored. Neither may cause a
  // push.
  await window.invoke('updateThumbnail', { id, tabId, revision: 4, thumbnail })
  await window.invoke('updateThumbnail', { id, tabId, revision: 3, thumbnail })
  expect(pushes.length).toBe(count)
  expect(window.snapshot.active).toMatchObject({ revision: 4, thumbnailRevision: 4 })
})

test('pictures of pages are found again by what they show, also after a restart, and nobody hears of them', async () => {
  const dataFolder = await testFolder()
  const host = await startTestHost({ dataFolder })
  const window = await TestWindow.open(host)
  const { id } = await newDesign(window)
  // Both keys have the 64 hexadecimal digits that the channel asks for, but a picture is stored
  // for the first alone.
  const [key, other] = ['a'.repeat(64), 'b'.repeat(64)]
  // Read after the design is made, so that the pushes of its creation don't count.
  const { length } = window.pushes
  const image = `data:image/png;base64,${Buffer.from('page').toString('base64')}`
  await window.invoke('storePageThumbnail', { id, key, image, keep: [key] })
  expect(window.pushes).toHaveLength(length)
  // This key fails the pattern for keys, so it never becomes a property name in the design's
  // record.
  await expect(window.invoke('storePageThumbnail', { id, key: '__proto__', image, keep: [] })).rejects.toThrow()
  // The first host has to be done with the folder before the second one opens it.
  await host.close()

  const later = await openTestWindow({ dataFolder })
  const kept = await later.invoke('pageThumbnails', { id, keys: [key, other] })
  // A key without a picture is left out of the answer altogether, instead of standing there with
  // null.
  expect(kept).toEqual({ [key]: expect.stringMatching(`^brisel://asset/${id}/assets/[\\da-f]{64}\\.preview\\.png$`) })
})

test('a design whose file somebody has deleted says so, and can be saved again', async () => {
  const dataFolder = await testFolder()
  const host = await startTestHost({ dataFolder })
  const { id, save } = await newDesign(await TestWindow.open(host))
  const { workingTabId: tabId } = await save(0, 'first')
  await host.close()
  // Done while no host runs: the next one starts from a record that still names a scene whose file
  // is gone.
  await rm(join(dataFolder, 'designs', id, 'assets'), { recursive: true })

  const later = await openTestWindow({ dataFolder })
  const opened = await later.invoke('open', { id })
  // Opening does not reject. The loss is told in `error`, next to an empty scene, so the window
  // can still show the design.
  expect(opened).toMatchObject({ scene: null, error: expect.stringMatching(/^A file of this design is missing/) })
  const envelope = { format: 'brisel-playground', version: 1, config } as const
  // The record outlived its files and stands at revision 1, so this save is not behind. Since the
  // former scene file is missing, the handler also goes through `bringBackFiles` before it
  // answers.
  const saved = await later.invoke('save', { id, tabId: tabId!, revision: 1, ...envelope, scene: 'second' })
  expect([saved.scene, saved.error]).toEqual(['second', undefined])
})

test('files of a scene are kept however their address writes them', async () => {
  const window = await openTestWindow()
  const { id } = await newDesign(window)
  const keep = (resource: string) => window.invoke('persistSceneResource', { id, resource })
  // The `#` and the `é` are there on purpose: a reader that cuts at the first `#`, or takes the
  // text for something other than UTF-8, would get other bytes and so another address.
  const drawing = '<svg fill="#1a1">é</svg>'
  // The part after the closing `#` belongs to the address and not to the file, so it has to come
  // back behind the new address.
  const kept = await keep(`data:image/svg+xml;base64,${Buffer.from(drawing).toString('base64')}#part`)
  expect(kept).toMatch(/^workspace:\/\/assets\/[\da-f]{64}\.svg#part$/)
  // One form is percent-encoded and names a charset, the other carries the drawing as it is.
  // Neither has a fragment, so `#part` is added before comparing with the base64 form.
  for (const text of [`; charset=utf-8,${encodeURIComponent(drawing)}`, `;utf8,${drawing}`])
    expect(`${await keep(`data:image/svg+xml${text}`)}#part`).toBe(kept)
  // This is no absolute path, so it is read as a data address and refused. The path below takes
  // the other branch, for files handed to the window, and its refusal gives the file's name
  // without the folder.
  await expect(keep('blob:gone')).rejects.toThrow('This file can’t be stored.')
  await expect(keep('/etc/hosts')).rejects.toThrow("hosts can't be read.")
})

test('tabs open, take over from one another and close, but for the last one', async () => {
  const window = await openTestWindow()
  const { id, tabId: first, save } = await newDesign(window)
  // A tab can be duplicated once it has a scene, hence the save that follows.
  await expect(window.invoke('tabDuplicate', { id, tabId: first })).rejects.toThrow(
    'There is no design in this tab yet.',
  )
  await save(0, 'scene')
  const copy = await window.invoke('tabDuplicate', { id, tabId: first })
  const second = copy.workingTabId!
  // The copy is selected at once and brings along the scene and its revision.
  expect(copy).toMatchObject({ selectedTabId: second, revision: 1, scene: 'scene' })
  expect(copy.tabs![1]).toMatchObject({ openedBy: 'user', from: { tabId: first } })

  // The order is given as the full list of tab ids, and the answer has to follow it.
  expect((await window.invoke('tabReorder', { id, order: [second, first] })).tabs!.map((tab) => tab.id)).toEqual([
    second,
    first,
  ])
  // The closed tab was the selected one, so both the selection and the working tab fall back to
  // the one that is left.
  expect(await window.invoke('tabClose', { id, tabId: second })).toMatchObject({
    selectedTabId: first,
    workingTabId: first,
  })
  await expect(window.invoke('tabClose', { id, tabId: first })).rejects.toThrow('The last open tab stays open.')
  // A closed tab is still known and can come back. A deleted one is gone for good, which the
  // refused `tabSelect` below shows.
  expect((await window.invoke('tabReopen', { id, tabId: second })).selectedTabId).toBe(second)
  expect((await window.invoke('tabDelete', { id, tabId: second })).tabs).toHaveLength(1)
  await expect(window.invoke('tabSelect', { id, tabId: second })).rejects.toThrow('This tab no longer exists.')

  // No style has this id. The new tab takes over the design type and goes without a brand, instead
  // of failing as a whole.
  const like = { designType: 'video', designBrandId: 'gone' }
  const { tabs } = await window.invoke('tabDesignWithStyle', { id, tabId: first, like })
  expect([tabs![1]!.designType, tabs![1]!.designBrandId]).toEqual(['video', undefined])
})

test('a sign-in prepares the workspace, then names a style for the start page', async () => {
  const window = await openTestWindow()
  // Pushes from opening the window are left out of the comparison below.
  const before = window.pushes.length
  await window.invoke('account', { action: 'login' })
  // Waiting for the end of the seeding makes sure that all its pushes have arrived before they are
  // compared.
  await window.until(({ seed }) => seed?.seeding === false)
  // Cuts a snapshot down to sign-in under way, signed in, and seeding; the last is undefined while
  // there is no `seed`.
  const state = ({ account, seed }: Snapshot) => [!!account.pending, account.signedIn, seed?.seeding]
  // The whole list is compared, so a push too many fails as well as a wrong order: first pending,
  // then signed in while seeding, then done.
  expect(window.pushes.slice(before).map(state)).toEqual([
    [true, false, undefined],
    [false, true, true],
    [false, true, false],
  ])
  expect(window.snapshot.providers.models.map(({ provider }) => provider)).toEqual(['brisel'])
  await window.invoke('account', { action: 'logout' })
  // An exact match: after signing out nothing of the account may linger, while `checked` stays
  // true.
  expect(window.snapshot.account).toEqual({ signedIn: false, checked: true, credits: null })
  await expect(window.invoke('openPlayground')).rejects.toThrow('Sign in to Brisel first.')
})

test('settings keep what they take and refuse the rest', async () => {
  const filesFolder = await testFolder()
  const window = await openTestWindow({ filesFolder })
  await window.invoke('preferences', { theme: 'dark', useCases: ['Print'] })
  expect(window.snapshot.preferences).toMatchObject({ theme: 'dark', useCases: ['Print'], onboarded: false })
  // Kept as a number, so the repeated call below can be compared with it.
  const { length: pushed } = window.pushes
  await window.invoke('preferences', { theme: 'dark', useCases: ['Print'] })
  expect(window.pushes.length, 'nothing is pushed when nothing changed').toBe(pushed)
  // The double cast gets a wrong value past the type checker, so that the host's own check at run
  // time is what refuses it.
  const wrong = { theme: 'pink' } as unknown as { theme: 'dark' }
  await expect(window.invoke('preferences', wrong)).rejects.toThrow('This setting could not be changed.')

  const [pack] = await window.invoke('experiments', { op: 'set', id: 'pack-create', state: 'enabled' })
  expect(pack).toMatchObject({ on: true, state: 'enabled' })
  await expect(
    window.invoke('experiments', { op: 'set', id: 'attachment-limit', state: 'enabled', value: -1 }),
  ).rejects.toThrow()
  // Returns the state and size of the second experiment in the answer. The tests here rely on that
  // order: 'pack-create' first, 'attachment-limit' second.
  const setSize = async (state: 'default' | 'enabled', value?: number) => {
    const [, limit] = await window.invoke('experiments', {
      op: 'set',
      id: 'attachment-limit',
      state,
      value,
    })
    return [limit!.state, limit!.value]
  }
  expect(await setSize('default', 2e9), 'a size of its own, still off').toEqual(['default', 2e9])
  // No size is sent, so the 2e9 stored while the experiment was off now applies.
  expect(await setSize('enabled')).toEqual(['enabled', 2e9])
  // Going back to 'default' without a size drops the 2e9 and shows the built-in 500e6 again.
  expect(await setSize('default')).toEqual(['default', 500e6])

  const file = join(filesFolder, 'film.mov')
  // Three million bytes: above the limit of 2e6 set below, and far under the default of 500e6.
  await writeFile(file, Buffer.alloc(3e6))
  const { id } = await window.invoke('create', { title: 'Poster' })
  const attach = () => window.invoke('attachments', { id, operation: 'add', paths: [file] })
  // The message counts a GB as 1e9 bytes, so 2e6 reads as 0.002 GB.
  await setSize('enabled', 2e6)
  await expect(attach()).rejects.toThrow('film.mov is larger than 0.002 GB.')
  // Zero means no limit, not that nothing fits: the same file is accepted now.
  await setSize('enabled', 0)
  expect(await attach()).toHaveLength(1)

  // Nobody listens there.
  const server = { type: 'http', url: 'http://127.0.0.1:9/mcp' } as const
  const added = await window.invoke('userServers', {
    op: 'add',
    name: 'notes',
    server,
    secrets: { Authorization: 'secret' },
    signIn: 'now',
  })
  expect(added).toMatchObject([{ name: 'notes', state: 'needs_signin' }])
  // The header's value goes in with the request but must not come back to a window, wherever in
  // the answer it might sit.
  expect(JSON.stringify(added)).not.toContain('secret')
  const switched = (enabled: boolean) => window.invoke('userServers', { op: 'set', name: 'notes', enabled })
  // Switching off hides the need to sign in, and switching on brings it back.
  expect(await switched(false)).toMatchObject([{ state: 'disabled' }])
  expect(await switched(true)).toMatchObject([{ state: 'needs_signin' }])
  // An explicit sign-in ends in 'unreachable', because nothing answers at that address.
  expect(await window.invoke('userServers', { op: 'signin', name: 'notes' })).toMatchObject([{ state: 'unreachable' }])
  await expect(window.invoke('userServers', { op: 'add', name: 'notes', server })).rejects.toThrow(
    'There is a server named “notes” already.',
  )
})

test('a design is found in the trash, however long its title', async () => {
  const dataFolder = await testFolder()
  const window = await openTestWindow({ dataFolder })
  await (await newDesign(window)).save(0, 'scene')
  const { uri } = (await window.invoke('libraryDesigns'))[0]!
  // Each of these characters takes three bytes in UTF-8, so the title has 600, while many file
  // systems allow 255 for a name.
  await window.invoke('libraryDesignDelete', { uri, title: '秋'.repeat(200) })
  // The title may be shortened, but between characters: a half character would not match `秋+`.
  // There must be exactly one entry in the trash.
  expect(await readdir(join(dataFolder, 'trash'))).toEqual([expect.stringMatching(/ 秋+\.zelvan$/)])
})

test('a saved design whose files are gone is listed, says so when it is opened, and can be deleted', async () => {
  const dataFolder = await testFolder()
  // Serves both as the entry expected in the list and as the request for opening and deleting it.
  const lost = { uri: 'design:1', title: 'Lost', savedAt: 1, unsaved: false }
  const files = [{ ...lost, revision: 1, scene: 'lost.scene', thumbnail: { file: 'lost.png', revision: 1 } }]
  // Written before the host starts. The scene and the picture that it names are never created.
  await writeFile(join(dataFolder, 'library.json'), JSON.stringify({ files }))
  const window = await openTestWindow({ dataFolder })
  // Listing does not report the missing files; that comes with opening.
  expect(await window.invoke('libraryDesigns')).toEqual([{ ...lost, chats: 0 }])
  await expect(window.invoke('openLibraryDesign', lost)).rejects.toThrow('This file no longer exists.')
  await window.invoke('libraryDesignDelete', lost)
  expect(await window.invoke('libraryDesigns')).toEqual([])
})

test('what is deleted leaves every place that named it', async () => {
  const window = await openTestWindow({ profile: 'ready' })
  const style = window.snapshot.brands!.find(({ name }) => name === 'Tidewater')!
  // Searches the documents as text, so a mention counts at whatever depth it sits.
  const isNamed = ({ documents }: Snapshot) => JSON.stringify(documents).includes(style.id)
  // Without this check the later `false` would prove nothing, since the style might never have
  // been named.
  expect(isNamed(window.snapshot)).toBe(true)
  await window.invoke('brandDelete', { id: style.id })
  expect(isNamed(window.snapshot)).toBe(false)

  const [file] = await window.invoke('libraryDesigns')
  const opened = await window.invoke('openLibraryDesign', file)
  await window.invoke('libraryDesignDelete', file)
  // Deleting the file does not take away the design opened from it: the window stays on it, now
  // without a scene and with the time of the deletion.
  expect(window.snapshot.active).toMatchObject({ id: opened!.id, scene: null, designTrashedAt: expect.any(Number) })
  expect((await window.invoke('libraryDesigns')).map(({ uri }) => uri)).not.toContain(file!.uri)
})

test('each window looks at the design that it has opened, whatever another one does', async () => {
  const host = await startTestHost()
  const [one, other] = [await TestWindow.open(host), await TestWindow.open(host)]
  const { id } = await one.invoke('create', { title: 'Poster' })
  await other.invoke('create', { title: 'Flyer' })
  // Both windows now look at the same design. The other one then leaves it and renames it from
  // outside, which must move neither window.
  await other.invoke('open', { id })
  await other.invoke('leaveChat')
  await other.invoke('renameDesign', { id, title: 'Placard' })
  expect((await one.invoke('snapshot')).active).toMatchObject({ id, title: 'Placard' })
  expect((await other.invoke('snapshot')).active).toBeNull()
})

test('what is attached is called by its content, and a picture that nobody can show is refused with what would work', async () => {
  const filesFolder = await testFolder()
  const window = await TestWindow.open(await startTestHost({ filesFolder }))
  const { id } = await window.invoke('create', { title: 'Poster' })
  // Writes a file and attaches it. The answer lists the design's attachments, and the last one is
  // the newest.
  const attach = async (name: string, content: string | Buffer) => {
    const file = join(filesFolder, name)
    await writeFile(file, content)
    return (await window.invoke('attachments', { id, operation: 'add', paths: [file] })).at(-1)
  }
  const drawing = '<svg xmlns="http://www.w3.org/2000/svg" width="30" height="20"/>'
  // The name has no ending, so 'svg' can only come from the content. Below, a wrong '.jpg' is
  // replaced for the same reason.
  expect(await attach('harbour', drawing)).toMatchObject({ name: 'harbour.svg', ext: 'svg', readable: true })
  expect(await attach('pier.jpg', drawing)).toMatchObject({ name: 'pier.svg' })
  await expect(attach('cover.eps', '%!PS-Adobe-3.0')).rejects.toThrow('Save it as PNG, JPEG or SVG')
})
