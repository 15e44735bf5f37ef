/*
 * Gathers chosen designs and styles into one archive, or says beforehand what would go in.
 * planPack and makePack both begin with partsOf, which checks the request and looks up its parts,
 * so both refuse the same requests. The pictures that a plan finds can come back as the images of
 * the request, which then also lie on their own beside the templates. installPack reads the paths
 * written here, so a change to them has to be made on both sides.
 */
import { readFile } from 'node:fs/promises'
import { join, relative, sep } from 'node:path'
import type { PackPlan, PackRequest } from 'renderer/bridge'
import { sceneAssets } from '../design/scene/sceneAssets'
import type { Host } from '../Host'
import { Refusal } from '../Refusal'
import { found } from '../store/Draft'
import { filesOf } from '../store/handedFiles'
import type { DesignDocument, Records, StoredStyle } from '../store/records'
import type { Shelf, Store } from '../store/Store'
import { writeArchive } from './archive'
import { documentParts } from './designFile'

/** What a pack file says of itself. */
export interface PackDescription {
  /**
   * isPackDescription takes no other number, so a pack with a different one is refused.
   */
  readonly format: 1
  readonly id: string
  readonly version: string
  readonly title: string
  readonly license?: string
  /**
   * These ids, like those of the styles, name folders inside the archive and are not the ids of
   * the store.
   */
  readonly templates: readonly { readonly id: string; readonly title: string }[]
  readonly styles: readonly { readonly id: string; readonly title: string }[]
  readonly images: readonly string[]
  readonly typefaces: boolean
  readonly colors: boolean
}

interface SavedDocument {
  /**
   * Scene text and files are looked up by shelf, and a saved file has a different one from an open
   * design.
   */
  readonly shelf: Shelf
  readonly title: string
  readonly document: DesignDocument
}

/** Says what a pack would hold, and refuses one that can't be. */
export function planPack(store: Store, request: PackRequest): PackPlan {
  const { documents, styles } = partsOf(store.records, request)
  // Swatches are added up, while families count once: two styles that share one family and have 4
  // swatches each give 1 typeface and 8 colors.
  const swatches = styles.reduce((sum, { document }) => sum + document.swatches.length, 0)
  const families = new Set(styles.flatMap(({ document }) => document.fonts.map(({ family }) => family)))
  const images = documents.flatMap(({ shelf, document }) =>
    document.scene ? sceneAssets(store.sceneText(shelf, document.scene)).filter(isPicture) : [],
  )
  return {
    used: [...new Set(images)],
    styles: localStyles(styles).map(({ id, title }) => ({ id, title })),
    sources: [
      { kind: 'typefaces', items: families.size },
      { kind: 'colors', items: swatches },
    ],
  }
}

/** The pack as one file. */
export async function makePack(host: Host, request: PackRequest): Promise<Uint8Array> {
  const { store } = host
  const { documents, styles } = partsOf(store.records, request)
  const { id, version, title, license, typefaces, colors } = request
  // Used for the description and for the paths, which have to agree. The first design becomes
  // template-1, so titles may repeat or hold any characters.
  const templateId = (index: number) => `template-${index + 1}`
  const templates = documents.map(({ title: name }, index) => ({ id: templateId(index), title: name }))
  const named = localStyles(styles)
  // The names come with the request and become paths, so anything that isn't a plain picture name
  // is left out.
  const images = request.images.filter(isPicture)
  const description: PackDescription = {
    format: 1,
    id,
    version,
    title,
    license,
    templates,
    styles: named.map((style) => ({ id: style.id, title: style.title })),
    images,
    typefaces,
    colors,
  }
  const files = new Map<string, Uint8Array | string>([['pack.json', JSON.stringify(description)]])
  for (const [index, { shelf, document, title: name }] of documents.entries()) {
    const parts = await documentParts(host, shelf, document, name)
    for (const [path, content] of parts) files.set(`templates/${templateId(index)}/${path}`, content)
    // A thumbnail file ending in .png becomes preview.png, whose start installTemplate looks for.
    if (document.thumbnail) {
      const { file } = document.thumbnail
      files.set(
        `templates/${templateId(index)}/preview.${file.split('.').at(-1)}`,
        await readFile(store.filePath(shelf, file)),
      )
    }
    // A picture is copied only from a template that holds it. Where several do, they write the
    // same key, so it lies in the archive once.
    for (const image of images) {
      const content = parts.get(`assets/${image}`)
      if (content) files.set(`images/${image}`, content)
    }
  }
  for (const { id: local, style } of named) {
    files.set(`styles/${local}/style.json`, JSON.stringify({ name: style.name, document: style.document }))
    const folder = store.filesFolder({ style: style.id })
    // A style without a folder of files adds none. Separators become "/" on every system, because
    // installStyle splits the paths there.
    for (const path of await filesOf(folder).catch(() => []))
      files.set(`styles/${local}/files/${relative(folder, path).split(sep).join('/')}`, await readFile(join(path)))
  }
  return writeArchive(files)
}

/**
 * Takes 64 small hex digits and one of these endings, so fonts and videos among a scene's assets
 * fall out, and no match can contain a slash.
 */
const isPicture = (name: string) => /^[\da-f]{64}\.(?:png|jpe?g|webp|svg|gif|avif)$/.test(name)

/** Its file and its folder are named after it, so it can be no "." either. */
export const isPackId = (id: string): boolean => /^[a-z\d]+(?:[-.][a-z\d]+)*$/.test(id)

/**
 * The first check that fails decides the message. Since the pattern comes before the length, a
 * long id with a capital letter is told about its letters.
 */
function partsOf(records: Records, request: PackRequest) {
  if (!isPackId(request.id)) throw new Refusal('The pack id takes small letters, digits, "-" and ".".')
  if (request.id.length > 100) throw new Refusal('The pack id has more than 100 characters. Choose a shorter one.')
  if (!/^\d+\.\d+\.\d+$/.test(request.version)) throw new Refusal('The version needs three numbers, such as 1.0.0.')
  const styles = request.styles.map((id) => found(records.styles.get(id), 'style'))
  const fromPack = styles.find(({ pack }) => pack)
  if (fromPack) throw new Refusal(`${fromPack.name} comes from a pack and can't go into another one.`)
  return { styles, documents: request.designs.map((uri) => documentOf(records, uri)) }
}

/**
 * Saved files come first, then the tabs of open designs, of which the first match counts. The uri
 * design:abc leads to the shelf abc.
 */
function documentOf({ library, designs }: Records, uri: string): SavedDocument {
  const file = library.files.find((each) => each.uri === uri)
  if (file) return { shelf: { saved: uri.replace(/^design:/, '') }, title: file.title, document: file }
  const opened = [...designs.values()].flatMap(({ id, title, tabs }) =>
    tabs.flatMap((tab) =>
      tab.designUri === uri ? [{ shelf: { design: id }, title: tab.documentName ?? title, document: tab }] : [],
    ),
  )
  return found(opened[0], 'file')
}

/** Each style's name in small letters, told apart by a number where two are alike. */
function localStyles(styles: readonly StoredStyle[]) {
  // Numbers depend on the order of the styles: a second Tidewater becomes tidewater-2 and a third
  // tidewater-3. The loop also steps past a number that another name already took, such as that of
  // "Tidewater 2".
  const taken = new Set<string>()
  return styles.map((style) => {
    // NFKD parts a letter from its accent, which then counts as a gap: "Café Noir" gives
    // cafe-noir, and "Crème" gives cre-me. A name without Latin letters or digits ends up empty
    // and becomes "style".
    const base =
      style.name
        .toLowerCase()
        .normalize('NFKD')
        .replace(/[^a-z\d]+/g, '-')
        .replace(/^-|-$/g, '') || 'style'
    let id = base
    for (let count = 2; taken.has(id); count++) id = `${base}-${count}`
    taken.add(id)
    return { id, title: style.name, style }
  })
}
