/*
 * Loads the engine's WebAssembly module and starts an engine with its first settings, or only
 * compiles the shared code ahead of time. Loading runs in a fixed order: addresses, the data
 * package if the page has to fetch it, memory and module, render target, engine, settings.
 * Failures while fetching the package or creating the module come out as a WasmLoadError, whereas
 * a refused setting is thrown as it is.
 */
import { EditorAPI, unwrapResult } from 'editor-kit/api'
import {
  type EngineModule,
  engineFiles,
  type ModuleOptions,
  type NativeEngine,
  type RenderTarget,
} from 'editor-kit/module'
import { coreFileURL } from '../configuration/addresses'
import type { EngineConfig, EngineOptions } from '../configuration/EngineConfig'
import { normalizeEngineConfig } from '../configuration/normalizeEngineConfig'
import { engineModule, prepareEngineModule, scriptAssets } from '../engineModule'
import { createHostLibrary } from '../host/createHostLibrary'
import { maxWasmMemoryMegabytes } from './maxWasmMemoryMegabytes'
import { reserveMemory } from './reserveMemory'
import { type LoadAddresses, WasmLoadError } from './WasmLoadError'
import { isDesktopShell, isIOSWebKit } from './webView'

/** Fetches the engine's module and starts one engine that draws into the canvas, where there is one. */
export async function loadEngine(
  canvas: RenderTarget | undefined,
  config: EngineConfig,
  maximumMegabytes = maxWasmMemoryMegabytes(),
): Promise<NativeEngine> {
  const addresses = loadAddresses(config)
  // The module gets the package from a function that answers at once, so the bytes must have
  // arrived before the module is created.
  const getPreloadedPackage = isDesktopShell() ? await preloadPackage(addresses) : undefined
  const module = await createModule(addresses, config, maximumMegabytes, getPreloadedPackage)
  // The canvas is registered under the name that createEngine is given below, so this has to come
  // first; the WebGL choice is likewise made before the engine starts.
  if (canvas) module.renderTargets.set('!canvas', canvas)
  module.ozm_settings_forceWebGL1 = isIOSWebKit || Boolean(config.forceWebGL1)
  const engine = unwrapResult(module.createEngine('!canvas', config.audioOutput || 'auto'))
  try {
    applyStartSettings(new EditorAPI(engine, config), config)
    return engine
  } catch (error) {
    // The caller never receives this engine, so nobody else could free its native memory.
    engine.delete()
    throw error
  }
}

/** Lets the files of the first engine come before anybody starts it. */
export async function prepareEngine(options: EngineOptions): Promise<void> {
  await compileEngine(normalizeEngineConfig(options))
}

/** The code that all engines of the page share. */
export const compileEngine = (config: EngineConfig): Promise<WebAssembly.Module> =>
  prepareEngineModule({ locateFile: fileLocator(config) })

function loadAddresses({ core: { baseURL } }: EngineConfig): LoadAddresses {
  return {
    wasmUrl: coreFileURL(engineFiles.program, baseURL),
    dataUrl: coreFileURL(engineFiles.data, baseURL),
    baseURL,
  }
}

/** Where the module finds its files. */
export function fileLocator(config: EngineConfig): ModuleOptions['locateFile'] {
  const { wasmUrl, dataUrl } = loadAddresses(config)
  return (name, prefix) => {
    // With script assets the bare name is returned, without the prefix or a core address.
    if (config.baseURL === scriptAssets) return name
    if (name.endsWith('.wasm')) return wasmUrl
    return name.endsWith('.data') ? dataUrl : prefix + name
  }
}

async function createModule(
  addresses: LoadAddresses,
  config: EngineConfig,
  maximumMegabytes: number,
  getPreloadedPackage: ModuleOptions['getPreloadedPackage'],
): Promise<EngineModule> {
  const { compiledEngine, logger } = config
  // Memory and host library are prepared outside the try block, so an error from either is not
  // turned into a WasmLoadError.
  const { memory, maximumBytes } = reserveMemory(maximumMegabytes)
  // The module needs the host's functions as imports while it is created, but the host can be
  // given the module only afterwards, hence the separate attach.
  const host = createHostLibrary()
  const log = (level: 'Info' | 'Error') => (line: string) => {
    // Empty lines and the bare text 'undefined' are dropped before they reach the logger.
    if (line && line !== 'undefined') logger(line, level)
  }
  try {
    const createEngineModule = await engineModule()
    const module = await createEngineModule({
      locateFile: fileLocator(config),
      getPreloadedPackage,
      compiled: compiledEngine,
      print: log('Info'),
      printErr: log('Error'),
      wasmMemory: memory,
      wasmMemoryMaximumBytes: maximumBytes,
      wasmImports: host.entries,
    })
    host.attach(module)
    return module
  } catch (error) {
    throw new WasmLoadError(addresses, error)
  }
}

/** These must stand before there is a scene. */
function applyStartSettings(editor: EditorAPI, { baseURL, role, featureFlags = {} }: EngineConfig): void {
  // An empty role counts as none and becomes 'Creator'; an unknown one throws, and loadEngine then
  // deletes the engine.
  editor.setRole(role || 'Creator')
  editor.setSetting('basePath', baseURL)
  editor.setSetting('showBuildVersion', false)
  // Without the flag these two settings are not touched, so the engine's own values stand.
  if (featureFlags.preventScrolling) {
    editor.setSetting('touch/singlePointPanning', false)
    editor.setSetting('touch/dragStartCanSelect', false)
  }
  editor.setSetting('features/singlePageModeEnabled', Boolean(featureFlags.singlePageMode))
  // File system usage is on unless the flag is exactly false, while single page mode above is off
  // unless its flag is set.
  editor.setSetting('features/fileSystemUsageEnabled', featureFlags.fileSystemUsageEnabled !== false)
  editor.setSetting('features/effectsEnabled', true)
}

/** The desktop shell serves its files to the page, but not to the module's own fetches. */
async function preloadPackage(addresses: LoadAddresses): Promise<ModuleOptions['getPreloadedPackage']> {
  const response = await fetch(addresses.dataUrl, { credentials: 'same-origin' })
  // fetch resolves for an HTTP error such as 404 as well, so the status needs its own check.
  if (!response.ok) {
    throw new WasmLoadError(addresses, new Error(`HTTP ${response.status}: ${response.statusText} for data file`))
  }
  const bytes = await response.arrayBuffer()
  return (name, size) => {
    // The name is what fileLocator returned for the data file, so both must build the same address
    // or the package is never matched.
    if (name !== addresses.dataUrl) return undefined
    if (size === bytes.byteLength) return bytes
    // The right name with another size, say 5 for a package of 4 bytes, stops the load instead of
    // handing over data that does not fit the module.
    throw new Error(`Attempt to get preloaded package of unknown name or size: ${name} ${size}`)
  }
}
