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
  const values = results.map(({ provider }): SelectValue => ({ id: provider.id, label: providerDisplayName(provider) }))
  const chosen = chosenOf(results, choice)
  builder.Select(id, {
    inputLabel: panelLabelKeys(kind, 'providerSelect.label'),
    values,
    value: values.find(({ id }) => id === chosen?.provider.id)!,
    setValue: ({ id }) => choice.setValue(id),
  })
}
