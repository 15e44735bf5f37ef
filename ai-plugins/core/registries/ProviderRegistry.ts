import type { GenerationKind, ProviderInitializationResult } from '../contract'
import { windowStore } from './windowStore'

/** The providers that are ready in an editor, so that the menu of one kind can offer what another kind's provider does. */
export class ProviderRegistry {
  private readonly providers = new Map<string, ProviderInitializationResult>()

  static get(): ProviderRegistry {
    return windowStore('__zelvan_provider_registry__', () => new ProviderRegistry())
  }

  register(result: ProviderInitializationResult): () => void {
    const { id } = result.provider
    if (this.providers.has(id)) console.warn(`Provider with ID "${id}" is already registered`)
    this.providers.set(id, result)
    return () => {
      if (this.providers.get(id) === result) this.providers.delete(id)
    }
  }

  getAll(): ProviderInitializationResult[] {
    return [...this.providers.values()]
  }
  getById(id: string): ProviderInitializationResult | undefined {
    return this.providers.get(id)
  }
  getByKind(kind: GenerationKind): ProviderInitializationResult[] {
    return this.getAll().filter(({ provider }) => provider.kind === kind)
  }
}
