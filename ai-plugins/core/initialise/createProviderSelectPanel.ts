/*
 * Builds the render function that draws the provider choice of a kind and, below it, the chosen
 * provider's own panel. The choice lives in state under a key made from kind and slot, and each
 * drawing hands the same handle to the select, which writes it, and to the lookup, which reads it.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import {
  type GenerationKind,
  kindFeatureId,
  type PanelRenderFunction,
  type ProviderInitializationResult,
} from '../contract'
import { chosenOf, selectProvider } from './providerSelection'

interface ProviderSelectPanel {
  readonly kind: GenerationKind
  readonly slot?: string
  readonly results: readonly ProviderInitializationResult[]
  readonly trelvo: EditorObject
}

/** The panel of the chosen provider, with the choice above it if there is one. */
export function createProviderSelectPanel({ kind, slot, results, trelvo }: ProviderSelectPanel): PanelRenderFunction {
  // With slot `speech`, `providerSelect` becomes `speech.providerSelect`; without a slot the name
  // stays as it is.
  const inSlot = (name: string) => (slot ? `${slot}.${name}` : name)
  const prefix = slot ? `${kind}.${slot}` : kind
  return (context) => {
    const choice = context.state<string | undefined>(`${prefix}.selectedProvider`)
    const feature = kindFeatureId(kind, inSlot('providerSelect'))
    if (results.length > 1 && trelvo.feature.isEnabled(feature, context))
      context.builder.Section(`${prefix}.providerSelection.section`, {
        children: () => selectProvider(context, `${prefix}.providerSelect.select`, kind, results, choice),
      })
    // Empty results or a provider without a panel draw nothing here.
    chosenOf(results, choice)?.panel?.builderRenderFunction?.(context)
  }
}
