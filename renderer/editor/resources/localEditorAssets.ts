import type { SetupId } from 'configurations'
import { bytesToDataUrl } from './resourceToDataUrl'

const leaves = ['sample-leaf.svg', 'sample-leaf-2.svg']
const shirtColours = ['black', 'gray', 'white', 'red', 'orange', 'yellow', 'green', 'cyan', 'blue', 'purple']
const shirts = [
  'shirt-front.svg',
  'shirt-back.svg',
  ...shirtColours.flatMap((colour) => [`apparel/${colour}_front.png`, `apparel/${colour}_back.png`]),
]

const filesBySetup: Readonly<Partial<Record<SetupId, readonly string[]>>> = {
  'photo-editor': [],
  'product-mockup': shirts,
  'store-listing': [...leaves, 'mockup-dark.svg', 'mockup-light.svg'],
}

/** Pictures beside the page, by address; kept for the window's life. */
const inlined = new Map<string, string>()
const loading = new Map<string, Promise<void>>()

/** Reads the sample pictures of a setup, so that its scenes hold them and not an address of this window. */
export async function inlineLocalEditorAssets(setup: SetupId): Promise<void> {
  await Promise.all(
    (filesBySetup[setup] ?? leaves).map((name) => {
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
