/**
 * The files that the window loads by address, beside what its own modules import. `address` lies below the page's folder;
 * `from` is a file or folder of the checkout, `make` builds the bytes.
 */
export type ServedFile =
  | { readonly address: string; readonly from: string }
  | { readonly address: string; readonly make: () => Promise<Uint8Array> }

export const staticFiles: readonly ServedFile[] = [
  { address: 'assets/core/trelvo-v1.85.3-GJHMXOQX.wasm', from: 'node_modules/canvaskit-wasm/bin/full/canvaskit.wasm' },
  { address: 'assets/core/trelvo-v1.85.3-MJ3OWM2G.data', from: 'platform/engine-module/module/trelvo.data' },
]
