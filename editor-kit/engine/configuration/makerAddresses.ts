/*
 * Builds the web addresses that messages and defaults point to, from the shared hosts and the
 * engine's version. Addresses of assets carry the full version, the guide to serving them only its
 * first two parts.
 */
import { contentHost, documentationHost, makerHost } from 'editor-kit/api'
import { engineVersion } from 'editor-kit/module'

/** Tells builds of one release apart. */
export const engineRevision = '2a7e0edd3e3'

const packageFolder = `packages/zelvan/trelvo-engine/${engineVersion}`
/**
 * A version such as 1.13.2 would give `1.13` in the guide's address.
 */
const [major, minor] = engineVersion.split('.')

export const makerAddresses = {
  maker: `${makerHost}/`,
  documentation: `${documentationHost}/trelvo/js/`,
  /** The assets of this release, for a configuration without a `baseURL`. */
  assets: contentAddress(`${packageFolder}/assets`),
  assetsArchive: contentAddress(`${packageFolder}/zelvan-assets.zip`),
  servingAssets: `${documentationHost}/trelvo/js/${major}.${minor}/serve-assets/`,
  quickStart: `${documentationHost}/trelvo/js/engine/quickstart/`,
  featureMigration: `${documentationHost}/trelvo/js/migrate-feature-api/`,
  videoCompatibility: `${documentationHost}/trelvo/js/video-compatibility/`,
  serverRendering: `${documentationHost}/trelvo/server-rendering/`,
  libraryEntries: `${documentationHost}/trelvo/js/asset-library-entries/`,
  migrationTo1_13: `${documentationHost}/trelvo/js/to-v1-13/`,
} as const

/**
 * A nightly build has its files one level deeper, below `nightlies/` and its own version. As a
 * function declaration it can be called by the constant above it.
 */
function contentAddress(path: string): string {
  const release = engineVersion.includes('nightly') ? `nightlies/${engineVersion}/` : ''
  return `${contentHost}/${release}${path}`
}
