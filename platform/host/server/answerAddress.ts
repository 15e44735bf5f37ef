import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { ownValue } from 'basics/records'
import type { Host } from '../Host'
import type { StoredTab } from '../store/records'
import { systemFontFile } from '../styles/fonts/fontCatalogue'
import { fileInside, safeSegments } from './access/fileInside'
import { isShowable } from './files/dataAddress'
import { inkedPicture } from './files/inkedPicture'
import { extensionOf } from './files/mediaTypes'
import { sendFile } from './files/sendFile'

const forGood = 'private, max-age=31536000, immutable'
const notAtAll = 'no-store'

interface Located {
  readonly path: string
  /** Files that are named by their content never change. */
  readonly isContentNamed: boolean
}

/** Answers the `brisel:` addresses, which an ordinary browser reaches under the run's token. */
export async function answerAddress(
  request: IncomingMessage,
  response: ServerResponse,
  host: Host,
  address: string,
  query: URLSearchParams,
): Promise<void> {
  const [, service] = /^gateway\/(?!files\/)(.*)$/.exec(address) ?? []
  if (service !== undefined) return host.gateway.answer(request, response, service, query)
  const file = await locate(host, address)
  const headers = {
    'Access-Control-Allow-Origin': '*',
    'Cache-Control': file?.isContentNamed ? forGood : notAtAll,
    'Content-Security-Policy': passivePolicy,
  }
  const isRefused = file && extensionOf(file.path) === 'svg' && !(await isShowableFile(file.path))
  if (isRefused) return void response.writeHead(404, headers).end()
  const ink = query.get('ink')
  if (file && ink && /^[\da-f]{6}$/i.test(ink)) {
    const picture = inkedPicture(await readFile(file.path), extensionOf(file.path), `#${ink}`)
    response.writeHead(200, { 'Content-Type': 'image/svg+xml', ...headers })
    return void response.end(picture)
  }
  if (!file || !(await sendFile(request, response, file.path, headers))) response.writeHead(404, headers).end()
}

const isShowableFile = (path: string): Promise<boolean> =>
  readFile(path).then(
    (content) => isShowable(path, content),
    () => false,
  )

/** Files of the person, of packs and of the agent are looked at and never run, also when somebody opens their address. */
const passivePolicy = "default-src 'none'; style-src 'unsafe-inline'; img-src data:; font-src data:; sandbox"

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

async function locate(host: Host, address: string): Promise<Located | undefined> {
  const [kind = '', ...segments] = safeSegments(address) ?? []
  return ownValue(kinds, kind)?.(host, segments)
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
