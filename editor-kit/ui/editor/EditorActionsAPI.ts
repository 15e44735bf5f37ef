import type { TrelvoEngine } from 'editor-kit/engine'
import type { ActionFunction } from 'editor-kit/module'

/** The editor's commands by name. Hosts replace one by registering their own under its id. */
export class EditorActionsAPI {
  readonly #engine: TrelvoEngine

  constructor(engine: TrelvoEngine) {
    this.#engine = engine
  }

  register(id: string, action: ActionFunction): void {
    this.#engine.actions.register(String(id), action)
  }

  get(id: string): ActionFunction | undefined {
    return this.#engine.actions.get(String(id))
  }

  /** Every failure rejects, also that of an id which nobody has registered. */
  async run(id: string, ...given: unknown[]): Promise<unknown> {
    const { actions } = this.#engine
    if (!actions.has(String(id))) throw new Error(`Action '${id}' is not registered`)
    return actions.run(String(id), ...given)
  }

  list(options?: { readonly matcher?: string }): string[] {
    return this.#engine.actions.list(options).map(({ id }) => id)
  }
}
