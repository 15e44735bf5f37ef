import { basename, join } from 'node:path'
import type { ArchiveFiles } from '../exchange/archive'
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
import { type Parcel, partsOf } from './parcel'

interface BroughtBack {
  /** The conversation that the person wants to see. */
  readonly design?: StoredDesign
  readonly pack?: StoredPack
}

/** Puts back what lay in the trash; beside what is there again already. The file may have come from anywhere. */
export const bringBack = (host: Host, parcel: ArchiveFiles, name: string): Promise<BroughtBack> =>
  host.change(async (draft) => {
    try {
      const pack = await bringPacks(host.store, draft, parcel)
      const style = await bringStyles(host.store, draft, parcel)
      const design = await bringDesigns(host, draft, parcel)
      learnTypefaces(host.store, draft.allDesigns())
      return {
        design: design ?? (style && !pack ? draft.putDesign(newDesign(style.name, newStyleTab(style))) : undefined),
        pack,
      }
    } catch (error) {
      throw systemCode(error) ? error : new Refusal(`${name} can't be read.`, { cause: error })
    }
  })

async function bringPacks(store: Store, draft: Draft, parcel: ArchiveFiles): Promise<StoredPack | undefined> {
  const { wholePack } = completing(store.records)
  const parts = recordsIn(parcel, 'packs', wholePack)
  for (const { record, files } of parts) {
    if (draft.library.packs.some(({ id }) => id === record.id)) continue
    await shelve(store, { pack: record.id }, files)
    draft.library = { ...draft.library, packs: [...draft.library.packs, record] }
  }
  return parts[0]?.record
}

async function bringStyles(store: Store, draft: Draft, parcel: ArchiveFiles): Promise<StoredStyle | undefined> {
  const { wholeStyle } = completing(store.records)
  const parts = recordsIn(parcel, 'styles', wholeStyle)
  for (const { record, files } of parts) {
    if (draft.findStyle(record.id)) continue
    // Its document says the names of its files.
    for (const [path, content] of files)
      await writeDurably(join(store.shelfFolder({ style: record.id }), ...path.split('/')), content)
    const isOfPack = draft.library.packs.some(({ id }) => id === record.pack)
    draft.putStyle(isOfPack ? record : { ...record, pack: undefined })
  }
  return parts[0]?.record
}

async function bringDesigns(host: Host, draft: Draft, parcel: ArchiveFiles): Promise<StoredDesign | undefined> {
  const { wholeDesign } = completing(host.store.records)
  const designs: StoredDesign[] = []
  for (const { record, files } of recordsIn(parcel, 'designs', wholeDesign)) {
    const design = atRest(draft.findDesign(record.id) ? renamed(record) : record)
    await shelve(host.store, { design: design.id }, files)
    const uris = new Set(draft.allDesigns().flatMap(({ tabs }) => tabs.map(({ designUri }) => designUri)))
    const settled = ({ designUri, designBrandId, ...tab }: StoredTab): StoredTab => ({
      ...tab,
      designUri: designUri && uris.has(designUri) ? newDesignUri() : designUri,
      designBrandId: designBrandId && draft.findStyle(designBrandId)?.id,
    })
    designs.push(
      draft.putDesign({ ...design, tabs: design.tabs.map(settled), ...(await readableFolders(host, design)) }),
    )
  }
  return designs[0]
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

function recordsIn<Kind extends { readonly id: string }>(
  parcel: ArchiveFiles,
  kind: keyof Parcel,
  complete: (stored: Kind) => Kind | undefined,
) {
  return partsOf(parcel, kind).map(({ id, record: stored, files }) => {
    const record = complete(stored as unknown as Kind)
    if (record?.id !== id) throw new Error(`The parcel has no whole record of ${id}.`)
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
