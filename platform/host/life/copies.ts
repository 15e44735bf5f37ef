import { randomUUID } from 'node:crypto'
import { existsSync } from 'node:fs'
import { cp } from 'node:fs/promises'
import { join } from 'node:path'
import { end } from '../agent/turns'
import type { Host } from '../Host'
import { systemCode } from '../Refusal'
import { newDesign, newTab } from '../store/changes'
import { type Draft, found } from '../store/Draft'
import { newDesignUri } from '../store/designUri'
import { linkDurably } from '../store/durableFiles'
import type { DesignDocument, StoredDesign, StoredStyle } from '../store/records'
import type { Shelf, Store } from '../store/Store'
import { needsOf } from './needs'
import { withAllCopies } from './ownCopies'

/** The same design under new ids. Addresses say in the midst of a record whose files they mean. */
export function renamed(design: StoredDesign): StoredDesign {
  const ids = [design.id, ...design.tabs.map(({ id }) => id)]
  return JSON.parse(ids.reduce((text, id) => text.replaceAll(id, randomUUID()), JSON.stringify(design)))
}

/** With nothing of the agent's work under way, and without what the window makes anew. */
export function atRest(design: StoredDesign): StoredDesign {
  const ended = end(design, { label: 'Stopped' })
  return {
    ...ended,
    turn: undefined,
    questionnaire: undefined,
    previewRequest: undefined,
    activity: [],
    permissions: [],
    pageThumbnails: {},
    tabs: ended.tabs.map((tab) => ({ ...tab, review: undefined })),
  }
}

/** A conversation of its own with documents of its own. */
export async function copyOfDesign(host: Host, design: StoredDesign): Promise<StoredDesign> {
  const now = Date.now()
  const copy = renamed(atRest(design))
  await copyFiles(host.store, { design: design.id }, { design: copy.id }, copy)
  return withAllCopies(host, {
    ...copy,
    title: `${design.title} copy`,
    pinned: false,
    createdAt: now,
    updatedAt: now,
    tabs: copy.tabs.map((tab) => ({ ...tab, designUri: tab.designUri && newDesignUri() })),
  })
}

type LooseDocument = DesignDocument & { readonly designUri?: string }

/** A conversation of its own around a document that had none. */
export const designAround = (title: string, document: LooseDocument, id: string = randomUUID()): StoredDesign =>
  newDesign(title, newTab({ kind: 'design', designUri: newDesignUri(), ...document, documentName: title }), { id })

/** Without its scene a document can't be opened. */
export function requireScene(store: Store, shelf: Shelf, { scene }: DesignDocument): void {
  if (scene) found(existsSync(store.filePath(shelf, scene)) || undefined, 'file')
}

/** The same with a copy of the document's files. */
export async function designFrom(
  host: Host,
  shelf: Shelf,
  title: string,
  document: LooseDocument,
): Promise<StoredDesign> {
  const design = designAround(title, document)
  await copyFiles(host.store, shelf, { design: design.id }, document)
  return withAllCopies(host, design)
}

/** A copy that the person may edit, with files of its own. */
export async function copyOfStyle(store: Store, draft: Draft, style: StoredStyle): Promise<StoredStyle> {
  const id = randomUUID()
  await cp(store.filesFolder({ style: style.id }), store.filesFolder({ style: id }), { recursive: true }).catch(
    unlessGone,
  )
  const now = Date.now()
  return draft.putStyle({ ...style, id, pack: undefined, name: `${style.name} copy`, createdAt: now, updatedAt: now })
}

/** Gives one shelf what a record needs of another, before the record is stored there. */
async function copyFiles(store: Store, from: Shelf, to: Shelf, record: object): Promise<void> {
  const { files } = await needsOf(store, from, record)
  const copies = [...files].map((file) =>
    linkDurably(join(store.shelfFolder(from), file), join(store.shelfFolder(to), file)),
  )
  await Promise.all(copies.map((copy) => copy.catch(unlessGone)))
}

/** The person may have tidied up. */
function unlessGone(error: unknown): void {
  if (systemCode(error) !== 'ENOENT') throw error
}
