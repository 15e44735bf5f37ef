/*
 * Builds a render function that lets the person start from text or an image and then draws the
 * chosen provider's own panel. Each render narrows the input types by feature and then by
 * available providers, and checks the stored choices against what is left. Tabs and select write
 * to global state, from which the next render reads.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import {
  aiId,
  type GenerationKind,
  kindFeatureId,
  type PanelRenderFunction,
  type ProviderInitializationResult,
} from '../contract'
import { isAnyProviderGenerating, panelLabelKeys } from '../panels'
import { chosenOf, selectProvider } from './providerSelection'

/** What a provider starts from. */
const inputTypes = ['fromText', 'fromImage'] as const
type InputType = (typeof inputTypes)[number]

interface InputTypePanel {
  readonly kind: GenerationKind
  readonly results: Readonly<Record<InputType, readonly ProviderInitializationResult[]>>
  readonly trelvo: EditorObject
}

/**
 * The panel of the chosen provider, below the choice of what to start from. Quick actions open it on a provider of theirs by writing
 * the choices, so these stand in the interface's global state.
 */
export function createInputTypePanel({ kind, results, trelvo }: InputTypePanel): PanelRenderFunction {
  const prefix = aiId(`${kind}-generation`)
  return (context) => {
    const { builder, experimental } = context
    // Asked anew in each render, so a feature switched later takes effect without building the
    // panel again.
    const isOn = (feature: string) => trelvo.feature.isEnabled(kindFeatureId(kind, feature), context)
    const enabled = inputTypes.filter(isOn)
    // Only switched-off features lead to this warning. Types that are enabled but have no provider
    // end at the later return, which draws nothing.
    if (enabled.length === 0) {
      builder.Section(`${prefix}.noInputWarning.section`, {
        children: () =>
          builder.Text(`${prefix}.noInputWarning.text`, {
            content:
              'No input types are enabled. Please enable at least one input type (text or image) via the Feature API.',
          }),
      })
      return
    }
    const usable = enabled.filter((type) => results[type].length > 0)
    const chosenType = experimental.global<string | undefined>(`${prefix}.fromType`)
    // The stored type may be unset or no longer usable. Then the first usable one is shown, text
    // before image, and the stored value is left as it is.
    const type = usable.find((type) => type === chosenType.value) ?? usable[0]
    // Each input type has its own stored provider, so changing tabs doesn't lose the choice made
    // under the other.
    const choices = {
      fromText: experimental.global<string | undefined>(`${prefix}.selectedProvider.fromText`),
      fromImage: experimental.global<string | undefined>(`${prefix}.selectedProvider.fromImage`),
    }
    if (!type) return

    const hasTabs = usable.length > 1
    const hasSelect = results[type].length > 1 && isOn('providerSelect')
    // The spinner marks only tabs that aren't shown, to tell that a provider behind them is still
    // generating.
    const drawTabs = () =>
      builder.Tabs(`${prefix}.fromType.tabs`, {
        value: type,
        setValue: chosenType.setValue,
        tabs: usable.map((id) => ({
          id,
          label: panelLabelKeys(kind, `${id}.label`),
          ...(id !== type && isAnyProviderGenerating(results[id], context) && { icon: '@zelvan/LoadingSpinner' }),
        })),
      })
    // With one usable type and no provider select there is nothing to choose, so the section is
    // left out.
    if (hasTabs || hasSelect)
      builder.Section(`${prefix}.providerSelection.section`, {
        children() {
          if (hasTabs) drawTabs()
          if (hasSelect) selectProvider(context, `${prefix}.providerSelect.select`, kind, results[type], choices[type])
        },
      })
    // Resolved from the same state that the select is given, so a choice written from elsewhere
    // counts even when no select is drawn. A provider without a render function adds nothing here.
    chosenOf(results[type], choices[type])?.panel?.builderRenderFunction?.(context)
  }
}
