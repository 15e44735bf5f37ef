import { bytesToDataUrl } from './resourceToDataUrl'

/** Pictures beside the page, by address; kept for the window's life. */
const inlined = new Map<string, string>()
const loading = new Map<string, Promise<void>>()

/** Reads sample pictures, so that scenes hold them and not an address of this window. */
export async function inlineLocalEditorAssets(files: readonly string[]): Promise<void> {
  await Promise.all(
    files.map((name) => {
      const address = absoluteAddress(name)
      if (inlined.has(address)) return undefined
      const load = loading.get(address) ?? inline(name, address).finally(() => loading.delete(address))
      loading.set(address, load)
      return load
    }),
  )
}

/** The address to put into a scene for a picture beside the page. */
export function localAssetUrl(name: string, base = document.baseURI): string {
  const address = absoluteAddress(name.replace(/^\.?\//, ''), base)
  return inlined.get(address) ?? address
}

const absoluteAddress = (name: string, base = document.baseURI) => new URL(name, base).href

async function inline(name: string, address: string): Promise<void> {
  const response = await fetch(address)
  if (!response.ok) throw new Error(`Could not load local editor asset: ${name}`)
  const type = name.endsWith('.svg') ? 'image/svg+xml' : 'image/png'
  inlined.set(address, bytesToDataUrl(new Uint8Array(await response.arrayBuffer()), type))
}
