/*
 * Registers the entries of the canvas menu under ids of the form `zv.zelvan.<name>.canvasMenu`,
 * which is how an order of components refers to them. Finished React components go straight to the
 * store, while entries declared with a builder go through the public `ui`.
 */
import type { EditorObject, EngineFacade } from 'editor-kit/ui/editor-context'
import { TextFillColorInspector } from 'editor-kit/ui/inspector'
import type { UserInterfaceStore } from 'editor-kit/ui/stores'
import { canvasActions } from './canvasActions'
import { listActions } from './ListStyleAction'
import { menuItems } from './menuItems'
import { ReplaceAction } from './ReplaceAction'
import { TextVariableAction } from './TextVariableAction'

/**
 * The menu gives its components no props, so the settings for use in a bar are bound here.
 */
const TextColorAction = () => <TextFillColorInspector.Control inBar hideLabel deniedByScopeBehavior="hide" />

/** Makes known what the menu beside a selected block can hold. */
export function registerCanvasMenuComponents(
  { ui }: EditorObject,
  facade: EngineFacade,
  store: UserInterfaceStore,
): void {
  const views = {
    ...canvasActions,
    ...listActions,
    replace: ReplaceAction,
    'text.color': TextColorAction,
    'text.variables': TextVariableAction,
  }
  for (const [name, component] of Object.entries(views))
    store.unstable_registerViewComponent(`zv.zelvan.${name}.canvasMenu`, component)
  for (const [name, render] of Object.entries(menuItems(facade)))
    ui.registerComponent(`zv.zelvan.${name}.canvasMenu`, render)
}
