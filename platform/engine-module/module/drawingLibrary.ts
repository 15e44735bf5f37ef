import CanvasKitInit, { type CanvasKit } from 'canvaskit-wasm/full'
import type { ModuleOptions } from 'editor-kit/module'
import { compiledModule } from '../preparation'
import { inNode, moduleFile, withWasmFile } from './files'

/** One instance of the drawing library, with memory of its own. */
export async function startDrawingLibrary(options: ModuleOptions): Promise<CanvasKit> {
  if (inNode) return withWasmFile(options, (address) => CanvasKitInit({ locateFile: () => address }))
  return startFrom(options.compiled ?? (await compiledModule(moduleFile('wasm', options))))
}

/** The library takes no compiled module, only an address. What it does with that, it begins within this very call. */
function startFrom(module: WebAssembly.Module): Promise<CanvasKit> {
  const { instantiateStreaming } = WebAssembly
  const nothing = URL.createObjectURL(new Blob())
  const instantiate = async (response: Promise<Response>, imports: WebAssembly.Imports) => {
    // Pages may be forbidden to read even that.
    await response.catch(() => {})
    return { module, instance: await WebAssembly.instantiate(module, imports) }
  }
  // A kind of object for this one alone. The library adds getters to it, which web views keep for all objects of a kind.
  class Options {
    readonly locateFile = () => nothing
  }
  try {
    Object.assign(WebAssembly, { instantiateStreaming: instantiate })
    return CanvasKitInit(new Options()).finally(() => URL.revokeObjectURL(nothing))
  } finally {
    Object.assign(WebAssembly, { instantiateStreaming })
  }
}
