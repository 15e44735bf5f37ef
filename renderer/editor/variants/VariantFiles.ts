/*
 * Gets a variant's pages either as JSON from its `kept` address or, failing that, by opening its
 * archive in a separate engine. Callers share one promise for each variant and address, and
 * archives wait in a queue.
 */
import { TrelvoEngine } from 'editor-kit'
import type { DesignVariant } from 'renderer/bridge'
import type { StoreResource } from '../resources/saveSceneWithResources'
import { capturePages, type VariantPage } from './VariantPage'

/** The pages of an archive, read in an engine of their own. */
async function loadArchivePages(address: string, store?: StoreResource): Promise<readonly VariantPage[]> {
  const engine = await TrelvoEngine.init({ baseURL: './assets/' })
  try {
    await engine.scene.loadFromArchiveURL(address)
    return await capturePages(engine, store)
  } finally {
    engine.dispose()
  }
}

/** Reads the pages of variants, each once. */
export class VariantFiles {
  private readonly loads = new Map<string, Promise<readonly VariantPage[]>>()
  /** Archives take an engine each, so there is one at a time. */
  private archives: Promise<unknown> = Promise.resolve()

  constructor(private readonly store?: StoreResource) {}

  load(variant: DesignVariant): Promise<readonly VariantPage[]> {
    const { id, kept, archive } = variant
    // The address is part of the key, so a variant that is kept at a new address is read again.
    const key = `${id} ${kept ?? archive}`
    const load = this.loads.get(key) ?? this.read(variant)
    this.loads.set(key, load)
    // A failed read is forgotten, so the next call tries afresh; the caller still gets the
    // rejection.
    load.catch(() => this.loads.delete(key))
    return load
  }

  private async read({ name, kept, archive }: DesignVariant): Promise<readonly VariantPage[]> {
    const unreadable = `${name}'s pages could not be read.`
    if (kept) {
      const response = await fetch(kept)
      if (!response.ok) throw new Error(unreadable)
      return response.json()
    }
    if (!archive) throw new Error(unreadable)
    const load = this.archives.then(() => loadArchivePages(archive, this.store))
    // The queue swallows the failure, or one broken archive would keep all later ones from
    // loading.
    this.archives = load.catch(() => {})
    return load
  }
}
