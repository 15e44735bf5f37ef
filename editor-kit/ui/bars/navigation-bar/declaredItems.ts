/*
 * Describes through a builder the title of the bar, a single action and the group of actions. The
 * group hands its first entry to the action component and puts the others into a dropdown behind
 * it. A global status says which action is at work; actions read it to wait for one another and
 * write it as they start and end.
 */
import { usesLegacySceneModeChecks } from 'editor-kit/ui/design-rules'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { type EditorConfiguration, normalizeEntry, type OrderEntry } from 'editor-kit/ui/stores'
import { type ActionStatus, idle, statusKey } from './actionStatus'

interface ActionPayload {
  readonly key?: string
  readonly label?: string
  readonly icon?: string
  readonly onClick?: () => unknown
  readonly isDisabled?: boolean
  readonly isLoading?: boolean
  readonly variant?: 'regular' | 'plain'
  readonly color?: 'accent' | 'danger'
}

/** What the bar declares with a builder; by ids without `zv.zelvan.` and `.navigationBar`. */
export const declaredItems = (config: EditorConfiguration) => {
  // Read once, when the items are made; the render functions below keep the answer.
  const hasLegacyModes = usesLegacySceneModeChecks(config.featureFlags)
  return {
    title({ builder, payload, renderOptimizedSmallViewport }: BuilderRenderContext) {
      // An empty title in the payload still counts as given: it hides the heading instead of
      // falling back to the configured one.
      const title = payload.title ?? config.ui.elements?.navigation?.title
      if (renderOptimizedSmallViewport || typeof title !== 'string' || !title) return
      builder.Heading('zv.zelvan.title.navigationBar', { content: title })
    },

    action({ builder, experimental, payload }: BuilderRenderContext) {
      const { key, onClick, isDisabled, isLoading, variant = 'plain', ...look } = payload as ActionPayload
      // The key makes the button's id and also tells in the status whose work is going on, so
      // nothing can be drawn without it.
      if (!key) throw new Error('The "key" property is required for the "zv.zelvan.action.navigationBar" component.')
      const state = experimental.global<ActionStatus>(statusKey, idle)
      // While `a` works, `a` is shown as loading and disabled, and `b` is only disabled.
      const isWorking = state.value.status === 'loading'
      builder.Button(`zv.zelvan.${key}.navigationBar`, {
        label: look.label,
        icon: look.icon,
        color: look.color,
        variant,
        isLoading: isLoading || (isWorking && state.value.action === key),
        isDisabled: isDisabled || isWorking,
        onClick: async () => {
          if (!onClick) return
          state.setValue({ status: 'loading', action: key })
          try {
            await onClick()
            state.setValue({ status: 'success', action: key })
          } catch {
            // The error ends here and only the status tells of it. `failed` blocks as little as
            // `success` does, so the action can be tried again.
            state.setValue({ status: 'failed', action: key })
          }
        },
      })
    },

    /** The first action stands for itself, the others behind it. */
    actions({ builder, engine: { scene }, experimental, payload, trelvo }: BuilderRenderContext) {
      // Without a mode the filter below lets every entry pass.
      const mode = hasLegacyModes && scene.get() !== null ? scene.getMode() : undefined
      // Filtered before the first is taken, so the main button is one that fits the mode: of a
      // `Video` entry followed by a `Design` one, a `Design` scene shows the second as main button
      // and no dropdown.
      const [first, ...others] = ((payload.children ?? []) as readonly OrderEntry[])
        .map((entry) => normalizeEntry(entry))
        .filter(({ sceneMode }) => !mode || !sceneMode || sceneMode === mode)
      if (!first || !trelvo.feature.isEnabled('zv.zelvan.navigation.actions')) return
      const isWorking = experimental.global<ActionStatus>(statusKey, idle).value.status === 'loading'
      const accent = { variant: 'regular', color: 'accent' } as const
      builder.ButtonGroup('zv.zelvan.actions', {
        children() {
          const { id: componentId, ...own } = first
          // The entry's own values come last and win over the accent look.
          builder.Component('zv.zelvan.action', { componentId, payload: { ...accent, ...own } })
          if (others.length === 0) return
          builder.Dropdown('zv.zelvan.dropdown.actions', {
            ...accent,
            tooltip: 'component.fileOperation.more',
            isDisabled: isWorking,
            children: others,
          })
        },
      })
    },
  }
}
