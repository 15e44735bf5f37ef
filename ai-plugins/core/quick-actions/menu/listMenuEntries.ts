import {
  type GenerationKind,
  type ProviderInitializationResult,
  type QuickActionDefinition,
  separatorId,
} from '../../contract'
import { cleanSeparators, type Separator } from './quickActionOrder'

export interface OfferedAction {
  readonly definition: QuickActionDefinition
  /** Who does it, where the entry's own provider can't. */
  readonly providerInitializationResult?: ProviderInitializationResult
}

/** What a provider's menu offers. */
export interface MenuEntry {
  readonly providerInitializationResult: ProviderInitializationResult
  readonly quickActions: readonly (OfferedAction | Separator)[]
}

const supports = ({ provider }: ProviderInitializationResult, { id }: QuickActionDefinition): boolean =>
  Object.hasOwn(provider.input?.quickActions?.supported ?? {}, id)

/**
 * The menus of a kind's providers. What a provider can't do is done by one of another kind, but that alone makes no menu, unless
 * no provider of the kind has one.
 */
export function listMenuEntries(
  kind: GenerationKind,
  results: readonly ProviderInitializationResult[],
  registered: readonly ProviderInitializationResult[],
  actions: readonly (QuickActionDefinition | Separator)[],
): readonly MenuEntry[] {
  const ofKind = results.filter(({ provider }) => provider.kind === kind)
  const elsewhere = (definition: QuickActionDefinition) =>
    registered.find((result) => result.provider.kind !== kind && supports(result, definition))
  const offer = (
    result: ProviderInitializationResult,
    action: QuickActionDefinition | Separator,
  ): readonly (OfferedAction | Separator)[] => {
    if (action === separatorId) return [separatorId]
    if (supports(result, action)) return [{ definition: action }]
    const other = elsewhere(action)
    return other ? [{ definition: action, providerInitializationResult: other }] : []
  }
  const entries = ofKind
    .map((result) => ({
      providerInitializationResult: result,
      quickActions: cleanSeparators<OfferedAction>(actions.flatMap((action) => offer(result, action))),
    }))
    .filter(({ quickActions }) =>
      quickActions.some((action) => action !== separatorId && !action.providerInitializationResult),
    )
  if (entries.length > 0 || ofKind.length === 0) return entries

  const byOthers = actions.flatMap((definition) => {
    const result = definition === separatorId ? undefined : elsewhere(definition)
    return result && definition !== separatorId ? [{ definition, providerInitializationResult: result }] : []
  })
  const [first] = byOthers
  return first ? [{ providerInitializationResult: first.providerInitializationResult, quickActions: byOthers }] : []
}
