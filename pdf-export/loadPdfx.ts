/*
 * Loading reads the WebAssembly bytes, compiles them and sets up a glue module on top, all within
 * a time limit. The compiled module and the finished converter are kept apart: a converter that
 * breaks down is dropped alone, and the next call builds another from the same module. A load that
 * fails drops both, so the next call starts from the bytes again.
 */
import { messageOf } from 'basics/words'
import { guardInstance, type PdfxGlue } from './guardInstance'
import { Logger } from './Logger'

const log = new Logger('Loader')
const longestLoading = 30_000

/** The converter's files lie beside this package's folder. */
const moduleAddress = new URL('../wasm/pdfx_bg.wasm', import.meta.url)
const glueAddress = new URL('../wasm/pdfx.js', import.meta.url)

type Glue = PdfxGlue & { default(module: WebAssembly.Module): unknown }

let compiled: Promise<WebAssembly.Module> | undefined
let kept: Promise<PdfxGlue> | undefined
let instances = 0

/** The one converter of this process, loaded when first needed. */
export function loadPdfx(): Promise<PdfxGlue> {
  // The promise is kept, not its result, so callers that come during loading share the one load.
  kept ??= load()
  return kept
}

async function load(): Promise<PdfxGlue> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`Loading timeout after ${longestLoading}ms`)), longestLoading)
  })
  try {
    const glue = await Promise.race([instantiate(), timeout])
    log.info('PDF/X engine loaded', { version: glue.version() })
    // By now loadPdfx has stored the promise of this very load, since the await above let it
    // return first.
    const mine = kept
    return guardInstance(glue, () => {
      // Another may have taken its place by now.
      if (kept === mine) kept = undefined
    })
  } catch (error) {
    kept = undefined
    compiled = undefined
    const message = messageOf(error)
    log.error('Failed to load PDF/X engine', { message })
    throw new Error(`Failed to load PDF/X engine: ${message}`, { cause: error })
  } finally {
    // A timer left running would keep a Node process alive for up to 30 seconds after a quick
    // load.
    clearTimeout(timer)
  }
}

async function instantiate(): Promise<PdfxGlue> {
  compiled ??= moduleBytes().then((bytes) => WebAssembly.compile(bytes))
  const module = await compiled
  // A glue can be set up once only. Another address brings another copy.
  const glue: Glue = await import(/* @vite-ignore */ `${glueAddress}?instance=${instances++}`)
  await glue.default(module)
  return glue
}

async function moduleBytes(): Promise<Uint8Array<ArrayBuffer>> {
  // Node's fetch does not read file addresses, so there the bytes come from the disk.
  if (moduleAddress.protocol === 'file:') {
    const { readFile } = await import('node:fs/promises')
    return new Uint8Array(await readFile(moduleAddress))
  }
  const response = await fetch(moduleAddress)
  if (!response.ok) throw new Error(`HTTP ${response.status} for ${moduleAddress}`)
  return new Uint8Array(await response.arrayBuffer())
}
