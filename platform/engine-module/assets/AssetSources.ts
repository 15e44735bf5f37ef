import type { Typeface } from 'editor-kit/module'
import type { Events } from '../frame'
import { Failure } from '../native/Failure'
import type { AssetSource } from './sources/AssetSource'

/** The asset sources of an engine by their ids. */
export class AssetSources {
  private readonly sources = new Map<string, AssetSource>()

  constructor(private readonly events: Events) {}

  ids(): readonly string[] {
    return [...this.sources.keys()]
  }

  add(id: string, source: AssetSource): void {
    if (this.sources.has(id)) throw new Failure(`There is already an asset source "${id}".`)
    this.sources.set(id, source)
    this.events.assetSourceAdded.announce(id)
  }

  need(id: string): AssetSource {
    const source = this.sources.get(id)
    if (!source) throw new Failure(`There is no asset source "${id}".`)
    return source
  }

  remove(id: string): void {
    this.need(id)
    this.sources.delete(id)
    this.events.assetSourceRemoved.announce(id)
  }

  /** Tells those who show the source that it has other assets than before. */
  announceUpdate(id: string): void {
    this.events.assetSourceUpdated.announce(id)
  }

  /** Presets name typefaces by their family. */
  typeface(family: string): Typeface | undefined {
    for (const source of this.sources.values()) {
      const typeface = source.typeface?.(family)?.payload?.typeface
      if (typeface) return typeface
    }
    return undefined
  }
}
