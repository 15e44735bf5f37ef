import type { ModuleOptions } from 'editor-kit/module'
import { unzipSync } from 'fflate'
import { Failure } from '../native/Failure'
import { sharedByAddress } from './sharedByAddress'

/** Bytes of `trelvo.data`, a zip of the files behind `bundle:` addresses. A host that has it already checks them. */
const dataPackageSize = 223_558

export const inNode = typeof process === 'object' && Boolean(process.versions?.node) && typeof document === 'undefined'

/** In Node there is no page that serves the files: they are read where they lie in the checkout. */
const inCheckout = {
  wasm: '../../../node_modules/canvaskit-wasm/bin/full/canvaskit.wasm',
  data: 'trelvo.data',
  drawings: '../../../node_modules/@resvg/resvg-wasm/index_bg.wasm',
  inter: '../../../node_modules/inter-ui/variable/InterVariable.woff2',
  interItalic: '../../../node_modules/inter-ui/variable/InterVariable-Italic.woff2',
  fontTool: '../../../node_modules/harfbuzzjs/dist/harfbuzz-subset.wasm',
  emojiShapes: '../../../node_modules/@fontsource/noto-emoji/files/noto-emoji-emoji-400-normal.woff2',
  drawingWorker: '../pictures/decode/drawingWorker.ts',
  fontWorker: '../text/fonts/fontWorker.ts',
  emoji: '../../../node_modules/twemoji-colr-font/twemoji.woff2',
}

/** A file in one of the packages of fonts that are read little by little. */
export type LetterFile = `letters/${string}`
/** One of the typefaces that editors offer, or the list of them. A checkout has none. */
type TypefaceFile = `typefaces/${string}`
export type ModuleFile = keyof typeof inCheckout | LetterFile | TypefaceFile

const isPackaged = (file: ModuleFile): file is LetterFile | TypefaceFile => /^(?:letters|typefaces)\//.test(file)

/** Hosts know the first two files; others lie beside them. */
const besideTheModule = (file: ModuleFile): string | undefined =>
  isPackaged(file) ? file.replace('typefaces', '../zv.zelvan.typeface') : names[file]

const names: Partial<Record<ModuleFile, string>> = {
  drawings: 'drawings.wasm',
  inter: '../ui/fonts/InterVariable.woff2',
  interItalic: '../zv.zelvan.typeface/fonts/inter-latin-wght-italic.woff2',
  fontTool: 'font-tool.wasm',
  emojiShapes: 'emoji-shapes.woff2',
  drawingWorker: 'drawings.js',
  fontWorker: 'fonts.js',
  emoji: '../emoji/NotoColorEmoji.ttf',
}

const placeInCheckout = (file: ModuleFile): string =>
  isPackaged(file) ? file.replace('letters', '../../../node_modules/@fontsource-variable') : inCheckout[file]

/** The first four bytes of every WebAssembly module. */
const wasmMagic = 0x00_61_73_6d

/** Where a file of the module is fetched or read. */
export function moduleFile(kind: ModuleFile, options: Pick<ModuleOptions, 'locateFile'>): string {
  const beside = besideTheModule(kind)
  const located = beside
    ? options.locateFile('trelvo.wasm', '').replace(/[^/]*$/, beside)
    : options.locateFile(`trelvo.${kind}`, '')
  if (!inNode || /^([a-z][a-z\d+.-]+:|\/)/i.test(located)) return located
  return `${import.meta.dirname}/${placeInCheckout(kind)}`
}

export async function compileWasmFile(address: string): Promise<WebAssembly.Module> {
  const response = await fetchFile(address)
  if (response.headers.get('Content-Type') === 'application/wasm') return WebAssembly.compileStreaming(response)
  return WebAssembly.compile(checked(new Uint8Array(await response.arrayBuffer())))
}

/** Many servers answer a missing file with their start page. */
function checked(bytes: Uint8Array<ArrayBuffer>): Uint8Array<ArrayBuffer> {
  if (new DataView(bytes.buffer).getUint32(0) !== wasmMagic) throw new Failure('The file is no WebAssembly module.')
  return bytes
}

/**
 * In Node the drawing library reads its module from the disk alone. A missing file is noticed here: there it would leave a
 * rejection that nobody can handle.
 */
export async function withWasmFile<Kit>(options: ModuleOptions, load: (address: string) => Promise<Kit>): Promise<Kit> {
  const address = moduleFile('wasm', options)
  const bytes = checked(await readFile(address))
  if (isOnDisk(address)) return load(address)
  const { mkdtemp, rm, writeFile } = process.getBuiltinModule('node:fs/promises')
  const folder = await mkdtemp(`${process.getBuiltinModule('node:os').tmpdir()}/trelvo-`)
  const copy = `${folder}/trelvo.wasm`
  try {
    await writeFile(copy, bytes)
    return await load(copy)
  } finally {
    await rm(folder, { recursive: true, force: true })
  }
}

/** The files of the data package, by their `bundle:` addresses. */
export async function loadDataPackage(options: ModuleOptions): Promise<ReadonlyMap<string, Uint8Array>> {
  const preloaded = options.getPreloadedPackage?.(options.locateFile('trelvo.data', ''), dataPackageSize)
  return preloaded ? unpack(new Uint8Array(preloaded)) : readPackage(moduleFile('data', options))
}

export const readPackage = sharedByAddress(async (address) => unpack(await readFile(address)))

const unpack = (bytes: Uint8Array): ReadonlyMap<string, Uint8Array> =>
  new Map(Object.entries(unzipSync(bytes)).map(([path, content]) => [`bundle://${path}`, content]))

/** For what the engine needs only now and then. */
export const readModuleFile = (
  kind: ModuleFile,
  options: Pick<ModuleOptions, 'locateFile'>,
): Promise<Uint8Array<ArrayBuffer>> => readFile(moduleFile(kind, options))

const isOnDisk = (address: string) => inNode && /^(file:|\/|[a-z]:[\\/])/i.test(address)

async function readFile(address: string): Promise<Uint8Array<ArrayBuffer>> {
  if (isOnDisk(address)) {
    const path = address.startsWith('file:') ? new URL(address) : address
    return new Uint8Array(await process.getBuiltinModule('node:fs/promises').readFile(path))
  }
  return new Uint8Array(await (await fetchFile(address)).arrayBuffer())
}

async function fetchFile(address: string): Promise<Response> {
  const response = await fetch(address, { credentials: 'same-origin' })
  if (!response.ok) throw new Failure(`A file of the engine could not be read: HTTP ${response.status}.`)
  return response
}
