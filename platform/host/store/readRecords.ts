import { renameSync } from 'node:fs'
import { readdir } from 'node:fs/promises'
import { join } from 'node:path'
import { isRecord } from 'basics/records'
import { emptyStyle } from '../channels/emptyStyle'
import { systemCode } from '../Refusal'
import { snapshotOf } from '../snapshot/snapshotOf'
import { newDesign, newTab } from './changes'
import { readRecordFile } from './RecordFiles'
import type {
  Records,
  StoredDesign,
  StoredLibrary,
  StoredPack,
  StoredSettings,
  StoredStyle,
  StoredTab,
} from './records'

/**
 * Reads everything that a data folder holds. Records of older versions lack what came later, so each is laid over the first values
 * of a new one. What can't be read, or shown even then, is set aside with a message: it would keep every window from loading.
 */
export async function readRecords(folder: string, initial: Pick<Records, 'settings' | 'library'>): Promise<Records> {
  const settings = readRecord(join(folder, 'settings.json'), (stored: StoredSettings) =>
    isRecord(stored.preferences) ? stored : undefined,
  )
  const library = readRecord(join(folder, 'library.json'), (stored: StoredLibrary) =>
    Array.isArray(stored.files) ? stored : undefined,
  )
  const records: Records = {
    settings: { ...initial.settings, ...settings },
    library: { ...initial.library, ...library },
    designs: new Map(),
    styles: new Map(),
  }
  const { wholeDesign, wholeStyle } = completing(records)
  return {
    ...records,
    designs: await readFolders(join(folder, 'designs'), 'design.json', wholeDesign),
    styles: await readFolders(join(folder, 'styles'), 'style.json', wholeStyle),
  }
}

/** Completes records from elsewhere to what the present version keeps. One that can't be shown beside these others throws. */
export function completing(records: Records) {
  const show = (shown: Partial<Records>) =>
    snapshotOf({ ...records, ...shown }, { activeId: records.settings.activeId, sceneText: () => null })

  const wholeDesign = ({
    variants,
    ...stored
  }: StoredDesign & Pick<StoredTab, 'variants'>): StoredDesign | undefined => {
    // Variants once lay beside the tabs, and were picked in the one that was looked at.
    const ofTab = (id: string) => variants?.length && id === stored.selectedTabId && { variants }
    const tabs = stored.tabs.map((tab) => newTab({ ...ofTab(tab.id), ...tab }))
    const recording = (stored.recording ?? []).filter(isRecord)
    const [first] = tabs
    if (!first) return undefined
    const design = newDesign(stored.title, first, { ...stored, tabs, recording })
    show({ designs: new Map([[design.id, design]]) })
    return design
  }
  const wholeStyle = (stored: StoredStyle): StoredStyle => {
    const first = emptyStyle(stored.name)
    const style = { ...first, ...stored, document: { ...first.document, ...stored.document } }
    show({ styles: new Map([[style.id, style]]) })
    return style
  }
  const wholePack = (stored: StoredPack): StoredPack => {
    show({ library: { files: [], packs: [stored] } })
    return stored
  }
  return { wholeDesign, wholeStyle, wholePack }
}

async function readFolders<Kind extends { readonly id: string; readonly createdAt: number }>(
  folder: string,
  fileName: string,
  complete: (stored: Kind) => Kind | undefined,
): Promise<Map<string, Kind>> {
  const records = (await readdir(folder))
    .map((id) =>
      readRecord(join(folder, id, fileName), (stored: Kind) => (stored.id === id ? complete(stored) : undefined)),
    )
    .filter((record) => record !== undefined)
    .sort((a, b) => a.createdAt - b.createdAt)
  return new Map(records.map((record) => [record.id, record]))
}

/** Faults of the whole computer, which say nothing about a single record: with them nothing may be taken for lost. */
const computersFaults: readonly (string | undefined)[] = ['EMFILE', 'ENFILE', 'ENOMEM']

/** One at a time: thousands of files that are opened at once are more than some systems allow. */
function readRecord<Kind>(path: string, complete: (stored: Kind) => Kind | undefined): Kind | undefined {
  try {
    const asWritten = readRecordFile(path)
    const stored: unknown = isAhead(asWritten) ? JSON.parse(JSON.stringify(asWritten), untilNow) : asWritten
    const record = isRecord(stored) ? complete(stored as Kind) : undefined
    if (record) return record
  } catch (error) {
    const code = systemCode(error)
    if (code === 'ENOENT' || code === 'ENOTDIR') return undefined
    if (computersFaults.includes(code)) throw error
    // Set aside below, like one that lacks its parts.
  }
  const aside = `${path}.unreadable-${Date.now()}`
  renameSync(path, aside)
  console.error(`A record could not be read and was set aside: ${aside}`)
  return undefined
}

/** Written while the computer's clock was ahead. Whatever is made now would come after it in every list. */
const isAhead = (record: unknown) =>
  isRecord(record) && [record.updatedAt, record.lastMessageAt].some((time) => Number(time) > Date.now())

const untilNow = (name: string, value: unknown) =>
  typeof value === 'number' && name.endsWith('At') ? Math.min(value, Date.now()) : value
