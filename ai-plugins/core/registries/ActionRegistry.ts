import type { AIAction, GenerationKind } from '../contract'
import { windowStore } from './windowStore'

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

/** The AI actions of an editor: those of the apps panel and those of the canvas menu. */
export class ActionRegistry {
  private readonly actions = new Map<string, AIAction>()
  private readonly subscribers = new Map<ActionSubscriber, ActionFilter | undefined>()

  static get(): ActionRegistry {
    return windowStore('__zelvan_action_registry__', () => new ActionRegistry())
  }

  /** Takes the place of an action with the same id. What it gives takes the action away while it is still this one. */
  register(action: AIAction): () => void {
    const { id } = action
    this.actions.set(id, action)
    this.notifySubscribers(action, 'registered')
    return () => {
      if (this.actions.get(id) !== action) return
      this.actions.delete(id)
      this.notifySubscribers(action, 'unregistered')
    }
  }

  getAll(): AIAction[] {
    return [...this.actions.values()]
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
    this.subscribers.set(callback, filter)
    return () => this.subscribers.delete(callback)
  }

  notifySubscribers(action: AIAction, event: ActionEvent): void {
    for (const [callback, filter] of this.subscribers) {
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
