/*
 * Runs hosts on temporary folders and checks what survives kills, failing writes, damaged records
 * and taken ports. The usual path is to start a host, change something through a TestWindow, stop
 * it, alter files on disk, and start again on the same folder to read the snapshot. The first host
 * has to be gone before the second starts, because a folder takes one host at a time. Where a host
 * is killed, it runs as a program of its own, so that the test itself lives on.
 */
import { randomUUID } from 'node:crypto'
import { mkdir, readdir, readFile, utimes, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { configForSetup } from 'configurations'
import { expect, test, vi } from 'vitest'
import { startHost } from '.'
import { startHostProgram } from './testing/startHostProgram'
import { TestWindow } from './testing/TestWindow'
import { emptyPages, startTestHost, testFolder } from './testing/testHost'

const config = configForSetup('vertical-stack')

/**
 * The limit is shell text that goes to startHostProgram, such as the ulimit command below. The
 * window takes the place of the host in what is returned.
 */
async function startProgram(folder: string, limit?: string) {
  const { host, ...program } = await startHostProgram(folder, { BRISEL_HOST_PROFILE: 'new' }, limit)
  return { ...program, window: await TestWindow.open(host) }
}

test('a host that is killed again and again while it stores loses nothing that it had answered', async () => {
  const folder = await testFolder()
  /** The latest answered revision of each design, and the scene that it holds. */
  const answered = new Map<string, { readonly revision: number; readonly scene: string }>()

  // Each round opens the folder as the last kill left it and first checks everything answered in
  // all rounds before.
  for (let round = 0; round < 4; round++) {
    const { program, ended, window } = await startProgram(folder)
    for (const [id, { revision, scene }] of answered) {
      const design = await window.invoke('open', { id })
      // A change whose answer was lost may be there too.
      expect(design.revision).toBeGreaterThanOrEqual(revision)
      // A higher revision comes from a save whose answer never arrived. Its scene isn't in the
      // map, so there is nothing to compare it with.
      if (design.revision === revision) expect(design.scene).toBe(scene)
    }
    let saves = 0
    // The workers loop without end: the kill makes their open calls fail, and that ends them.
    // Their rejections are expected, hence allSettled below.
    const workers = Array.from({ length: 4 }, async (_, worker) => {
      for (;;) {
        const { id, workingTabId } = await window.invoke('create', { title: `Design of ${worker}` })
        for (let revision = 0; revision < 3; revision++) {
          // The text names its design and revision, so a scene stored in the wrong place can't
          // pass the comparison.
          const scene = `scene ${id} ${revision} `.repeat(2000)
          const saved = {
            id,
            tabId: workingTabId!,
            revision,
            format: 'brisel-playground',
            version: 1,
            config,
            scene,
          } as const
          // The entry is set after the answer has come, so a save that the kill cuts off leaves
          // the last answered one in the map.
          answered.set(id, { scene, revision: (await window.invoke('save', saved)).revision })
          // The other workers' changes are under way then, each time at another point.
          if (++saves === 16) setTimeout(() => program.kill('SIGKILL'), 3 * round)
        }
      }
    })
    await Promise.allSettled(workers)
    // The kill is scheduled at the 16th save. Had the workers failed earlier, the program would go
    // on and the wait for its end would hang; this fails first, with the count.
    expect(saves).toBeGreaterThanOrEqual(16)
    await ended
  }
})

test('a host that can write nothing shows everything, and refuses what is new', async () => {
  const folder = await testFolder()
  const first = await startProgram(folder)
  await first.window.invoke('connect', { provider: 'claude', action: 'reopen' })
  // Models are offered once their provider is ready, so the message below has to wait for that.
  await first.window.until(({ providers }) => providers.models.length > 0)
  const { id, workingTabId: tabId } = await first.window.invoke('create', { title: 'Poster' })
  await first.window.invoke('send', { id, tabId, revision: 0, text: 'A jazz poster', modelKey: 'claude:sonnet' })
  // The kill follows right after the answer, while the turn may still be under way. The next start
  // must not show it as running, which is what busy false checks.
  first.program.kill('SIGKILL')
  await first.ended

  // This sets the largest file that the program may write to zero: reading still works, while
  // writing content to a file fails.
  const { window } = await startProgram(folder, 'ulimit -f 0;')
  const { documents, busy, storingFault } = await window.invoke('snapshot')
  expect([documents.map((design) => design.id), busy]).toEqual([[id], false])
  expect(storingFault).toMatch(/^Nothing new can be stored\. /)
  expect(await window.invoke('open', { id })).toMatchObject({ id })
  // Unlike the calls above, a new title has to be stored, so it must be refused rather than seem
  // to succeed.
  await expect(window.invoke('renameDesign', { id, title: 'Jazz' })).rejects.toThrow()
})

test('a start that can’t be is refused in one sentence', async () => {
  const dataFolder = await testFolder()
  // This host stays open, so it holds both the folder and the port that the next starts ask for.
  const { address } = await startTestHost({ dataFolder })
  const settings = { port: 0, dataFolder, speed: 0, profile: 'new', pages: emptyPages } as const
  await expect(startHost(settings)).rejects.toThrow(`Another Brisel is using the folder ${dataFolder}.`)
  const port = Number(new URL(address).port)
  // The folder is still in use here too, so this also fixes which refusal comes first: the one
  // about the port.
  await expect(startHost({ ...settings, port })).rejects.toThrow(`Port ${port} is taken. Choose another one`)
  await writeFile(join(dataFolder, 'file'), '')
  // One path is a plain file where a folder is needed, the other lies where no folder can be made.
  // Either sentence will do, as systems report these differently.
  for (const unusable of [join(dataFolder, 'file'), '/proc/brisel'])
    await expect(startHost({ ...settings, dataFolder: unusable })).rejects.toThrow(
      /^(The folder .+ can't be used|Brisel may not write to its data folder)\.$/,
    )
})

test('whoever calls while the host still opens its folder is answered as soon as it can', async () => {
  const first = await startTestHost()
  await first.close()
  // It isn't awaited yet, so that the calls fall into the start. The port comes from the closed
  // host, because the caller must know it beforehand.
  const starting = startTestHost({ port: Number(new URL(first.address).port), profile: 'ready' })
  // A refused connection calls again until one is accepted. Any response ends this, so an early
  // error status would fail the test instead of being tried again.
  const call = async (): Promise<Response> => fetch(first.address).catch(call)
  expect((await call()).status).toBe(200)
  await starting
})

test('the window names a record that can’t be read, and everything else loads', async () => {
  const dataFolder = await testFolder()
  const first = await startHost({ port: 0, dataFolder, speed: 0, profile: 'new', pages: emptyPages })
  const before = await TestWindow.open(first)
  const [damaged, whole] = [
    await before.invoke('create', { title: 'Damaged' }),
    await before.invoke('create', { title: 'Whole' }),
  ]
  await first.close()
  // The JSON breaks off after a key, so it can't be parsed. The host is closed by then and can't
  // write over it.
  await writeFile(join(dataFolder, 'designs', damaged.id, 'design.json'), '{"id": ')

  const window = await TestWindow.open(await startTestHost({ dataFolder }))
  const { documents, damage } = await window.invoke('snapshot')
  // The damaged design stays in the list under a title to name it by, behind the whole one
  // although it was created first.
  expect(documents.map(({ title }) => title)).toEqual([whole.title, 'Damaged chat'])
  expect(damage).toBe('A part was damaged and is left out of “Damaged chat”. Everything else is here.')
})

test('records of before a list was added load with an empty one', async () => {
  const dataFolder = await testFolder()
  const first = await startHost({ port: 0, dataFolder, speed: 0, profile: 'new', pages: emptyPages })
  const before = await TestWindow.open(first)
  const { id } = await before.invoke('create', { title: 'Old', kind: 'brand' })
  // Creating a design of kind "brand" makes a style too, which has a record in a folder of its
  // own.
  const { id: styleId } = (await before.invoke('snapshot')).brands![0]!
  await first.close()
  for (const [path, lists] of [
    [join('designs', id, 'design.json'), ['permissions', 'variants', 'activity', 'messages', 'pageThumbnails']],
    [join('styles', styleId, 'style.json'), ['gaps', 'missingFonts']],
  ] as const) {
    const text = await readFile(join(dataFolder, path), 'utf8')
    // A reviver that returns undefined removes the key at every depth, so lists of these names
    // inside the tabs go as well.
    await writeFile(
      join(dataFolder, path),
      JSON.stringify(JSON.parse(text), (name, value) =>
        (lists as readonly string[]).includes(name) ? undefined : value,
      ),
    )
  }

  const window = await TestWindow.open(await startTestHost({ dataFolder }))
  const { documents, brands } = await window.invoke('snapshot')
  expect([documents[0]!.id, brands![0]!.id]).toEqual([id, styleId])
  expect((await window.invoke('open', { id })).messages).toEqual([])
})

test('uploads that nothing names any more go after a week', async () => {
  const dataFolder = await testFolder()
  const inbox = join(dataFolder, 'inbox')
  const first = await startHost({ port: 0, dataFolder, speed: 0, profile: 'new', pages: emptyPages })
  // The first will be old but attached to a design, the second old and attached to nothing, the
  // third attached to nothing but new. The second alone may go.
  const [named, used, fresh] = [randomUUID(), randomUUID(), randomUUID()]
  for (const name of [named, used, fresh]) await mkdir(join(inbox, name, 'photos'), { recursive: true })
  const window = await TestWindow.open(first)
  const { id } = await window.invoke('create', { title: 'With photos' })
  await window.invoke('attachments', { id, operation: 'addFolder', path: join(inbox, named, 'photos') })
  const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000)
  // Eight days is just past the limit. The times are set after all else, since a change within a
  // folder would renew its time.
  for (const name of [named, used]) await utimes(join(inbox, name), daysAgo(8), daysAgo(8))
  await first.close()

  await startTestHost({ dataFolder })
  // The cleaning may still go on when the start has returned, so the folder is read until it fits.
  // Both sides are sorted, as random names have no set order.
  await vi.waitFor(async () => expect((await readdir(inbox)).sort()).toEqual([named, fresh].sort()))
})

test('what the host did for the person when it was killed can be begun again', async () => {
  const dataFolder = await testFolder()
  const first = await startHost({ port: 0, dataFolder, speed: 0, profile: 'new', pages: emptyPages })
  // This first start serves to make a complete settings file, which is then altered.
  await first.close()
  const file = join(dataFolder, 'settings.json')
  const settings = JSON.parse(await readFile(file, 'utf8'))
  // These are the marks of a sign-in, a seeding and a connection that were under way. The
  // connection that is ready stands beside them to show that finished things are not reset.
  const underWay = {
    account: { ...settings.account, signedIn: true, pending: true },
    seed: { round: 1, generation: 1, seeding: true },
    connections: { codex: { phase: 'opening', detail: '' }, claude: { phase: 'ready', detail: '' } },
  }
  await writeFile(file, JSON.stringify({ ...settings, ...underWay }))

  const window = await TestWindow.open(await startTestHost({ dataFolder }))
  const { account, seed, providers } = await window.invoke('snapshot')
  const { codex, claude } = providers.connections
  expect([account.pending, seed!.seeding, codex!.phase, claude!.phase]).toEqual([false, false, 'idle', 'ready'])
})

test('a data folder keeps its address from start to start, and gets it back when another program had it', async () => {
  const dataFolder = await testFolder()
  const start = () => startTestHost({ dataFolder })
  const first = await start()
  await first.close()
  const again = await start()
  expect(again.address).toBe(first.address)
  await again.close()

  // A host with another folder takes the port while this one's folder is closed.
  const others = await startTestHost({ port: Number(new URL(first.address).port) })
  vi.spyOn(console, 'error').mockReturnValue()
  const elsewhere = await start()
  expect(elsewhere.address).not.toBe(first.address)
  // Both must end first: one holds the wanted port, the other the folder.
  await Promise.all([others.close(), elsewhere.close()])
  // The port used in between must not replace the remembered one, or this start would come up at
  // the second address.
  expect((await start()).address).toBe(first.address)
})
