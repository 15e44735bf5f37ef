import { isRecord } from 'basics/records'
import { resolveFlowSettings } from '../flow/flowFile'
import { builtInConfigurations } from './builtInConfigurations'
import { resolveConfig } from './resolveConfig'
import type { SetupId } from './setupFacts'

/** How a setup's pages come about: added freely, one for each of its formats, or fixed by the setup. */
export type SetupPages = 'open' | 'formats' | 'fixed'

export interface EditorSetup {
  readonly id: SetupId
  readonly label: string
  readonly configurationFile: string
  readonly pages: SetupPages
}

export interface EditorCatalog {
  readonly schemaVersion: 1
  readonly setups: readonly EditorSetup[]
}

const pageKinds: readonly unknown[] = ['open', 'formats', 'fixed'] satisfies SetupPages[]

/** The file that a catalogue entry names, as it is written. */
export const configurationFile = (name: string, files = builtInConfigurations): unknown =>
  files[`../../configurations/${name}`]

/** Gives the catalogue back when each entry can be relied on, its configuration file included; else throws the first fault. */
export function validateEditorCatalog(catalog: unknown, files = builtInConfigurations): EditorCatalog {
  if (!isRecord(catalog) || catalog.schemaVersion !== 1 || !Array.isArray(catalog.setups))
    throw new Error('Unsupported editor catalog.')
  const seen = new Set<unknown>()
  for (const entry of catalog.setups as readonly unknown[]) {
    const setup = isRecord(entry) ? entry : {}
    if (seen.has(setup.id)) throw new Error(`Duplicate setup ID: ${setup.id}`)
    seen.add(setup.id)
    validateSetup(setup, files)
  }
  return catalog as unknown as EditorCatalog
}

function validateSetup(setup: Readonly<Record<string, unknown>>, files: typeof builtInConfigurations): void {
  const { id, label, configurationFile: file, pages } = setup
  if (typeof label !== 'string' || label.trim() === '' || typeof file !== 'string' || !/^[a-z-]+\.json$/.test(file))
    throw new Error('Invalid catalog configuration.')
  if (file !== `${id}.json`) throw new Error(`Setup ${id} must be configured in ${id}.json`)
  if (!pageKinds.includes(pages)) throw new Error(`Invalid pages for ${id}`)
  const configuration = configurationFile(file, files)
  if (configuration === undefined || resolveConfig(configuration).setup !== id)
    throw new Error(`Invalid configuration for ${id}`)
  try {
    resolveFlowSettings(configuration)
  } catch (error) {
    throw new Error(`Invalid flow for ${id}: ${(error as Error).message}`)
  }
}
