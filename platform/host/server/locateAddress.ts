import { existsSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { ownValue } from 'basics/records'
import type { Host } from '../Host'
import type { StoredTab } from '../store/records'
import type { Store } from '../store/Store'
import { systemFontFile } from '../styles/fonts/fontCatalogue'
import { fileInside, safeSegments } from './access/fileInside'
import { inkedPicture } from './files/inkedPicture'
import { extensionOf } from './files/mediaTypes'

interface Located {
  readonly path: string
  /** Files that are named by their content never change. */
  readonly isContentNamed: boolean
}

type Locate = (host: Host, segments: readonly string[]) => Promise<Located | undefined> | Located | undefined

const assetName = /^(?:[\da-f]{64}|[\da-f]{12})\.(?:preview\.png|[a-z\d]+)$/
const generatedName = /^[\w-]{1,128}\.(?:png|jpe?g|webp|gif|avif)$/
const exportPath = /^[\da-f]{2}\/[\da-f]{10}\/(?!\.+$)[\w.-]{1,255}$/

const kinds: Readonly<Record<string, Locate>> = {
  tile: (host, [designId = '', tabId = '']) => thumbnailOf(host, designId, tabId, 'tile'),
  'tab-thumbnail': (host, [designId = '', tabId = '']) => thumbnailOf(host, designId, tabId, 'thumbnail'),
  asset: (host, [designId = '', area, ...rest]) => {
    const shelf = { design: designId }
    if (!host.store.records.designs.has(designId)) return undefined
    const name = rest.join('/')
    if (area === 'assets' && assetName.test(name))
      return { path: host.store.filePath(shelf, name), isContentNamed: true }
    if (area === 'exports' && exportPath.test(name))
      return { path: host.store.exportPath(shelf, name), isContentNamed: true }
    return undefined
  },
  generated: (host, [designId = '', area, name = '']) => {
    const design = host.store.records.designs.get(designId)
    if (!design || area !== 'assets' || !generatedName.test(name)) return undefined
    // Pages are kept as drawings, and asked for under the name of a picture, which is all that the agent viewer may name.
    const drawing = name.replace(/[^.]+$/, 'svg')
    const isPage = design.recording.some(({ pictures }) => pictures?.includes(drawing))
    return { path: host.store.filePath({ design: designId }, isPage ? drawing : name), isContentNamed: true }
  },
  gateway: (host, [, name = '']) => {
    const path = host.gateway.files.path(name)
    return path === undefined ? undefined : { path, isContentNamed: true }
  },
  brand: async (host, [styleId = '', ...rest]) => {
    if (!host.store.records.styles.has(styleId) || rest.length === 0) return undefined
    const [area, key = '', index] = rest
    if (area === '@system') {
      const font = systemFontFile(key, Number(index))
      return font === undefined ? undefined : { path: font, isContentNamed: false }
    }
    const path = await fileInside(host.store.filesFolder({ style: styleId }), rest.map(encodeURIComponent).join('/'))
    return path === undefined ? undefined : { path, isContentNamed: false }
  },
}

/** The file behind a `brisel:` address, given without its scheme. What is gone is still there for the designs that show it. */
export async function locateAddress(host: Host, address: string): Promise<Located | undefined> {
  const [kind = '', ...segments] = safeSegments(address) ?? []
  const file = await ownValue(kinds, kind)?.(host, segments)
  return file && existsSync(file.path) ? file : copyKept(host.store, `brisel://${address}`)
}

/** What an address shows, with its ending. Behind a "?" it may ask for a drawing in one colour. */
export async function readAddress(host: Host, address: string): Promise<readonly [Buffer, string] | undefined> {
  const [, path = '', ink] = /^brisel:\/\/([^?]*)(?:\?ink=([\da-f]{6}))?/.exec(address) ?? []
  const file = await locateAddress(host, path)
  const content = file && (await readFile(file.path).catch(() => undefined))
  if (!content) return undefined
  const ending = extensionOf(file.path)
  return ink ? [Buffer.from(inkedPicture(content, ending, `#${ink}`)), 'svg'] : [content, ending]
}

function copyKept(store: Store, address: string): Located | undefined {
  for (const { id, copies } of store.records.designs.values()) {
    const file = copies && ownValue(copies, address)
    if (file) return { path: store.filePath({ design: id }, file), isContentNamed: false }
  }
  return undefined
}

function thumbnailOf(
  { store }: Host,
  designId: string,
  tabId: string,
  kind: 'tile' | 'thumbnail',
): Located | undefined {
  const tab: StoredTab | undefined = store.records.designs.get(designId)?.tabs.find(({ id }) => id === tabId)
  if (!tab?.thumbnail) return undefined
  // A tile's name is that of its content; the thumbnail's address stays the same for another picture of its revision.
  return { path: store.filePath({ design: designId }, tab.thumbnail.file), isContentNamed: kind === 'tile' }
}
