import type { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { BuilderRenderContext, SelectValue } from 'editor-kit/ui/frame'
import {
  aiEditMode,
  aiId,
  type GenerationKind,
  type GenerationMiddleware,
  kindFeatureId,
  kindPrefix,
  type PanelRenderFunction,
  type ProviderInitializationResult,
  type QuickActionDefinition,
  quickActionFeatureId,
  separatorId,
} from '../../contract'
import { providerDisplayName } from '../../panels'
import { mergeTranslations, ProviderRegistry } from '../../registries'
import { createQuickActionGenerate } from '../run/createQuickActionGenerate'
import { listMenuEntries, type MenuEntry, type OfferedAction } from './listMenuEntries'
import { lookupQuickActions, resolveQuickActionOrder, type Separator } from './quickActionOrder'

export interface QuickActionMenuOptions {
  readonly kind: GenerationKind
  readonly providerInitializationResults: readonly ProviderInitializationResult[]
  readonly trelvo: EditorObject
  readonly engine: TrelvoEngine
  readonly debug?: boolean
  readonly dryRun?: boolean
  /** Ids of quick actions, and separators. */
  readonly defaultOrder?: readonly string[]
}

const providerLabel = 'zv.zelvan.plugin-ai-generation-web.defaults.quickAction.providerSelect.label'

/** The sparkling button of the canvas menu, with what providers can do to the selection. */
export function createQuickActionMenu(options: QuickActionMenuOptions): PanelRenderFunction {
  const { kind, trelvo, debug, dryRun } = options
  const menuId = aiId(kind)
  mergeTranslations(trelvo, { en: { [providerLabel]: 'Provider' } })

  return (context) => {
    const { builder, engine, state, experimental } = context
    const selected = engine.block.findAllSelected()
    const entries = offeredEntries(options, context)
    if (entries.length === 0) return

    const providers = entries.map(providerOption)
    const provider = experimental.global(`${menuId}.currentProvider`, providers[0]!)
    const current = entries.find((entry) => providerOption(entry).id === provider.value.id)
    const actions = current?.quickActions ?? []
    const expanded = state<string | undefined>(`${menuId}.toggleExpandedState`)
    const isGenerating = state(`${menuId}.isGenerating`, false)
    const generating: GenerationMiddleware = async (input, chain, next) => {
      isGenerating.setValue(true)
      try {
        return await next(input, chain)
      } finally {
        isGenerating.setValue(false)
      }
    }

    const renderAction = (
      { definition, providerInitializationResult = current?.providerInitializationResult }: OfferedAction,
      isExpanded: boolean,
      close: () => void,
    ) =>
      definition.render({
        ...context,
        isExpanded,
        toggleExpand: () => expanded.setValue(isExpanded ? undefined : definition.id),
        generate: createQuickActionGenerate({
          trelvo,
          blockIds: selected,
          providerInitializationResult,
          quickAction: definition,
          middlewares: [generating],
          confirmation: definition.defaults?.confirmation ?? true,
          lock: definition.defaults?.lock ?? true,
          close,
          debug,
          dryRun,
        }),
        close,
        providerId: providerInitializationResult?.provider.id ?? provider.value.id,
      })
    const selectProvider = (place: string, values: readonly SelectValue[]) => {
      const isOffered = trelvo.feature.isEnabled(kindFeatureId(kind, 'quickAction.providerSelect'), { engine })
      if (values.length < 2 || !isOffered) return
      builder.Section(`${menuId}.popover.${place}header`, {
        children: () =>
          builder.Select(`${menuId}.${place}providerSelect.select`, {
            inputLabel: [`${kindPrefix(kind)}.quickAction.providerSelect.label`, providerLabel],
            values,
            ...provider,
          }),
      })
    }

    experimental.builder.Popover(`${menuId}.popover`, {
      icon: '@zelvan/Sparkle',
      tooltip: [`${aiId('apps')}.dock.label`, 'AI'],
      variant: 'plain',
      trailingIcon: null,
      isDisabled: selected.some((id) => engine.block.getState(id).type !== 'Ready'),
      isLoading: isGenerating.value,
      children({ close }) {
        // One that isn't offered for this selection leaves the list.
        const alone = actions.find((action) => isAction(action, expanded.value))
        if (alone && alone !== separatorId) {
          const offering = entries.filter(({ quickActions }) =>
            quickActions.some((action) => isAction(action, expanded.value)),
          )
          selectProvider('expanded.', offering.map(providerOption))
          builder.Section(`${menuId}.popover.expanded.section`, { children: () => renderAction(alone, true, close) })
          return
        }
        selectProvider('', providers)
        builder.Section(`${menuId}.popover.section`, {
          children: () =>
            experimental.builder.Menu(`${menuId}.menu`, {
              children() {
                for (const [index, action] of actions.entries())
                  if (action === separatorId) builder.Separator(`${menuId}.separator.${index}`)
                  else renderAction(action, false, close)
              },
            }),
        })
      },
    })
  }
}

const isAction = (action: OfferedAction | Separator, id: string | undefined): boolean =>
  action !== separatorId && action.definition.id === id

const providerOption = ({ providerInitializationResult: { provider } }: MenuEntry): SelectValue => ({
  id: provider.id,
  label: providerDisplayName(provider),
})

/** What is on offer for the selection, by provider. */
function offeredEntries(
  { kind, trelvo, defaultOrder, providerInitializationResults }: QuickActionMenuOptions,
  { engine, payload }: BuilderRenderContext,
): readonly MenuEntry[] {
  const selected = engine.block.findAllSelected()
  const isOn = (feature: string) => trelvo.feature.isEnabled(feature, { engine })
  if (engine.editor.getEditMode() === aiEditMode || selected.length === 0 || !isOn(kindFeatureId(kind, 'quickAction')))
    return []
  const isOffered = ({ id, scopes = [], enable = true }: QuickActionDefinition) =>
    isOn(quickActionFeatureId(kind, id)) &&
    scopes.every((scope) => selected.every((block) => engine.block.isAllowedByScope(block, scope))) &&
    (typeof enable === 'function' ? enable({ engine }) : enable)
  const ids = resolveQuickActionOrder({ kind, trelvo, payload, defaultOrder })
  const actions = lookupQuickActions(ids).filter((action) => action === separatorId || isOffered(action))
  return listMenuEntries(kind, providerInitializationResults, ProviderRegistry.get().getAll(), actions)
}
