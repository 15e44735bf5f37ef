/*
 * Turns loose options into a complete engine configuration, resolving the asset base first and the
 * core address against it, then warns if the assets come from the maker's host.
 */
import { engineVersion } from 'editor-kit/module'
import { normalizeBaseURL } from './addresses'
import { defaultLogger } from './defaultLogger'
import type { EngineConfig, EngineOptions } from './EngineConfig'
import { makerAddresses } from './makerAddresses'

/** Fills the defaults in and makes the addresses absolute. */
export function normalizeEngineConfig(options: EngineOptions = {}): EngineConfig {
  const baseURL = normalizeBaseURL(options.baseURL ?? makerAddresses.assets)
  const given = options.core ?? { baseURL: 'core/' }
  // An unfrozen `core` is written to in place, so its owner sees the absolute address too.
  // Normalizing that again changes nothing, as an absolute address ignores the base.
  const core = Object.isFrozen(given) ? { ...given } : given
  core.baseURL = normalizeBaseURL(core.baseURL, baseURL)
  // The defaults stand after the spread, so an option given as undefined can't wipe them out.
  const config = { ...options, baseURL, core, logger: options.logger ?? defaultLogger, presets: options.presets ?? {} }
  warnOfMakerHost(config)
  return config
}

function warnOfMakerHost({ baseURL, logger }: EngineConfig): void {
  const { host } = new URL(baseURL)
  if (host !== new URL(makerAddresses.assets).host) return
  logger(
    [
      `Using Zelvan CDN (${host}) for assets. For production use, please host assets yourself and specify a baseURL in your configuration.`,
      `  Download assets for v${engineVersion}: ${makerAddresses.assetsArchive}`,
      `  See: ${makerAddresses.servingAssets}`,
    ].join('\n'),
    'Warning',
  )
}
