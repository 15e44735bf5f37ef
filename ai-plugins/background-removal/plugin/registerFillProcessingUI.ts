/*
 * Registers a button for each place in the editor and puts those that were asked for into the
 * editor's order. Each render looks up the first selected block, checks the feature and the
 * block's scope, and takes label, loading state and click from buttonFor. A click only hands the
 * block to onStart; the run itself shows up here through isProcessing and the block's state on a
 * later render.
 */
import { lateChangesOf } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { fillProcessingFeature } from '../processing/registerFillProcessing'
import { isProcessing } from '../processing/runFillProcessing'

export type ButtonLocation =
  'inspectorBar' | 'navigationBar' | 'canvasBarTop' | 'canvasBarBottom' | 'canvasMenu' | 'dock'

interface FillProcessingButtons {
  readonly pluginId: string
  readonly icon: string
  readonly locations: readonly ButtonLocation[]
  readonly onStart: (block: BlockId) => void
}

/**
 * Both canvas bar locations share one entry, as they differ only in where the component is
 * inserted. The dock is left out because its button is drawn differently.
 */
const places = [
  { name: 'inspectorBar', variant: 'plain' },
  { name: 'navigationBar', variant: 'regular' },
  { name: 'canvasBar', variant: 'regular' },
  { name: 'canvasMenu', variant: 'plain' },
] as const

/** Puts the button that starts the processing where it is wanted. Everywhere else a host may place it by its id. */
export function registerFillProcessingUI(
  trelvo: TrelvoEditorSDK,
  { pluginId, icon, locations, onStart }: FillProcessingButtons,
) {
  const { ui, engine } = trelvo
  const { block: blocks } = engine
  const featureId = fillProcessingFeature(pluginId)
  const labelKey = (place: string) => `plugin.${pluginId}.fillProcessing.${place}.button.label`

  const buttonFor = (block: BlockId, place: string) => {
    const isRunning = isProcessing(trelvo, pluginId, block)
    const state = blocks.getState(block)
    // Something of AI may wait there for a decision.
    const isFree = () => lateChangesOf(engine).proposalFor(block) === null
    // Progress runs from 0 to 1 and is shown in percent, so 0.25 becomes 25; at 0 it is left out.
    // A block that is pending for some other reason disables the button without making it look
    // busy.
    return {
      label: labelKey(place),
      icon,
      isLoading: isRunning,
      ...(isRunning && state.type === 'Pending' && state.progress > 0 && { loadingProgress: state.progress * 100 }),
      isDisabled: !isFree() || state.type === 'Pending',
      onClick() {
        // Asked again on the click, since a proposal may have come up after the button was drawn.
        if (isFree()) onStart(block)
      },
    }
  }

  // Two ids lead to the same component, so an order that names either one finds it.
  const register = (place: string, render: (context: BuilderRenderContext) => void) =>
    ui.registerComponent([`${pluginId}.${place}`, `${pluginId}.fillProcessing.${place}`], render)

  // The dock keeps its button in place and disables it where nothing is selected or a change is
  // not permitted; the other places show none then.
  register('dock', ({ builder, trelvo }) => {
    const [block] = blocks.findAllSelected()
    const id = `${pluginId}.dock.button`
    if (block === undefined) return builder.Button(id, { label: labelKey('dock'), icon, isDisabled: true })
    const isOffered = trelvo.feature.isEnabled(featureId, { engine }) && blocks.isAllowedByScope(block, 'fill/change')
    const button = buttonFor(block, 'dock')
    builder.Button(id, { ...button, isDisabled: !isOffered || button.isDisabled })
  })
  for (const { name, variant } of places) {
    // Returning without a call to the builder leaves the place empty.
    register(name, ({ builder, trelvo }) => {
      const [block] = blocks.findAllSelected()
      if (block === undefined || !trelvo.feature.isEnabled(featureId, { engine })) return
      if (blocks.isAllowedByScope(block, 'fill/change'))
        builder.Button(`${pluginId}.${name}.button`, { ...buttonFor(block, name), variant })
    })
  }
  // Registration covers every place, but only these are inserted; with an empty list no button
  // appears until a host orders one.
  for (const location of locations) ui.insertOrderComponent(...placeOf(location, pluginId))

  return {
    canvasMenuComponentId: `${pluginId}.canvasMenu`,
    dockComponentId: `${pluginId}.dock`,
    translationsKeys: {
      inspectorBarLabel: labelKey('inspectorBar'),
      navigationBarLabel: labelKey('navigationBar'),
      canvasBarLabel: labelKey('canvasBar'),
      canvasMenuLabel: labelKey('canvasMenu'),
      dockLabel: labelKey('dock'),
    },
  }
}

/** First in its area, but last in the dock. */
function placeOf(
  location: ButtonLocation,
  pluginId: string,
): Parameters<TrelvoEditorSDK['ui']['insertOrderComponent']> {
  // Shared by all but the dock, whose entry goes to the end.
  const first = { position: 'start' } as const
  switch (location) {
    case 'inspectorBar':
      return [{ in: 'zv.zelvan.inspector.bar', ...first }, `${pluginId}.inspectorBar`]
    case 'navigationBar':
      return [{ in: 'zv.zelvan.navigation.bar', ...first }, `${pluginId}.navigationBar`]
    case 'canvasBarTop':
      return [{ in: 'zv.zelvan.canvas.bar', at: 'top', ...first }, `${pluginId}.canvasBar`]
    case 'canvasBarBottom':
      return [{ in: 'zv.zelvan.canvas.bar', at: 'bottom', ...first }, `${pluginId}.canvasBar`]
    case 'canvasMenu':
      return [{ in: 'zv.zelvan.canvas.menu', ...first }, `${pluginId}.canvasMenu`]
    case 'dock':
      return [{ in: 'zv.zelvan.dock', at: 'left', position: 'end' }, `${pluginId}.dock`]
  }
}
