import type { BuilderRenderContext, SelectValue, StateHandle } from 'editor-kit/ui/frame'
import type { GenerationKind, ProviderInitializationResult } from '../contract'
import { panelLabelKeys, providerDisplayName } from '../panels'

/** The chosen provider; a choice that names none of them stands for the first. */
export const chosenOf = (
  results: readonly ProviderInitializationResult[],
  { value }: StateHandle<string | undefined>,
): ProviderInitializationResult | undefined => results.find(({ provider }) => provider.id === value) ?? results[0]

/** Lets the person choose among several providers. */
export function selectProvider(
  { builder }: Pick<BuilderRenderContext, 'builder'>,
  id: string,
  kind: GenerationKind,
  results: readonly ProviderInitializationResult[],
  choice: StateHandle<string | undefined>,
): void {
  // biome-ignore lint/style/noNonNullAssertion: there are several, of which one is always chosen
  const chosen = chosenOf(results, choice)!
  const optionOf = ({ provider }: ProviderInitializationResult): SelectValue => ({
    id: provider.id,
    label: providerDisplayName(provider),
  })
  builder.Select(id, {
    inputLabel: panelLabelKeys(kind, 'providerSelect.label'),
    values: results.map(optionOf),
    value: optionOf(chosen),
    setValue: ({ id }) => choice.setValue(id),
  })
}
