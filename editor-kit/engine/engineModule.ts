import type { Size } from 'basics/geometry'
import type { ModuleFactory, ModuleOptions } from 'editor-kit/module'

/** The rendering engine behind the product, loaded with the first design. */
export async function engineModule(): Promise<ModuleFactory> {
  const { createEngineModule } = await import('platform/engine-module')
  return createEngineModule
}

/** Lets the module come, and read what every engine needs, before there is one. Gives its code, which can travel to workers. */
export async function prepareEngineModule(options: Pick<ModuleOptions, 'locateFile'>): Promise<WebAssembly.Module> {
  engineModule().catch(() => {})
  const { prepareEngineModule: prepare } = await import('platform/engine-module/preparation')
  return prepare(options)
}

/** Draws a drawing (SVG) as the engine would, beside the page, or refuses when that takes too long. */
export async function drawDrawing(
  options: Pick<ModuleOptions, 'locateFile'>,
  bytes: Uint8Array,
  size: Size,
): Promise<ImageData> {
  const { drawAlone } = await import('platform/engine-module/pictures/decode')
  return drawAlone(options, bytes, size)
}

/**
 * The assets that a script gets when it names none: those of this checkout, where the module also finds its own files. Pages
 * have them served.
 */
export const scriptAssets = typeof document === 'undefined' ? inCheckout('platform/content/assets/') : undefined

/** Pages have fonts and some lists served among these assets that a checkout keeps elsewhere. */
export async function placeOfAsset(address: string): Promise<string> {
  if (!scriptAssets || !address.startsWith(scriptAssets)) return address
  const { servedContent } = await import('platform/content/servedContent')
  const served = `assets/${address.slice(scriptAssets.length)}`
  const place = servedContent.find((file) => file.address === served)
  return (place && inCheckout(place.from)) ?? address
}

function inCheckout(path: string): string | undefined {
  // Nothing in a classic script.
  const here: string | undefined = import.meta.url
  return here?.startsWith('file:') ? new URL(`../../${path}`, here).href : undefined
}
