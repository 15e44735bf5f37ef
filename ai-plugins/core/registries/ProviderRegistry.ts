import type { TrelvoEngine } from 'editor-kit/engine'
import type { GenerationKind, ProviderInitializationResult } from '../contract'
import { SharedRecords } from './SharedRecords'
import { inEditor, windowStore } from './windowStore'

/** The providers that are ready in editors, so that the menu of one kind can offer what another kind's provider does. */
export class ProviderRegistry {
  constructor(
    private readonly providers = new SharedRecords<string, ProviderInitializationResult>(),
    private readonly engine?: TrelvoEngine,
  ) {}

  /** All of the window. What is registered here is there in each of its editors. */
  static get(): ProviderRegistry {
    return windowStore('__zelvan_provider_registry__', () => new ProviderRegistry())
  }
  static of(trelvo: { readonly engine: TrelvoEngine }): ProviderRegistry {
    return inEditor(ProviderRegistry.get(), trelvo)
  }
  in(engine: TrelvoEngine): ProviderRegistry {
    return new ProviderRegistry(this.providers, engine)
  }

  register(result: ProviderInitializationResult): () => void {
    const { id } = result.provider
    if (this.getById(id)) console.warn(`Provider with ID "${id}" is already registered`)
    return this.providers.set(id, result, this.engine)
  }

  getAll(): ProviderInitializationResult[] {
    return [...this.providers.in(this.engine).values()]
  }
  getById(id: string): ProviderInitializationResult | undefined {
    return this.providers.in(this.engine).get(id)
  }
  getByKind(kind: GenerationKind): ProviderInitializationResult[] {
    return this.getAll().filter(({ provider }) => provider.kind === kind)
  }
}
