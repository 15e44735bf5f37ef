import type { BuilderRenderContext, SelectValue, StateHandle } from 'editor-kit/ui/frame'
import {
  aiId,
  kindFeatureId,
  kindPrefix,
  type PanelRenderFunction,
  type QuickActionGenerate,
  separatorId,
} from '../../contract'
import { providerDisplayName } from '../../panels'
import { mergeTranslations } from '../../registries'
import { createQuickActionGenerate } from '../run/createQuickActionGenerate'
import type { MenuEntry, OfferedAction } from './listMenuEntries'
import type { Separator } from './quickActionOrder'
import { type QuickActionMenuOptions, readMenuEntries } from './readMenuEntries'

const providerLabel = 'zv.zelvan.plugin-ai-generation-web.defaults.quickAction.providerSelect.label'

/** The sparkling button of the canvas menu, with what providers can do to the selection. */
export function createQuickActionMenu(options: QuickActionMenuOptions): PanelRenderFunction {
  const id = aiId(options.kind)
  mergeTranslations(options.trelvo, { en: { [providerLabel]: 'Provider' } })
  return (context) => {
    const { builder, engine, state, experimental } = context
    const entries = readMenuEntries(options, context)
    const [first] = entries
    if (!first) return
    const provider = experimental.global(`${id}.currentProvider`, providerOption(first))
    const current = entries.find((entry) => providerOption(entry).id === provider.value.id)
    const actions = current?.quickActions ?? []
    const expanded = state<string | undefined>(`${id}.toggleExpandedState`)
    const isExpanded = (action: OfferedAction | Separator): action is OfferedAction =>
      action !== separatorId && action.definition.id === expanded.value
    const isGenerating = state(`${id}.isGenerating`, false)

    experimental.builder.Popover(`${id}.popover`, {
      icon: '@zelvan/Sparkle',
      tooltip: [`${aiId('apps')}.dock.label`, 'AI'],
      variant: 'plain',
      trailingIcon: null,
      isDisabled: engine.block.findAllSelected().some((block) => engine.block.getState(block).type !== 'Ready'),
      isLoading: isGenerating.value,
      children({ close }) {
        const renderAction = (action: OfferedAction) => {
          const asked = action.providerInitializationResult ?? current?.providerInitializationResult
          const { definition } = action
          const { confirmation = true, lock = true } = definition.defaults ?? {}
          definition.render({
            ...context,
            isExpanded: isExpanded(action),
            toggleExpand: () => expanded.setValue(isExpanded(action) ? undefined : definition.id),
            generate: whileGenerating(
              isGenerating,
              createQuickActionGenerate({
                ...options,
                blockIds: engine.block.findAllSelected(),
                providerInitializationResult: asked,
                quickAction: definition,
                confirmation,
                lock,
                close,
              }),
            ),
            close,
            providerId: asked?.provider.id ?? provider.value.id,
          })
        }
        // One that isn't offered for this selection leaves the list to the others.
        const alone = actions.find(isExpanded)
        if (alone) {
          const offering = entries.filter(({ quickActions }) => quickActions.some(isExpanded))
          renderProviderSelect(context, options, 'expanded.', offering, provider)
          builder.Section(`${id}.popover.expanded.section`, { children: () => renderAction(alone) })
          return
        }
        renderProviderSelect(context, options, '', entries, provider)
        builder.Section(`${id}.popover.section`, {
          children: () =>
            experimental.builder.Menu(`${id}.menu`, {
              children() {
                for (const [index, action] of actions.entries())
                  if (action === separatorId) builder.Separator(`${id}.separator.${index}`)
                  else renderAction(action)
              },
            }),
        })
      },
    })
  }
}

const providerOption = ({ providerInitializationResult: { provider } }: MenuEntry): SelectValue => ({
  id: provider.id,
  label: providerDisplayName(provider),
})

function renderProviderSelect(
  { builder, engine }: BuilderRenderContext,
  { kind, trelvo }: QuickActionMenuOptions,
  place: '' | 'expanded.',
  entries: readonly MenuEntry[],
  provider: StateHandle<SelectValue>,
): void {
  const isOffered = trelvo.feature.isEnabled(kindFeatureId(kind, 'quickAction.providerSelect'), { engine })
  if (entries.length < 2 || !isOffered) return
  builder.Section(`${aiId(kind)}.popover.${place}header`, {
    children: () =>
      builder.Select(`${aiId(kind)}.${place}providerSelect.select`, {
        inputLabel: [`${kindPrefix(kind)}.quickAction.providerSelect.label`, providerLabel],
        values: entries.map(providerOption),
        ...provider,
      }),
  })
}

/** A run that is cancelled is over at once, even if its provider never hears of it. */
const whileGenerating =
  (isGenerating: StateHandle<boolean>, generate: QuickActionGenerate): QuickActionGenerate =>
  async (...given) => {
    isGenerating.setValue(true)
    try {
      return await generate(...given)
    } finally {
      isGenerating.setValue(false)
    }
  }
