import { createHash } from 'node:crypto'
import { copyFileSync, existsSync, renameSync } from 'node:fs'
import { readdir } from 'node:fs/promises'
import { join } from 'node:path'
import { isRecord } from 'basics/records'
import { interruptTurns } from '../agent/turns'
import { emptyStyle } from '../channels/emptyStyle'
import { Refusal, systemCode } from '../Refusal'
import { tabOf } from '../snapshot/designViews'
import { snapshotOf } from '../snapshot/snapshotOf'
import { typefaceFiles } from '../styles/fonts/ownTypefaces'
import { newDesign, newTab } from './changes'
import { Draft } from './Draft'
import { logOf, type RecordFile, readRecordFile } from './RecordFiles'
import type {
  Records,
  StoredDesign,
  StoredLibrary,
  StoredPack,
  StoredSettings,
  StoredStyle,
  StoredTab,
} from './records'
import { checkKinds, soundRecord } from './soundRecord'

interface ReadRecords extends Records {
  /** What the person calls those that were damaged. */
  readonly damaged: readonly string[]
}

/** Reads everything that a data folder holds. What is damaged is left out, and nothing beside it. */
export async function readRecords(
  folder: string,
  initial: Pick<Records, 'settings' | 'library'>,
): Promise<ReadRecords> {
  const whole = completing({ ...initial, designs: new Map(), styles: new Map() })
  const damaged: string[] = []
  const ownFile = <Kind>(name: string, called: string, complete: (stored: Kind) => Kind) =>
    readRecord(join(folder, name), {}, complete, () => damaged.push(called))
  const folders = <Kind extends Kept>(kind: string, name: string, least: object, complete: (stored: Kind) => Kind) =>
    readFolders(join(folder, kind), name, least, complete, (record) =>
      damaged.push(`“${record?.title ?? record?.name ?? name}”`),
    )
  const chat = {
    title: 'Damaged chat',
    tabs: [newTab({ kind: 'design' })],
    error: 'A part of this chat was damaged and is left out.',
  }
  return {
    settings: ownFile('settings.json', 'your settings', whole.wholeSettings) ?? initial.settings,
    library: ownFile('library.json', 'the list of packs and saved files', whole.wholeLibrary) ?? initial.library,
    designs: await folders('designs', 'design.json', chat, whole.wholeDesign),
    styles: await folders('styles', 'style.json', { name: 'Damaged style' }, whole.wholeStyle),
    damaged,
  }
}

/**
 * Completes records from elsewhere, also of older versions, to what the present one keeps. They fail where the host or a window
 * would, since such a record would keep everything else from loading.
 */
export function completing(records: Records) {
  const tryOut = (shown: Partial<Records>, activeId?: string) => {
    const tried = { ...records, designs: new Map(), ...shown }
    snapshotOf(tried, { activeId, sceneText: () => null })
    interruptTurns(new Draft(tried))
  }
  return {
    wholeSettings: (stored: StoredSettings): StoredSettings => {
      checkKinds(records.settings, stored)
      const preferences = { ...records.settings.preferences, ...stored.preferences }
      const settings = { ...records.settings, ...stored, preferences }
      tryOut({ settings })
      return settings
    },
    wholeLibrary: (stored: StoredLibrary): StoredLibrary => {
      checkKinds(records.library, stored)
      const library = { ...records.library, ...stored }
      for (const item of [...library.files, ...library.packs]) checkKinds({ title: '' }, item)
      tryOut({ library })
      return library
    },
    wholeDesign: (stored: StoredDesign): StoredDesign => {
      const design = withAllParts(stored)
      tryOut({ designs: new Map([[design.id, design]]) }, design.id)
      return design
    },
    wholeStyle: (stored: StoredStyle): StoredStyle => {
      const first = emptyStyle(stored.name)
      checkKinds(first, stored)
      const style = { ...first, ...stored, document: { ...first.document, ...stored.document } }
      tryOut({ styles: new Map([[style.id, style]]) })
      return style
    },
    wholePack: (stored: StoredPack): StoredPack => {
      checkKinds({ id: '', title: '', version: '', templates: [], sources: [] }, stored)
      for (const template of stored.templates) checkKinds({ id: '', title: '', revision: 0 }, template)
      for (const source of stored.sources) checkKinds({ id: '', kind: '', json: '' }, source)
      tryOut({ library: { files: [], packs: [stored] } })
      return stored
    },
  }
}

/** Texts without which the items of a design's lists are of no use. */
const items = {
  messages: ['role', 'content'],
  recording: ['do'],
  attachments: ['id', 'name'],
  permissions: ['id'],
  activity: ['id'],
} as const

/** Without one of these no plan can be built from, or even looked at. */
const planParts = { texts: {}, typefaces: {}, palette: {}, pages: [], pictures: [] }

function withAllParts({ variants, ...stored }: StoredDesign & Pick<StoredTab, 'variants'>): StoredDesign {
  // Variants once lay beside the tabs, and were picked in the one that was looked at.
  const ofTab = (id: string) => variants?.length && id === stored.selectedTabId && { variants }
  const tabs = stored.tabs.map((tab) => newTab({ ...ofTab(tab.id), ...tab }))
  const [first] = tabs
  if (!first) throw new Error('A design has a tab.')
  for (const tab of tabs) {
    checkKinds({ id: '', kind: '', revision: 0 }, tab)
    for (const plan of [tab.plan, tab.scenePlan]) {
      if (plan !== undefined) checkKinds(planParts, plan)
      for (const file of typefaceFiles(plan)) checkKinds({ file: '' }, file)
    }
  }
  const design = newDesign(stored.title ?? '', first, { ...stored, tabs })
  checkKinds(newDesign('', first), design)
  for (const id of [design.selectedTabId, design.workingTabId]) tabOf(design, id)
  if (design.turn) {
    checkKinds({ id: '', script: [] }, design.turn)
    tabOf(design, design.turn.tabId)
  }
  for (const [list, names] of Object.entries(items))
    for (const item of design[list as keyof typeof items] as readonly unknown[])
      if (!isRecord(item) || names.some((name) => typeof item[name] !== 'string'))
        throw new Error(`Something in “${list}” is damaged.`)
  return design
}

interface Kept {
  readonly id: string
  readonly createdAt: number
  readonly title?: string
  readonly name?: string
}

/** Hears of each record that was damaged, with what is left of it. */
type OnDamage<Kind> = (left: Kind | undefined) => void

async function readFolders<Kind extends Kept>(
  folder: string,
  fileName: string,
  least: object,
  complete: (stored: Kind) => Kind,
  onDamage: OnDamage<Kind>,
): Promise<Map<string, Kind>> {
  const records = (await readdir(folder))
    .map((id) =>
      readRecord<Kind>(
        join(folder, id, fileName),
        { id, ...least },
        (stored) => {
          if (stored.id !== id) throw new Error('This record is another one’s.')
          return complete(stored)
        },
        onDamage,
      ),
    )
    .filter((record) => record !== undefined)
    .sort((a, b) => a.createdAt - b.createdAt)
  return new Map(records.map((record) => [record.id, record]))
}

/** One at a time: thousands of files that are opened at once are more than some systems allow. A damaged one has at least `least`. */
function readRecord<Kind>(
  path: string,
  least: object,
  complete: (stored: Kind) => Kind,
  onDamage: OnDamage<Kind>,
): Kind | undefined {
  const file = readFile(path, () => onDamage(undefined))
  if (!file) return undefined
  const completed = (value: unknown): Kind | undefined => {
    try {
      return complete(value as Kind)
    } catch {
      return undefined
    }
  }
  const stored: unknown = isAhead(file.record) ? JSON.parse(JSON.stringify(file.record), untilNow) : file.record
  const whole = completed(stored)
  if (whole && file.isWhole) return whole
  const sound = isRecord(stored) && completed(soundRecord(least, stored, (value) => completed(value) !== undefined))
  if (sound) {
    const copy = `${path}.unreadable-${createHash('sha256').update(JSON.stringify(stored)).digest('hex').slice(0, 8)}`
    // The next start finds the same, as long as nothing new is stored.
    if (!existsSync(copy)) {
      copyFileSync(path, copy)
      if (existsSync(logOf(path))) copyFileSync(logOf(path), logOf(copy))
    }
    console.error(`A part of a record could not be read and is left out. The record as it was: ${copy}`)
    onDamage(sound)
    return sound
  }
  onDamage(undefined)
  setAside(path)
  return undefined
}

/**
 * Nothing where there is none, or where it holds something else. Any other fault may pass, or lies with the computer, and says
 * nothing of what was stored: then the start is refused, since whatever came next would be stored without it.
 */
function readFile(path: string, onDamage: () => void): RecordFile | undefined {
  try {
    return readRecordFile(path)
  } catch (error) {
    const code = systemCode(error)
    if (code === 'ENOENT' || code === 'ENOTDIR') return undefined
    if (code && code !== 'EISDIR')
      throw new Refusal(`Brisel didn't start, since ${path} can't be read at the moment.`, { cause: error })
    onDamage()
    setAside(path)
    return undefined
  }
}

function setAside(path: string): void {
  const aside = `${path}.unreadable-${Date.now()}`
  renameSync(path, aside)
  if (existsSync(logOf(path))) renameSync(logOf(path), logOf(aside))
  console.error(`A record could not be read and was set aside: ${aside}`)
}

/** Written while the computer's clock was ahead. Whatever is made now would come after it in every list. */
const isAhead = (record: unknown) =>
  isRecord(record) && [record.updatedAt, record.lastMessageAt].some((time) => Number(time) > Date.now())

const untilNow = (name: string, value: unknown) =>
  typeof value === 'number' && name.endsWith('At') ? Math.min(value, Date.now()) : value
