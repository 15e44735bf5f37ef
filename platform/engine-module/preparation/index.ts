import type { ModuleOptions } from 'editor-kit/module'
import { compileWasmFile, moduleFile, readPackage } from '../module/files'
import { sharedByAddress } from '../module/sharedByAddress'

// Apart from the engine's own code, so that what takes longest begins before that has come.

/** That takes most of an engine's start. */
export const compiledModule = sharedByAddress(compileWasmFile)

/** Reads what all engines share, and gives the part of it that other threads can begin with. */
export async function prepareEngineModule(options: Pick<ModuleOptions, 'locateFile'>): Promise<WebAssembly.Module> {
  const [compiled] = await Promise.all([
    compiledModule(moduleFile('wasm', options)),
    readPackage(moduleFile('data', options)),
  ])
  return compiled
}
