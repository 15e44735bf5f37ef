import { randomUUID } from 'node:crypto'
import { cp, mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import type { HostSettings } from '../settings'
import type { Draft } from '../store/Draft'
import { Store } from '../store/Store'
import { addSampleContent } from './addSampleContent'
import { initialSettings } from './initialSettings'

/** When samples were made, and where files lay then that their records name. */
interface Making {
  readonly madeAt: number
  readonly inbox: string
}

const contents = ['designs', 'styles', 'library', 'packs', 'library.json', join('inbox', 'samples')]
const makingFile = 'making.json'
/** Lies in a folder for as long as its samples are made. */
const begunFile = 'begun'

/** Opens what the folder holds. A new one first gets the content of its profile. */
export async function openDataFolder(
  folder: string,
  inbox: string,
  { profile, sampleFolder }: Pick<HostSettings, 'profile' | 'sampleFolder'>,
): Promise<Store> {
  // Unreadable settings were set aside under a longer name: the person's own folder is never taken for a new one.
  const names = await readdir(folder)
  const isNew = !names.some((name) => name.startsWith('settings.json'))
  // Where settings alone are gone, all that is there is the person's, unless a first start was broken off.
  const isEmpty = names.includes(begunFile) || !names.some((name) => contents.includes(name))
  const wantsSamples = isNew && isEmpty && profile === 'ready'
  if (wantsSamples) await writeFile(join(folder, begunFile), '')
  const making = wantsSamples && sampleFolder ? await takeSamples(sampleFolder, folder) : undefined
  const store = await Store.open(folder, {
    settings: initialSettings[profile],
    library: { files: [], packs: [] },
  })
  if (isNew)
    await store.change(async (draft) => {
      // The profile is that of the first start, so it is written down even when nothing else is.
      draft.settings = { ...draft.settings }
      if (making) bringUpToDate(draft, making, inbox)
      else if (wantsSamples) await addSampleContent(store, draft, inbox)
    })
  if (wantsSamples || names.includes(begunFile)) await rm(join(folder, begunFile), { force: true })
  // Where somebody else has made the build, only they may add to it.
  if (wantsSamples && !making && sampleFolder) await keepSamples(folder, sampleFolder, inbox).catch(() => {})
  return store
}

async function takeSamples(from: string, folder: string): Promise<Making | undefined> {
  const making = await readFile(join(from, makingFile), 'utf8').catch(() => undefined)
  if (making === undefined) return undefined
  await Promise.all(contents.map((name) => cp(join(from, name), join(folder, name), { recursive: true })))
  return JSON.parse(making) as Making
}

/** Making samples takes some seconds, so hosts of the same build share them. */
async function keepSamples(folder: string, to: string, inbox: string): Promise<void> {
  const draft = `${to}.${randomUUID()}`
  await mkdir(dirname(to), { recursive: true })
  await Promise.all(contents.map((name) => cp(join(folder, name), join(draft, name), { recursive: true })))
  // Whoever may not read the records may not read this either, and makes their own.
  await writeFile(join(draft, makingFile), JSON.stringify({ madeAt: Date.now(), inbox } satisfies Making), {
    mode: 0o600,
  })
  // Another host may have been quicker.
  await rename(draft, to).catch(() => rm(draft, { recursive: true, force: true }))
}

/** "Yesterday" stays yesterday, whenever the samples were made. */
function bringUpToDate(draft: Draft, { madeAt, inbox: former }: Making, inbox: string): void {
  const passed = Date.now() - madeAt
  const renewed = <Kind>(record: Kind): Kind =>
    JSON.parse(JSON.stringify(record), (name, value) => {
      if (typeof value === 'number' && (name === 'at' || name.endsWith('At'))) return value + passed
      return typeof value === 'string' && value.startsWith(former) ? inbox + value.slice(former.length) : value
    })
  for (const design of draft.allDesigns()) draft.putDesign(renewed(design))
  for (const style of draft.allStyles()) draft.putStyle(renewed(style))
  draft.library = renewed(draft.library)
}
