import { messageOf } from 'basics/words'
import { engineVersion } from 'editor-kit/module'
import { makerAddresses } from '../configuration/makerAddresses'

export interface LoadAddresses {
  readonly wasmUrl: string
  readonly dataUrl: string
  /** The core base address that both lie below. */
  readonly baseURL: string
}

/** The engine's files could not be fetched or started. What to do about it goes to the console at once. */
export class WasmLoadError extends Error {
  override name = 'WasmLoadError'
  readonly wasmUrl: string
  readonly dataUrl: string
  readonly baseURL: string
  readonly details: string

  constructor(
    { wasmUrl, dataUrl, baseURL }: LoadAddresses,
    readonly originalError: unknown,
  ) {
    super('Failed to load Trelvo engine. See browser console for troubleshooting details.', { cause: originalError })
    this.wasmUrl = wasmUrl
    this.dataUrl = dataUrl
    this.baseURL = baseURL
    this.details = [
      `[Trelvo] Failed to load engine assets (v${engineVersion})`,
      '',
      `Error: ${messageOf(originalError)}`,
      '',
      'Could not load:',
      `  • ${wasmUrl}`,
      `  • ${dataUrl}`,
      '',
      'This usually means the assets are missing or from a different SDK version.',
      '',
      `→ Download assets for v${engineVersion}:`,
      `  ${makerAddresses.assetsArchive}`,
      '',
      '→ Documentation:',
      `  ${makerAddresses.servingAssets}`,
    ].join('\n')
    console.error(this.details)
  }
}
