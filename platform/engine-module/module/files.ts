import type { ModuleOptions } from 'editor-kit/module'
import { unzipSync } from 'fflate'
import { Failure } from '../native/Failure'

/** Bytes of `trelvo.data`, a zip of the files behind `bundle:` addresses. A host that has it already checks them. */
export const dataPackageSize = 158_806

const inNode = typeof process === 'object' && Boolean(process.versions?.node) && typeof document === 'undefined'

/** In Node there is no page that serves the files: they are read where they lie in the checkout. */
const inCheckout = {
  wasm: '../../../node_modules/canvaskit-wasm/bin/full/canvaskit.wasm',
  data: 'trelvo.data',
  drawings: '../../../node_modules/@resvg/resvg-wasm/index_bg.wasm',
}

export type ModuleFile = keyof typeof inCheckout

/** Hosts know the first two files; others lie beside them. */
const besideTheModule: Partial<Record<ModuleFile, string>> = { drawings: 'drawings.wasm' }

/** The first four bytes of every WebAssembly module. */
const wasmMagic = 0x00_61_73_6d

/** Where a file of the module is fetched or read. */
function moduleFile(kind: ModuleFile, options: ModuleOptions): string {
  const beside = besideTheModule[kind]
  const located = beside
    ? options.locateFile('trelvo.wasm', '').replace(/[^/]*$/, beside)
    : options.locateFile(`trelvo.${kind}`, '')
  if (!inNode || /^([a-z][a-z\d+.-]+:|\/)/i.test(located)) return located
  return `${import.meta.dirname}/${inCheckout[kind]}`
}

/**
 * Lets the drawing library load its module. The file is read here first: a missing one would leave a rejection in the library
 * that nobody can handle.
 */
export async function withWasmFile<Kit>(options: ModuleOptions, load: (address: string) => Promise<Kit>): Promise<Kit> {
  const address = moduleFile('wasm', options)
  const bytes = await readFile(address)
  // Many servers answer a missing file with their start page.
  if (new DataView(bytes.buffer).getUint32(0) !== wasmMagic) throw new Failure('The file is no WebAssembly module.')
  if (isOnDisk(address)) return load(address)
  const copy = inNode ? await temporaryFile(bytes) : temporaryAddress(bytes)
  try {
    return await load(copy.address)
  } finally {
    copy.remove()
  }
}

interface Copy {
  readonly address: string
  readonly remove: () => void
}

function temporaryAddress(bytes: Uint8Array<ArrayBuffer>): Copy {
  const address = URL.createObjectURL(new Blob([bytes], { type: 'application/wasm' }))
  return { address, remove: () => URL.revokeObjectURL(address) }
}

/** In Node the library reads from the disk alone. */
async function temporaryFile(bytes: Uint8Array): Promise<Copy> {
  const { mkdtemp, rm, writeFile } = process.getBuiltinModule('node:fs/promises')
  const folder = await mkdtemp(`${process.getBuiltinModule('node:os').tmpdir()}/trelvo-`)
  const address = `${folder}/trelvo.wasm`
  await writeFile(address, bytes)
  return { address, remove: () => void rm(folder, { recursive: true, force: true }) }
}

/** The files of the data package, by their `bundle:` addresses. */
export async function loadDataPackage(options: ModuleOptions): Promise<ReadonlyMap<string, Uint8Array>> {
  const address = moduleFile('data', options)
  const preloaded = options.getPreloadedPackage?.(options.locateFile('trelvo.data', ''), dataPackageSize)
  const bytes = preloaded ? new Uint8Array(preloaded) : await readFile(address)
  return new Map(Object.entries(unzipSync(bytes)).map(([path, content]) => [`bundle://${path}`, content]))
}

/** For what the engine needs only now and then. */
export const readModuleFile = (kind: ModuleFile, options: ModuleOptions): Promise<Uint8Array<ArrayBuffer>> =>
  readFile(moduleFile(kind, options))

const isOnDisk = (address: string) => inNode && /^(file:|\/|[a-z]:[\\/])/i.test(address)

async function readFile(address: string): Promise<Uint8Array<ArrayBuffer>> {
  if (isOnDisk(address)) {
    const path = address.startsWith('file:') ? new URL(address) : address
    return new Uint8Array(await process.getBuiltinModule('node:fs/promises').readFile(path))
  }
  const response = await fetch(address, { credentials: 'same-origin' })
  if (!response.ok) throw new Failure(`A file of the engine could not be read: HTTP ${response.status}.`)
  return new Uint8Array(await response.arrayBuffer())
}
