/*
 * Opens a pack archive, says what installing it would change, and installs it. readPackFile checks
 * the description once and hands it on together with the files, and installPlan and installPack
 * both take that pair without checking the format again. installPack builds the styles and
 * templates first, which writes their files to the store, and only then changes the draft, so a
 * style that is refused leaves the draft's styles and packs as they were.
 */
import { randomUUID } from 'node:crypto'
import { basename, join } from 'node:path'
import type { PackInstallPlan } from 'renderer/bridge'
import type { Host } from '../Host'
import { deleteStyles } from '../life/deletions'
import { Refusal } from '../Refusal'
import { dataAddress, dataAddressOf } from '../server/files/dataAddress'
import { extensionOf } from '../server/files/mediaTypes'
import { styleSummaryOf } from '../snapshot/styleSummary'
import type { Draft } from '../store/Draft'
import { writeDurably } from '../store/durableFiles'
import type { PackTemplateFile, StoredPack, StoredStyle } from '../store/records'
import type { Store } from '../store/Store'
import { type ArchiveFiles, folderOf, readArchive, readDescription } from './archive'
import { designIn, shelve } from './designFile'
import { isPackId, type PackDescription } from './makePack'
import { packSources } from './packSources'

export const packEndings = ['zelvanpack', 'brslpack']

interface PackFile {
  readonly description: PackDescription
  readonly files: ArchiveFiles
}

export async function readPackFile(path: string): Promise<PackFile> {
  const name = basename(path)
  const files = await readArchive(path, name)
  const description = readDescription(files, 'pack.json')
  if (!isPackDescription(description)) throw new Refusal(`${name} is no pack.`)
  return { description, files }
}

/**
 * An empty list passes, and an entry of null fails without an error, thanks to the optional
 * chaining.
 */
const isList = (value: unknown) =>
  Array.isArray(value) && value.every((entry) => typeof entry?.id === 'string' && typeof entry.title === 'string')

function isPackDescription(
  value: Readonly<Record<string, unknown>> | undefined,
): value is PackDescription & Record<string, unknown> {
  // Without a description these are three times undefined, and the check of the format below
  // already fails.
  const texts = [value?.id, value?.version, value?.title]
  // The order counts: the cast of the id to a string holds only because the texts were checked
  // before it.
  return (
    value?.format === 1 &&
    texts.every((text) => typeof text === 'string' && text !== '') &&
    isPackId(value.id as string) &&
    isList(value.templates) &&
    isList(value.styles) &&
    Array.isArray(value.images)
  )
}

/**
 * Versions are compared for equality alone. With 1.0.0 installed and five assets in the file,
 * another 1.0.0 gives "unchanged", previous null, 0 added and 5 present, while 1.1.0 gives
 * "upgraded", previous 1.0.0, 5 added and 0 present. With no such pack installed, previous is
 * undefined.
 */
export function installPlan({ description, files }: PackFile, installed: readonly StoredPack[]): PackInstallPlan {
  const { id, title, version, templates, styles, images } = description
  const previous = installed.find((pack) => pack.id === id)
  // The slash in front limits this to folders inside a template or a style. What lies under
  // images/ isn't counted, since makePack puts only copies of template assets there.
  const assets = [...files.keys()].filter((path) => /\/(?:assets|files)\//.test(path)).length
  const isUnchanged = previous?.version === version
  return {
    id,
    title,
    version,
    previous: isUnchanged ? null : previous?.version,
    outcome: isUnchanged ? 'unchanged' : previous ? 'upgraded' : 'installed',
    sources: [
      { kind: 'templates', items: templates.length },
      { kind: 'images', items: images.length },
    ].filter(({ items }) => items > 0),
    styles: styles.map((style) => ({ title: style.title })),
    assets: { added: isUnchanged ? 0 : assets, present: isUnchanged ? assets : 0 },
  }
}

/** Takes over everything that the pack holds; an older version of it goes. Designs made from it are copies and stay. */
export async function installPack(host: Host, draft: Draft, { description, files }: PackFile): Promise<void> {
  const { store } = host
  const { id, title, version } = description
  // The ids of styles in the archive are local to it, so an earlier version's styles are matched
  // by name. A style of the same name keeps its store id from one version to the next.
  const former = draft.allStyles().filter(({ pack }) => pack === id)
  const styles = await Promise.all(
    description.styles.map(({ id: local, title: name }) =>
      installStyle(
        store,
        folderOf(files, `styles/${local}`),
        id,
        name,
        former.find((style) => style.name === name)?.id,
      ),
    ),
  )
  const templates = await Promise.all(
    description.templates.map((template) =>
      installTemplate(store, folderOf(files, `templates/${template.id}`), id, template),
    ),
  )
  // A name without a file in the archive drops out here instead of failing the installation.
  const pictures = description.images.flatMap((name) => {
    const content = files.get(`images/${name}`)
    const address = content && dataAddressOf(name, Buffer.from(content))
    return address ? [{ name, address, width: 1200, height: 1200 }] : []
  })
  // Goes by id, so a style that took over its former id is spared. If the old version had A and B
  // and the new one has A and C, only B is deleted.
  for (const style of former)
    if (!styles.some((each) => each.id === style.id)) await deleteStyles(host, draft, [style], style.name)
  for (const style of styles) draft.putStyle(style)
  // Built from the new styles, not from the draft, so it offers nothing of the former version. The
  // pack then takes the place of any entry with its id and goes to the end of the list.
  const pack: StoredPack = { id, title, version, templates, sources: packSources(id, styles, pictures) }
  draft.library = { ...draft.library, packs: [...draft.library.packs.filter((each) => each.id !== id), pack] }
}

async function installStyle(
  store: Store,
  files: ArchiveFiles,
  pack: string,
  name: string,
  known?: string,
): Promise<StoredStyle> {
  // Being an object is all that is asked here. Whether the document can be used shows in showable
  // at the end.
  const { document } = readDescription(files, 'style.json') ?? {}
  if (typeof document !== 'object' || !document) throw new Refusal(`The style ${name} in this pack is damaged.`)
  const id = known ?? randomUUID()
  const folder = store.filesFolder({ style: id })
  await Promise.all(
    [...folderOf(files, 'files')].map(([path, content]) => writeDurably(join(folder, ...path.split('/')), content)),
  )
  // Both times are those of the installation, also for a style that keeps its id.
  const now = Date.now()
  const style = { id, name, pack, createdAt: now, updatedAt: now, document: document as StoredStyle['document'] }
  return showable(style)
}

/** A document from outside that lacks its parts would fail in every list. */
function showable(style: StoredStyle): StoredStyle {
  // The summary is made only to see whether it throws, and is then dropped.
  try {
    styleSummaryOf(style)
    return style
  } catch {
    throw new Refusal(`The style ${style.name} in this pack is damaged.`)
  }
}

async function installTemplate(
  store: Store,
  files: ArchiveFiles,
  pack: string,
  { id, title }: PackDescription['templates'][number],
): Promise<PackTemplateFile> {
  // Scene, assets and preview all go to the pack's own shelf, not to that of a design.
  const shelf = { pack }
  const document = await shelve(store, shelf, designIn(files, title))
  // makePack names this file preview with the ending of the thumbnail, so it is found by its
  // start. The empty list lets a template without one reach the return below, with preview null
  // and no new thumbnail.
  const [path, picture] = [...files].find(([name]) => name.startsWith('preview.')) ?? []
  if (!path || !picture) return { ...document, id, title, preview: null }
  const file = await store.keepFile(shelf, picture, extensionOf(path))
  return {
    ...document,
    id,
    title,
    thumbnail: { file, revision: 1 },
    preview: await dataAddress(store.filePath(shelf, file)),
  }
}
