import type { TrelvoEngine } from 'editor-kit/engine'
import type { AIAction, GenerationKind } from '../contract'
import { SharedRecords } from './SharedRecords'
import { inEditor, windowStore } from './windowStore'

interface ActionFilter<Type extends AIAction['type'] = AIAction['type']> {
  readonly type?: Type
  readonly id?: string
  /** Sorts out plugin actions only. */
  readonly pluginId?: string
  /** Plugin actions have none, so this leaves quick actions only. */
  readonly kind?: GenerationKind
}

type ActionEvent = 'registered' | 'unregistered'
type ActionSubscriber = (action: AIAction, event: ActionEvent) => void

/** The AI actions of editors: those of the apps panel and those of the canvas menu. */
export class ActionRegistry {
  constructor(
    private readonly actions = new SharedRecords<string, AIAction>(),
    private readonly subscribers = new SharedRecords<ActionSubscriber, ActionFilter | undefined>(),
    private readonly engine?: TrelvoEngine,
  ) {}

  /** All of the window. What is registered here is there in each of its editors. */
  static get(): ActionRegistry {
    return windowStore('__zelvan_action_registry__', () => new ActionRegistry())
  }
  static of(trelvo: { readonly engine: TrelvoEngine }): ActionRegistry {
    return inEditor(ActionRegistry.get(), trelvo)
  }
  in(engine: TrelvoEngine): ActionRegistry {
    return new ActionRegistry(this.actions, this.subscribers, engine)
  }

  /** Takes the place of an action with the same id. What it gives takes the action away while it is still this one. */
  register(action: AIAction): () => void {
    const remove = this.actions.set(action.id, action, this.engine)
    this.notifySubscribers(action, 'registered')
    return () => {
      if (remove()) this.notifySubscribers(action, 'unregistered')
    }
  }

  getAll(): AIAction[] {
    return [...this.actions.in(this.engine).values()]
  }

  getBy<Type extends AIAction['type']>(filter: ActionFilter<Type>): Extract<AIAction, { type: Type }>[] {
    return this.getAll().filter((action): action is Extract<AIAction, { type: Type }> =>
      this.matchesFilters(action, filter),
    )
  }

  /** A callback is called once for an event; subscribed again, it goes by the new filter. */
  subscribe(callback: ActionSubscriber): () => void {
    return this.subscribeBy(undefined, callback)
  }
  subscribeBy(filter: ActionFilter | undefined, callback: ActionSubscriber): () => void {
    return this.subscribers.set(callback, filter, this.engine)
  }

  notifySubscribers(action: AIAction, event: ActionEvent): void {
    for (const [callback, filter] of this.subscribers.in(this.engine)) {
      if (!filter || this.matchesFilters(action, filter)) callback(action, event)
    }
  }

  matchesFilters(action: AIAction, { type, id, pluginId, kind }: ActionFilter): boolean {
    return (
      (!type || action.type === type) &&
      (!id || action.id === id) &&
      (!pluginId || action.type !== 'plugin' || action.pluginId === pluginId) &&
      (!kind || (action.type === 'quick' && action.kind === kind))
    )
  }
}
