/*
 * Draws the two editing modes as a group of buttons with the current one marked. The mode is read
 * from the kit's global state, with the controller's configured mode as the default, and a click
 * goes on to the controller.
 */
import type { EditorMode } from 'configurations'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { sendAnalytics } from 'renderer/bridge'
import type { EditorController } from '../controller/EditorController'

/**
 * `id` is both the button's key and the name sent to analytics, so the mode `customize` is
 * reported as `refine`.
 */
const modes: readonly {
  readonly mode: EditorMode
  readonly id: string
  readonly label: string
  readonly icon: string
}[] = [
  { mode: 'customize', id: 'refine', label: 'Refine', icon: '@brisel/Refine' },
  { mode: 'full', id: 'full', label: 'Full editor', icon: '@brisel/FullEditor' },
]

/** The choice between the two ways of editing. It stands in no bar as long as both are the same. */
export const modeSwitch =
  (controller: EditorController) =>
  ({ builder, experimental }: BuilderRenderContext): void => {
    const { value: current } = experimental.global<EditorMode>('brisel.mode', controller.config.mode)
    builder.ButtonGroup('editing-mode', {
      children() {
        for (const { mode, id, label, icon } of modes)
          builder.Button(id, {
            label,
            icon,
            isSelected: mode === current,
            isActive: mode === current,
            onClick() {
              // Only a real change is counted: from `full`, the first button sends `refine`, while
              // a click on the selected one sends nothing.
              if (mode !== current) sendAnalytics({ name: 'editor_mode_switched', fields: { to: id } })
              controller.applyMode()
            },
          })
      },
    })
  }
