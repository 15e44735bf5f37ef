import { randomUUID } from 'node:crypto'
import { existsSync } from 'node:fs'
import { basename, join } from 'node:path'
import { dequal } from 'dequal'
import type { Step } from '../agent/Turn'
import { type ArchiveFiles, folderOf } from '../exchange/archive'
import { isPackId } from '../exchange/makePack'
import type { Host } from '../Host'
import { Refusal, systemCode } from '../Refusal'
import { newDesign, newStyleTab } from '../store/changes'
import type { Draft } from '../store/Draft'
import { newDesignUri } from '../store/designUri'
import { writeDurably } from '../store/durableFiles'
import { completing } from '../store/readRecords'
import type { StoredDesign, StoredPack, StoredStyle, StoredTab } from '../store/records'
import type { Shelf, Store } from '../store/Store'
import { learnTypefaces } from '../styles/fonts/ownTypefaces'
import { atRest, renamed } from './copies'
import { deletePack } from './deletions'
import { needsOf } from './needs'
import { isLaterPart, type Parcel, partsOf } from './parcel'
import { dressAnew, wearing } from './wornStyles'

interface BroughtBack {
  /** The conversation that the person wants to see. */
  readonly design?: StoredDesign
  readonly pack?: StoredPack
}

/** Puts back what lay in the trash; beside what is there again already. The file may have come from anywhere. */
export const bringBack = (host: Host, parcel: ArchiveFiles, name: string): Promise<BroughtBack> =>
  host.change(async (draft) => {
    try {
      if (isLaterPart(parcel)) return { design: await bringFiles(host.store, draft, parcel, name) }
      const pack = await bringPack(host, draft, parcel)
      const styles = await bringStyles(host.store, draft, parcel)
      dressAnew(draft)
      const design = await bringDesigns(host, draft, parcel, styles)
      learnTypefaces(host.store, draft.allDesigns())
      const [style] = styles.values()
      return {
        design: design ?? (style && !pack ? draft.putDesign(newDesign(style.name, newStyleTab(style))) : undefined),
        pack,
      }
    } catch (error) {
      if (error instanceof Refusal || systemCode(error)) throw error
      throw new Refusal(`${name} can't be read.`, { cause: error })
    }
  })

/** Of another version that is installed by now the trash has a file then. */
async function bringPack(host: Host, draft: Draft, parcel: ArchiveFiles): Promise<StoredPack | undefined> {
  const [part] = recordsIn(parcel, 'packs', completing(host.store.records).wholePack)
  if (!part) return undefined
  const { record, files } = part
  const present = draft.library.packs.find(({ id }) => id === record.id)
  if (dequal(present, record)) return record
  if (present) await deletePack(host, draft, present)
  await shelve(host.store, { pack: record.id }, files)
  draft.library = { ...draft.library, packs: [...draft.library.packs, record] }
  return record
}

/** Gives the styles that were deleted, by the ids that they had. */
async function bringStyles(
  store: Store,
  draft: Draft,
  parcel: ArchiveFiles,
): Promise<ReadonlyMap<string, StoredStyle>> {
  const { wholeStyle } = completing(store.records)
  const styles = new Map<string, StoredStyle>()
  for (const kind of ['styles', 'shown'] as const)
    for (const { record, files } of recordsIn(parcel, kind, wholeStyle)) {
      const present = draft.findStyle(record.id)
      const isThere = present && (kind === 'shown' || isSame(present, record))
      const style = isThere ? present : { ...record, id: present ? randomUUID() : record.id }
      if (kind === 'styles') styles.set(record.id, style)
      if (isThere) continue
      // Its document says the names of its files.
      for (const [path, content] of folderOf(files, 'assets'))
        await writeDurably(join(store.filesFolder({ style: style.id }), ...path.split('/')), content)
      const isOfPack = draft.library.packs.some(({ id }) => id === style.pack)
      draft.putStyle(isOfPack ? style : { ...style, pack: undefined })
    }
  return styles
}

const isSame = (one: StoredStyle, other: StoredStyle) => one.name === other.name && dequal(one.document, other.document)

async function bringDesigns(
  host: Host,
  draft: Draft,
  parcel: ArchiveFiles,
  styles: ReadonlyMap<string, StoredStyle>,
): Promise<StoredDesign | undefined> {
  const { wholeDesign } = completing(host.store.records)
  const designs: StoredDesign[] = []
  for (const { record, files } of recordsIn(parcel, 'designs', wholeDesign)) {
    const design = withNothingAllowed(atRest(draft.findDesign(record.id) ? renamed(record) : record))
    await shelve(host.store, { design: design.id }, files)
    const uris = new Set(draft.allDesigns().flatMap(({ tabs }) => tabs.map(({ designUri }) => designUri)))
    const settled = ({ designUri, styleId = '', ...tab }: StoredTab): StoredTab => ({
      ...wearing(draft, tab),
      designUri: designUri && uris.has(designUri) ? newDesignUri() : designUri,
      styleId: styles.get(styleId)?.id ?? (styleId || undefined),
    })
    designs.push(
      draft.putDesign({ ...design, tabs: design.tabs.map(settled), ...(await readableFolders(host, design)) }),
    )
  }
  return designs[0]
}

/** Whoever lacks them gets them: the designs of the first part may have come under other ids. */
async function bringFiles(store: Store, draft: Draft, parcel: ArchiveFiles, name: string): Promise<StoredDesign> {
  const given = partsOf(parcel, 'designs').flatMap(({ files }) => [...files])
  let latest: StoredDesign | undefined
  for (const design of draft.allDesigns()) {
    const shelf = { design: design.id }
    const { files } = await needsOf(store, shelf, design)
    const wanted = given.filter(([path]) => files.has(path) && !existsSync(join(store.shelfFolder(shelf), path)))
    await shelve(store, shelf, new Map(wanted))
    if (wanted.length > 0) latest = design
  }
  if (!latest) throw new Refusal(`No chat lacks the files in ${name}. Bring in the first part before it.`)
  return latest
}

/** What the person let the agent do with their tools a file could say as well, so it asks again if it is to go on. */
function withNothingAllowed(design: StoredDesign): StoredDesign {
  const { brokenOff } = design
  if (!brokenOff) return design
  const script = brokenOff.turn.script.map(
    (step): Step => (step.do === 'callTool' ? { waitMs: 0, do: 'askPermission', server: step.server } : step),
  )
  return { ...design, brokenOff: { ...brokenOff, turn: { ...brokenOff.turn, script } } }
}

/** Folders are read where they lie, and only where the person may have handed them over. */
async function readableFolders(host: Host, { attachments, attachedFolders }: StoredDesign) {
  const isReadable = (path: string) =>
    host.handedFile(path).then(
      () => true,
      () => false,
    )
  const refused = new Set<string>()
  for (const path of [...attachedFolders, ...attachments.flatMap((each) => each.path ?? [])])
    if (!(await isReadable(path))) refused.add(path)
  return {
    attachments: attachments.filter(({ path }) => !path || !refused.has(path)),
    attachedFolders: attachedFolders.filter((path) => !refused.has(path)),
  }
}

/** They name folders, and are found in the midst of a record to be replaced. */
const isId = (id: string) => /^[\da-f]{8}(?:-[\da-f]{4}){3}-[\da-f]{12}$/.test(id)

function recordsIn<Kind extends { readonly id: string }>(
  parcel: ArchiveFiles,
  kind: keyof Parcel,
  complete: (stored: Kind) => Kind | undefined,
) {
  return partsOf(parcel, kind).map(({ id, record: stored, files }) => {
    const record = complete(stored as unknown as Kind)
    const tabs = (record as Partial<StoredDesign> | undefined)?.tabs ?? []
    if (record?.id !== id || !(kind === 'packs' ? isPackId(id) : [id, ...tabs.map((tab) => tab.id)].every(isId)))
      throw new Error(`The parcel has no whole record of ${id}.`)
    return { record, files }
  })
}

/** Names are made anew from the contents, so that no file passes for another. */
async function shelve(store: Store, shelf: Shelf, files: ArchiveFiles): Promise<void> {
  for (const [path, content] of files) {
    const name = basename(path)
    if (path.startsWith('exports/')) await store.keepExport(shelf, content, name)
    else await store.keepFile(shelf, content, name.slice(name.indexOf('.') + 1))
  }
}
